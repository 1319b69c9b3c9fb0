import type { OpenCall, OpenRoutes } from '../core/routes';
import type { World } from '../world';
import { companyCalled, done, findVehicle, fleetCalled, type Asked } from './telematics';
import { telematicsVehicle, trackerOf, trackerRecord, vendors, type Tracker } from './trackers';

type Saved = Partial<Pick<Tracker, 'IMEI' | 'iccid' | 'model' | 'device_no' | 'status'>> & {
  vendor?: number | string;
  gen?: number | string;
};

const isCalled = (id: unknown) => (record: { id: number }) => String(record.id) === String(id);

const fieldsOf = ({ IMEI = '', iccid = '', model = '', device_no = '', status, vendor, gen }: Saved) => ({
  IMEI,
  iccid,
  model,
  device_no,
  status: status || 'Active',
  vendor: vendors[Number(vendor) - 1] ?? String(vendor),
  gen: Number(gen),
});

const trackersCalled = (world: World, name?: string) => {
  const company = companyCalled(world, name);
  return world.trackers.filter(({ companyId }) => !name || companyId === company?.id);
};

const refused = (message: string) => ({ code: 422, status: 'Error', message });

/** Trackers, and the vehicles that they are fitted to. */
export const trackerRoutes: OpenRoutes = {
  'GET /vehicle/list': ({ world, query }) => ({
    code: 200,
    data: fleetCalled(world, query.company_name).map(vehicle => telematicsVehicle(world, vehicle)),
  }),

  'POST /get_devices': ({ world, body }: OpenCall<Asked>) => ({
    code: 200,
    data: trackersCalled(world, body.company_name).map(tracker => trackerRecord(world, tracker)),
  }),

  'POST /get_vehicles': ({ world, body }: OpenCall<Asked>) => ({
    code: 200,
    data: fleetCalled(world, body.company_name)
      .filter(({ status }) => status === 'active')
      .map(vehicle => telematicsVehicle(world, vehicle)),
  }),

  'POST /device/show': ({ world, body }: OpenCall<Asked>) => {
    const tracker = trackerOf(world, findVehicle(world, body.registration_number));
    return tracker
      ? { code: 200, message: 'Device found', data: trackerRecord(world, tracker) }
      : { code: 404, message: 'No device is fitted to this vehicle', data: null };
  },

  'POST /device/save': ({ world, body }: OpenCall<Saved & { vehicle_id?: number }>) => {
    const vehicle = world.vehicles.find(isCalled(body.vehicle_id));
    if (!vehicle) return refused('The vehicle is not known.');
    if (!/^\d{15}$/.test(body.IMEI ?? '')) return refused('The IMEI must have 15 digits.');
    const known = world.trackers.find(({ IMEI }) => IMEI === body.IMEI);
    if (known && world.vehicles.some(({ id, device }) => device === known.id && id !== vehicle.id))
      return {
        code: 409,
        status: 'Error',
        message: 'Device already exists',
        data: trackerRecord(world, known),
      };
    const id = known?.id ?? Math.max(...world.trackers.map(({ id }) => id)) + 1;
    const tracker = { id, companyId: vehicle.companyId, ...fieldsOf(body) };
    world.trackers = [...world.trackers.filter(({ id }) => id !== tracker.id), tracker];
    vehicle.device = id;
    return done('Device saved successfully');
  },

  'POST /device/update': ({ world, body }: OpenCall<Saved & { device_id?: string }>) => {
    const tracker = world.trackers.find(isCalled(body.device_id));
    if (!tracker) return refused('The device is not known.');
    Object.assign(tracker, fieldsOf(body));
    return done('Device updated successfully');
  },

  'POST /device/change': ({ world, body }: OpenCall<{ device_id?: number; vehicle_id?: number }>) => {
    const tracker = world.trackers.find(isCalled(body.device_id));
    const to = world.vehicles.find(isCalled(body.vehicle_id));
    if (!tracker || !to) return refused('The device or the vehicle is not known.');
    const from = world.vehicles.find(({ device }) => device === tracker.id);
    // The two vehicles swap their trackers.
    if (from) from.device = to.device;
    to.device = tracker.id;
    tracker.companyId = to.companyId;
    return done('Device changed successfully');
  },
};
