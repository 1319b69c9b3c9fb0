import type { FastifyInstance } from 'fastify';
import type { Server } from 'socket.io';

import { NotificationTypes as Types } from '@/constants/notificationTypes';
import { UserRole } from '@/constants/userRoles';
import { readByOthers, type LiveChatMessage } from '@/records/helpCentre';

import { byId, nextId, ok, paged, refuseFields } from '../core/answers';
import { isFile } from '../core/bodies';
import { dayAt, write } from '../core/clock';
import { keepFile } from '../core/files';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { fullName, type Account } from './accounts';
import { notify } from './notifications';

export type SupportMessage = {
  id: number;
  /** The user to whose chat with the support desk it belongs. */
  userId: number;
  from: number;
  text: string;
  file?: { name: string; type: string; url: string };
  /** The message that it replies to, and the quoted text. */
  answers?: { id: number; quote: string };
  isEdited: boolean;
  isRead: boolean;
  date: Date;
};

const supportOf = ({ accounts }: World) => accounts.find(({ role }) => role === UserRole.TechSupport)!;

const talk = [
  'Good morning. My phone says that the storage is full.',
  'Good morning, Tom. The photos of sent checks can go: open Settings, then Storage.',
  'Done, it works again. Thanks!',
  'You are welcome.',
  'Does the app count the break when I stand in a queue?',
  'Only when you slide the shift to “Break”. Driving time comes from the tachograph.',
];

/** The chats of the demo, newest message first. */
export function seedSupportChat(world: World) {
  const driver = world.accounts.find(({ username }) => username === 'driver')!;
  const support = supportOf(world);
  const count = 36;
  world.supportMessages = Array.from({ length: count }, (_, i) => ({
    id: count - i,
    userId: driver.id,
    from: (count - i) % 2 ? driver.id : support.id,
    text: talk[(count - i - 1) % talk.length],
    isEdited: false,
    isRead: true,
    date: new Date(dayAt(world.clock, -1 - Math.floor(i / 6), '15:00').getTime() - (i % 6) * 4 * 60_000),
  }));
}

const chatOf = ({ supportMessages }: World, userId: number) =>
  supportMessages.filter(message => message.userId === userId);

export const unreadMessages = (world: World, userId: number) =>
  chatOf(world, userId).filter(({ from, isRead }) => from !== userId && !isRead).length;

const mediaRecord = (id: number, date: Date, { name, type, url }: NonNullable<SupportMessage['file']>) => ({
  id,
  media_name: name,
  media_type: type,
  file_url: url,
  created_at: date.toISOString(),
  updated_at: date.toISOString(),
});

const kindOf = ({ file }: SupportMessage) => {
  if (file?.type === 'application/pdf') return file.type;
  return file?.type.startsWith('audio') ? 'audio' : null;
};

function messageRecord(world: World, message: SupportMessage): LiveChatMessage {
  const { id, from, text, file, answers, isEdited, isRead, date } = message;
  const author = byId(world.accounts, from, 'Account');
  const answered = world.supportMessages.find(held => held.id === answers?.id);
  const quoted = answered && byId(world.accounts, answered.from, 'Account');
  return {
    id,
    message: text,
    sender_id: from,
    user: { full_name: fullName(author), profile_picture: author.picture, role: author.role },
    status: isRead ? readByOthers : 1,
    is_edit: isEdited ? 1 : 0,
    type: kindOf(message),
    created_at: date.toISOString(),
    updated_at: date.toISOString(),
    media: file ? mediaRecord(id, date, file) : null,
    old_media: answered?.file ? mediaRecord(answered.id, answered.date, answered.file) : null,
    reply_to: quoted
      ? {
          id: quoted.id,
          full_name: fullName(quoted),
          profile_picture: quoted.picture,
          user_role: quoted.role,
        }
      : null,
    reply_message: answered?.file ? null : (answers?.quote ?? null),
    reply_message_id: answers?.id ?? null,
  };
}

type MessageForm = { message?: string; message_id?: string; new_message?: string; [part: string]: unknown };

