import { usePhoto } from '@/components/media/usePhoto';
import type { BegunIdentity } from '@/store/slices/unfinishedSlice';

/** The driver's portrait. `begun` is what an earlier visit has of it. */
export function useSelfie(begun: BegunIdentity | undefined) {
  const { photo, isTaking, onSelfiePress } = usePhoto(begun?.selfie, begun?.taking === 'selfie');
  return { selfie: photo, isTakingSelfie: isTaking, takeSelfie: onSelfiePress };
}
