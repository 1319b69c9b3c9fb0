import { useLogout } from '@/hooks/useLogout';
import { colors } from '@/theme';

import { ButtonWidget } from './ButtonWidget';

type Props = {
  isDisabled?: boolean;
  /** Called when it has ended, whether or not the account has left. */
  onEnd?: () => void;
};

/** Of the gates before the home: they must not lock anybody out of their other accounts. */
export function LogoutButton({ isDisabled, onEnd }: Props) {
  const { isLeaving, logOut } = useLogout();
  return (
    <ButtonWidget
      h={5}
      bg={colors.transparent}
      color={colors.red3}
      borderWidth={1}
      borderColor={colors.red3}
      fontSize={14}
      isDisabled={isDisabled}
      isLoading={isLeaving}
      onPress={() => void logOut().then(onEnd)}
    >
      Logout
    </ButtonWidget>
  );
}
