import { UserRole } from '@/constants/userRoles';

import { nextId, ok, paged } from '../core/answers';
import { dayAt, withinDays } from '../core/clock';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { fullName, type Account } from './accounts';
import { driverName, hasDefects, vehicleOf, type Report } from './reports';

export type Notification = {
  id: number;
  /** The account that gets it. */
  to: number;
  from: number;
  text: string;
  type: string;
  type_id: number | string;
  ticket_no?: string;
  date: Date;
  read: boolean;
};

/** Adds a notification to an account's notification centre, as the newest one. */
export function notify(world: World, notification: Omit<Notification, 'id' | 'date' | 'read'>) {
  world.notifications.unshift({
    ...notification,
    id: nextId(world.notifications),
    date: world.clock.now(),
    read: false,
  });
}

/** Notifies the transport managers of a driver's company. */
export function notifyManagers(
  world: World,
  driver: Account,
  event: Pick<Notification, 'text' | 'type' | 'type_id'>,
) {
  for (const { id, role, company_id } of world.accounts)
    if (role === UserRole.Signatory && company_id === driver.company_id)
      notify(world, { ...event, to: id, from: driver.id });
}

const eventsKept = 24;
const eventsUnread = 3;

/** The notifications of the demo's latest reports. */
export function seedNotifications(world: World) {
  const { accounts, notifications } = world;
  const managers = accounts.filter(({ role }) => role === UserRole.Signatory);
  const events: Omit<Notification, 'id' | 'read'>[] = [];

  for (const report of world.reports.filter(hasDefects)) {
    const { id, driverId, family, created, updated, approvedBy } = report;
    const kind = family === 'check' ? 'defect_report' : 'instant_defect_report';
    const { registration } = vehicleOf(world, report);
    const found = { from: driverId, type: `${kind}_submitted`, type_id: id, date: created };
    const text = `${driverName(world, report)} found a defect on ${registration}`;
    for (const manager of managers) events.push({ ...found, text, to: manager.id });
    if (approvedBy)
      events.push({ ...approval(report, registration, approvedBy), to: driverId, date: updated });
  }
  for (const { id, driverId, trailer, created } of world.torqueReports.slice(0, 5)) {
    const what = trailer ? 'trailer' : 'vehicle';
    const text = `A torque reading of a ${what} was saved`;
    for (const manager of managers)
      events.push({
        to: manager.id,
        from: driverId,
        type: `${what}_torque_report_submitted`,
        type_id: id,
        text,
        date: created,
      });
  }
  for (const manager of managers)
    events.push({
      to: manager.id,
      from: managers[0].id,
      type: 'gorvel_vehicle_pmi',
      type_id: 1,
      text: `Inspection sheets of ${world.vehicles[0].registration} have come in`,
      date: dayAt(world.clock, -1, '16:20'),
    });

  events.sort((a, b) => b.date.getTime() - a.date.getTime());
  for (const { id: reader } of accounts)
    events
      .filter(({ to }) => to === reader)
      .slice(0, eventsKept)
      .forEach((event, i) =>
        notifications.push({ ...event, id: notifications.length + 1, read: i >= eventsUnread }),
      );
}

/** The notification to a driver that the vehicle may go out again. */
export const approval = ({ id, family }: Report, registration: string, manager: number) => ({
  from: manager,
  type: family === 'check' ? 'defect_report_approved' : 'instant_defect_report_approved',
  type_id: id,
  text: `${registration} is roadworthy again: your report was approved`,
});

const own = (world: World, account: Account) => world.notifications.filter(({ to }) => to === account.id);

export const unreadCount = (world: World, account: Account) =>
  own(world, account).filter(({ read }) => !read).length;

/** The categories of notifications with their kinds. */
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
