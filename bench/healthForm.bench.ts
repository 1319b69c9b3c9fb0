import { signIn, withApp, type Measurement } from './app';
import { typingRatio } from './keysToPaint';

/** One of the two fields only takes short numbers, so each digit is deleted again. */
const typing = Array.from({ length: 8 }, () => ['1', 'Backspace']).flat();

/** The longest form, compared with one of the shortest. */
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

    const name = 'From key to paint in the health questionnaire, against the fuel form';
    const ratio = await typingRatio(
      health.getByLabel('Details of the medication'),
      fuel.getByLabel('Litres'),
      typing,
    );
    return [{ name, ratio, goal: 1.5 }];
  });
}
