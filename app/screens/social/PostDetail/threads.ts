import { withNewRows } from '@/hooks/usePagedList';
import { sameId, type Id } from '@/records/common';
import type { SocialComment } from '@/records/social';

/** The answers to one comment, as far as they are here. */
export type Thread = {
  replies: SocialComment[];
  /** The last that was loaded; 0 while only answers written here show. */
  page: number;
  lastPage: number;
  /** One was deleted: the next page begins with the current one again, or it would skip a reply. */
  hasMovedUp?: boolean;
  /** The page that is being waited for. */
  request?: object;
  hasFailed?: boolean;
};

export type Threads = Record<Id, Thread | undefined>;

export const closedThread: Thread = { replies: [], page: 0, lastPage: 1 };

export const idOfComment = (comment: SocialComment) => comment.comment_id;

export const isOpen = (thread: Thread | undefined) => Boolean(thread?.page);

/**
 * Which way to answers stands at a row: the comment itself opens its thread, the last answer shown leads on. Further
 * up, a press would change nothing in view.
 */
export function linkAt(comment: SocialComment, thread = closedThread): 'view' | 'more' | undefined {
  const isFirst = !comment.parent_comment_id;
  if (!isOpen(thread)) return isFirst && comment.replies ? 'view' : undefined;
  const isLast = thread.replies.length ? thread.replies.at(-1) === comment : isFirst;
  return isLast && thread.page < thread.lastPage ? 'more' : undefined;
}

export const nextPageOf = ({ page, hasMovedUp }: Thread) => page + (hasMovedUp ? 0 : 1);

/** Every answer stands under the comment that began the thread, also one to another answer. */
export const threadOf = (comment: SocialComment): Id => comment.parent_comment_id || comment.comment_id;

type Answer = { asked: Thread; page: number; lastPage?: number; replies: SocialComment[] };

/** A thread with one more page. The first takes the place of all but what was written since it was asked for. */
export function withPage(held: Thread, { asked, page, lastPage, replies }: Answer): Thread {
  const isNew = (reply: SocialComment) => !asked.replies.includes(reply);
  return {
    replies:
      page === 1 && !isOpen(asked)
        ? withNewRows(replies, held.replies.filter(isNew), idOfComment)
        : withNewRows(held.replies, replies, idOfComment),
    page,
    lastPage: lastPage ?? held.lastPage,
  };
}

export const withReply = (held: Thread, reply: SocialComment): Thread => ({
  ...held,
  replies: withNewRows(held.replies, [reply], idOfComment),
});

export const withoutReply = (held: Thread, id: Id): Thread => ({
  ...held,
  replies: held.replies.filter(reply => !sameId(reply.comment_id, id)),
  hasMovedUp: isOpen(held),
});

export const changed = (rows: SocialComment[], id: Id, change: (held: SocialComment) => SocialComment) =>
  rows.map(row => (sameId(row.comment_id, id) ? change(row) : row));

/** The rows of the list: each comment, then its answers. One that is being sent is first, or last in its thread. */
export function rowsOf(
  comments: SocialComment[],
  threads: Threads,
  sending?: SocialComment,
): SocialComment[] {
  const rows = comments.flatMap(comment => [
    comment,
    ...(threads[comment.comment_id]?.replies ?? []),
    ...(sending && sameId(sending.parent_comment_id, comment.comment_id) ? [sending] : []),
  ]);
  return sending && !sending.parent_comment_id ? [sending, ...rows] : rows;
}
