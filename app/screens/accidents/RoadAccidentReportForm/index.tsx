import { accidentReports } from '@/services/accidentReports';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { writeDate } from '@/utils/dates';

import { AccidentForm } from '../AccidentForm';
import { dayOf, eventDates, roadRules, roadSections } from './roadFields';

/** These answers are sent in this order, even if they are empty. Others follow in the order in which they were given. */
const alwaysSent = `
  name address phone_number mobile_number email occupation license_type time_of_accident date_of_accident
  date_of_report date_time_of_event lat lng date_passed_driving_test country_of_licnese_issue uk_resident_time
  main_driver driver_convictions driver_convictions_detail involved_in_accident involved_in_accident_detail
  policy_holder driver_medical_condition driver_medical_condition_detail vehicle_modify vehicle_modify_detail
  vehicle_insured vehicle_insured_detail location_of_accident weather_condition road_condition
  blame_of_accident_insured blame_of_accident_third_party point_of_impact_insured point_of_impact_third_party
  sign_of_damage_insured sign_of_damage_third_party sign_of_pre_accident_damage_insured
  sign_of_pre_accident_damage_third_party pre_accident_condition_insured pre_accident_condition_third_party
  photo_evidence_insured photo_evidence_third_party gear_at_point_insured gear_at_point_third_party
  estimated_speed_insured estimated_speed_third_party breaking_point_insured breaking_point_third_party
  following_the_accident_insured following_the_accident_third_party recovery_vehicle_required warning_given_prior
  emergency_service_attend police_attend police_attend_detail prosecution prosecution_detail independent_witness
  independent_witness_detail cctv cctv_detail vehicle_damage_description driver_statement_description
  responsible_for_accident attend_court description`
  .trim()
  .split(/\s+/);

/** The report of an accident on the road, with the insurer's questions. */
export function RoadAccidentReportForm() {
  const user = useAppSelector(activeUser);

  function start() {
    const now = new Date();
    return {
      ...Object.fromEntries(alwaysSent.map(key => [key, ''])),
      name: user?.full_name?.toUpperCase() ?? '',
      email: user?.email ?? '',
      date_of_accident: dayOf(now),
      time_of_accident: writeDate(now, 'HH:mm:ss'),
      date_passed_driving_test: dayOf(now),
      ...eventDates(now),
    };
  }
  return (
    <AccidentForm
      kind="roadAccident"
      title="Road Traffic Accident Report"
      sections={roadSections}
      rules={roadRules}
      save={accidentReports.saveRoadAccidentReport}
      getReports={accidentReports.getPersonalRoadAccidentReports}
      start={start}
    />
  );
}
