import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { sameId, type Id } from '@/records/common';
import type { SocialAuth, SocialPlace, SocialPost, SocialUser } from '@/records/social';
import type { UploadFile } from '@/utils/formParts';

/** What can change of a post while it is shown. */
export type PostState = Pick<
  SocialPost,
  'likes' | 'liked' | 'saved' | 'comments' | 'reposts' | 'user_reposted' | 'caption' | 'mentions'
>;

/** A post as it was last drawn here. It takes precedence over answers to requests that began before `timestamp`. */
export type UpdatedPost = PostState & {
  id: Id;
  /** When the last change was answered, in the count of `nextMoment`. */
  timestamp: number;
  /** The changes that are being sent. */
  sending: number[];
  isDeleted?: boolean;
  /** Own reposts of it that were taken back. */
  endedReposts?: Id[];
};

/** A post that is being written or sent. */
export type PostDraft = {
  id: string;
  /** The profile that writes it. */
  by: Id;
  caption: string;
  place?: SocialPlace;
  photos: UploadFile[];
  /** A photo for it is being taken or picked. */
  isPhotographed?: boolean;
  /** When it was first sent, and how it looked: it may have arrived, though nobody said so. */
  sent?: { at: number; look: string };
};

export type SocialState = {
  /** The identity in use: the personal profile or a page that the user manages. */
  socialAuth: SocialAuth;
  /** The personal profile; absent until the first sign-in. */
  loggedInAuth?: SocialAuth;
  /** What the acting profile has changed, by post: every list and screen draws it over what it has loaded. */
  updatedPosts: Record<string, UpdatedPost>;
  /** Posts that aren't published or given up yet, the latest first. */
  postDrafts: PostDraft[];
};

const initialState: SocialState = {
  socialAuth: { access_token: '', user: null },
  updatedPosts: {},
  postDrafts: [],
};

/** Changes who acts on the network. What one profile has liked, another hasn't. */
function act(state: SocialState, auth: SocialAuth) {
  if (!sameId(auth.user?.id, state.socialAuth.user?.id)) state.updatedPosts = {};
  state.socialAuth = auth;
}

type Change = PostState & { id: Id; change: number };
type Answer = {
  id: Id;
  change: number;
  moment: number;
  state?: PostState;
  isDeleted?: boolean;
  endedRepost?: Id;
};

export const socialSlice = createSlice({
  name: 'social',
  initialState,
  reducers: {
    setSocialAuthResponse(state, { payload }: PayloadAction<SocialAuth>) {
      act(state, payload);
      state.loggedInAuth = payload;
    },
    setActiveProfile(state, { payload }: PayloadAction<SocialAuth>) {
      act(state, payload);
    },
    updateSocialAuthUser(state, { payload }: PayloadAction<SocialUser>) {
      const { socialAuth, loggedInAuth } = state;
      if (sameId(payload.id, socialAuth.user?.id)) socialAuth.user = payload;
      // The e-mail address stays in any case: it tells whose sign-in this is.
      if (loggedInAuth && sameId(payload.id, loggedInAuth.user?.id))
        loggedInAuth.user = { email: loggedInAuth.user?.email, ...payload };
    },

    /** A change of a post is on its way. `payload` has the whole of the post's state as it is drawn now. */
    updatePost({ updatedPosts }, { payload: { change, ...post } }: PayloadAction<Change>) {
      const held = updatedPosts[post.id] ?? { timestamp: 0, sending: [] };
      updatedPosts[post.id] = { ...held, ...post, sending: [...held.sending, change] };
    },
    /** The change was answered, or nobody answers any more. One that another profile had made isn't found here. */
    settlePost({ updatedPosts }, { payload }: PayloadAction<Answer>) {
      const { id, change, moment, state, isDeleted, endedRepost } = payload;
      const held = updatedPosts[id];
      if (!held?.sending.includes(change)) return;
      Object.assign(held, state, { timestamp: moment });
      held.sending = held.sending.filter(other => other !== change);
      if (isDeleted) held.isDeleted = true;
      if (endedRepost !== undefined) held.endedReposts = [...(held.endedReposts ?? []), endedRepost];
    },

    keepPostDraft(state, { payload }: PayloadAction<PostDraft>) {
      state.postDrafts = [payload, ...state.postDrafts.filter(({ id }) => id !== payload.id)];
    },
    dropPostDraft(state, { payload }: PayloadAction<string>) {
      state.postDrafts = state.postDrafts.filter(({ id }) => id !== payload);
    },
  },
});

export const {
  setSocialAuthResponse,
  setActiveProfile,
  updateSocialAuthUser,
  updatePost,
  settlePost,
  keepPostDraft,
  dropPostDraft,
} = socialSlice.actions;
