import { appConstants } from '@/constants/appConstants';
import type { Id } from '@/records/common';

/** Where a post can be read outside the app. */
export const postLink = (id: Id) => `${appConstants.socialServer}/post/${id}`;
