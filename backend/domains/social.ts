import { nextId, notFound, paged, refusal } from '../core/answers';
import type { World } from '../world';

/** A member of the drivers' network, or a page that a member runs. */
export type Profile = {
  id: number;
  full_name: string;
  /** Never changes, since tokens contain it. */
  username: string;
  email: string;
  password: string;
  description: string;
  dob: string;
  phone: string;
  country: string;
  interests: string[];
  profile_pic: string;
  cover_pic: string;
  /** Only followers see its posts, and following needs a consent. */
  isPrivate: boolean;
  /** Was made from an account of the fleet app. */
  drovik: boolean;
  /** For a page: the member who runs it. */
  owner?: number;
  /** Consents to every follower at once, since nobody is there to answer. */
  approvesAtOnce?: boolean;
};

type Named = Pick<Profile, 'id' | 'full_name' | 'username'>;

/** A profile with only these data and a name. */
export const profileOfNewcomer = (about: Named & Partial<Profile>): Profile => ({
  email: '',
  password: '',
  description: '',
  dob: '',
  phone: '',
  country: '',
  interests: [],
  profile_pic: '',
  cover_pic: '',
  isPrivate: false,
  drovik: false,
  ...about,
});

export type Post = {
  id: number;
  author: number;
  caption: string;
  /** Addresses of the photos. */
  media: string[];
  place: string;
  created: Date;
  likes: Set<number>;
};

export type Repost = { id: number; by: number; post: number; created: Date };

export type Comment = {
  id: number;
  author: number;
  post: number;
  /** The comment that this one replies to. */
  parent?: number;
  text: string;
  created: Date;
  likes: Set<number>;
};

export type Job = {
  id: number;
  poster: number;
  title: string;
  description: string;
  /** 1 active, 0 closed, 2 inactive. */
  status: number;
  closed: Date | null;
  autoClose: boolean;
  created: Date;
  applicants: Set<number>;
};

/** The types of notifications. The app has no text for `other`. */
export const eventTypes = { follow: 1, comment: 2, mention: 3, repost: 4, other: 5 };

type SocialEvent = {
  id: number;
  to: number;
  by: number;
  type: number;
  post?: number;
  /** The notification is a request to follow that waits for an answer. */
  isPending?: boolean;
  created: Date;
};

/** Everything that the drivers' network knows, newest first. */
export type SocialWorld = {
  profiles: Profile[];
  follows: { by: number; whom: number; isPending: boolean }[];
  blocks: { by: number; whom: number }[];
  posts: Post[];
  reposts: Repost[];
  saves: { by: number; post: number }[];
  comments: Comment[];
  jobs: Job[];
  events: SocialEvent[];
  /** Sessions that were signed out. All others are valid, even after a restart of the stand-in. */
  endedSessions: Set<string>;
};

type Known = Pick<World, 'social'>;

/** Finds a profile by its user name, for journeys that change one: `profileNamed(world, 'ben_cole').isPrivate = true`. */
export function profileNamed({ social }: Known, username: string): Profile {
  const profile = social.profiles.find(held => held.username === username);
  if (!profile) throw notFound(username);
  return profile;
}

/** Finds a profile by its id. */
export const memberOf = ({ social }: Known, id: number): Profile =>
  social.profiles.find(profile => profile.id === id)!;

/** "2025-07-15T10:00:00.000000": a time in UTC, which the text doesn't say. */
export const stamp = (date: Date) => date.toISOString().replace('Z', '000');

export const flag = (isSet: unknown) => (isSet ? 1 : 0);

/** Refuses a request with a text that the app shows. */
export const refused = (message: string, status = 400) => refusal(status, { message });

/** Most requests have `type` 1 to do something, and 0 to undo it. */
export function isOn({ type }: { type?: string }): boolean {
  if (type !== '1' && type !== '0') throw refused('The type must be 1 or 0.');
  return type === '1';
}

/** One page of a list, under the name that the list has in the answer. */
export function pageOf<Item, Row>(name: string, list: Item[], page: unknown, write: (item: Item) => Row) {
  const { data, current_page, last_page } = paged(list, page, write, 10);
  return { [name]: data, pagination: { current_page, total_pages: last_page } };
}

/** The short record of a profile, for posts and lists. */
export const identity = ({ id, full_name, username, profile_pic, drovik, owner }: Profile) => ({
  id,
  full_name,
  username,
  profile_pic,
  drovik: flag(drovik),
  is_page: flag(owner),
});

export const follows = ({ social }: Known, by: Profile, whom: Profile) =>
  social.follows.some(follow => follow.by === by.id && follow.whom === whom.id && !follow.isPending);

export const hasBlocked = ({ social }: Known, by: Profile, whom: Profile) =>
  social.blocks.some(block => block.by === by.id && block.whom === whom.id);

/** Whether one of two profiles has blocked the other: then neither finds anything of the other. */
export const areApart = (world: Known, one: Profile, other: Profile) =>
  hasBlocked(world, one, other) || hasBlocked(world, other, one);

/** Whether a profile can see the posts of another one. */
export const sees = (world: Known, me: Profile, author: Profile) =>
  me.id === author.id || (!areApart(world, me, author) && (!author.isPrivate || follows(world, me, author)));

/** The mentions in a text, each from its "@" to the end of the user name. */
export const mentionsIn = ({ social }: Known, text: string) =>
  [...text.matchAll(/(?<!\w)@(\w+)/g)].flatMap(({ 0: { length }, 1: username, index }) => {
    const user = social.profiles.find(held => held.username.toLowerCase() === username.toLowerCase());
    return user ? [{ start: index, end: index + length, user_id: user.id }] : [];
  });

/** Notifies a profile of an event, unless it has caused that itself. */
export function tell({ social }: Known, event: Omit<SocialEvent, 'id'>) {
  if (event.to === event.by) return;
  social.events.unshift({ ...event, id: nextId(social.events) });
}

/** Notifies the profiles that a text mentions, but for those who hear of it anyway. */
export function tellMentioned(
  world: Known,
  text: string,
  { by, post, created }: { by: number; post: number; created: Date },
  told: number[] = [],
) {
  const mentioned = new Set(mentionsIn(world, text).map(({ user_id }) => user_id));
  for (const to of mentioned)
    if (!told.includes(to)) tell(world, { to, by, post, created, type: eventTypes.mention });
}
