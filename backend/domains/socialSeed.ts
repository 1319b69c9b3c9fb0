import type { Clock } from '../core/clock';
import { here } from '../core/files';
import { createRandom, seedOf } from '../core/random';
import { demoPassword } from './accounts';
import {
  eventTypes,
  profileNamed,
  profileOfNewcomer,
  tell,
  tellMentioned,
  type Profile,
  type SocialWorld,
} from './social';
import { addComment } from './socialComments';
import { follow } from './socialPeople';
import {
  adverts,
  asksMember,
  comments,
  crowd,
  followedByMember,
  hairOfCrowd,
  keeper,
  likedByMember,
  likesOfPost,
  longThread,
  people,
  posts,
  reposts,
} from './socialTexts';

/** The member of the drivers' network that `npm start` lists. */
export const demoMember = 'ann_reed';

const pageNumber = 70;

const picture = (name: string) => name && `${here}/uploads/${name}.png`;
const face = (name: string) => name && picture(`people/${name}`);

const member = (id: number, full_name: string, username: string, about: Partial<Profile>): Profile =>
  profileOfNewcomer({
    id,
    full_name,
    username,
    email: `${username}@drivers.example`,
    password: demoPassword,
    phone: `07700 900${String(id).padStart(3, '0')}`,
    country: 'United Kingdom',
    interests: ['Lorries'],
    approvesAtOnce: true,
    ...about,
  });

function seedProfiles(): Profile[] {
  const known = people.map(([username, full_name, look, description, about], i) =>
    member(i + 1, full_name, username, { description, profile_pic: face(look), ...about }),
  );
  const others = crowd.map((full_name, i) => {
    const look = i % 5 === 4 ? '' : `${hairOfCrowd[i % hairOfCrowd.length]}-${i + 20}`;
    const username = full_name.toLowerCase().replace(' ', '_');
    return member(known.length + i + 1, full_name, username, {
      profile_pic: face(look),
      drovik: i % 10 === 9,
    });
  });
  const page = member(pageNumber, 'Reed Haulage', 'reed_haulage', {
    email: '',
    password: '',
    phone: '01632 960170',
    interests: [],
    description: 'Three lorries, four trailers and one very good kettle. General haulage from Leeds.',
    profile_pic: picture('logos/reed-haulage'),
    cover_pic: picture('road/day-70'),
    owner: known.find(({ username }) => username === demoMember)!.id,
  });
  return [...known, ...others, page];
}

type HoursAgo = (hours: number) => Date;
type Known = { social: SocialWorld };

/** The drivers' network of the demo. All times are some whole minutes before the clock's. */
export function seedSocial(clock: Clock): SocialWorld {
  const social: SocialWorld = {
    profiles: seedProfiles(),
    follows: [],
    blocks: [],
    posts: [],
    reposts: [],
    saves: [],
    comments: [],
    jobs: [],
    events: [],
    endedSessions: new Set(),
  };
  const world = { social };
  const minute = 60_000;
  const start = Math.floor(clock.now().getTime() / minute) * minute;
  const hoursAgo = (hours: number) => new Date(start - Math.round(hours * 60) * minute);
  seedPosts(world, hoursAgo);
  seedComments(world, hoursAgo);
  seedJobs(world, hoursAgo);
  seedFollowers(world, hoursAgo);
  const newestFirst = (a: { created: Date }, b: { created: Date }) =>
    b.created.getTime() - a.created.getTime();
  social.comments.sort(newestFirst);
  social.events.sort(newestFirst);
  return social;
}

const idOf = (world: Known, username: string) => profileNamed(world, username).id;

const isPerson = ({ owner }: Profile) => !owner;
const othersIn = ({ social }: Known) =>
  social.profiles.filter(profile => isPerson(profile) && profile.username !== demoMember);

function seedPosts(world: Known, hoursAgo: HoursAgo) {
  const { social } = world;
  const others = othersIn(world);
  posts.forEach(([username, hours, caption, photos = [], place = ''], i) => {
    const id = i + 1;
    const [author, created] = [idOf(world, username), hoursAgo(hours)];
    const random = createRandom(seedOf(caption));
    const first = random.int(0, others.length - 1);
    const likes = Array.from(
      { length: likesOfPost[id] ?? random.int(2, 19) },
      (_, step) => others[(first + step) % others.length].id,
    );
    const media = photos.map(picture);
    social.posts.unshift({ id, author, caption, place, media, created, likes: new Set(likes) });
    tellMentioned(world, caption, { by: author, post: id, created });
  });
  reposts.forEach(([username, post, hours], i) => {
    const repost = { id: i + 1, by: idOf(world, username), post, created: hoursAgo(hours) };
    social.reposts.unshift(repost);
    const { author } = social.posts.find(({ id }) => id === post)!;
    tell(world, { to: author, by: repost.by, post, created: repost.created, type: eventTypes.repost });
  });
  for (const { id, likes } of social.posts)
    if (likedByMember.includes(id)) likes.add(idOf(world, demoMember));
  const by = idOf(world, keeper.username);
  social.saves = keeper.posts.map(post => ({ by, post }));
}

function seedComments(world: Known, hoursAgo: HoursAgo) {
  const others = othersIn(world);
  const { post, count, remarks } = longThread;
  const thread = Array.from({ length: count }, (_, i): (typeof comments)[number] => [
    others[(i * 5 + 3) % others.length].username,
    post,
    4.9 - i * 0.18,
    remarks[i % remarks.length],
  ]);
  [...comments, ...thread].forEach(([username, under, hours, text, parent], i) =>
    addComment(world, {
      id: i + 1,
      author: idOf(world, username),
      post: under,
      parent,
      text,
      created: hoursAgo(hours),
      likes: new Set(),
    }),
  );
}

function seedJobs(world: Known, hoursAgo: HoursAgo) {
  adverts.forEach(([username, hours, title, description, about = {}], i) => {
    const { status = 1, closedHoursAgo, autoClose = false, applicants = [] } = about;
    const [poster, created] = [idOf(world, username), hoursAgo(hours)];
    const ids = applicants.map(applicant => idOf(world, applicant));
    const closed = closedHoursAgo ? hoursAgo(closedHoursAgo) : null;
    world.social.jobs.unshift({
      id: i + 1,
      poster,
      title,
      description,
      status,
      closed,
      autoClose,
      created,
      applicants: new Set(ids),
    });
    for (const by of ids)
      tell(world, { to: poster, by, type: eventTypes.other, created: hoursAgo(hours - 1) });
  });
}

const followersOfMember = 23;

function seedFollowers(world: Known, hoursAgo: HoursAgo) {
  const others = othersIn(world);
  const ann = profileNamed(world, demoMember);
  const followers = others
    .filter(({ username }) => !asksMember.includes(username))
    .slice(0, followersOfMember);
  followers
    .reverse()
    .forEach((profile, i) => follow(world, profile, ann, hoursAgo((followersOfMember - i) * 11)));
  for (const username of followedByMember) follow(world, ann, profileNamed(world, username), hoursAgo(800));
  others.forEach((profile, i) => {
    for (const step of [1, 4, 9])
      follow(world, profile, others[(i + step) % others.length], hoursAgo(600 + i));
  });
  ann.isPrivate = true;
  asksMember.forEach((username, i) =>
    follow(world, profileNamed(world, username), ann, hoursAgo(0.6 - i * 0.4)),
  );
}
