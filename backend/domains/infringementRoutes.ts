import { NotificationTypes as Types } from '@/constants/notificationTypes';
import type { LetterIssueResponse } from '@/records/infringements';

import { byId, nextId, ok, paged, refusal, refuseFields } from '../core/answers';
import { indexed } from '../core/bodies';
import { withinDays, write } from '../core/clock';
import { keepFile } from '../core/files';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { fullName, type Account } from './accounts';
import { companyRecord } from './companies';
import {
  addMessage,
  caseRecord,
  commentRecord,
  driverOf,
  invitationRecord,
  latestInvitation,
  letterUrl,
  mayReject,
  offenceRecords,
  visibleCases,
  type InfringementCase,
} from './infringements';
import { notify, notifyManagers } from './notifications';

const findCase = (world: World, account: Account, id: unknown) =>
  byId(visibleCases(world, account), id, 'Infringement');

const findInvited = (world: World, account: Account, letterId: unknown) => {
  const letters = visibleCases(world, account).flatMap(tacho =>
    tacho.invitations.map(invitation => ({ id: invitation.id, tacho, invitation })),
  );
  return byId(letters, letterId, 'Letter');
};

/** The data for a manager's letter. */
function letterFacts(world: World, account: Account, tacho: InfringementCase): LetterIssueResponse {
  const driver = driverOf(world, tacho);
  const company = byId(world.companies, driver.company_id, 'Company');
  const { user, ...client } = companyRecord(company);
  const owner = world.accounts.find(({ id }) => id === company.id);
  const days = tacho.offences.map(({ date }) => date).sort((a, b) => a.getTime() - b.getTime());
  return {
    client: { ...client, user: { ...user, full_name: owner && fullName(owner) } },
    signatory: {
      user: { full_name: fullName(account) },
      digital_signature_image_url: account.signatory?.signature,
    },
    driver: { full_name: fullName(driver) },
    start_date: write(days[0], 'shown'),
    endDate: write(days.at(-1)!, 'shown'),
    infringements: offenceRecords(tacho),
  };
}

/** If the company has no transport manager, nobody can write letters: the answer offers its managers to choose from. */
function choiceOfManager({ companies, accounts }: World, tacho: InfringementCase) {
  const company = accounts.find(({ id }) => id === tacho.driverId)?.company_id;
  if (companies.find(({ id }) => id === company)?.transportManager) return undefined;
  return {
    msg_key: '2',
    data: accounts.flatMap(({ signatory, company_id, name, last_name }) =>
      signatory && company_id === company ? { id: signatory.id, name, last_name } : [],
    ),
  };
}

type AboutCase = { tacho_report_download_id: number };

