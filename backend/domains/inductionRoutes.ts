import { NotificationTypes } from '@/constants/notificationTypes';
import type { InductionPack } from '@/records/induction';

import { byId, ok, paged, refusal } from '../core/answers';
import { withinDays, write } from '../core/clock';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { fullName, type Account } from './accounts';
import { companyRecord } from './companies';
import { visibleDrivers } from './drivers';
import {
  hasSignedMandatory,
  mandatoryPacks,
  packs,
  packUrl,
  signatureUnder,
  signedPackUrl,
  type Pack,
} from './inductions';
import { notifyManagers } from './notifications';

const packRecord = (world: World, { id, title, sort_id, authorized, pages }: Pack, driver: Account) =>
  ({
    id,
    title,
    sort_id,
    authorized,
    is_signed: signatureUnder(world, id, driver.id) ? 1 : 0,
    document_file: pages ? `${id}.pdf` : null,
    document_file_url: pages ? packUrl(id, driver.id) : null,
  }) satisfies InductionPack;

/** The driver whose pack is asked for; without an id, the one who asks. */
const driverOf = (world: World, account: Account, id: string | undefined) =>
  id && id !== String(account.id) ? byId(visibleDrivers(world, account), id, 'Driver') : account;

const singlePack = ({ world, account, params }: Call) => {
  const driver = driverOf(world, account, params.user);
  const pack = packRecord(world, byId(packs, params.id, 'Induction pack'), driver);
  return ok({ ...pack, driver_signature: pack.is_signed ? driver.driver?.signature : null });
};

const savedValues = ({ world, account, params, query }: Call) => {
  const driver = driverOf(world, account, params.user);
  return signatureUnder(world, Number(query.induction_pack_id), driver.id)?.values ?? {};
};

const notAllSigned = 'User has not signed all the mandatory induction documents yet';

export const inductionRoutes: Routes = {
  'GET /induction-packs': ({ world, account }) => packs.map(pack => packRecord(world, pack, account)),

  'GET /single-induction-pack/:id': singlePack,
  'GET /single-induction-pack/:id/:user': singlePack,
  'GET /induction-packs-view': savedValues,
  'GET /induction-packs-view/:user': savedValues,

  'POST /induction-packs-save': ({
    world,
    account,
    body: { induction_pack_id, ...values },
  }: Call<{ induction_pack_id: number; [field: string]: unknown }>) => {
    const pack = byId(packs, induction_pack_id, 'Induction pack');
    if (!account.driver) throw refusal(403, { status: 403, msg: 'Only drivers sign induction packs.' });
    if (signatureUnder(world, pack.id, account.id))
      throw refusal(400, { status: 400, msg: 'You have signed this already.' });
    world.inductionSignatures.unshift({
      packId: pack.id,
      driverId: account.id,
      date: world.clock.now(),
      values,
    });
    notifyManagers(world, account, {
      text: `${fullName(account)} has signed “${pack.title}”`,
      type: NotificationTypes.INDUCTION_PACK_SIGNED,
      type_id: pack.id,
    });
    return ok({ msg: 'Saved' });
  },

  'GET /signed-induction-packs': ({ world, account, query }) => {
    const drivers = new Map(visibleDrivers(world, account).map(driver => [driver.id, driver]));
    const signed = world.inductionSignatures.filter(
      ({ packId, driverId, date }) =>
        drivers.has(driverId) &&
        (!query.driver_id || String(driverId) === query.driver_id) &&
        (!query.document_id || String(packId) === query.document_id) &&
        withinDays(date, query.from_date, query.to_date),
    );
    const way = query.sort === 'asc' ? 1 : -1;
    signed.sort((a, b) => way * (a.date.getTime() - b.date.getTime()));
    return ok({
      inductionPacks: packs.map(({ id, title }) => ({ id, title })),
      signed_documents: paged(signed, query.page, held => ({
        id: held.packId * 1000 + held.driverId,
        induction_pack: { id: held.packId, title: byId(packs, held.packId).title, is_signed: true },
        user: { id: held.driverId, full_name: fullName(drivers.get(held.driverId)!) },
        created_at: write(held.date, 'shownTime'),
        pdf_url: signedPackUrl(held),
      })),
    });
  },

  'GET /mandatory_induction_packs_v2': ({ world, account, query }) => {
    const driver = byId(visibleDrivers(world, account), query.driver_id, 'Driver');
    const signed = mandatoryPacks.flatMap(({ id, title }) => {
      const held = signatureUnder(world, id, driver.id);
      return held ? { title, pdf_url: signedPackUrl(held) } : [];
    });
    return ok({
      message: hasSignedMandatory(world, driver) ? 'All ok' : notAllSigned,
      mandatory_induction_packs: signed.length ? signed : notAllSigned,
    });
  },

  'GET /induction-packs-details': ({ world, account, query }) => {
    const driver = byId(visibleDrivers(world, account), query.driver_id, 'Driver');
    const held = signatureUnder(world, Number(query.document_id), driver.id);
    const company = companyRecord(byId(world.companies, driver.company_id, 'Company'));
    return ok(
      held
        ? [
            {
              title: byId(packs, held.packId).title,
              pdf_url: signedPackUrl(held),
              is_tm: company.is_tm,
            },
          ]
        : [],
    );
  },
};
