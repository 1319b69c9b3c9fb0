import { middle, signIn, withApp, type Measurement } from './app';
import { keysToPaint } from './keysToPaint';

const rounds = 9;
/** One of the fields takes short numbers alone. */
const typing = Array.from({ length: 8 }, () => ['1', 'Backspace']).flat();

/** The longest form against one of the shortest. They take turns, so that a busy machine harms both. */
export default function measureHealthForm(): Promise<Measurement[]> {
  return withApp(async ({ newPage, control }) => {
    const questionnaire = { id: 901, title: 'Health', sort_id: '4', is_signed: 0, authorized: 'N/A' };
    control.addRule({ match: { path: '/api/induction-packs' }, answer: [questionnaire], times: 'always' });

    const open = async (...names: string[]) => {
      const page = await newPage();
      await signIn(page, 'driver');
      for (const name of names)
        await page.getByRole('button', { name }).filter({ visible: true }).last().click();
      return page;
    };
    const health = await open('Inductions', 'Health');
    const fuel = await open('Record Fuel');
    const fields = [health.getByLabel('Details of the medication'), fuel.getByLabel('Litres')] as const;

    const keys: [number[], number[]] = [[], []];
    for (let round = 0; round < rounds; round++)
      for (const [i, field] of fields.entries()) keys[i].push(...(await keysToPaint(field, typing)));
    const name = 'From key to paint in the health questionnaire, against the fuel form';
    return [{ name, ratio: middle(keys[0]) / middle(keys[1]), goal: 1.5 }];
  });
}
