import { press, signIn } from './app';
import { measurePagedList } from './pagedList';

const nameOf = (index: number) => `V${String(index).padStart(4, '0')} FLT`;

export default () =>
  measurePagedList({
    name: 'a fleet list',
    async open(page) {
      await signIn(page, 'installer');
      await press(page, 'Vehicles');
    },
    textOf: nameOf,
    recordOf: index => ({
      id: index + 1,
      vehicle_number: nameOf(index),
      manufacturer: 'DAF',
      model: 'XF 480',
      year_of_registration: '2021',
      status: 'active',
    }),
    pathOf: page => `/api/v3/vehicles?page=${page}&status=all`,
    answerOf: (page, size) => ({ ...page, active_count: size, inactive_count: 0 }),
  });
