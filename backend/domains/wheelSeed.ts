import { nextId } from '../core/answers';
import { dayAt } from '../core/clock';
import { createRandom } from '../core/random';
import type { World } from '../world';
import type { TorqueReading } from './torque';
import type { Tyre, WheelReading } from './tyres';
import { isTwin, wheelPlan, type FullWheelPlan } from './wheelPlans';

const sizes = { width: '315', height: '80', diameter: '22.5', load_rating: '156', speed_rating: 'L' };

/** Tyre and torque readings of ten weeks. */
export function seedWheels(
  world: Pick<World, 'clock' | 'vehicles' | 'trailers' | 'tyreReports' | 'torqueReports'>,
) {
  const random = createRandom(99);
  const tyre = (): Tyre => ({
    thread_depth: String(random.int(4, 14)),
    age: `${String(random.int(10, 48))}${random.int(21, 25)}`,
    pressure: String(random.int(110, 125)),
    ...sizes,
    tyre_changed: random.chance(0.08),
  });
  const readWheels = ({ wheel_plan_setup }: FullWheelPlan): WheelReading[] =>
    wheel_plan_setup.map(position =>
      isTwin(position)
        ? { id: position.id, innerWheel: tyre(), outerWheel: tyre() }
        : { id: position.id, ...tyre() },
    );
  const readNuts = ({ wheel_plan_setup }: FullWheelPlan): TorqueReading[] =>
    wheel_plan_setup.map(({ id }) => ({
      id: id * 10,
      wheel_plan_setup_id: id,
      torque_reading: random.int(56, 62) * 10,
    }));

  const crews = world.vehicles.filter(({ driverId }) => driverId);
  for (let day = -70; day < 0; day += 2) {
    const vehicle = random.pick(crews);
    const trailer = random.pick(world.trailers);
    const base = {
      driverId: vehicle.driverId!,
      created: dayAt(world.clock, day, `${random.int(10, 16)}:${random.int(10, 50)}`),
    };
    const ofVehicle = {
      ...base,
      vehicleId: vehicle.id,
      planId: vehicle.planId,
      odometer: String(vehicle.odometer + day * 40),
    };
    const ofTrailer = { ...base, trailer: trailer.number, planId: trailer.planId, odometer: '0' };
    for (const subject of day % 6 ? [ofVehicle] : [ofVehicle, ofTrailer]) {
      const plan = wheelPlan(subject.planId)!;
      world.tyreReports.unshift({ ...subject, id: nextId(world.tyreReports), wheels: readWheels(plan) });
      const first = { ...subject, id: nextId(world.torqueReports), readings: readNuts(plan) };
      world.torqueReports.unshift(first);
      world.torqueReports.unshift({
        ...first,
        id: first.id + 1,
        parentId: first.id,
        created: new Date(first.created.getTime() + 42 * 60000),
        readings: readNuts(plan),
      });
    }
  }
}
