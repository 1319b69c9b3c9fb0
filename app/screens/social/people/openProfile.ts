import { navigate, socialScreens } from '@/navigation';
import type { SocialUser } from '@/records/social';

/** Opens a profile, with what is already known of it. Does nothing where the author's account is gone. */
export function openProfile({ id, full_name, username, profile_pic }: SocialUser) {
  if (!id) return;
  navigate(socialScreens.profile, {
    user_id: id,
    user_name: full_name,
    user_username: username,
    user_avatar: profile_pic ?? undefined,
  });
}
