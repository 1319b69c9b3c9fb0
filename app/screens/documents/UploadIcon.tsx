import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { colors } from '@/theme';

/** The button in the header that adds a document. */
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
