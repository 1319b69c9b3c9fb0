import { nextId, refusal } from '../core/answers';
import { isFile, type FormPart } from '../core/bodies';
import { keepFile } from '../core/files';
import type { OpenCall, OpenRoutes, SocialCall, SocialRoutes } from '../core/routes';
import type { World } from '../world';
import {
  areApart,
  eventTypes,
  flag,
  follows,
  hasBlocked,
  identity,
  isOn,
  memberOf,
  pageOf,
  profileOfNewcomer,
  refused,
  sees,
  tell,
  type Profile,
} from './social';

const sameText = (a: unknown, b: string) =>
  String(a ?? '')
    .trim()
    .toLowerCase() === b.toLowerCase();

function profileNumbered({ social }: World, id: unknown): Profile {
  const profile = social.profiles.find(held => String(held.id) === String(id));
  if (!profile) throw refused('This profile doesn’t exist.', 404);
  return profile;
}

/** Finds a profile for another one, which must not be blocked by it. */
export function personFor(world: World, me: Profile, id: unknown): Profile {
  const profile = profileNumbered(world, id);
  if (hasBlocked(world, profile, me)) throw refused('This profile doesn’t exist.', 404);
  return profile;
}

const fullRecord = (profile: Profile) => ({
  ...identity(profile),
  email: profile.email,
  cover_pic: profile.cover_pic,
  description: profile.description,
  dob: profile.dob,
  phone: profile.phone,
  country: profile.country,
  interests: profile.interests,
  account_type: flag(profile.isPrivate),
});

/** The record of a profile as another one gets it. Phone number and e-mail address may be hidden. */
const recordFor = (world: World, me: Profile, profile: Profile) => {
  if (profile.id === me.id) return fullRecord(profile);
  const { email, phone, dob, ...shown } = fullRecord(profile);
  return { ...shown, followed: flag(follows(world, me, profile)) };
};

const tokenOf = ({ username }: Profile, session: string) => `social.${username}.${session}`;

function signedIn(world: World, profile: Profile) {
  const session = `${(world.logins += 1).toString(36)}x${Date.now().toString(36)}`;
  return { access_token: tokenOf(profile, session), token_type: 'bearer', user: fullRecord(profile) };
}

type SentProfile = Partial<
  Record<
    'full_name' | 'username' | 'email' | 'password' | 'description' | 'dob' | 'phone' | 'country',
    string
  >
> & { profile_pic?: unknown };
type SignUp = SentProfile & { confirm_password?: string; drovik?: string };
type ProfileUpdate = SentProfile & { account_type?: string; cover_pic?: unknown };

const isMail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);

const isTaken = ({ social }: World, name: string) =>
  social.profiles.some(({ username, email }) => sameText(name, username) || (email && sameText(name, email)));

const nameFault = (name = '') => !name.trim() && 'Full name is required';
const usernameFault = (world: World, username = '') =>
  (!/^\w{3,20}$/.test(username) && 'Username must be 3 to 20 letters, numbers or underscores') ||
  (isTaken(world, username) && 'Username is already taken');
const mailFault = (world: World, email = '') =>
  (!isMail(email.trim()) && 'Please enter a valid email address') ||
  (isTaken(world, email) && 'Email is already taken');
const passwordFault = (password = '') => password.length < 8 && 'Password must be at least 8 characters long';

/** Refuses a sign-in or sign-up, whose message is called `detail`. */
const refuseDetail = (detail: string | false | undefined) => {
  if (detail) throw refusal(400, { detail });
};

const pictureFault = (sent: unknown) =>
  isFile(sent) && !sent.type.startsWith('image/') && 'Only pictures can be used';
const pictureOf = (world: World, sent: unknown) => keepFile(world, sent) ?? '';

function addProfile({ social }: World, about: Omit<Parameters<typeof profileOfNewcomer>[0], 'id'>) {
  const profile = profileOfNewcomer({ ...about, id: nextId(social.profiles) });
  social.profiles.push(profile);
  return profile;
}

