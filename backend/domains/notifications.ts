import { UserRole } from '@/constants/userRoles';

import { nextId, ok, paged } from '../core/answers';
import { minutesAgo, withinDays } from '../core/clock';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { fullName, type Account } from './accounts';

export type Notification = {
  id: number;
  /** Who reads it. */
  to: number;
  from: number;
  text: string;
  type: string;
  type_id: number | string;
  ticket_no?: string;
  date: Date;
  read: boolean;
};

/** Tells an account of an event, as the newest entry of its notification centre. */
export function notify(world: World, notification: Omit<Notification, 'id' | 'date' | 'read'>) {
  world.notifications.unshift({
    ...notification,
    id: nextId(world.notifications),
    date: world.clock.now(),
    read: false,
  });
}

/** Tells the transport managers of a driver's company. */
export function notifyManagers(
  world: World,
  driver: Account,
  event: Pick<Notification, 'text' | 'type' | 'type_id'>,
) {
  for (const { id, role, company_id } of world.accounts)
    if (role === UserRole.Signatory && company_id === driver.company_id)
      notify(world, { ...event, to: id, from: driver.id });
}

/** Older events that no record of the seed stands behind. */
export function seedNotifications(world: Pick<World, 'clock' | 'accounts' | 'notifications'>) {
  const id = (username: string) => world.accounts.find(account => account.username === username)!.id;
  const events: [minutes: number, to: string, from: string, type: string, text: string, type_id: number][] = [
    [
      95,
      'manager',
      'support',
      'ticket_comment',
      'We have replied to your ticket about the Atego’s tracker',
      1,
    ],
    [60 * 26, 'manager', 'driver2', 'signed_tbt', 'Aisha Khan signed “Manual handling at the tail lift”', 4],
    [60 * 51, 'driver', 'manager', 'document_assigned', 'A new toolbox talk is waiting: “Low bridges”', 5],
    [60 * 75, 'driver', 'support', 'live_chat', 'Message: Your new driver card is on the system.', 1],
    [60 * 98, 'manager', 'support', 'ticket_status_update', 'Your ticket “Camera offline” was closed', 2],
  ];
  for (const [minutes, to, from, type, text, type_id] of events)
    world.notifications.push({
      id: nextId(world.notifications),
      to: id(to),
      from: id(from),
      type,
      text,
      type_id,
      date: minutesAgo(world.clock, minutes),
      read: minutes > 60 * 60,
    });
  world.notifications.sort((a, b) => b.date.getTime() - a.date.getTime());
}

const own = (world: World, account: Account) => world.notifications.filter(({ to }) => to === account.id);

export const unreadCount = (world: World, account: Account) =>
  own(world, account).filter(({ read }) => !read).length;

/** What can be told of: category, then its kinds. */
const categories: [name: string, kinds: string[]][] = [
  ['Vehicle checks', ['Defect report submitted', 'Defect report approved', 'Instant defect report']],
  ['Tyres and wheels', ['Tyre report submitted', 'Torque report submitted', 'Second torque reminder']],
  ['Documents', ['PMI due', 'MOT due', 'Tax due', 'Toolbox talk assigned']],
  ['Support', ['Ticket updates', 'Live chat messages']],
];

const categoryList = (isOn: (kind: number) => boolean) =>
  categories.map(([name, kinds], i) => ({
    id: i + 1,
    name,
    categories: kinds.map((kind, j) => {
      const id = (i + 1) * 10 + j + 1;
      return { id, name: kind, checked: isOn(id) ? 'checked' : 'unchecked', notification_category_id: i + 1 };
    }),
  }));

const everyKind = categoryList(() => false).flatMap(({ categories: kinds }) => kinds.map(({ id }) => id));

export const notificationRoutes: Routes = {
  'GET /system_notifications': ({ world, account, query }) => ({
    status: 200,
    ...paged(
      own(world, account)
        .filter(({ date }) => withinDays(date, query.from, query.to))
        .filter(({ read }) => !query.status || read === (query.status === '1')),
      query.page,
      ({ to, from, date, read, ...event }) => {
        const sender = world.accounts.find(({ id }) => id === from)!;
        return {
          ...event,
          created_by: from,
          notification_date: date.toISOString(),
          read_status: read ? 1 : 0,
          user: { profile_picture: sender.picture, full_name: fullName(sender), user_role: sender.role },
        };
      },
    ),
    unread_notifications: unreadCount(world, account),
  }),

  'GET /update_notification_status': ({ world, account, query }) => {
    for (const notification of own(world, account))
      if (String(notification.id) === query.id) notification.read = true;
    return ok();
  },

  'GET /read_all_notification_status': ({ world, account }) => {
    for (const notification of own(world, account)) notification.read = true;
    return ok();
  },

  'GET /notification_category': () => ok(categoryList(() => true)),

  'GET /user-notification_category/:userId': ({ world, account }) => {
    const chosen = world.notificationChoices.get(account.id) ?? everyKind.filter(kind => kind % 10 !== 3);
    return ok(categoryList(kind => chosen.includes(kind)));
  },

  'POST /save_notification_category': ({
    world,
    account,
    body,
  }: Call<{ category: Record<string, number[]> }>) => {
    world.notificationChoices.set(
      account.id,
      Object.values(body.category ?? {})
        .flat()
        .map(Number),
    );
    return ok({ msg: 'Saved' });
  },

  'GET /payment/alerts': () => ok({ alert_msg: '' }),

  'POST /getdocumentNotification/status/:document/:user': () => ({ status: 200, result: [] }),
  'POST /getdocumentNotification': () => ({ status: 200, result: [] }),
  'POST /getUserDocuments/:id': () => ({ status: 200, result: [] }),
};
