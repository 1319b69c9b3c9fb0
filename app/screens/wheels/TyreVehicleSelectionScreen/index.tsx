import { ReadingEntry } from '../ReadingEntry';

export const TyreVehicleSelectionScreen = () => <ReadingEntry of="tyre" />;
