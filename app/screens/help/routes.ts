import { lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { ComingSoonScreen } from './ComingSoonScreen';
import { ComplainandIssue } from './ComplainandIssue';
import { CreateTicketScreen } from './CreateTicketScreen';
import { HelpCenterLiveChatScreen } from './HelpCenterLiveChatScreen';
import { HelpCenterTicketDetail } from './HelpCenterTicketDetail';
import { HelpCenterTicketsScreen } from './HelpCenterTicketsScreen';

export const helpRoutes: Routes = {
  [screens.helpCenterTickets]: recordScreen(() => HelpCenterTicketsScreen),
  [screens.createHelpCenterTicket]: recordScreen(() => CreateTicketScreen),
  [screens.helpCenterTicketDetails]: recordScreen(() => HelpCenterTicketDetail),
  [screens.helpCenterLiveChat]: recordScreen(() => HelpCenterLiveChatScreen),
  [screens.main.complainandIssue]: lazyScreen(() => ComplainandIssue),
  [screens.comingSoon]: lazyScreen(() => ComingSoonScreen),
};