export const openSocialRoutes: OpenRoutes = {
  'POST /ai/social_login': ({ world, body }: OpenCall<{ username: string; password: string }>) => {
    const profile = world.social.profiles.find(
      ({ username, email }) => sameText(body.username, username) || sameText(body.username, email),
    );
    refuseDetail(
      (!profile?.password || profile.password !== body.password) && 'Incorrect username or password',
    );
    return signedIn(world, profile!);
  },

  'POST /ai/social_signup': ({ world, body }: OpenCall<SignUp>) => {
    const { full_name = '', username = '', email = '', password = '' } = body;
    const isFromFleet = body.drovik === '1';
    const held = world.social.profiles.find(profile => profile.email && sameText(email, profile.email));
    if (isFromFleet && held) {
      refuseDetail(held.password !== password && 'This email has an account already, with another password');
      return signedIn(world, held);
    }
    refuseDetail(
      nameFault(full_name) ||
        usernameFault(world, username) ||
        mailFault(world, email) ||
        // Passwords from the fleet app follow other rules.
        (!(isFromFleet && password) && passwordFault(password)) ||
        (password !== body.confirm_password && 'Passwords do not match') ||
        pictureFault(body.profile_pic),
    );
    const profile = addProfile(world, {
      full_name: full_name.trim(),
      username,
      email: email.trim(),
      password,
      description: body.description ?? '',
      dob: body.dob ?? '',
      phone: body.phone ?? '',
      country: body.country ?? '',
      profile_pic: pictureOf(world, body.profile_pic),
      drovik: isFromFleet,
    });
    return signedIn(world, profile);
  },

  /** Checks a user name or an e-mail address, both in the field `username`. */
  'POST /ai/social_username_email_availability': ({ world, parts }) => {
    const names = valuesOf(parts, 'username');
    if (!names.length) throw refused('A username or email is required.');
    if (names.some(name => isTaken(world, name))) throw refused('This name is already taken.', 409);
    return { message: 'Available' };
  },
};

/** The values of a field that may come several times. */
const valuesOf = (parts: FormPart[], field: string) =>
  parts.flatMap(({ name, value }) => (name === field && typeof value === 'string' ? [value] : []));

/** Id of the person behind a profile: for a page, its owner. */
const personBehind = ({ id, owner }: Profile) => owner ?? id;

function mustBePerson(me: Profile, userId: unknown) {
  if (String(personBehind(me)) !== String(userId)) throw refused('Only who runs the pages can do this.', 403);
}

export function unfollow({ social }: World, by: Profile, whom: Profile) {
  social.follows = social.follows.filter(follow => follow.by !== by.id || follow.whom !== whom.id);
  social.events = social.events.filter(
    event => !event.isPending || event.by !== by.id || event.to !== whom.id,
  );
}

export function follow(world: Pick<World, 'social'>, by: Profile, whom: Profile, created: Date) {
  if (world.social.follows.some(held => held.by === by.id && held.whom === whom.id)) return;
  const isPending = whom.isPrivate && !whom.approvesAtOnce;
  world.social.follows.unshift({ by: by.id, whom: whom.id, isPending });
  tell(world, { to: whom.id, by: by.id, type: eventTypes.follow, isPending, created });
}

/** Which steps of completing a profile are done. */
const completionOf = ({ social }: World, { id, profile_pic, description }: Profile) => ({
  followed: social.follows.filter(({ by, isPending }) => by === id && !isPending).length,
  profile_picture: flag(profile_pic),
  bio: flag(description),
  post: flag(social.posts.some(({ author }) => author === id)),
});

/** Profiles whose name or user name contains a text. Those that begin with it come first. */
export function peopleNamed(world: World, me: Profile, content = '') {
  const text = content.trim().replace(/^@/, '').toLowerCase();
  if (!text) return [];
  const namesOf = ({ username, full_name }: Profile) => [username, full_name].map(name => name.toLowerCase());
  const begins = (profile: Profile) => flag(namesOf(profile).some(name => name.startsWith(text)));
  return world.social.profiles
    .filter(profile => !areApart(world, me, profile) && namesOf(profile).some(name => name.includes(text)))
    .sort((a, b) => begins(b) - begins(a));
}

type About = { user_id: string; page?: string };

