import type { ClientCompany } from '@/records/account';

import { fileNameOf, here } from '../core/files';

/** An operator company. Its own account has the same id, because it names itself as the customer. */
export type Company = {
  id: number;
  name: string;
  /** Drivers need this code to sign up. */
  code: string;
  /** The number of its registration, which no other company has. */
  number: string;
  description: string;
  address: string;
  email: string;
  /** Address of an uploaded logo. Without one, a logo is drawn. */
  logo?: string;
  added: Date;
  /** Profile id of the manager who writes letters to drivers. */
  transportManager: number | null;
};

/** The company of the demo accounts. */
export const demoCompanyId = 7;

export const seedCompanies = (): Company[] => [
  {
    id: demoCompanyId,
    name: 'Fairbeck Haulage',
    code: 'FAIR24',
    number: '04417283',
    added: new Date('2019-03-11T10:00:00Z'),
    description: 'General haulage and groupage from Leeds and York',
    address: '14 Skelton Grange Road, Leeds LS10 1RS',
    email: 'office@fairbeck.example',
    transportManager: 5,
  },
  {
    id: 8,
    name: 'Moorgate Timber',
    code: 'MOOR18',
    number: '02961540',
    added: new Date('2021-09-02T10:00:00Z'),
    description: 'Timber and builders’ supplies',
    address: 'Wharf Yard, Selby YO8 8AP',
    email: 'transport@moorgate.example',
    transportManager: null,
  },
  {
    id: 9,
    name: 'Calder Fresh Foods',
    code: 'CALD31',
    number: '07733915',
    added: new Date('2023-05-24T10:00:00Z'),
    description: 'Chilled food distribution',
    address: '3 Cold Store Way, Brighouse HD6 1QR',
    email: 'fleet@calderfresh.example',
    transportManager: null,
  },
  {
    id: 10,
    name: 'Swaledale Aggregates',
    code: 'SWAL07',
    number: '01184672',
    added: new Date('2024-02-14T10:00:00Z'),
    description: 'Quarry products and concrete',
    address: 'Quarry Lane, Richmond DL11 6HB',
    email: 'office@swaledale.example',
    transportManager: null,
  },
];

export const logoOf = ({ name, logo }: Company) => logo ?? `${here}/uploads/logos/${fileNameOf(name)}`;

/** The company within the records of its people and vehicles, with all features switched on. */
export const companyRecord = (company: Company) =>
  ({
    id: company.id,
    company_name: company.name,
    company_code: company.code,
    description: company.description,
    address: company.address,
    user: { profile_picture: logoOf(company), email: company.email },
    is_induction_pack: 1,
    is_tacho: 1,
    is_tm: company.transportManager ? 1 : 0,
    gps_data: 1,
    gap_analysis_report: 1,
    driver_tracking: 1,
    ai: 1,
    vehicle_monitoring: 1,
  }) satisfies ClientCompany & { description: string };
