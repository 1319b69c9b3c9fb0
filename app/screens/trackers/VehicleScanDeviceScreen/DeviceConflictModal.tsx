import { StyleSheet, View } from 'react-native';

import { MessageCard, quietButton } from '@/components/dialogs/MessageCard';
import { ThemedText } from '@/components/text/ThemedText';
import type { TrackerDevice } from '@/records/telematics';
import { colors, fonts, gap, spacing } from '@/theme';

import { ScreenLayer } from './ScreenLayer';

type Props = {
  /** The tracker as the service knows it: fitted to another vehicle. */
  device: TrackerDevice;
  isReplacing: boolean;
  onReplace: () => void;
  onClose: () => void;
};

const title = 'Device already attached to another vehicle';

export const DeviceConflictModal = ({ device, isReplacing, onReplace, onClose }: Props) => (
  <ScreenLayer label={title} style={styles.veil}>
    <MessageCard
      title={title}
      buttons={[
        { children: 'Yes', isLoading: isReplacing, onPress: onReplace },
        { children: 'No', ...quietButton, onPress: onClose },
      ]}
    >
      <View style={styles.texts}>
        <Fact label="Vehicle Reg:" value={device.vehicle?.registration_number} />
        <Fact label="Company:" value={device.company?.full_name} />
        <ThemedText fontSize="lead" textAlign="center">
          Do you want to replace it?
        </ThemedText>
      </View>
    </MessageCard>
  </ScreenLayer>
);

const Fact = ({ label, value }: { label: string; value?: string }) => (
  <ThemedText fontSize="lead" textAlign="center">
    {label} <ThemedText fontFamily={fonts.ltHeavy}>{value}</ThemedText>
  </ThemedText>
);

const styles = StyleSheet.create({
  veil: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.blackOpacity },
  texts: { gap: gap.parts, paddingVertical: spacing(2) },
});
