import type { screens, ScreenProps } from '@/navigation';
import { infringementsService } from '@/services/infringementsService';

import { ManagerLetter } from '../ManagerLetter';
import { Invitation } from './Invitation';

/** The transport manager's invitation to a hearing. */
export const InvitationToHearingScreen = ({ route }: ScreenProps<typeof screens.invitationToHearing>) => (
  <ManagerLetter
    id={route.params.id}
    titleOf={letter => letter?.driver?.full_name}
    load={infringementsService.invitationToHearing}
    compose={(letter, isIssued) => <Invitation letter={letter} isIssued={isIssued} {...route.params} />}
  />
);
