import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { textAbout, useSave } from '@/hooks/useSave';
import { PressCover } from '@/platform/PressCover';
import { toasting } from '@/platform/toasts';
import type { SocialUser } from '@/records/social';

import { SocialButton, type SocialButtonLook } from '../look/SocialButton';
import { follow } from './follow';

type Props<Answer> = {
  user: SocialUser;
  label: string;
  look?: SocialButtonLook;
  /** Nothing is left to do, and the label says so. */
  isSettled?: boolean;
  send: () => Promise<Answer>;
  /** Shows it as done, which it isn't yet. */
  show: () => void;
  takeBack: () => void;
  onDone?: (answer: Answer) => void;
  /** What the user reads then. */
  done?: (answer: Answer) => string | undefined;
  failed: string;
};

/** What is done about somebody in a list. It shows at once, rests until it is answered, and is taken back if refused. */
export function PersonButton<Answer>({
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
}: Props<Answer>) {
  const { isSaving, save } = useSave();
  const [presses, setPresses] = useState(0);
  const act = () =>
    save({
      send: () => {
        setPresses(presses + 1);
        show();
        return send();
      },
      onSaved: (answer, _isHere, isInFront) => {
        onDone?.(answer);
        toasting.showToast(textAbout(user.full_name, done?.(answer), isInFront), 'success');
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
    send={() => follow(user, !isFollowed)}
    show={() => setIsFollowed(!isFollowed)}
    // A pull may have brought the row as it was before.
    onDone={outcome => setIsFollowed(outcome.isFollowed)}
    takeBack={() => setIsFollowed(isFollowed)}
    done={outcome => (isOnce && outcome.isFollowed ? undefined : outcome.text)}
    failed="Failed to update follow status"
  />
);

const styles = StyleSheet.create({ settled: { opacity: 1 } });
