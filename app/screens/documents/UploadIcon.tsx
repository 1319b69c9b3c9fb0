import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { colors } from '@/theme';

/** In the header of the papers that it adds to. */
export const UploadIcon = ({ onPress }: { onPress: () => void }) => (
  <VectorIconBtn
    name="upload"
    iconType="Feather"
    size={6.5}
    color={colors.primary}
    accessibilityLabel="Upload document"
    onPress={onPress}
  />
);
