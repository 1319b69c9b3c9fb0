import { urlConstants } from '@/constants/urlConstants';
import { UserRole } from '@/constants/userRoles';
import type { Id } from '@/records/common';
import { activeCompany, activeRole, activeUserId } from '@/store/selectors';
import { store } from '@/store/store';
import type { SystemNotification, NotificationCategory } from '@/records/notification';

import { call, dateRange, isAccepted, pathTo, type DataOf, type PageOf } from './api';

export type SystemNotificationPage = PageOf<SystemNotification> & { unread_notifications?: number };

type Categories = { data?: NotificationCategory[] };

export const notificationService = {
  /** Days as "yyyy-MM-d". `status` 1 asks for read notifications, 0 for unread ones. */
  getNotifications: (page = 1, from?: string, to?: string, status?: number | null) =>
    call<SystemNotificationPage>({
      path: urlConstants.allNotifications,
      page,
      filters: {
        ...dateRange(['from', 'to'], from, to),
        status: status === 0 || status === 1 ? String(status) : undefined,
      },
      accept: 'answer',
    }),

  updateNotificationStatus: (id: Id) =>
    call({ path: urlConstants.updateNotificationStatus, query: { id }, accept: 'any' }),

  readAllNotificationStatus: () =>
    call({ path: urlConstants.markAsReadAllNotifications, accept: 'answer', check: isAccepted }),

  getNotificationCategories: () =>
    call<Categories>({ path: urlConstants.getNotificationCategories, accept: 'answer' }),

  /** The groups of `getNotificationCategories`, with what the user has switched on. */
  getNotificationSelectedCategories: () =>
    call<Categories>({
      path: pathTo(urlConstants.getNotificationSelectedCateogories, activeUserId(store.getState()) ?? ''),
      accept: 'answer',
    }),

  /** `category` holds the chosen ids by group. */
  saveNotificationCategories: (body: { category: Record<Id, Id[]> }) =>
    call({ path: urlConstants.saveNotificationCategories, body, accept: 'answer', check: isAccepted }),

  /** Marks the notification of an assigned document as read. */
  changeDocumentStatus: (document_id: Id, user_id: Id) =>
    call<{ result?: unknown }, unknown>({
      path: pathTo(`${urlConstants.documentNotification}/status`, document_id, user_id),
      body: {},
      accept: 'any',
      pick: body => body.result,
      busy: true,
    }),

  /** The message for a company's managers, in `data.alert_msg`. Nobody else gets one. */
  getAppAnnouncements: async () => {
    const state = store.getState();
    if (activeRole(state) !== UserRole.Signatory) throw false;
    return call<DataOf<{ alert_msg?: string } | undefined>>({
      path: urlConstants.paymentAlerts,
      query: { client_id: activeCompany(state)?.id },
      accept: 'http',
    });
  },

  getNotificationReports: (status = 'pending', type = 'defected', page = 1) =>
    call<{ pending_reports?: { data?: unknown[] } }, unknown[] | undefined>({
      path: urlConstants.notificationReport,
      query: { status, page, type },
      accept: 'answer',
      pick: body => body.pending_reports?.data,
      busy: true,
    }),

  getNotificationDocuments: () =>
    call<{ result?: unknown[] }, unknown[] | undefined>({
      path: urlConstants.documentNotification,
      body: {},
      accept: 'answer',
      pick: body => body.result,
      busy: true,
    }),

  getSingleNotificationDocument: (id: Id) =>
    call<{ result?: unknown }, unknown>({
      path: pathTo(urlConstants.tbtPdfList, id),
      body: {},
      accept: 'answer',
      pick: body => body.result,
      busy: true,
    }),
};
