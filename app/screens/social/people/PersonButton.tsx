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
  /** Nothing is left to do, as the label says. */
  isSettled?: boolean;
  send: () => Promise<Answer>;
  /** Shows the result before the back end has answered. */
  show: () => void;
  takeBack: () => void;
  onDone?: (answer: Answer) => void;
  /** What the user is told after a success. */
  done?: (answer: Answer) => string | undefined;
  failed: string;
};

/**
 * A button for something that is done about a person in a list. The result shows at once, and is undone if the back end
 * refuses.
 */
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
      onSaved: (answer, { isInFront }) => {
        onDone?.(answer);
        toasting.showToast(textAbout(user.full_name, done?.(answer), isInFront), 'success');
      },
      onRefused: (_, { isInFront }) => {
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
      {/* After a quick answer, the second press of a glove would undo the first one. */}
      {presses > 0 && <PressCover key={presses} />}
    </View>
  );
}

type FollowProps = {
  user: SocialUser;
  isFollowed: boolean;
  /** The caller keeps what the row shows. */
  setIsFollowed: (isFollowed: boolean) => void;
  /** Nobody can be unfollowed here, so the button needs no second state. */
  isOnce?: boolean;
};

/** Follows or unfollows somebody. */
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
