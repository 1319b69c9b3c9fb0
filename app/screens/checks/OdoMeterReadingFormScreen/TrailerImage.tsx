import { useEffect, useState } from 'react';

import { images } from '@/assets/images';
import { CameraIcon } from '@/components/icons';
import { RatioImage } from '@/components/media/RatioImage';
import { Zoom } from '@/components/media/Zoom';
import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { InputWidget } from '@/components/inputs/InputWidget';
import { CardSection } from '@/components/layout/CardSection';
import { StepCard } from '@/components/layout/StepCard';
import { colors } from '@/theme';

type Props = {
  isShown: boolean;
  trailerNumber: string;
  onChangeNumber: (trailerNumber: string) => void;
  isImageUploading: boolean;
  onUploadImage: () => void;
};

const zoomMs = 300;

/** true while `isOn`, and until the picture has zoomed out. */
function useIsPresent(isOn: boolean) {
  const [isPresent, setIsPresent] = useState(isOn);
  if (isOn && !isPresent) setIsPresent(true);
  useEffect(() => {
    if (isOn) return;
    const timer = setTimeout(() => setIsPresent(false), zoomMs);
    return () => clearTimeout(timer);
  }, [isOn]);
  return isPresent;
}

/** Shows which trailer is coupled. Zooms in and out. */
export function TrailerImage({
  isShown,
  trailerNumber,
  onChangeNumber,
  isImageUploading,
  onUploadImage,
}: Props) {
  if (!useIsPresent(isShown)) return null;
  return (
    <Zoom isShown={isShown} duration={zoomMs}>
      <StepCard>
        <CardSection title="Trailer">
          <InputWidget
            accessibilityLabel="Trailer Number"
            placeholder="Trailer Number"
            autoCapitalize="characters"
            autoCorrect={false}
            width={80}
            height={7}
            fontSize="title"
            leftElement={<RatioImage source={images.vehicleChecks.trailerBack} w={7} h={7} />}
            value={trailerNumber}
            onChangeText={onChangeNumber}
          />
          <BaseImageButton
            text="Upload Image"
            backgroundColor={colors.primary}
            leftImage={!isImageUploading && <CameraIcon width={6} height={5} />}
            isLoading={isImageUploading}
            onPress={onUploadImage}
          />
        </CardSection>
      </StepCard>
    </Zoom>
  );
}
