import { withApp, type Measurement } from './app';
import { typingRatio } from './keysToPaint';
import { openVehicleDocuments } from './vehicleDocuments';

const defects = Array.from({ length: 20 }, (_, i) => ({
  type: i % 2 ? 'immediate' : 'not_immediate',
  details_of_fault: `Defect ${i + 1}`,
  im_no: String(i + 1),
  status: 'Closed',
  action_taken: 'Replaced',
  rectified_by: 'J. Moss',
}));

/** The longest form of the app, compared with a form that has a single text field. */
const measureInspectionSheet = (): Promise<Measurement[]> =>
  withApp(async ({ newPage, control }) => {
    control.addRule({
      match: { path: '/api/editPMISheet/*' },
      answer: {
        data: {
          vehcile_id: 1,
          vehicle: { id: 1, vehicle_number: 'YJ21 KLM' },
          date_of_pmi: '2025-03-03',
          q20: 'yes',
          rectifications: defects,
        },
      },
    });
    const open = async (button: string) => {
      const page = await newPage();
      await openVehicleDocuments(page);
      await page.getByRole('button', { name: button, exact: true }).first().click();
      return page;
    };
    const sheet = await open('Edit PMI');
    await sheet
      .getByLabel('Details of defects')
      .nth(defects.length - 1)
      .waitFor();
    await sheet.getByRole('checkbox', { name: 'brake test', checked: true }).waitFor();
    const replacing = await open('Update Document');
    return [
      {
        name: 'From key to paint in an inspection sheet with 20 defects, against a field alone',
        ratio: await typingRatio(
          sheet.getByLabel('Comment on question 5', { exact: true }),
          replacing.getByLabel('Reason'),
        ),
        goal: 1.5,
      },
    ];
  });

export default measureInspectionSheet;
