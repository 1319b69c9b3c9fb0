import { appConstants } from '@/constants/appConstants';
import { UserRole } from '@/constants/userRoles';
import { screens, socialScreens, target, type Target } from '@/navigation';
import { isSigner, signatureOf, type AccountSession, type AccountUser } from '@/records/account';

export type Opening = { to: Target; isHome?: true };

const withoutTerms = [UserRole.Installer, UserRole.Client];

const lacksSignature = (user: AccountUser) => isSigner(user) && !signatureOf(user);

function hasPendingTerms(user: AccountUser): boolean {
  if (!user.term_condition || !user.term_condition_id) return false;
  return !withoutTerms.includes(user.role as UserRole) && !appConstants.serverUrl.includes('testing.');
}

/** What the user has to do before their home opens, in this order. */
export function nextStep(account: Partial<AccountSession>, isSocial: boolean): Opening | 'signature' {
  if (isSocial) return { to: target(socialScreens.dashboard) };
  const { user } = account;
  if (!account.access_token || !user) return { to: target(screens.loginStack) };
  if (lacksSignature(user)) return 'signature';
  if (hasPendingTerms(user)) {
    const { id, document_file_url: url = '' } = user.term_condition_id!;
    return { to: target(screens.termsAndCondition, { url, id }) };
  }
  return { to: target(screens.mainStack, { screen: screens.main.dashboard }), isHome: true };
}
