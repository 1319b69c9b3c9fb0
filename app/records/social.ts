import type { UploadFile } from '@/utils/formParts';

import type { Flag, Id } from './common';

/** Whether the network's back end has set a flag. */
export const isSet = (flag: Flag): boolean => flag === 1 || flag === true;

/**
 * A person's account on the drivers' network, or a page: a second identity that a person runs. Authors and rows of lists
 * have a name and a picture only.
 */
export type SocialUser = {
  id: Id;
  full_name?: string;
  username?: string;
  email?: string;
  profile_pic?: string | null;
  cover_pic?: string | null;
  description?: string | null;
  dob?: string | null;
  phone?: string | null;
  country?: string | null;
  interests?: string[] | null;
  /** Set for a private account: only followers see its posts. */
  account_type?: Flag;
  is_page?: Flag;
  /** The account was made from one of the fleet app. */
  drovik?: Flag;
  /** Whether the acting profile follows this one. */
  followed?: Flag;
  /** `followed`, by its name in the list of one's own followers. */
  followed_back?: Flag;
};

/** The token goes out without "Bearer" before it; it is empty while nobody is signed in. */
export type SocialAuth = { access_token: string; token_type?: string; user: SocialUser | null };

/** Which steps of completing a profile are done. */
export type ProfileCompletion = { followed?: number; profile_picture?: Flag; bio?: Flag; post?: Flag };

/** A mention in a text, from `start` to just before `end`, in the units of a JavaScript string. */
export type MentionRange = { start: number; end: number; user_id: Id };

export type SocialPagination = { current_page: number; total_pages: number };

export type SocialPost = {
  /** Of a repost, the id of the original post. */
  id: Id;
  /** None where the account is gone. */
  user?: SocialUser | null;
  caption?: string | null;
  media?: { type: string; file_path?: string | null }[] | null;
  created_at?: string | null;
  likes?: number;
  comments?: number;
  reposts?: number;
  liked?: Flag;
  saved?: Flag;
  /** Set where the acting profile may not see the post. */
  blocked?: Flag;
  /** Whether the acting profile follows the author. */
  followed?: Flag;
  /** Whether the acting profile has reposted it. */
  user_reposted?: Flag;
  /** Who has reposted it, if that is why it is listed. */
  reposted_by?: SocialUser | null;
  repost_id?: Id | null;
  place?: string | null;
  mentions?: MentionRange[] | null;
  /** 3 for an advert among the posts of the feed, which then has a `job`. */
  feed_type?: number;
  job?: SocialJob | null;
  /** In a profile's list of replies: what the profile wrote about this post. */
  user_comment?: { comment: string; created_at?: string } | null;
};

/** A post as lists and its own screen show it. */
export type FeedPost = SocialPost & {
  user: SocialUser;
  /** The addresses of its photos. */
  images: string[];
  /** When the post was asked for, in the count of `nextMoment`. */
  askedAt: number;
};

/** The author's name and picture stand in the comment itself; `id` is the author's. */
export type SocialComment = Omit<SocialUser, 'description'> & {
  comment_id: Id;
  comment: string;
  liked?: Flag;
  created_at?: string;
  replies?: number;
  mentions?: MentionRange[] | null;
  /** The comment that this one answers. */
  parent_comment_id?: Id | null;
};

export type SocialNotification = {
  id: Id;
  /** 1 follow, 2 comment, 3 mention, 4 repost. */
  type: number;
  user?: SocialUser | null;
  post_id?: Id | null;
  /** Set while a request to follow waits for an answer. */
  follow_pending?: Flag;
  created_at?: string;
};

/** One of the pages that a person runs. Some come with `name` instead of `full_name`. */
export type SocialPage = Pick<SocialUser, 'id' | 'full_name' | 'username' | 'profile_pic'> & {
  name?: string;
};

export type SocialJob = {
  id: Id;
  title: string;
  description?: string | null;
  /** 1 active, 0 closed, anything else inactive. */
  status?: number;
  /** null while the job is open. */
  closed_date?: string | null;
  appliers?: number | null;
  /** Who has posted it. */
  user_id?: Id;
  user?: SocialUser;
  /** In lists; otherwise it is `created_at`. */
  created_date?: string;
  created_at?: string;
  auto_close?: Flag;
  already_applied?: Flag;
  /** Whether the acting profile has a phone number, without which nobody can apply. */
  has_phone?: Flag;
};

/** A place that a post can name. */
export type SocialPlace = { place_id: Id; display_name?: string; lat: string; lon: string };

/** What both steps of the sign-up gather, in the order of the request. */
export type SocialSignupForm = {
  full_name: string;
  username: string;
  email: string;
  password: string;
  confirm_password: string;
  description: string;
  dob: string;
  phone: string;
  country: string;
  profile_pic?: UploadFile;
};
