import { accidentReports } from '@/services/accidentReports';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';

import { AccidentForm } from '../AccidentForm';
import { eventDates, workshopRules, workshopSections } from './workshopFields';

/** The report of an accident at a site, with injuries or damage. */
export function PersonalAccidentReportForm() {
  const user = useAppSelector(activeUser);
  return (
    <AccidentForm
      kind="workshopAccident"
      title="Workshop Accident Report"
      sections={workshopSections}
      rules={workshopRules}
      save={accidentReports.savePersonalReport}
      getReports={accidentReports.getPersonalAccidentReports}
      start={() => ({
        report_relate_type: 'personal_accident',
        base_site: '',
        investigator: '',
        ...eventDates(new Date()),
        a_i_site: '',
        employee_name: `${user?.name ?? ''} ${user?.last_name ?? ''}`,
        job_title: user?.role?.toUpperCase() ?? '',
        job_experience: '',
        nature_of_injury: '',
        object_c_harm: '',
        date_time_lost: '',
        nature_of_incident: '',
        object_c_incident: '',
        i_estimated_cost: '',
        severity_injury: '',
        likelihood_recurring: '',
        people_effected: '',
        risk_rating: '0',
        assessment_amended: '',
        // The back end expects this one too, always empty: the description goes as "how_event_occur".
        how_event_occcur: '',
      })}
    />
  );
}