export const socialPeopleRoutes: SocialRoutes = {
  'POST /ai/social_logout': ({ world, session }) => {
    world.social.endedSessions.add(session);
    return { message: 'Signed out' };
  },

  'POST /ai/social_user_info': ({
    world,
    me,
    body,
    session,
  }: SocialCall<{ user_id: string; switch?: string }>) => {
    const profile = personFor(world, me, body.user_id);
    const profile_completion = completionOf(world, profile);
    if (!body.switch) return { user: recordFor(world, me, profile), profile_completion };
    if (profile.owner !== personBehind(me)) throw refused('This isn’t one of your pages.', 403);
    return {
      user: { ...fullRecord(profile), access_token: tokenOf(profile, session) },
      profile_completion,
    };
  },

  'POST /ai/social_profile_update': ({ world, me, body, parts }: SocialCall<ProfileUpdate>) => {
    const { full_name, username, email, password, account_type } = body;
    const fault =
      (full_name !== undefined && nameFault(full_name)) ||
      (username !== undefined && username !== me.username && 'The username can’t be changed') ||
      (email !== undefined && !sameText(email, me.email) && mailFault(world, email)) ||
      (password && passwordFault(password)) ||
      (account_type !== undefined && !/^[01]$/.test(account_type) && 'The account type must be 1 or 0') ||
      pictureFault(body.profile_pic) ||
      pictureFault(body.cover_pic);
    if (fault) throw refused(fault);
    const texts = ['full_name', 'email', 'description', 'dob', 'phone', 'country'] as const;
    for (const field of texts) me[field] = body[field]?.trim() ?? me[field];
    const interests = valuesOf(parts, 'interests');
    if (interests.length) me.interests = interests;
    me.password = password || me.password;
    me.profile_pic = pictureOf(world, body.profile_pic) || me.profile_pic;
    me.cover_pic = pictureOf(world, body.cover_pic) || me.cover_pic;
    if (account_type !== undefined) me.isPrivate = account_type === '1';
    return { user: fullRecord(me) };
  },

  'POST /ai/social_follow_unfollow': ({
    world,
    me,
    body,
  }: SocialCall<{ follow_id: string; type: string }>) => {
    const whom = personFor(world, me, body.follow_id);
    if (whom === me) throw refused('You can’t follow yourself.');
    if (!isOn(body)) unfollow(world, me, whom);
    else if (hasBlocked(world, me, whom)) throw refused('Unblock this user first.');
    else follow(world, me, whom, world.clock.now());
    return { message: 'Saved' };
  },

  /** `user_id` is who gets blocked. */
  'POST /ai/social_user_block_unblock': ({
    world,
    me,
    body,
  }: SocialCall<{ user_id: string; type: string }>) => {
    const whom = profileNumbered(world, body.user_id);
    if (whom === me) throw refused('You can’t block yourself.');
    const isBlocked = isOn(body);
    const { social } = world;
    social.blocks = social.blocks.filter(block => block.by !== me.id || block.whom !== whom.id);
    if (isBlocked) {
      social.blocks.unshift({ by: me.id, whom: whom.id });
      unfollow(world, me, whom);
      unfollow(world, whom, me);
    }
    return { message: 'Saved' };
  },

  'POST /ai/social_user_followers': ({ world, me, body }: SocialCall<About>) => {
    const whom = personFor(world, me, body.user_id);
    const followers = !sees(world, me, whom)
      ? []
      : world.social.follows
          .filter(held => held.whom === whom.id && !held.isPending)
          .map(({ by }) => memberOf(world, by))
          .filter(profile => !areApart(world, me, profile));
    return pageOf('followers', followers, body.page, profile => ({
      ...identity(profile),
      followed_back: flag(follows(world, me, profile)),
    }));
  },

  'POST /ai/social_blocked_users': ({ world, me, body }: SocialCall<About>) => {
    const blocks = world.social.blocks.filter(({ by }) => by === me.id);
    return pageOf('blocked_users', blocks, body.page, ({ whom }) => identity(memberOf(world, whom)));
  },

  /** The profiles with the most followers. */
  'POST /ai/social_user_suggestions': ({ world, me, body }: SocialCall<About>) => {
    const { profiles, follows: all } = world.social;
    const followers = (profile: Profile) => all.filter(({ whom }) => whom === profile.id).length;
    const isNew = (profile: Profile) =>
      personBehind(profile) !== personBehind(me) &&
      !areApart(world, me, profile) &&
      !all.some(({ by, whom }) => by === me.id && whom === profile.id);
    const suggested = profiles.filter(isNew).sort((a, b) => followers(b) - followers(a));
    return pageOf('users', suggested, body.page, identity);
  },

  'POST /ai/social_mention_users': ({ world, me, body }: SocialCall<{ content: string; page?: string }>) => {
    const others = peopleNamed(world, me, body.content).filter(profile => profile !== me);
    return pageOf('users', others, body.page, identity);
  },

  'POST /ai/social_user_pages': ({ world, me, body }: SocialCall<About & { limit?: string }>) => {
    mustBePerson(me, body.user_id);
    const limit = Number(body.limit) || 10;
    const start = (Math.max(1, Number(body.page) || 1) - 1) * limit;
    const own = world.social.profiles.filter(({ owner }) => owner === personBehind(me));
    return { pages: own.slice(start, start + limit).map(identity) };
  },

  'POST /ai/social_create_page': ({
    world,
    me,
    body,
  }: SocialCall<Record<'user_id' | 'full_name' | 'username', string> & { profile_pic: unknown }>) => {
    mustBePerson(me, body.user_id);
    const profile_pic = pictureOf(world, body.profile_pic);
    const fault =
      nameFault(body.full_name) ||
      usernameFault(world, body.username) ||
      pictureFault(body.profile_pic) ||
      (!profile_pic && 'A picture is required');
    if (fault) throw refused(fault);
    const page = addProfile(world, {
      full_name: body.full_name.trim(),
      username: body.username,
      profile_pic,
      owner: personBehind(me),
    });
    return { message: 'Page created', page: identity(page) };
  },
};
