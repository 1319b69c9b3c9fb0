import { nextId, notFound, paged, refusal } from '../core/answers';
import type { World } from '../world';

/** A member of the drivers' network, or a page that one of them runs. */
export type Profile = {
  id: number;
  full_name: string;
  /** For good: tokens carry it. */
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
  /** Only followers see its posts, and who wants to follow has to ask. */
  isPrivate: boolean;
  /** Made from an account of the fleet app. */
  drovik: boolean;
  /** Of a page: who runs it. */
  owner?: number;
  /** Lets everybody follow at once, as nobody is there to answer. */
  approvesAtOnce?: boolean;
};

type Named = Pick<Profile, 'id' | 'full_name' | 'username'>;

/** A profile that has only what is given, and a name. */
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
  /** Addresses of its photos. */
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
  /** The comment that this one answers. */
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

/** What a notification tells of; `other` has no text of its own in the app. */
export const eventTypes = { follow: 1, comment: 2, mention: 3, repost: 4, other: 5 };

type SocialEvent = {
  id: number;
  to: number;
  by: number;
  type: number;
  post?: number;
  /** A request to follow that waits for an answer. */
  isPending?: boolean;
  created: Date;
};

/** Everything that the drivers' network knows; the newest come first. */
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
  /** Sign-ins outlive a restart of the stand-in, so only those that were ended are kept. */
  endedSessions: Set<string>;
};

type Known = Pick<World, 'social'>;

/** A profile by its user name, for journeys that change one: `profileNamed(world, 'ben_cole').isPrivate = true`. */
export function profileNamed({ social }: Known, username: string): Profile {
  const profile = social.profiles.find(held => held.username === username);
  if (!profile) throw notFound(username);
  return profile;
}

/** Whom a record names by number. */
export const memberOf = ({ social }: Known, id: number): Profile =>
  social.profiles.find(profile => profile.id === id)!;

/** "2025-07-15T10:00:00.000000", in UTC, which the text doesn't say. */
export const stamp = (date: Date) => date.toISOString().replace('Z', '000');

export const flag = (isSet: unknown) => (isSet ? 1 : 0);

/** Refuses what was sent, with a text that the app shows. */
export const refused = (message: string, status = 400) => refusal(status, { message });

/** Reads the switch that most requests carry: whether to do something, or to take it back. */
export function isOn({ type }: { type?: string }): boolean {
  if (type !== '1' && type !== '0') throw refused('The type must be 1 or 0.');
  return type === '1';
}

/** One page of a list under its own name, as the network's lists come. */
export function pageOf<Item, Row>(name: string, list: Item[], page: unknown, write: (item: Item) => Row) {
  const { data, current_page, last_page } = paged(list, page, write, 10);
  return { [name]: data, pagination: { current_page, total_pages: last_page } };
}

/** What stands beside a post or in a list. */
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

/** Whether two know of each other: who was blocked finds nothing of the other, nor the other way round. */
export const areApart = (world: Known, one: Profile, other: Profile) =>
  hasBlocked(world, one, other) || hasBlocked(world, other, one);

/** Whether somebody sees the posts of somebody else. */
export const sees = (world: Known, me: Profile, author: Profile) =>
  me.id === author.id || (!areApart(world, me, author) && (!author.isPrivate || follows(world, me, author)));

/** The mentions in a text, each from its "@" to behind the user name. */
export const mentionsIn = ({ social }: Known, text: string) =>
  [...text.matchAll(/(?<!\w)@(\w+)/g)].flatMap(({ 0: { length }, 1: username, index }) => {
    const user = social.profiles.find(held => held.username.toLowerCase() === username.toLowerCase());
    return user ? [{ start: index, end: index + length, user_id: user.id }] : [];
  });

/** Tells a profile of an event, unless it is its own doing. */
export function tell({ social }: Known, event: Omit<SocialEvent, 'id'>) {
  if (event.to === event.by) return;
  social.events.unshift({ ...event, id: nextId(social.events) });
}

/** Tells those whom a text mentions, but nobody who hears of it anyway. */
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
