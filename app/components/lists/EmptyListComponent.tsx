import { StyleSheet, View } from 'react-native';

import { lottie } from '@/assets/lottie';
import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { colors, heightRatio, textRatio, widthRatio } from '@/theme';

import { LottieAnimation } from '@/components/media/LottieAnimation';

type Props = {
  title?: string;
  description?: string;
  /** Adds a button that loads the list again. */
  onRefresh?: () => void;
  refreshing?: boolean;
};

/** Stands in a list that is empty. */
export const EmptyListComponent = ({ title, description, onRefresh, refreshing }: Props) => (
  <View style={styles.block}>
    <LottieAnimation source={lottie.empty} style={styles.animation} />
    <ThemedText fontSize={18} textAlign="center">
      {title || 'No Data Found'}
    </ThemedText>
    <ThemedText textAlign="center" style={styles.description}>
      {description ? ` ${description}` : 'Whoops ... this information is not available for the moment'}
    </ThemedText>
    {onRefresh && (
      <ButtonWidget
        h={4}
        mt={2}
        fontSize={15}
        bg={colors.lightGreen}
        isLoading={refreshing}
        onPress={onRefresh}
      >
        Refresh
      </ButtonWidget>
    )}
  </View>
);

const styles = StyleSheet.create({
  block: { width: '100%', minHeight: heightRatio(40), alignItems: 'center', justifyContent: 'center' },
  animation: { width: widthRatio(40), height: widthRatio(40) },
  description: { width: widthRatio(60), lineHeight: textRatio(23) },
});
