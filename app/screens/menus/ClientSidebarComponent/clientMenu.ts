import { sidebarIcons as icons } from '@/assets/sidebarIcons';
import { UserRole } from '@/constants/userRoles';
import type { AccountUser } from '@/records/account';

import { group, present, type SidebarMenuSection } from '../menuRecords';
import * as shared from '../subMenus';

/** The side menu of a company's own account. */
export function clientMenu(user: AccountUser | undefined): SidebarMenuSection[] {
  const company = user?.user_client;
  return [
    { menu: [shared.home] },
    { menu: [shared.community, shared.signatories, ...shared.fleetLists] },
    {
      menu: present([
        group(
          'Reports',
          icons.signatoryReports,
          ...shared.defectReports,
          shared.tyreReports,
          shared.torqueReports,
          shared.whoWasTheDriver,
        ),
        shared.accidentReports,
        group('Instant Reports', icons.instantSignatory, ...shared.instantDefectReports),
        group('Training Documents', icons.trainingDocuments, shared.trainingArchive),
        shared.planners,
        shared.documentCentre(user?.id),
        company?.is_induction_pack === 1 && shared.signedInductions,
        group(
          'Traffic',
          icons.traffic,
          shared.infringements,
          ...shared.tachoPages,
          company?.vehicle_monitoring === 1 && shared.videoMonitoring,
        ),
      ]),
    },
    {
      menu: present([
        user?.role === UserRole.Client && company?.gap_analysis_report && shared.gapAnalysis,
        shared.telematics,
      ]),
    },
    {
      menu: [
        shared.techSupport,
        shared.notifications,
        shared.invoices,
        { ...shared.deleteAccount, icon: icons.privacyPolicy },
        { ...shared.privacyPolicy, icon: icons.privacyPolicy },
        shared.help,
      ],
    },
  ];
}
