import { writeJson } from './writeJson';

jest.mock('@/platform/appWindow', () => ({ isAppActive: () => true }));

it('writes a report as JSON does, and lets others have their turn in between', async () => {
  const photo = 'x'.repeat(100_000);
  const questions = Array.from({ length: 60 }, (_, id) => ({ id, picture: photo, note: undefined }));
  const report = { vehicle_id: '7', trailer_image: null, left_out: undefined, lists: [[1], []], questions };
  let turns = 0;
  const others = setInterval(() => turns++);
  const text = await writeJson(report);
  clearInterval(others);
  expect(text === JSON.stringify(report)).toBe(true);
  expect(turns).toBeGreaterThan(1);
});

it('writes an empty record', async () => expect(await writeJson({})).toBe('{}'));
