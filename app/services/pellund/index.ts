export { callPellund } from './callPellund';
export type {
  CompanyCard,
  DriverCard,
  PellundAnswer,
  TelematicsVehicle,
  TrackerDevice,
} from '@/records/telematics';
