import type { Id } from '@/records/common';
import type { TrackerDevice } from '@/records/telematics';

/** The values of the form, as texts. */
export type TrackerDeviceForm = {
  IMEI: string;
  iccid: string;
  model: string;
  device_no: string;
  gen: Id;
  vendor: Id;
  /** Only for a tracker that the service knows. */
  device_id: string;
  company_name: string;
  status: string;
};

export const emptyForm: TrackerDeviceForm = {
  IMEI: '',
  iccid: '',
  model: '',
  device_no: '',
  gen: '',
  vendor: '',
  device_id: '',
  company_name: '',
  status: '',
};

/** Makers of trackers. The service knows each by its number. */
export const vendors = ['Teltonika', 'Queclink', 'Other'].map((label, index) => ({
  label,
  value: index + 1,
}));
export const generations = [1, 2].map(value => ({ label: `Gen ${value}`, value }));

const textOf = (value: Id | null | undefined) => String(value ?? '');

/** The values for a tracker that the service knows. Its maker stays, even if it isn't among those offered. */
export const formOf = (device: TrackerDevice): TrackerDeviceForm => ({
  IMEI: textOf(device.IMEI),
  iccid: textOf(device.iccid),
  model: textOf(device.model),
  device_no: textOf(device.device_no),
  gen: device.gen ?? '',
  vendor: vendors.find(({ label }) => label === device.vendor)?.value ?? device.vendor ?? '',
  device_id: textOf(device.id),
  company_name: device.company?.full_name ?? '',
  status: device.status ?? '',
});

export const isComplete = ({ IMEI, model, device_no, gen, vendor }: TrackerDeviceForm) =>
  IMEI.length === 15 && [model, device_no, gen, vendor].every(value => value !== '');
