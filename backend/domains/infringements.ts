import { UserRole } from '@/constants/userRoles';
import type { InfringementRecord, PushedType } from '@/records/infringements';
import type { ReportComment } from '@/records/reportComment';

import { nextId } from '../core/answers';
import { dayAt, write } from '../core/clock';
import { here } from '../core/files';
import type { World } from '../world';
import { fullName, type Account } from './accounts';

type Offence = { id: number; date: Date; text: string; accepted: 0 | 1 | 2 };

/** An invitation to a hearing. Day and time are written as the manager's device has sent them. */
export type Invitation = {
  id: number;
  status: 0 | 1 | 2;
  day: string;
  time: string;
  reason: string;
};

/** A message in the chat about a case or an accident report. */
export type Message = { id: number; from: number; text: string; images: string[]; date: Date };

/** What a driver's tachograph shows against the rules, and what came of it. */
export type InfringementCase = {
  id: number;
  driverId: number;
  type: PushedType;
  offences: Offence[];
  created: Date;
  isSigned: boolean;
  /** The driver's comment on the letter. */
  comment: string;
  /** Newest last. */
  invitations: Invitation[];
  decision?: { stage: number; comment: string; date: Date };
  /** The case is closed for good. */
  isClosed: boolean;
  /** Newest first. */
  messages: Message[];
  /** By account: the last message that it has seen. */
  seen: Map<number, number>;
};

export const stages = [
  'Article 12 Exemption',
  'Out of Scope',
  'Stage 1: Verbal Warning',
  'Stage 2: Written Warning',
  'Stage 3: Final Warning',
  'Stage 4: Suspension',
  'Stage 5: Dismissal',
];

const texts = [
  'Drove 4 h 52 min without a break of 45 min',
  'Break  too short: 38 min in the place of 45 min',
  'Daily rest of 8 h 12 min in the place of 9 h',
  'Drove 10 h 21 min on one day',
  'Weekly rest begun after 6 days and 3 h',
  'No manual entry for work away\nfrom the vehicle',
];

type State = 'unsigned' | 'signed' | 'invited' | 'accepted' | 'rejected' | 'decided' | 'closed';

/** The demo's cases: driver, age in days, state. Those that wait come first. */
const seed: [driver: string, age: number, state: State, type?: PushedType][] = [
  ['mwalsh', 58, 'unsigned'],
  ['driver', 54, 'decided'],
  ['pnowak', 51, 'invited'],
  ['driver2', 47, 'rejected'],
  ['driver', 41, 'accepted'],
  ['sbennett', 38, 'signed', 'manual'],
  ['driver2', 33, 'signed'],
  ['dadeyemi', 30, 'unsigned', 'manual'],
  ['driver', 26, 'signed'],
  ['rsingh', 24, 'accepted'],
  ['jpopescu', 22, 'invited'],
  ['kfirth', 19, 'decided'],
  ['mwalsh', 17, 'closed'],
  ['pnowak', 15, 'signed'],
  ['lgreen', 12, 'rejected'],
  ['sbennett', 9, 'closed'],
  ['rsingh', 6, 'unsigned'],
  ['lgreen', 3, 'unsigned'],
];

const states: State[] = ['unsigned', 'signed', 'invited', 'accepted', 'rejected'];
const invitationStatus = { invited: 0, accepted: 1, rejected: 2, decided: 1 } as const;

const questions = [
  'What happened on this day?',
  'The M62 was closed at Hartshead, and there was no lay-by before the next services.',
  'Do you have a photo or the name of somebody who can confirm it?',
  'Mick stood in the same queue.',
  'Thank you. Please write it on the printout next time, at the next stop.',
  'Will do.',
];

export function seedInfringements(world: World) {
  const { accounts, clock } = world;
  const manager = accounts.find(({ username }) => username === 'manager')!;
  world.infringements = seed.map(([username, age, state, type = 'tacho'], i) => {
    const id = 401 + i;
    const driver = accounts.find(account => account.username === username)!;
    const isSigned = state !== 'unsigned';
    const wasInvited = state in invitationStatus;
    return {
      id,
      driverId: driver.id,
      type,
      offences: Array.from({ length: 2 + (i % 3) }, (_, n) => ({
        id: id * 10 + n,
        date: dayAt(clock, -age - 6 + n),
        text: texts[(i + n) % texts.length],
        accepted: isSigned ? (n === 1 ? 2 : 1) : 0,
      })),
      created: dayAt(clock, -age, '08:15'),
      isSigned,
      comment: isSigned && i % 2 ? 'The road was closed.' : '',
      invitations: wasInvited
        ? [
            {
              id: 700 + i,
              status: invitationStatus[state as keyof typeof invitationStatus],
              day: write(dayAt(clock, state === 'decided' ? -age + 10 : 7), 'day'),
              time: '10:30',
              reason: state === 'rejected' ? 'I am on holiday that week.' : '',
            },
          ]
        : [],
      decision:
        state === 'decided'
          ? { stage: 3, comment: 'Plan the breaks before the trip.', date: dayAt(clock, -age + 10, '11:00') }
          : undefined,
      isClosed: state === 'closed',
      messages:
        states.indexOf(state) > 0 ? talk(world, driver, manager, age, username === 'driver' ? 40 : 4) : [],
      seen: new Map(),
    };
  });
}

