import type { Id } from '@/records/common';
import type { FeedPost } from '@/records/social';
import { settlePost, updatePost, type PostState } from '@/store/slices/socialSlice';
import { actingProfileId } from '@/store/selectors';
import { store } from '@/store/store';

import { drawnPost, nextMoment, stateOf } from './feedPost';

type DrawnState = ReturnType<typeof stateOf>;

type Change = {
  number: number;
  postId: Id;
  before: DrawnState;
  after: DrawnState;
  send: () => Promise<unknown>;
  end: (isSent: boolean) => void;
};

type Options = {
  /** Changes of one kind are sent one after the other: after two quick presses on a heart, the second one counts. */
  kind: 'like' | 'save' | 'comment';
  /** Gives what changes of the post. */
  to: (post: DrawnState) => PostState;
  send: () => Promise<unknown>;
};

let lastNumber = 0;

/** Changes that are being sent or wait for their turn, by profile, post and kind. */
const queues = new Map<string, Change[]>();

const updatedPost = (id: Id) => store.getState().social.updatedPosts[id];

/** false once another profile acts: the change would be sent in its name. */
const isWanted = ({ postId, number }: Change) => Boolean(updatedPost(postId)?.sending.includes(number));

const settle = ({ postId: id, number: change }: Change, state?: PostState) =>
  store.dispatch(settlePost({ id, change, moment: nextMoment(), state }));

/** Undoes this change alone: others may have come since. */
function undo(change: Change): void {
  const { postId, before, after } = change;
  const present = updatedPost(postId);
  if (!present) return;
  const state = stateOf(present);
  const counts = (['likes', 'comments', 'reposts'] as const).map(name => [
    name,
    Math.max(0, state[name] - after[name] + before[name]),
  ]);
  const flags = (['liked', 'saved', 'user_reposted'] as const).map(name => [
    name,
    after[name] === before[name] ? state[name] : before[name],
  ]);
  settle(change, { ...state, ...Object.fromEntries([...counts, ...flags]) });
}

async function sendQueue(key: string, queue: Change[]): Promise<void> {
  while (queue.length) {
    const [change] = queue;
    const isSent =
      isWanted(change) &&
      (await change.send().then(
        () => true,
        () => false,
      ));
    if (isSent || !isWanted(change)) {
      queue.shift();
      settle(change);
      change.end(isSent);
      continue;
    }
    // The changes that wait were based on this one, so they are undone as well.
    for (const failed of queue.splice(0).reverse()) {
      undo(failed);
      failed.end(false);
    }
  }
  queues.delete(key);
}

/** Changes a post on all screens at once, and sends the change; undoes it if that fails. Tells whether it was sent. */
export function changePost(post: FeedPost, { kind, to, send }: Options): Promise<boolean> {
  const number = ++lastNumber;
  const before = stateOf(drawnPost(post, updatedPost(post.id)));
  const after = stateOf({ ...before, ...to(before) });
  store.dispatch(updatePost({ id: post.id, change: number, ...after }));

  const key = [actingProfileId(store.getState()), post.id, kind].join(' ');
  const queue = queues.get(key) ?? [];
  return new Promise(end => {
    queue.push({ number, postId: post.id, before, after, send, end });
    if (queues.has(key)) return;
    queues.set(key, queue);
    void sendQueue(key, queue);
  });
}

/** Shows a change on all screens that the back end has accepted already: a repost, a new caption, a deletion. */
export function notePost(
  post: FeedPost,
  { state, ...rest }: { state?: PostState; isDeleted?: true; endedRepost?: Id },
): void {
  const change = ++lastNumber;
  const present = stateOf(drawnPost(post, updatedPost(post.id)));
  store.dispatch(updatePost({ id: post.id, change, ...present, ...state }));
  store.dispatch(settlePost({ id: post.id, change, moment: nextMoment(), ...rest }));
}
