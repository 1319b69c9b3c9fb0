import { minutesAgo, type Clock } from '../core/clock';
import { here } from '../core/files';
import { createRandom, seedOf } from '../core/random';
import { demoPassword } from './accounts';
import { eventTypes, profileNamed, tell, tellMentioned, type Profile, type SocialWorld } from './social';
import { addComment } from './socialComments';
import { follow } from './socialPeople';
import {
  adverts,
  asksMember,
  comments,
  crowd,
  followedByMember,
  hairOfCrowd,
  likesOfPost,
  longThread,
  people,
  posts,
  reposts,
} from './socialTexts';

/** The member of the drivers' network that a newcomer signs in as. */
export const demoMember = 'ann_reed';

const pageNumber = 70;

const picture = (name: string) => name && `${here}/uploads/${name}.png`;
const face = (name: string) => name && picture(`people/${name}`);

const member = (id: number, full_name: string, username: string, about: Partial<Profile>): Profile => ({
  id,
  full_name,
  username,
  email: `${username}@drivers.example`,
  password: demoPassword,
  description: '',
  dob: '',
  phone: `07700 900${String(id).padStart(3, '0')}`,
  country: 'United Kingdom',
  interests: ['Lorries'],
  profile_pic: '',
  cover_pic: '',
  isPrivate: false,
  drovik: false,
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

/** The drivers' network as a newcomer finds it. Times are counted back from the clock's, in whole minutes. */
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
  const start = new Date(Math.floor(clock.now().getTime() / 60_000) * 60_000);
  const hoursAgo = (hours: number) => minutesAgo({ now: () => start }, Math.round(hours * 60));
  const idOf = (username: string) => profileNamed(world, username).id;
  const ann = profileNamed(world, demoMember);
  const others = social.profiles.filter(({ id, owner }) => id !== ann.id && !owner);

  posts.forEach(([username, hours, caption, photos = [], place = ''], i) => {
    const id = i + 1;
    const random = createRandom(seedOf(caption));
    const count = likesOfPost[id] ?? random.int(2, 19);
    const first = random.int(0, others.length - 1);
    const likes = Array.from({ length: count }, (_, step) => others[(first + step) % others.length].id);
    const post = { id, author: idOf(username), created: hoursAgo(hours) };
    social.posts.unshift({
      ...post,
      caption,
      place,
      media: photos.map(picture),
      likes: new Set(likes),
    });
    tellMentioned(world, caption, { by: post.author, post: id, created: post.created });
  });

  reposts.forEach(([username, post, hours], i) => {
    const repost = { id: i + 1, by: idOf(username), post, created: hoursAgo(hours) };
    social.reposts.unshift(repost);
    const { author } = social.posts.find(({ id }) => id === post)!;
    tell(world, { to: author, by: repost.by, post, created: repost.created, type: eventTypes.repost });
  });

  const thread = Array.from({ length: longThread.count }, (_, i): (typeof comments)[number] => [
    others[(i * 5 + 3) % others.length].username,
    longThread.post,
    4.9 - i * 0.18,
    longThread.remarks[i % longThread.remarks.length],
  ]);
  [...comments, ...thread]
    .map(([username, post, hours, text, parent], i) => ({
      id: i + 1,
      author: idOf(username),
      post,
      parent,
      text,
      created: hoursAgo(hours),
      likes: new Set<number>(),
    }))
    .sort((a, b) => a.created.getTime() - b.created.getTime())
    .forEach(comment => addComment(world, comment));

  adverts.forEach(([username, hours, title, description, about = {}], i) => {
    const { status = 1, closedHoursAgo, autoClose = false, applicants = [] } = about;
    const [poster, created] = [idOf(username), hoursAgo(hours)];
    social.jobs.unshift({
      id: i + 1,
      poster,
      title,
      description,
      status,
      autoClose,
      created,
      closed: closedHoursAgo ? hoursAgo(closedHoursAgo) : null,
      applicants: new Set(applicants.map(idOf)),
    });
    for (const by of applicants)
      tell(world, { to: poster, by: idOf(by), type: eventTypes.other, created: hoursAgo(hours - 1) });
  });

  others
    .filter(({ username }) => !asksMember.includes(username))
    .slice(0, 23)
    .reverse()
    .forEach((profile, i, { length }) => follow(world, profile, ann, hoursAgo((length - i) * 11)));
  for (const username of followedByMember) follow(world, ann, profileNamed(world, username), hoursAgo(800));
  others.forEach((profile, i) => {
    for (const step of [1, 4, 9])
      follow(world, profile, others[(i * step + step) % others.length], hoursAgo(600 + i));
  });
  ann.isPrivate = true;
  asksMember.forEach((username, i) =>
    follow(world, profileNamed(world, username), ann, hoursAgo(0.6 - i * 0.4)),
  );

  social.events.sort((a, b) => b.created.getTime() - a.created.getTime());
  return social;
}
