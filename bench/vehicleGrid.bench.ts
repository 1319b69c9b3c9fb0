import { signIn } from './app';
import { measureLongList } from './longList';

const plateOf = (index: number) => `AB12 ${String(index).padStart(4, '0')}`;

export default () =>
  measureLongList({
    name: 'the vehicle grid',
    fill({ world }, size) {
      const [first] = world.vehicles;
      world.vehicles = Array.from({ length: size }, (_, i) => ({
        ...first,
        id: i + 1,
        registration: plateOf(i),
      }));
    },
    async open(page, size) {
      await signIn(page, 'driver');
      await page.getByRole('button', { name: 'Vehicle Checks' }).filter({ visible: true }).click();
      const card = (index: number) => page.getByRole('button', { name: plateOf(index), exact: true });
      await card(0).waitFor();
      return { first: card(0), last: card(size - 1) };
    },
  });
