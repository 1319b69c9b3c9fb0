import { sameId, type Id } from '@/records/common';
import type {
  ProfileCompletion,
  SocialAuth,
  SocialComment,
  SocialJob,
  SocialNotification,
  SocialPage,
  SocialPagination,
  SocialPlace,
  SocialPost,
  SocialSignupForm,
  SocialUser,
} from '@/records/social';
import { isSamePerson } from '@/store/community';
import { actingProfile } from '@/store/selectors';
import { setSocialAuthResponse, updateSocialAuthUser } from '@/store/slices/socialSlice';
import { store } from '@/store/store';
import type { UploadFile } from '@/utils/formParts';

import { answerOf, noSocialAnswer, refusalText } from '../api';
import { callSocial, ifSet, type Fields } from './callSocial';
import { searchAddress } from './searchAddress';

/** What a refused request says to the user, or why there was no answer. */
export const socialRefusal = (failure: unknown): string =>
  refusalText(failure) || (failure as { message?: string } | undefined)?.message || '';

type Posts = { posts?: SocialPost[]; pagination: SocialPagination };
type People = { users?: SocialUser[]; pagination: SocialPagination };

/** What a fleet account signs up with: what it lacks is left out. */
type FleetSignup = Partial<
  Pick<SocialSignupForm, 'full_name' | 'username' | 'email' | 'password' | 'confirm_password'>
> & {
  drovik: 1;
};

/** `user_id` is whose profile changes. Absent fields stay as they are; so do the interests if the list is empty. */
type ProfileUpdate = { user_id: Id; account_type?: OnOff } & Partial<
  Pick<
    SocialSignupForm,
    'full_name' | 'username' | 'email' | 'password' | 'description' | 'dob' | 'phone' | 'country'
  >
> & { profile_pic?: UploadFile; cover_pic?: UploadFile; interests?: string[] };

type OnOff = 0 | 1;

/** What isn't there any more is deleted: the answer to an earlier try may have been lost. */
function unlessGone(failure: unknown) {
  if (answerOf(failure)?.status !== 404) throw failure;
}

const signedOutMeanwhile = { message: 'You have been logged out meanwhile. Please try again.' };

const fleetAccounts = () => store.getState().auth.allLoggedInUsers;

/**
 * A late answer signs nobody in if somebody else has signed in meanwhile, or if the same person's fleet account has left
 * the phone.
 */
async function signIn(name: 'signup' | 'login', form: Fields): Promise<SocialAuth> {
  const accounts = fleetAccounts();
  const auth = await callSocial<SocialAuth | null>(name, form);
  if (!auth?.access_token) throw noSocialAnswer;
  const isHere = (id: Id) => fleetAccounts().some(({ user }) => sameId(user.id, id));
  if (accounts.some(({ user }) => isSamePerson(user, auth.user) && !isHere(user.id)))
    throw signedOutMeanwhile;
  if (!store.getState().social.socialAuth.access_token) store.dispatch(setSocialAuthResponse(auth));
  return auth;
}

