import type { Id } from '@/records/common';
import type { TelematicsVehicle, TrackerDevice } from '@/records/telematics';

/** Only installers see the company, since they have several. */
type Reader = { isInstaller: boolean };

const row = (parts: (Id | false)[]) => parts.filter(part => part !== false).join(' | ');

const field = (first: Id | undefined, ...others: (string | false | undefined)[]) =>
  [first, ...others.map(text => text && `- ${text}`)].filter(Boolean).join(' ');

const stateOf = ({ status }: { status?: string | null }) => (status || 'Unknown').toUpperCase();

/** Text of a tracker in the list. */
export const getDeviceText = (device: TrackerDevice, { isInstaller }: Reader) =>
  row([
    device.IMEI || 'No IMEI',
    device.vehicle?.registration_number || 'No Vehicle',
    isInstaller && (device.company?.full_name || 'No Company'),
    stateOf(device),
  ]);

/** Text of a vehicle in the list. */
export const getVehicleText = (vehicle: TelematicsVehicle, { isInstaller }: Reader) =>
  row([
    vehicle.registration_number || 'No Vehicle',
    vehicle.device?.IMEI || 'No Device',
    isInstaller && (vehicle.company?.full_name || 'No Company'),
    stateOf(vehicle),
  ]);

/** Text of the chosen tracker. */
export const deviceTitle = ({ IMEI, vehicle, company }: TrackerDevice, { isInstaller }: Reader) =>
  field(IMEI, vehicle?.registration_number, isInstaller && company?.full_name);

/** Text of the chosen vehicle, which depends on the tracker that it has. */
export const vehicleTitle = (
  { device, registration_number, company }: TelematicsVehicle,
  { isInstaller }: Reader,
) => field(device?.IMEI, registration_number, isInstaller && company?.full_name);
