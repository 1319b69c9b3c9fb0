import { StyleSheet, View } from 'react-native';

import { CrossDiscIcon, TickDiscIcon } from '@/components/icons/statusIcons';
import { ThemedText } from '@/components/text/ThemedText';
import { colors } from '@/theme';

import { CardModal } from './CardModal';

type Props = {
  isVisible: boolean;
  /** Called with false by "OK" and by the back action. */
  setIsVisible: (isVisible: boolean) => void;
  title?: string;
  description?: string;
};

/** Whether a message is good or bad news, which its title tells; otherwise neither. */
export function outcomeOf(title: string): 'success' | 'failure' | undefined {
  if (title === 'Success') return 'success';
  if (title === 'Error' || title.includes('Missing') || title.includes('Stop')) return 'failure';
  return undefined;
}

const icons = {
  success: <TickDiscIcon width={12.3} height={12.3} fill={colors.primaryGreen} />,
  failure: <CrossDiscIcon width={12.3} height={12.3} fill={colors.errors} />,
};

/** A message that the user has to confirm. */
export function GeneralModalWithOkButton({ isVisible, setIsVisible, title = '', description = '' }: Props) {
  const close = () => setIsVisible(false);
  const outcome = outcomeOf(title);
  return (
    <CardModal
      isVisible={isVisible}
      onClose={close}
      icon={outcome && <View style={styles.icon}>{icons[outcome]}</View>}
      title={title || undefined}
      buttons={[{ children: 'OK', onPress: close }]}
    >
      {description ? (
        <ThemedText color={colors.textGrey} fontSize={16} textAlign="center">
          {description}
        </ThemedText>
      ) : null}
    </CardModal>
  );
}

const styles = StyleSheet.create({ icon: { alignItems: 'center' } });
