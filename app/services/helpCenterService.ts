import { urlConstants } from '@/constants/urlConstants';
import type { Id } from '@/records/common';
import type { LiveChatMessage, SupportTicket, TicketComment, TicketCounts } from '@/records/helpCentre';
import type { FormParts } from '@/utils/formParts';

import {
  call,
  isAccepted,
  isMadeSince,
  pathTo,
  plainText,
  ticketUploadClient,
  whileItMoves,
  type ApiEnvelope,
  type DataOf,
  type OnProgress,
  type PageOf,
} from './api';

/** Each filter is a number as text; an empty text means "all". */
export type TicketFilters = { date_range: string; status: string; priority: string };

const noFilters: TicketFilters = { date_range: '', status: '', priority: '' };

export type TicketListAnswer = TicketCounts & { data: PageOf<SupportTicket> };

type SavedMessage = DataOf<LiveChatMessage>;

/** The answer must hold the saved message: the other side is told of it by that. */
const saveMessage = (path: string, probe?: boolean) => (form: FormParts) =>
  call<SavedMessage, LiveChatMessage>({
    path,
    body: form,
    accept: 'answer',
    check: body => isAccepted(body) && body.data?.id !== undefined,
    pick: body => body.data,
    probe,
  });

/** Tickets and the live chat with the support desk. */
export const helpCenterService = {
  getTickets: ({ date_range, status, priority }: TicketFilters, page = 1, client_id?: Id) =>
    call<TicketListAnswer>({
      path: urlConstants.ticketing,
      query: { date_range, status, priority, client_id, page: page || 1 },
      accept: 'http',
    }),

  /** The id of the newest ticket; 0 if there is none. */
  async getNewestTicketId(): Promise<number> {
    const { data } = await helpCenterService.getTickets(noFilters);
    return Math.max(0, ...data.data.map(({ id }) => Number(id)));
  },

  /**
   * Whether a ticket with this text was opened after `newestBefore`, and since `sentAt`: it may have arrived although its
   * answer hasn't. While its form was open, a colleague may have written the same.
   */
  async hasTicket(details: string, newestBefore: number, sentAt: number, client_id?: Id): Promise<boolean> {
    const { data } = await helpCenterService.getTickets(noFilters, 1, client_id);
    return data.data.some(
      ({ id, issue, created_at }) =>
        Number(id) > newestBefore &&
        isMadeSince(created_at, sentAt) &&
        plainText(issue) === plainText(details),
    );
  },

  getComplaintDetails: (id: Id) =>
    call<{ ticket?: SupportTicket }>({
      path: pathTo(urlConstants.complaintDetail, id),
      accept: 'answer',
    }),

  getTicketComments: (id: Id, page = 1) =>
    call<DataOf<PageOf<TicketComment>>>({
      path: pathTo(urlConstants.getTicketComments, id),
      query: { page },
      accept: 'answer',
    }),

  /** Gives the saved comment, if the answer holds it. */
  saveTicketComment: (form: FormParts) =>
    call<ApiEnvelope & { messsage?: TicketComment }, TicketComment | undefined>({
      path: urlConstants.saveHelpCenterComment,
      body: form,
      accept: 'answer',
      check: isAccepted,
      pick: body => body.messsage,
    }),

  /** Gives the answer's words for the user. Rejects with the answer, or without one with the failure. */
  async createTicket(form: FormParts, onProgress?: OnProgress): Promise<string | undefined> {
    const answer = await whileItMoves(
      watch =>
        ticketUploadClient.post<DataOf<{ msg?: string } | undefined>>(
          urlConstants.saveComplaint,
          form,
          watch,
        ),
      { onProgress },
    );
    if (!isAccepted(answer.data)) throw answer;
    return answer.data?.data?.msg;
  },

  /** `date`: "2025-03-07". */
  getLiveChatMessages: (page = 1, date?: string) =>
    call<DataOf<PageOf<LiveChatMessage>>>({
      path: urlConstants.getHelpCenterLiveChat,
      query: { page, date },
      accept: 'answer',
    }),

  saveLiveChatMessage: saveMessage(urlConstants.saveLiveChatMessage, true),
  saveEditMessage: saveMessage(urlConstants.saveLiveChatEditMessage),
  saveReplyMessage: saveMessage(urlConstants.saveReplyChatMessage),

  /** `status` 2: the support desk has read all messages of the user. */
  getLiveChatPrevMessageStatus: (user_id: Id) =>
    call({
      path: urlConstants.getLiveChatPrevMesssageStatus,
      body: { user_id },
      accept: 'any',
      // Asked every few seconds: on a weak signal, requests that hang would hold up the messages themselves.
      timeout: 10_000,
    }),
};
