import type { FormParts } from '@/utils/formParts';
import { sameId, type Id } from '@/records/common';
import { ChatAPIResponseState, type LiveChatMessage } from '@/records/helpCentre';
import { isFound, plainText } from '@/services/api';
import { helpCenterService } from '@/services/helpCenterService';
import { activeUserId } from '@/store/selectors';
import { store } from '@/store/store';
import { createLiveValue } from '@/utils/liveValue';

const saves = {
  Simple: helpCenterService.saveLiveChatMessage,
  Reply: helpCenterService.saveReplyMessage,
  Edit: helpCenterService.saveEditMessage,
};

/** A message that the back end doesn't have yet, or an edit that it doesn't have yet. */
export type Outgoing = {
  userId: Id;
  kind: keyof typeof saves;
  form: FormParts;
  /** The message as it is drawn. Its `id` is made here, unless an existing message is being edited. */
  message: LiveChatMessage;
  tries: number;
  /** The newest message that the back end had before the first try; 0 if it had none. */
  newestBefore?: Id;
};

type OnSaved = (outgoing: Outgoing, saved: LiveChatMessage) => void;

/**
 * Unsent messages of all accounts, newest first. They stay until they are sent or the app ends, since a refused token may
 * sign their author out.
 */
const waiting = createLiveValue<Outgoing[]>([]);
const openChats = new Set<OnSaved>();

const isSameMessage = (a: Outgoing, b: Outgoing) =>
  sameId(a.userId, b.userId) && sameId(a.message.id, b.message.id);

const inState = (outgoing: Outgoing, apiSuccess: ChatAPIResponseState): Outgoing => ({
  ...outgoing,
  message: { ...outgoing.message, apiSuccess },
});

function replace(outgoing: Outgoing) {
  waiting.set(waiting.get().map(held => (isSameMessage(held, outgoing) ? outgoing : held)));
}

/** The messages that are known to be saved: a second "Yes" must not be taken for the first. */
const savedIds = new Set<string>();

/** Finds a text that has arrived although its answer hasn't. */
async function findArrived({ userId, message, newestBefore }: Outgoing) {
  let arrived: LiveChatMessage | undefined;
  const look = async () => {
    const { data } = await helpCenterService.getLiveChatMessages();
    arrived = data.data.find(
      row =>
        sameId(row.sender_id, userId) &&
        Number(row.id) > Number(newestBefore) &&
        !savedIds.has(String(row.id)) &&
        plainText(row.message) === plainText(message.message),
    );
    return arrived !== undefined;
  };
  return (await isFound(look())) ? arrived : undefined;
}

/** The last text of each account that was sent, or waits to be. */
const lastTexts = new Map<string, Promise<unknown>>();

/** Sends texts one after the other, so that they arrive in order. Messages with files don't wait. */
function save(outgoing: Outgoing): Promise<LiveChatMessage> {
  const { userId, kind, form, tries, newestBefore } = outgoing;
  const isAuthorActive = () => sameId(activeUserId(store.getState()), userId);
  const post = async () => {
    if (!isAuthorActive()) throw undefined;
    return saves[kind](form);
  };
  if (form.some(([, part]) => typeof part !== 'string')) return post();
  const mayHaveArrived = tries > 1 && kind !== 'Edit' && newestBefore !== undefined;
  const send = async () => (mayHaveArrived && isAuthorActive() && (await findArrived(outgoing))) || post();
  const sending = (lastTexts.get(String(userId)) ?? Promise.resolve()).then(send, send);
  lastTexts.set(String(userId), sending);
  return sending;
}

export const outbox = {
  get: waiting.get,
  subscribe: waiting.subscribe,

  /** Tells an open chat of each saved message. Gives the function that ends this. */
  onSaved(listener: OnSaved) {
    openChats.add(listener);
    return () => void openChats.delete(listener);
  },

  /** Sends a message, maybe again. Gives the saved one; if that fails, the message stays here, marked as failed. */
  async send(sent: Outgoing): Promise<LiveChatMessage | undefined> {
    const held = waiting.get().find(other => isSameMessage(other, sent));
    if (held?.message.apiSuccess === ChatAPIResponseState.Pending) return undefined;
    const outgoing = inState({ ...sent, tries: sent.tries + 1 }, ChatAPIResponseState.Pending);
    if (held) replace(outgoing);
    else waiting.set([outgoing, ...waiting.get()]);
    try {
      const saved = await save(outgoing);
      savedIds.add(String(saved.id));
      // Both in the same render, so that the message is never missing in between.
      openChats.forEach(tell => tell(outgoing, saved));
      waiting.set(waiting.get().filter(other => !isSameMessage(other, outgoing)));
      return saved;
    } catch {
      replace(inState(outgoing, ChatAPIResponseState.Failed));
      return undefined;
    }
  },
};