function addMessage(world: World, message: Omit<SupportMessage, 'id' | 'date' | 'isEdited' | 'isRead'>) {
  const added = {
    ...message,
    id: nextId(world.supportMessages),
    isEdited: false,
    isRead: false,
    date: world.clock.now(),
  };
  world.supportMessages.unshift(added);
  return added;
}

function save({ world, account, body }: Call<MessageForm>, answers?: SupportMessage['answers']) {
  const sent = [body.images, body.video, body.audio, body.document].find(isFile);
  refuseFields({ message: !body.message?.trim() && !sent && 'Please enter a message.' });
  const url = sent && keepFile(world, sent);
  const file = url ? { name: sent!.name, type: sent!.type, url } : undefined;
  const message = { userId: account.id, from: account.id, text: body.message ?? '', file, answers };
  return ok(messageRecord(world, addMessage(world, message)));
}

const perPage = 15;

export const supportChatRoutes: Routes = {
  /** The pages of a single day run from its last to its first, and the messages of each from the first to the last. */
  'GET /ticketing_live_chat_history': ({ world, account, query }) => {
    const chat = chatOf(world, account.id);
    for (const message of chat) if (message.from !== account.id) message.isRead = true;
    const wanted = query.date ? chat.filter(({ date }) => write(date, 'day') === query.date) : chat;
    const page = paged(wanted, query.page, message => messageRecord(world, message), perPage);
    return ok(query.date ? { ...page, data: page.data.reverse() } : page);
  },

  'POST /save_ticketing_live_chat': call => save(call),

  'POST /reply_ticketing_live_chat': (call: Call<MessageForm>) => {
    const { id, text } = byId(chatOf(call.world, call.account.id), call.body.message_id, 'Message');
    return save(call, { id, quote: text });
  },

  'POST /edit_ticketing_live_chat': ({ world, account, body }: Call<MessageForm>) => {
    const own = chatOf(world, account.id).filter(({ from }) => from === account.id);
    const message = byId(own, body.message_id, 'Message');
    refuseFields({ new_message: !body.new_message?.trim() && 'Please enter a message.' });
    message.text = body.new_message!;
    message.isEdited = true;
    return ok(messageRecord(world, message));
  },

  'POST /update_unread_messages_status': ({ world, account }) => {
    const isAllRead = chatOf(world, account.id).every(({ from, isRead }) => from !== account.id || isRead);
    return { status: isAllRead ? readByOthers : 1 };
  },
};

const readAfterMs = 4000;
const answeredAfterMs = 8000;
const answer = 'Thank you for your message. I am looking into it and will write again shortly.';

function answerChat(io: Server, world: World, user: Account) {
  const support = supportOf(world);
  const message = addMessage(world, { userId: user.id, from: support.id, text: answer });
  io.emit(`sendTicketingChatToClient${user.id}`, {
    ...messageRecord(world, message),
    live_chat: { user: { unread_message: unreadMessages(world, user.id) } },
  });
  notify(world, {
    to: user.id,
    from: support.id,
    type: Types.TICKET_LIVE_CHAT,
    type_id: user.id,
    text: `${fullName(support)}: ${answer}`,
  });
}

/** Plays the support desk, which reads messages and answers them after some seconds. */
export function runSupportDesk(app: FastifyInstance, io: Server, world: World) {
  const timer = setInterval(() => {
    const now = world.clock.now().getTime();
    for (const user of world.accounts) {
      const chat = chatOf(world, user.id);
      for (const message of chat)
        if (message.from === user.id && now - message.date.getTime() > readAfterMs) message.isRead = true;
      const [newest] = chat;
      if (newest?.from === user.id && now - newest.date.getTime() > answeredAfterMs)
        answerChat(io, world, user);
    }
  }, 1000);
  app.addHook('preClose', async () => clearInterval(timer));

  io.on('connection', socket =>
    socket.onAny((event: string, ...sent: unknown[]) => {
      const acknowledge = sent.at(-1);
      const isOfChat = /^(messageDelivered|send(Edit)?TicketingChatToServer(Side)?)$/.test(event);
      if (isOfChat && typeof acknowledge === 'function') acknowledge(true);
    }),
  );
}
