import { recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { DecisionLetterScreen } from './DecisionLetterScreen';
import { InfringementChatScreen } from './InfringementChatScreen';
import { InfringmentsListingScreen } from './InfringmentsListingScreen';
import { InfringmentsScreen } from './InfringmentsScreen';
import { InfringmentsScreenInApp } from './InfringmentsScreenInApp';
import { InvitationToHearingScreen } from './InvitationToHearingScreen';
import {
  InfringementDecisionPdfViewer,
  InfringementNotificationPdfViewer,
  InfringementPdfViewer,
} from './letterViewers';
import { NotificationLetter } from './NotificationLetter';

export const lettersRoutes: Routes = {
  [screens.InfringmentsListingScreen]: recordScreen(() => InfringmentsListingScreen),
  [screens.infringmentsDetailPDFViewer]: recordScreen(() => InfringementPdfViewer),
  [screens.infringmentNotificationPdfViewer]: recordScreen(() => InfringementNotificationPdfViewer),
  [screens.infringmentDecisionPDFViewer]: recordScreen(() => InfringementDecisionPdfViewer),
  [screens.infringments]: recordScreen(() => InfringmentsScreen),
  [screens.infringementAlertInApp]: recordScreen(() => InfringmentsScreenInApp),
  [screens.notificationLetter]: recordScreen(() => NotificationLetter),
  [screens.invitationToHearing]: recordScreen(() => InvitationToHearingScreen),
  [screens.decisionLetter]: recordScreen(() => DecisionLetterScreen),
  [screens.infringementChat]: recordScreen(() => InfringementChatScreen),
};