export const infringementRoutes: Routes = {
  'GET /infringement-drivers': ({ world, account }) => {
    const drivers = new Set(visibleCases(world, account).map(tacho => driverOf(world, tacho)));
    return ok([...drivers].map(driver => ({ driver_user_id: driver.id, driver_name: fullName(driver) })));
  },

  'GET /infringements-list': ({ world, account, query }) => {
    const wanted = visibleCases(world, account).filter(
      tacho =>
        (!query.id || String(tacho.driverId) === query.id) &&
        (!query.is_signed || String(Number(tacho.isSigned)) === query.is_signed) &&
        withinDays(tacho.created, query.start_date, query.end_date),
    );
    const way = query.is_sorted === '0' ? -1 : 1;
    wanted.sort((a, b) => way * (a.created.getTime() - b.created.getTime()));
    return ok(paged(wanted, query.page, tacho => caseRecord(world, account, tacho), 10));
  },

  'GET /infringements-list-details/:id': ({ world, account, params }) => {
    const tacho = findCase(world, account, params.id);
    return { ...caseRecord(world, account, tacho), driver_infringements: offenceRecords(tacho) };
  },

  'POST /sign-infringement-letter': ({
    world,
    account,
    body,
  }: Call<{ id: string; comments?: string; [part: string]: unknown }>) => {
    delete account.laidOver?.infringements_letter;
    const tacho = visibleCases(world, account).find(({ id }) => String(id) === String(body.id));
    if (!tacho) return ok({ msg: 'Infringements signed' });
    if (tacho.isSigned) throw refusal(400, { status: 400, msg: 'This letter is signed already.' });
    const accepted = indexed(body, 'infringements').map(String);
    for (const offence of tacho.offences) offence.accepted = accepted.includes(String(offence.id)) ? 1 : 2;
    tacho.isSigned = true;
    tacho.comment = body.comments ?? '';
    notifyManagers(world, account, {
      text: `${fullName(account)} has signed an infringement letter`,
      type: Types.INFRINGEMENT_SIGNED,
      type_id: tacho.id,
    });
    return ok({ msg: 'Infringements signed' });
  },

  'POST /issue-notification-letter': ({ world, account, body }: Call<AboutCase>) => {
    const tacho = findCase(world, account, body.tacho_report_download_id);
    const invitation = latestInvitation(tacho);
    const facts = letterFacts(world, account, tacho);
    if (invitation && invitation.status !== 2)
      return { ...facts, msg_key: '0', data: invitationRecord(tacho, invitation) };
    const rejected = invitation && { reason: invitation.reason, notification_date: invitation.day };
    return {
      ...facts,
      msg_key: '1',
      ...(rejected && { rejected_letter: rejected }),
      ...choiceOfManager(world, tacho),
    };
  },

  'POST /save-notification-letter': ({
    world,
    account,
    body,
  }: Call<AboutCase & Record<'notification_date' | 'notification_time', string>>) => {
    const tacho = findCase(world, account, body.tacho_report_download_id);
    const latest = latestInvitation(tacho);
    refuseFields({
      notification_date: !/^\d{4}-\d\d-\d{1,2}$/.test(body.notification_date) && 'Please choose a day.',
      notification_time: !/^\d\d:\d\d$/.test(body.notification_time) && 'Please choose a time.',
    });
    if (latest && latest.status !== 2)
      throw refusal(400, { status: 400, msg: 'The driver is invited already.' });
    const id = nextId(world.infringements.flatMap(({ invitations }) => invitations));
    const [year, month, day] = body.notification_date.split('-');
    tacho.invitations.push({
      id,
      status: 0,
      day: `${year}-${month}-${day.padStart(2, '0')}`,
      time: body.notification_time,
      reason: '',
    });
    notify(world, {
      to: tacho.driverId,
      from: account.id,
      text: 'You are invited to a hearing',
      type: Types.INFRINGEMENT_NOTIFICATION_LETTER_PUSHED,
      type_id: id,
    });
    return ok();
  },

  'GET /infringement-notification-letter-detail/:id': ({ world, account, params }) => {
    const { tacho, invitation } = findInvited(world, account, params.id);
    return {
      notification_letter: invitationRecord(tacho, invitation),
      notification_letter_reject: mayReject(tacho),
    };
  },

  /** 1 accepts, 2 rejects, 0 leaves the letter unanswered. */
  'POST /accept-reject-notification-letter': ({
    world,
    account,
    body,
  }: Call<{ status: number; reason: string; letter_id: number }>) => {
    const status = Number(body.status);
    if (status !== 1 && status !== 2) return ok({ msg: 'Answer received' });
    delete account.laidOver?.notification_letter;
    const letter = visibleCases(world, account)
      .flatMap(tacho => tacho.invitations.map(invitation => ({ tacho, invitation })))
      .find(({ invitation }) => invitation.id === Number(body.letter_id));
    if (!letter) return ok({ msg: 'Answer received' });
    const { tacho, invitation } = letter;
    if (invitation.status !== 0) throw refusal(400, { status: 400, msg: 'This letter is answered already.' });
    if (status === 2 && !mayReject(tacho))
      throw refusal(400, { status: 400, msg: 'A second invitation can’t be rejected.' });
    Object.assign(invitation, { status, reason: body.reason });
    notifyManagers(world, account, {
      text: `${fullName(account)} has ${status === 1 ? 'accepted' : 'rejected'} an invitation to a hearing`,
      type: status === 1 ? Types.INFRINGEMENT_SIGNED_ACCEPTED : Types.INFRINGEMENT_LETTER_REJECT,
      type_id: tacho.id,
    });
    return ok({ msg: 'Answer received' });
  },

  'POST /issue-decision-letter': ({ world, account, body }: Call<AboutCase>) => {
    const tacho = findCase(world, account, body.tacho_report_download_id);
    const facts = letterFacts(world, account, tacho);
    const { decision } = tacho;
    if (decision)
      return {
        ...facts,
        msg_key: '0',
        data: {
          document_url: letterUrl('decision', tacho.id),
          comment: decision.comment,
          issue_date: decision.date.toISOString(),
        },
      };
    const isAnswered = latestInvitation(tacho)?.status !== 0;
    return { ...facts, msg_key: isAnswered ? '1' : '3', ...choiceOfManager(world, tacho) };
  },

  'POST /driver-infringement-close': ({
    world,
    account,
    body,
  }: Call<{ id: number; stage: number; decision_comment?: string }>) => {
    const tacho = findCase(world, account, body.id);
    refuseFields({
      stage: !(Number(body.stage) >= 1 && Number(body.stage) <= 7) && 'Please choose a stage.',
    });
    if (tacho.decision) throw refusal(400, { status: 400, msg: 'This case is decided already.' });
    tacho.decision = {
      stage: Number(body.stage),
      comment: body.decision_comment ?? '',
      date: world.clock.now(),
    };
    notify(world, {
      to: tacho.driverId,
      from: account.id,
      text: 'The decision after your hearing has come',
      type: Types.DECISION_LETTER_PUSHED_ON_INFRINGEMENT,
      type_id: tacho.id,
    });
    return ok();
  },

  'POST /save-transport-manager': ({ world, account, body }: Call<{ signatory_id?: number }>) => {
    const chosen = world.accounts.find(
      ({ signatory, company_id }) =>
        signatory && String(signatory.id) === String(body.signatory_id) && company_id === account.company_id,
    );
    if (!chosen) return { status: 404, msg: 'Please choose a manager of your company.' };
    byId(world.companies, account.company_id).transportManager = chosen.signatory!.id;
    return ok();
  },

  'GET /get-infringement-comments': ({ world, account, query }) => {
    const tacho = findCase(world, account, query.tacho_report_download_id);
    const newest = tacho.messages.at(0);
    if (newest) tacho.seen.set(account.id, newest.id);
    return ok({ comments: paged(tacho.messages, query.page, message => commentRecord(world, message)) });
  },

  'POST /save-infringement-comments': ({
    world,
    account,
    body,
  }: Call<{ tacho_report_download_id: string; comments: string; [part: string]: unknown }>) => {
    const tacho = findCase(world, account, body.tacho_report_download_id);
    refuseFields({ comments: !body.comments?.trim() && 'Please enter a message.' });
    if (tacho.decision || tacho.isClosed)
      throw refusal(400, { status: 400, msg: 'This case is closed: nobody can write any more.' });
    addMessage(world, tacho, {
      from: account.id,
      text: body.comments,
      images: indexed(body, 'comment_images').flatMap(image => keepFile(world, image) ?? []),
    });
    const event = {
      text: `${fullName(account)}: ${body.comments}`,
      type: Types.INFRINGMENT_CHAT,
      type_id: tacho.id,
    };
    if (account.id === tacho.driverId) notifyManagers(world, account, event);
    else notify(world, { ...event, to: tacho.driverId, from: account.id });
    return ok();
  },
};
