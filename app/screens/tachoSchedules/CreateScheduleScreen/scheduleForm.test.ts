import type { TachoSchedule } from '@/records/tachoSchedule';

import {
  dueMoment,
  formOf,
  newForm,
  orderOf,
  problemIn,
  withData,
  withPeriod,
  withUrgency,
  type ScheduleForm,
} from './scheduleForm';

const now = new Date(2024, 4, 7, 10, 0, 20);
const chosen: ScheduleForm = { ...newForm(now), vehicles: ['AB12 CDE'] };
const day = (date: number) => new Date(2024, 4, date, 23, 59);

test.each<[string, ScheduleForm, string | undefined]>([
  ['no vehicle', newForm(now), 'Please select any vehicle'],
  [
    'the tachograph alone',
    {
      ...chosen,
      data: { ...chosen.data, is_activities: false, is_events: false, is_technical: false },
    },
    'Please select any data type',
  ],
  [
    'a due day before the last day of activities',
    { ...chosen, dueDate: day(6) },
    'Due date must be greater then or equal to the activity end date',
  ],
  ['a due day that is the last day of activities', { ...chosen, end: day(7), dueDate: now }, undefined],
  ['an end before the start', { ...chosen, start: day(7), end: day(2) }, undefined],
])('%s', (_, form, problem) => expect(problemIn(form)).toBe(problem));

test('without the tachograph nothing of it is ordered, and no days', () => {
  const cards = withData(withData(chosen, 'is_driver_card', true), 'is_tacho', false);
  expect(orderOf(cards, 'Fairbeck Haulage')).toMatchObject({
    is_tacho: 0,
    is_activities: 0,
    is_events: 0,
    is_technical: 0,
    is_driver_card: 1,
    activity_start_date: '',
    activity_end_date: '',
  });
  // Choosing a period sets the days again.
  expect(orderOf(withPeriod(cards, '1M', now), '')).toMatchObject({
    download_period: '1M',
    activity_start_date: '2024/4/7',
    activity_end_date: '2024/5/7',
  });
});

test('an urgent download keeps its time of day where the clocks have just changed', () => {
  // Half past midnight in UTC. In London, there is no time between one and two o'clock that night.
  const order = orderOf(withUrgency(chosen, true, new Date('2024-03-31T00:30:00Z')), '');
  expect(order).toMatchObject({ due_date: '2024/3/31', due_time: '01:31', is_urgent: 1 });
});

test('an edited schedule stands as it was ordered, whatever is missing', () => {
  const stored: TachoSchedule = {
    id: 7,
    vehicle: { registration_number: 'AB12 CDE' },
    download_period: '7D',
    is_tacho: 1,
    is_activities: 1,
    is_events: 0,
    is_technical: 0,
    is_driver_card: '1',
    activity_start_date: '2024-04-30',
    activity_end_date: null,
    due_date: '2024-05-08 06:05:00',
    queue_no: 2,
  };
  const form = formOf(stored);
  expect(orderOf(form, undefined)).toEqual({
    company_name: undefined,
    registration_number: ['AB12 CDE'],
    is_tacho: 1,
    is_activities: 1,
    is_events: 0,
    is_technical: 0,
    is_driver_card: 1,
    download_period: '7D',
    activity_start_date: '2024/4/30',
    activity_end_date: '',
    due_date: '2024/5/8',
    due_time: '06:05',
    is_urgent: 1,
  });
  expect(dueMoment(form, now)).toEqual(new Date(2024, 4, 8, 6, 5));
  expect(orderOf(formOf({ ...stored, due_date: '2024-05-08' }), '')).toMatchObject({
    due_date: '2024/5/8',
    due_time: '',
  });
});
