import { dayAt, readDay, write } from '../core/clock';
import { here } from '../core/files';
import type { World } from '../world';
import type { DriverFacts } from './accounts';
import { daysUntil, dayBefore, paperTypes, type Owner, type Paper } from './papers';

/** Days until further documents of a vehicle are due. Not every vehicle has all of them. */
const moreOfVehicle = (id: number): Record<string, number> => ({
  ...(id % 3 && { insurance: id % 4 === 1 ? 9 : 60 + id * 5 }),
  ...(id % 2 && { tacho: id === 5 ? -20 : 100 + id * 9 }),
  ...(id % 5 && { antiFreeze: id % 7 === 1 ? -6 : 40 + id * 3 }),
  ...(id % 4 === 0 && { dvs: 30 + id * 6 }),
  ...(id === mixerId && { mixer: 17 }),
});
export const mixerId = 5;

/** How often a document of each type was renewed. */
const renewals: Record<string, number> = { inspection: 4, mot: 1, brakes: 2 };

/** Days until a driver's documents are due. The first drivers are those that `npm start` lists: theirs are in order. */
const papersOfDriver = ({ id, ...facts }: DriverFacts, daysTo: (day: string) => number) => {
  const isShown = id <= 7;
  return {
    cpc: daysTo(facts.cpcExpiry),
    licence: daysTo(facts.licenceExpiry),
    driverCard: daysTo(facts.tachoExpiry),
    licenceCheck: isShown || id % 3 ? 50 + id : -4,
    ...(id % 2 && { rightToWork: isShown ? 400 : 25 }),
    ...(!isShown && id % 4 === 2 && { hiab: 12 }),
  };
};

/** The documents of the demo, whose dates fit those in the records of the fleet. */
export function seedPapers(world: World) {
  const today = (days: number) => write(dayAt(world.clock, days), 'day');

  function file(owner: Owner, ownerId: number, dueIn: Record<string, number>) {
    for (const [type, days] of Object.entries(dueIn)) {
      const { holds } = paperTypes[owner][type];
      let due = today(days);
      for (let left = renewals[type] ?? 0; left >= 0; left--) {
        const made = dayBefore(due, holds);
        const id = world.papers.length + 1;
        const paper: Paper = { id, owner, ownerId, type, made, due, files: [] };
        if (type === 'cpc') paper.cycle = { made, due };
        paper.files = [`${here}/documents/papers/${id}.pdf`];
        world.papers.push(paper);
        due = made;
      }
    }
  }

  for (const { id, dueIn } of world.vehicles) file('vehicle', id, { ...dueIn, ...moreOfVehicle(id) });
  for (const { id, dueIn } of world.trailers) file('trailer', id, dueIn);
  for (const { driver } of world.accounts)
    if (driver?.licence)
      file(
        'driver',
        driver.id,
        papersOfDriver(driver, day => daysUntil(world, readDay(day)!)),
      );
}