/** The drivers' network. `user_id` is the acting profile unless a comment says otherwise; its token is sent along. */
export const socialService = {
  signup: (form: SocialSignupForm | FleetSignup) => signIn('signup', form),
  login: (form: { username: string; password: string }) => signIn('login', form),
  logout: (token: string) => callSocial('logout', {}, { token }),
  /** Whether an e-mail address or user name is still free. Rejects if that can't be found out. */
  async checkUsernameEmailAvailability(name: { email: string } | { username: string }) {
    try {
      await callSocial('username_email_availability', { username: Object.values(name) });
      return { isAvailable: true };
    } catch (failure) {
      const { status = 500 } = failure as { status?: number };
      if (status >= 500) throw failure;
      return { isAvailable: false };
    }
  },

  fetchPosts: (fields: { page: number; user_id: Id }) =>
    callSocial<Posts>('feed', fields, { acceptsAny: true }),
  /** `user_id` is whose posts are asked for. Type 0: their own, 1: reposts, 2: posts with photos. */
  fetchUserPosts: (fields: { page: number; type: 0 | 1 | 2; user_id: Id; logged_in_user: Id }) =>
    callSocial<Posts>('user_posts', fields),
  /** `user_id` is whose comments are asked for. */
  getUserActivityPosts: (fields: { user_id: Id; page: number }) =>
    callSocial<Posts>('user_posts_activity', fields),
  getSavedPosts: (fields: { user_id: Id; page: number }) => callSocial<Posts>('user_saved_posts', fields),
  getPostDetails: ({ repost_id, ...fields }: { post_id: Id; logged_in_user: Id; repost_id?: Id }) =>
    callSocial<{ post?: SocialPost }>('post_detail', { ...fields, repost_id: ifSet(repost_id) }),

  /** Any answer without a refusal means that the post is published. */
  createPost: (fields: {
    caption: string;
    user_id: Id;
    place_lat?: string;
    place_lon?: string;
    place?: string;
    post_media: UploadFile[];
  }) => callSocial('post', fields, { acceptsAny: true }),
  editPost: (fields: { post_id: Id; user_id: Id; caption: string }) => callSocial('post_edit', fields),
  deletePost: (post_id: Id) => callSocial('post_delete', { post_id }).catch(unlessGone),
  likePost: (fields: { post_id: Id; user_id: Id; type: OnOff }) => callSocial('post_like', fields),
  savePost: (fields: { post_id: Id; user_id: Id; type: OnOff }) => callSocial('post_save', fields),
  repost: (fields: { post_id: Id; user_id: Id }) => callSocial('repost', fields),
  deleteRepost: (fields: { original_post_id: Id; user_id: Id }) =>
    callSocial<{ repost_id?: Id } | null>('post_delete_repost', fields),

  /**
   * The comments of a post, or with `parent_comment_id` the answers to one of them. Filter 1: the top ones first, 0: the
   * latest.
   */
  getAllComments: ({
    parent_comment_id,
    filter,
    ...fields
  }: {
    page: number;
    logged_in_user: Id;
    post_id: Id;
    parent_comment_id?: Id;
    filter?: OnOff;
  }) =>
    callSocial<{ comments?: SocialComment[]; pagination: SocialPagination }>(
      'post_all_comments',
      { ...fields, parent_comment_id: ifSet(parent_comment_id), filter },
      { acceptsAny: true },
    ),
  postComment: ({
    parent_comment_id,
    ...fields
  }: {
    post_id: Id;
    user_id: Id;
    comment: string;
    parent_comment_id?: Id;
  }) =>
    callSocial<{ comment: SocialComment }>('post_comment', {
      ...fields,
      parent_comment_id: ifSet(parent_comment_id),
    }),
  editComment: (fields: { comment_id: Id; user_id: Id; comment: string }) =>
    callSocial('post_edit_comment', fields),
  deleteComment: (comment_id: Id) => callSocial('post_delete_comment', { comment_id }).catch(unlessGone),
  likeComment: (fields: { comment_id: Id; user_id: Id; type: OnOff }) => callSocial('comment_like', fields),

  /** `user_id` is who it is about, `logged_in_user` who asks. With `switch`, the answer holds the token of a page. */
  async getUserInfo(fields: { user_id: Id; logged_in_user: Id; switch?: 1 }) {
    const known = actingProfile(store.getState());
    const answer = await callSocial<{
      user?: SocialUser & { access_token?: string };
      profile_completion?: ProfileCompletion;
    }>('user_info', fields);
    const isOwn = sameId(fields.user_id, fields.logged_in_user);
    // If the profile was saved while this request was on its way, the record in the store is newer.
    const isLatest = actingProfile(store.getState()) === known;
    if (isOwn && isLatest && answer?.user) store.dispatch(updateSocialAuthUser(answer.user));
    return answer;
  },
  updateProfile: ({ user_id, account_type, interests, ...changed }: ProfileUpdate) =>
    callSocial<{ user?: SocialUser } | null>('profile_update', {
      user_id,
      ...changed,
      account_type,
      interests,
    }),
  followUnfollow: (fields: { follow_id: Id; type: OnOff; user_id: Id }) =>
    callSocial('follow_unfollow', fields),
  /** `user_id` is who gets blocked. */
  blockUser: (fields: { user_id: Id; logged_in_user: Id; type: OnOff }) =>
    callSocial('user_block_unblock', fields),
  getFollowers: (fields: { user_id: Id; page: number; logged_in_user: Id }) =>
    callSocial<{ followers?: SocialUser[]; pagination?: SocialPagination }>('user_followers', fields),
  getBlockedUsers: (fields: { user_id: Id; page: number }) =>
    callSocial<{ blocked_users?: SocialUser[]; pagination?: SocialPagination }>('blocked_users', fields),
  getSuggestedUsers: (fields: { user_id: Id; page: number }) =>
    callSocial<People>('user_suggestions', fields),
  getMentionUsers: (fields: { content: string; user_id: Id; page: number }) =>
    callSocial<People>('mention_users', fields),
  /** Type 1: people, 0: posts. */
  search: (fields: { user_id: Id; content: string; type: OnOff; page: number }) =>
    callSocial<Partial<People & Posts> & { pagination: SocialPagination }>('search', fields),

  /** Type 0: all, 1: follows, 2: comments, 3: mentions, 4: reposts. */
  getNotifications: (fields: { user_id: Id; type: 0 | 1 | 2 | 3 | 4; page: number }) =>
    callSocial<{ notifications?: SocialNotification[]; pagination: SocialPagination }>(
      'user_notifications',
      fields,
    ),
  /** Type 1: approve, 2: reject. */
  followerApproveReject: (fields: { notification_id: Id; type: 1 | 2 }) =>
    callSocial('follower_approve_reject', fields),

  /** `user_id` is the person's own, even while a page acts. */
  getUserPages: (fields: { user_id: Id; page: number; limit: number }) =>
    callSocial<{ pages?: SocialPage[] }>('user_pages', fields),
  createPage: (fields: { user_id: Id; full_name: string; username: string; profile_pic: UploadFile }) =>
    callSocial('create_page', fields),

  postJob: (fields: { user_id: Id; title: string; description: string }) => callSocial('post_job', fields),
  /** Type 1: own adverts, 2: those that one has applied for; without it, all. */
  getJobListing: (fields: { user_id: Id; type?: 1 | 2 }) =>
    callSocial<{ jobs?: SocialJob[] }>('job_listing', fields),
  /** Gives nothing if the answer holds no job. */
  async getJobDetail(fields: { logged_in_user: Id; jobb_id: Id }): Promise<SocialJob | undefined> {
    const answer = await callSocial<{ post?: SocialJob; data?: SocialJob } | SocialJob | null>(
      'job_detail',
      fields,
    );
    const { post, data } = (answer ?? {}) as { post?: SocialJob; data?: SocialJob };
    const job = post || data || (answer as SocialJob | null);
    return job?.id ? job : undefined;
  },
  applyJob: (fields: { user_id: Id; jobb_id: Id }) => callSocial('job_apply', fields),

  searchAddress: (query: string): Promise<SocialPlace[]> => searchAddress(query),
};
