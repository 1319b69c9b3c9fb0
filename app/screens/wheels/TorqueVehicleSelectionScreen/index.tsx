import { ReadingEntry } from '../ReadingEntry';

export const TorqueVehicleSelectionScreen = () => <ReadingEntry of="torque" />;
