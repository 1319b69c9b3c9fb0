import { ok, refuseFields } from '../core/answers';
import { dayAt, write } from '../core/clock';
import type { Call, Routes } from '../core/routes';
import { visibleVehicles } from './vehicles';

export const generalRoutes: Routes = {
  'POST /save/fcm/token': ({ world, account, body }: Call<{ token: string; device_id: string }>) => {
    refuseFields({ device_id: !body.device_id && 'The device id field is required.' });
    world.pushTokens.set(`${account.id} ${body.device_id}`, body.token);
    return ok();
  },

  /** What a manager should know in the morning, above all which vehicles must not go out. */
  'GET /dashboard_alerts/v2': ({ world, account }) => {
    const { clock } = world;
    const vehicles = visibleVehicles(world, account).filter(({ status }) => status === 'active');
    const due = (days: number) => write(dayAt(clock, days), 'shown');
    const groups = {
      vehicles_not_to_go: vehicles
        .filter(({ dueIn }) => dueIn.mot < 0)
        .map(({ registration, dueIn }) => ({ vehicle: registration, mot: `Expired ${due(dueIn.mot)}` })),
      MOT_and_tax: vehicles
        .filter(({ dueIn }) => dueIn.mot >= 0 && dueIn.mot <= 14)
        .map(({ registration, dueIn }) => ({
          vehicle: registration,
          mot: due(dueIn.mot),
          tax: due(dueIn.tax),
        })),
      fuel_notes: vehicles.slice(8, 9).map(({ registration }) => ({
        vehicle: registration,
        time: write(dayAt(clock, -1, '22:40'), 'shownTime'),
        last_fuel_level: '71%',
        current_fuel_level: '46%',
        difference: '25%',
      })),
    };
    return ok(Object.fromEntries(Object.entries(groups).filter(([, alerts]) => alerts.length)));
  },

  'POST /add/driver/location': ({ body }: Call<Record<'lat' | 'long', number>>) => {
    refuseFields({
      lat: !Number.isFinite(Number(body.lat)) && 'The latitude must be a number.',
      long: !Number.isFinite(Number(body.long)) && 'The longitude must be a number.',
    });
    return ok({ msg: 'Location saved' });
  },
};
