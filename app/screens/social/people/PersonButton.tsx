import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { toasting } from '@/components/dialogs/toasting';
import { textAbout, useSave } from '@/hooks/useSave';
import { PressCover } from '@/platform/PressCover';
import type { SocialUser } from '@/records/social';
import { socialService } from '@/services/socialService';

import { SocialButton, type SocialButtonLook } from '../look/SocialButton';
import { actingId } from './useActing';

type Props = {
  user: SocialUser;
  label: string;
  look?: SocialButtonLook;
  /** Nothing is left to do, and the label says so. */
  isSettled?: boolean;
  send: () => Promise<unknown>;
  /** Shows it as done, which it isn't yet. */
  show: () => void;
  takeBack: () => void;
  onDone?: () => void;
  /** What the user reads then. */
  done?: string;
  failed: string;
};

/** What is done about somebody in a list. It shows at once, rests until it is answered, and is taken back if refused. */
export function PersonButton({
  user,
  label,
  look,
  isSettled,
  send,
  show,
  takeBack,
  onDone,
  done,
  failed,
}: Props) {
  const { isSaving, save } = useSave();
  const [presses, setPresses] = useState(0);
  const act = () =>
    save({
      send: () => {
        setPresses(presses + 1);
        show();
        return send();
      },
      onSaved: (_, _isHere, isInFront) => {
        onDone?.();
        toasting.showToast(textAbout(user.full_name, done, isInFront), 'success');
      },
      onRefused: (_, _isHere, isInFront) => {
        takeBack();
        toasting.showToast(textAbout(user.full_name, failed, isInFront), 'error');
      },
    });
  return (
    <View>
      <SocialButton
        w={29}
        look={look}
        isDisabled={isSettled || isSaving}
        onPress={act}
        style={isSettled && !isSaving && styles.settled}
      >
        {label}
      </SocialButton>
      {/* After a quick answer, the second press of a glove would undo the first. */}
      {presses > 0 && <PressCover key={presses} />}
    </View>
  );
}

type FollowProps = {
  user: SocialUser;
  isFollowed: boolean;
  /** Holds what the row shows. */
  setIsFollowed: (isFollowed: boolean) => void;
  /** Where nobody is left again, and the button says enough. */
  isOnce?: boolean;
};

/** Follows somebody, or no longer. */
export const FollowButton = ({ user, isFollowed, setIsFollowed, isOnce }: FollowProps) => (
  <PersonButton
    user={user}
    label={isFollowed ? 'Following' : 'Follow'}
    look={isFollowed ? 'outlined' : 'filled'}
    isSettled={isOnce && isFollowed}
    send={() =>
      socialService.followUnfollow({ follow_id: user.id, type: isFollowed ? 0 : 1, user_id: actingId() })
    }
    show={() => setIsFollowed(!isFollowed)}
    // A pull may have brought the row as it was before.
    onDone={() => setIsFollowed(!isFollowed)}
    takeBack={() => setIsFollowed(isFollowed)}
    done={
      isOnce ? undefined : isFollowed ? 'You have unfollowed this user' : 'You are now following this user'
    }
    failed="Failed to update follow status"
  />
);

const styles = StyleSheet.create({ settled: { opacity: 1 } });
