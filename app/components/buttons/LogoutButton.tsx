import { useLogout } from '@/hooks/useLogout';
import { colors } from '@/theme';

import { ButtonWidget } from './ButtonWidget';

type Props = {
  isDisabled?: boolean;
  /** Called when the account has left; a logout may fail or be given up. */
  onLeft?: () => void;
};

/**
 * Stands on the screens that somebody must pass before the home: otherwise these would lock them out of their other
 * accounts.
 */
export function LogoutButton({ isDisabled, onLeft }: Props) {
  const { isLeaving, logOut } = useLogout();
  return (
    <ButtonWidget
      h={5}
      bg={colors.transparent}
      color={colors.red3}
      borderWidth={1}
      borderColor={colors.red3}
      fontSize="body"
      isDisabled={isDisabled}
      isLoading={isLeaving}
      onPress={() => void logOut().then(hasLeft => hasLeft && onLeft?.())}
    >
      Logout
    </ButtonWidget>
  );
}
