import { useAfterAbsence } from '@/hooks/useAfterAbsence';
import { useAnswer } from '@/hooks/useAnswer';
import { generalService } from '@/services/generalService';
import { useAppSelector } from '@/store/hooks';
import { quietly } from '@/utils/quietly';

/**
 * Tells the back end where to notify each account of this phone: after a login, and whenever the messaging service has
 * given the phone another token. An account that it isn't told of hears of nothing, so after a failure it is tried again.
 */
export function useSavedPushToken(): void {
  const pushToken = useAppSelector(state => state.general.fcmToken);
  const accountTokens = useAppSelector(({ auth }) =>
    auth.allLoggedInUsers
      .map(account => account.access_token)
      .filter(Boolean)
      .join(' '),
  );
  const { hasFailed, retry } = useAnswer(accountTokens && `${accountTokens} ${pushToken}`, () => {
    const saves = accountTokens.split(' ').map(token => generalService.saveFCMToken(pushToken, token));
    return quietly(Promise.all(saves), 'The push token could not be saved.');
  });
  useAfterAbsence(() => hasFailed && retry());
}
