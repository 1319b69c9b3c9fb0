import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { sameId, type Id } from '@/records/common';

/** A member of the social network, or a page. */
export type SocialUser = { id?: Id } & Record<string, unknown>;

export type SocialAuth = { access_token: string; token_type?: string; user: SocialUser | null };

export type ChangedPost = { id: Id } & Record<string, unknown>;

export type SocialState = {
  /** The identity in use: the personal profile or a page that the user manages. */
  socialAuth: SocialAuth;
  /** The personal profile; absent until the first sign-in. */
  loggedInAuth?: SocialAuth;
  /** Posts changed on other screens since the feed was loaded, by post id. */
  updatedPosts: Record<string, ChangedPost & { timestamp: number }>;
};

const initialState: SocialState = { socialAuth: { access_token: '', user: null }, updatedPosts: {} };

export const socialSlice = createSlice({
  name: 'social',
  initialState,
  reducers: {
    setSocialAuthResponse(state, { payload }: PayloadAction<SocialAuth>) {
      state.socialAuth = payload;
      state.loggedInAuth = payload;
    },
    setActiveProfile(state, { payload }: PayloadAction<SocialAuth>) {
      state.socialAuth = payload;
    },
    updateSocialAuthUser(state, { payload }: PayloadAction<SocialUser>) {
      if (sameId(payload.id, state.socialAuth.user?.id)) state.socialAuth.user = payload;
    },
    updatePost: {
      prepare: (post: ChangedPost) => ({ payload: { ...post, timestamp: Date.now() } }),
      reducer(state, { payload }: PayloadAction<ChangedPost & { timestamp: number }>) {
        state.updatedPosts[String(payload.id)] = payload;
      },
    },
    clearUpdatedPosts(state) {
      state.updatedPosts = {};
    },
  },
});

export const {
  setSocialAuthResponse,
  setActiveProfile,
  updateSocialAuthUser,
  updatePost,
  clearUpdatedPosts,
} = socialSlice.actions;
