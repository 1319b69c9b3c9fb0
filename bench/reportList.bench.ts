import { press, signIn } from './app';
import { measurePagedList } from './pagedList';

const nameOf = (index: number) => `Check ${String(index).padStart(4, '0')}`;

export default () =>
  measurePagedList({
    name: 'a report list',
    async open(page) {
      await signIn(page, 'driver');
      await press(page, 'Menu', 'Reports', 'Vehicle Check Defects');
    },
    textOf: nameOf,
    recordOf: index => ({
      id: index + 1,
      title: 'YJ21 KLM 05-Mar-2025',
      user: { full_name: 'Tom Hartley' },
      form_name: nameOf(index),
      created_at: '2025-03-05T06:12:00.000Z',
    }),
    pathOf: page => `/api/v3/driver-defect-reports?page=${page}&`,
  });
