import { press, signIn } from './app';
import { measurePagedList } from './pagedList';

const plateOf = (index: number) => `AB12 ${String(index).padStart(4, '0')}`;

export default () =>
  measurePagedList({
    name: 'the tacho schedules',
    async open(page) {
      await signIn(page, 'client');
      await press(page, 'Menu', 'Traffic', 'Tacho Schedules');
    },
    textOf: plateOf,
    recordOf: index => ({
      id: index + 1,
      vehicle: { registration_number: plateOf(index) },
      company: { full_name: 'Fairbeck Haulage' },
      download_status: index % 5,
      tacho_file_statuses_count: index % 100,
      due_date_attr: '05/03/2025 09:00',
    }),
    pathOf: page => `/api/V1/vehicle_schedule?*&page=${page}`,
    answerOf: data => ({ code: 200, data }),
  });
