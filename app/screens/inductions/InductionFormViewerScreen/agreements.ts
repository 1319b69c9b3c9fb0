import { packKinds } from '../packKinds';

type Agreement = {
  title: string;
  /** The paragraphs, some with a number or bullet before them. */
  paragraphs: (string | [mark: string, text: string])[];
};

const bullet = '•';

const authority = (company: string): Agreement => ({
  title: 'Authority Form',
  paragraphs: [
    `I authorise ${company} and its representatives:`,
    [bullet, 'to hold my personal data for the purposes of vocational driving;'],
    [bullet, 'to obtain information on my driving entitlements and convictions;'],
    [
      bullet,
      'to pass this information on to insurers and other third parties, and to carry out background checks.',
    ],
    `I permit ${company} to exchange information on my health, my previous employment, my driving entitlements and my convictions with regulators, licensing agencies, the police and health services.`,
    `I authorise ${company} to pass my personal information on to other organisations where ${company} has a legitimate business need to do so.`,
    `I authorise organisations in any country to give ${company} the information that they hold on me as a driver.`,
    `I confirm that I have read the privacy policy of ${company}.`,
  ],
});

const workforce = (company: string): Agreement => ({
  title: 'Workforce Agreement',
  paragraphs: [
    'This agreement is made on 5 June 2023 between the company and its workforce under the Road Transport (Working Time) Regulations 2005.',
    ['(1)', `${company} (the company) is a licensed operator of road transport.`],
    [
      '(2)',
      'The regulations limit the working time of mobile workers. In force since 2 January 2006, they let a workforce agree to different night work and reference periods.',
    ],
    [
      '(3)',
      'The company and its workforce wish to use this flexibility on the limit for night work and on the reference periods.',
    ],
    'It is agreed:',
    ['1.', 'Definitions. Words in this agreement have the meaning that the regulations give them.'],
    [
      '2.',
      'Scope. This agreement is made under the sections of the regulations on extending the limit for night work and on fixing and extending the reference period. It applies to all mobile workers of the company.',
    ],
    ['3.', 'Term. This agreement begins on 5 June 2023 and lasts for five years.'],
    [
      '4.',
      'Operative provisions. Night work may exceed 10 hours in any period of 24 hours, within all other rules of the regulations and the EU rules on drivers’ hours. Working time is averaged over successive reference periods of 26 weeks, each beginning at 00.00 on a Monday: one from November to April, one from April to November.',
    ],
    [
      '5.',
      'Avoidance of doubt. Nothing in this agreement obliges anybody to work longer than the law allows, or takes away a break or a rest that it grants.',
    ],
  ],
});

export const agreementOf = (kind: string, company = '') =>
  (kind === packKinds.authority ? authority : workforce)(company);
