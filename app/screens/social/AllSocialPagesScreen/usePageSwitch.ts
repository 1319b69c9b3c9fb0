import { useRef, useState } from 'react';

import { useOwnRoute } from '@/hooks/useOwnRoute';
import { resetTo, screens, socialScreens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { sameId, type Id } from '@/records/common';
import { socialService } from '@/services/socialService';
import { useAppDispatch } from '@/store/hooks';
import { setActiveProfile } from '@/store/slices/socialSlice';

/** The page's record and its token. The token is kept apart, in the secure store. */
async function askForPage(pageId: Id, ownId: Id) {
  const { user } = await socialService.getUserInfo({ user_id: pageId, logged_in_user: ownId, switch: 1 });
  if (!user?.access_token) throw new Error('No token for the page');
  const { access_token, ...page } = user;
  return { access_token, token_type: 'bearer', user: page };
}

/** Lets the person act as one of their pages: the one pressed last, and only while the list is in front. */
export function usePageSwitch(ownId: Id) {
  const [switchingTo, setSwitchingTo] = useState<Id>();
  const pressed = useRef<Id>(undefined);
  const dispatch = useAppDispatch();
  const own = useOwnRoute();

  async function switchTo(pageId: Id) {
    if (sameId(pressed.current, pageId)) return;
    pressed.current = pageId;
    setSwitchingTo(pageId);
    const page = await askForPage(pageId, ownId).catch(() => undefined);
    if (!sameId(pressed.current, pageId)) return;
    pressed.current = undefined;
    setSwitchingTo(undefined);
    if (!own.isFocused()) return;
    if (!page) return showAlert('Error', 'Failed to switch page. Please try again.');
    dispatch(setActiveProfile(page));
    resetTo(screens.loader, socialScreens.dashboard);
  }

  return { switchingTo, switchTo: (pageId: Id) => void switchTo(pageId) };
}
