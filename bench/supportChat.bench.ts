import { press, signIn } from './app';
import { measurePagedList } from './pagedList';

const textOf = (index: number) => `Message ${index} to the support desk`;

export default () =>
  measurePagedList({
    name: 'a live chat',
    async open(page) {
      await signIn(page, 'driver');
      await press(page, 'Menu', 'Tech Support', 'Live Chat');
    },
    textOf,
    recordOf: (index, size) => ({
      id: size - index,
      message: textOf(index),
      sender_id: index % 2 ? 11 : 51,
      user: { full_name: index % 2 ? 'Tom Hartley' : 'Priya Shah' },
      status: 2,
      created_at: '2025-03-05T09:00:00Z',
    }),
    pathOf: page => `/api/ticketing_live_chat_history?page=${page}`,
    answerOf: data => ({ status: 200, data }),
  });
