import { UserRole } from '@/constants/userRoles';
import type { AccidentReportListItem, AccidentReportStatus } from '@/records/accidentReports';

import { dayAt } from '../core/clock';
import { here } from '../core/files';
import type { World } from '../world';
import { fullName, signatureOf, type Account } from './accounts';
import { logoOf } from './companies';
import { messagesOf, type Message } from './infringements';

/** Called as in the paths: an accident in the workshop is "personal". */
export type AccidentKind = 'personal' | 'road';

export type Accident = {
  kind: AccidentKind;
  /** Both kinds are counted separately, so an id may occur twice. */
  id: number;
  driverId: number;
  status: AccidentReportStatus;
  created: Date;
  media: { media_type: 'image' | 'video'; image_url: string }[];
  /** A report can only be approved if the company has a logo. */
  hasLogo: boolean;
  /** The answers of the form, as the report's document lists them. */
  facts: [label: string, value: string][];
  story: string;
  /** Newest first. */
  messages: Message[];
};

const stories: Record<AccidentKind, string[]> = {
  personal: [
    'Slipped on diesel beside the pump and caught the hand on the step',
    'A pallet fell from the tail lift and broke a toe',
    'Grit in the eye while cutting a bolt; it was rinsed at once',
    'Trod on a nail in bay 3',
  ],
  road: [
    'A car pulled out of a side road and hit the front left corner',
    'The trailer swung out on black ice and touched the barrier',
    'Rear-ended at the lights by a van',
    'Clipped a parked car’s mirror while making room for an ambulance',
  ],
};

const questions = [
  'Are you all right?',
  'Yes, only shaken. I have taken photos of everything.',
  'Did anybody see it?',
  'The man from the petrol station. I have his number.',
];

const people = ['driver', 'mwalsh', 'driver2', 'pnowak', 'sbennett', 'driver', 'rsingh', 'kfirth'];
const newest = 41;
const count = 18;

/** Of each kind, the first report waits to be approved, and the third lacks the logo that this needs. */
export function seedAccidents(world: World) {
  const { accounts, clock } = world;
  const manager = accounts.find(({ username }) => username === 'manager')!;
  world.accidents = (['personal', 'road'] as const).flatMap(kind =>
    Array.from({ length: count }, (_, i): Accident => {
      const driver = accounts.find(({ username }) => username === people[i % people.length])!;
      const story = stories[kind][i % stories[kind].length];
      const age = 2 + i * 9 + (kind === 'road' ? 3 : 0);
      return {
        kind,
        id: newest - i,
        driverId: driver.id,
        status: i > 2 ? 'approve' : 'pending',
        created: dayAt(clock, -age, '14:20'),
        media: i % 3 ? [] : photos[kind],
        hasLogo: i !== 2,
        facts: [],
        story,
        messages: i % 2 ? [] : messagesOf(questions, driver, manager, dayAt(clock, -age, '15:00')),
      };
    }),
  );
}

const photo = (name: string) => ({
  media_type: 'image' as const,
  image_url: `${here}/uploads/yard/${name}.png`,
});
const photos = {
  personal: [photo('curtain-bad-2')],
  road: [photo('wing-bad-1'), photo('lights-bad-4'), photo('mirror-bad-3')],
};

const driverOf = ({ accounts }: World, { driverId }: Accident) => accounts.find(({ id }) => id === driverId)!;

/** The reports that an account can see: drivers their own, all others those of their company. */
export const visibleAccidents = (world: World, account: Account, kind: AccidentKind) =>
  world.accidents.filter(accident => {
    if (accident.kind !== kind) return false;
    if (account.role === UserRole.Driver) return accident.driverId === account.id;
    return account.company_id === null || driverOf(world, accident).company_id === account.company_id;
  });

export const accidentDriver = (world: World, accident: Accident) => fullName(driverOf(world, accident));

export const accidentDocument = ({ kind, id }: Accident) => `${here}/documents/accidents/${kind}/${id}.pdf`;

export function accidentRecord(world: World, accident: Accident): AccidentReportListItem {
  const { id, status, created, media, hasLogo } = accident;
  const company = world.companies.find(held => held.id === driverOf(world, accident).company_id);
  return {
    id,
    driver: accidentDriver(world, accident),
    status,
    created_at: created.toISOString(),
    media,
    company_logo: company && hasLogo ? logoOf(company) : null,
    digital_signature_image: signatureOf(accidentDriver(world, accident)),
  };
}
