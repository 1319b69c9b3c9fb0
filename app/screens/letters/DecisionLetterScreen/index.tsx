import type { screens, ScreenProps } from '@/navigation';
import { infringementsService } from '@/services/infringementsService';

import { ManagerLetter } from '../ManagerLetter';
import { dayOf } from '../texts';
import { Decision } from './Decision';

/** The transport manager's decision about a case. */
export const DecisionLetterScreen = ({ route }: ScreenProps<typeof screens.decisionLetter>) => (
  <ManagerLetter
    id={route.params.id}
    titleOf={() => route.params.driverName}
    load={id => infringementsService.getDecisionLetter({ tacho_report_download_id: id })}
    factsOf={({ comment, issue_date }) => [
      { label: 'Comment:', value: comment ?? '' },
      { label: 'Issue Date:', value: dayOf(issue_date, 'd-MMM-yyyy') },
    ]}
    compose={(letter, isIssued) => <Decision letter={letter} isIssued={isIssued} {...route.params} />}
  />
);
