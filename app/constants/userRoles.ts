/** Value of `role` and `user_role` of an account. */
export enum UserRole {
  Signatory = 'signatory',
  Driver = 'driver',
  Client = 'client',
  Installer = 'installer',
  Guest = 'guest',
  TechSupportLead = 'tech_support_lead',
  TechSupport = 'tech_support',
  Administrator = 'administrator',
  QALead = 'qa_lead',
  QA = 'qa',
  DevLead = 'dev_lead',
  Dev = 'dev',
}

const rolesWithOwnHome: (UserRole | undefined)[] = [
  UserRole.Signatory,
  UserRole.Client,
  UserRole.Guest,
  UserRole.Installer,
];

/** Whether the role's home is the driver's. That one also reopens a check or wheel reading that was left open. */
export const hasDriversHome = (role: UserRole | undefined) => !rolesWithOwnHome.includes(role);

export const UserRoleDisplayNames: Record<UserRole, string> = {
  [UserRole.Signatory]: 'Signatory',
  [UserRole.Driver]: 'Driver',
  [UserRole.Client]: 'Client',
  [UserRole.Installer]: 'Drovik',
  [UserRole.Guest]: 'Guest',
  [UserRole.TechSupportLead]: 'Tech Support',
  [UserRole.TechSupport]: 'Tech Support',
  [UserRole.Administrator]: 'Drovik',
  [UserRole.QALead]: 'QA Lead',
  [UserRole.QA]: 'QA',
  [UserRole.DevLead]: 'Dev Lead',
  [UserRole.Dev]: 'Developer',
};
