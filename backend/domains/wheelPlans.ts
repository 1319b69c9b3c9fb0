import type { WheelPlan } from '@/records/wheels';

import { ok } from '../core/answers';
import { here } from '../core/files';
import type { Routes } from '../core/routes';

/** Each wheel plan with its axles from the front: "s" has single tyres, "d" twins. */
const layouts: [id: number, name: string, axles: string, of: 'vehicle' | 'trailer'][] = [
  [1, '4x2-Normal', 'sd', 'vehicle'],
  [2, '6x2-Normal', 'ssd', 'vehicle'],
  [3, '6x2-Rear Steer', 'sds', 'vehicle'],
  [4, '8x4-Tipper', 'ssdd', 'vehicle'],
  [5, 'Van-4 Wheels', 'ss', 'vehicle'],
  [6, 'Van-Twin Rear', 'sd', 'vehicle'],
  [11, 'Trailer-3 Axles', 'sss', 'trailer'],
  [12, 'Trailer-2 Axles Twin', 'dd', 'trailer'],
  [13, 'Drawbar-2 Axles', 'ss', 'trailer'],
];

function planOf([id, name, axles]: (typeof layouts)[number]) {
  const wheel_plan_setup = [...axles].flatMap((axle, row) =>
    ['left', 'right'].map((side, column) => {
      const image = `${axle === 'd' ? 'double' : 'single'}-${side}.png`;
      return { id: id * 100 + row * 2 + column + 1, image, image_url: `${here}/uploads/wheels/${image}` };
    }),
  );
  const wheel_plan_info = wheel_plan_setup.map(position => ({ wheel_plan_setup_id: position.id }));
  return { id, name, wheel_plan_setup, wheel_plan_info } satisfies WheelPlan;
}

export type FullWheelPlan = ReturnType<typeof planOf>;

const plans = { vehicle: [] as FullWheelPlan[], trailer: [] as FullWheelPlan[] };
for (const layout of layouts) plans[layout[3]].push(planOf(layout));

export const wheelPlan = (id: unknown) =>
  [...plans.vehicle, ...plans.trailer].find(plan => String(plan.id) === String(id));

export const isTwin = ({ image }: { image: string }) => image.includes('double');

export const wheelPlanRoutes: Routes = {
  'GET /wheel-plans': ({ query }) =>
    ok({ wheel_plans: plans[query.type === 'trailer' ? 'trailer' : 'vehicle'] }),
};
