import { useEffect, useState } from 'react';

import { useImageUpload } from '@/components/dialogs/useImageUpload';
import { useLostFiles } from '@/components/media/usePhotos';
import { takeLostPhoto } from '@/platform/camera';
import type { BegunIdentity } from '@/store/slices/unfinishedSlice';

/** The driver's portrait. `begun` is what an earlier visit has of it. */
export function useSelfie(begun: BegunIdentity | undefined) {
  const { onSelfiePress, imageData, isImageUploading } = useImageUpload();
  const [held, setHeld] = useState(begun?.selfie);
  useLostFiles(begun?.selfie ? [begun.selfie] : [], () => setHeld(undefined));
  useEffect(() => {
    if (begun?.taking === 'selfie') void takeLostPhoto().then(photo => photo && setHeld(photo));
  }, [begun]);

  return { selfie: imageData ?? held, isTakingSelfie: isImageUploading, takeSelfie: onSelfiePress };
}