const talk = ({ clock }: World, driver: Account, manager: Account, age: number, count: number) =>
  messagesOf(questions, driver, manager, dayAt(clock, -age + 1, '08:30'), count);

/** Messages between manager and driver in turns, newest first. */
export const messagesOf = (
  texts: string[],
  driver: Account,
  manager: Account,
  begin: Date,
  count = texts.length,
): Message[] =>
  Array.from({ length: count }, (_, i) => ({
    id: count - i,
    from: (count - i) % 2 ? manager.id : driver.id,
    text: texts[(count - i - 1) % texts.length],
    images: [],
    date: new Date(begin.getTime() + (count - i) * 11 * 60_000),
  }));

/** The cases that an account can see: managers their company's, drivers their own. */
export const visibleCases = ({ infringements, accounts }: World, account: Account) =>
  infringements.filter(({ driverId }) =>
    account.role === UserRole.Driver
      ? driverId === account.id
      : accounts.find(({ id }) => id === driverId)?.company_id === account.company_id,
  );

export const driverOf = ({ accounts }: World, { driverId }: InfringementCase) =>
  accounts.find(({ id }) => id === driverId)!;

export const letterUrl = (kind: 'infringement' | 'hearing' | 'decision', id: number) =>
  `${here}/documents/letters/${kind}/${id}.pdf`;

export const latestInvitation = ({ invitations }: InfringementCase): Invitation | undefined =>
  invitations.at(-1);

/** Only the first invitation can be rejected. */
export const mayReject = ({ invitations }: InfringementCase) => invitations.length === 1;

const tmStatusOf = ({ isClosed, decision }: InfringementCase) => (isClosed ? 8 : decision ? 2 : 0);

export const invitationRecord = (tacho: InfringementCase, { id, status }: Invitation) => ({
  id,
  status,
  document_url: letterUrl('hearing', id),
  tacho_report_download_id: tacho.id,
});

export const offenceRecords = ({ offences }: InfringementCase) =>
  offences.map(({ id, date, text, accepted }) => ({
    id,
    infringement: text,
    infringement_date: write(date, 'day'),
    accepted,
  }));

const unreadCount = ({ messages, seen }: InfringementCase, { id: viewer }: Account) =>
  messages.filter(({ id, from }) => from !== viewer && id > (seen.get(viewer) ?? 0)).length;

export function caseRecord(world: World, viewer: Account, tacho: InfringementCase): InfringementRecord {
  const driver = driverOf(world, tacho);
  const invitation = latestInvitation(tacho);
  return {
    id: tacho.id,
    driver_name: fullName(driver),
    company: world.companies.find(({ id }) => id === driver.company_id)?.name,
    stage: tacho.decision ? stages[tacho.decision.stage - 1] : 'None yet',
    signed: Number(tacho.isSigned),
    created_at: write(tacho.created, 'day'),
    download_date: write(tacho.created, 'day'),
    tm_status: tmStatusOf(tacho),
    unread_count: unreadCount(tacho, viewer),
    notification_status: invitation?.status ?? null,
    notification_letter: invitation ? invitationRecord(tacho, invitation) : null,
    notification_letter_show: tacho.isSigned && !tacho.decision,
    notification_letter_reject: mayReject(tacho),
    decision_letter: tacho.decision ? { document_url: letterUrl('decision', tacho.id) } : null,
    document_url: letterUrl('infringement', tacho.id),
    pushed_type: tacho.type,
  };
}

export function commentRecord({ accounts }: World, { id, from, text, images, date }: Message): ReportComment {
  const sender = accounts.find(account => account.id === from)!;
  return {
    id,
    comment: text,
    created_at: date.toISOString(),
    user: { id: from, full_name: fullName(sender) },
    images: images.map(image_url => ({ image_url })),
  };
}

export function addMessage(
  { clock }: World,
  { messages }: { messages: Message[] },
  message: Omit<Message, 'id' | 'date'>,
): Message {
  const added = { ...message, id: nextId(messages), date: clock.now() };
  messages.unshift(added);
  return added;
}

/** The letters in a driver's record that still wait for an answer. */
export function waitingLetters({ infringements }: World, account: Account) {
  const own = infringements.filter(({ driverId }) => driverId === account.id);
  const invited = own.find(tacho => latestInvitation(tacho)?.status === 0);
  const unsigned = own.find(({ isSigned }) => !isSigned);
  return {
    notification_letter: invited ? invitationRecord(invited, latestInvitation(invited)!) : null,
    notification_letter_reject: Number(Boolean(invited && mayReject(invited))),
    infringements_letter: unsigned
      ? {
          id: unsigned.id,
          document_url: letterUrl('infringement', unsigned.id),
          pushed_type: unsigned.type,
          driver_infringements: offenceRecords(unsigned),
        }
      : null,
  };
}
