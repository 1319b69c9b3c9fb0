/** The texts of the health questionnaire, for filling it in and for showing it. */
export const questions = {
  suffered: 'Do you suffer from any of the conditions listed below? Each needs a valid diagnosis by your GP.',
  disabled:
    'Do you have a disability, medical condition or injury that affects any of the activities listed below?',
  absent:
    'How many days have you been absent from work in the last 3 years through illness or physical injury?',
  medication: 'Are you currently taking any medication, prescribed or otherwise, including illegal drugs?',
};

export const furtherAssessment =
  'If you answer yes, you may be asked to see a doctor or nurse for a further assessment.';

export const declaration =
  'I confirm that I have read, understood and completed these documents. I will follow all work instructions; where I can’t, I will stop and contact the office. Health and Safety can be reached from Monday to Friday, 08:00 to 17:00, Transport every day from 05:00 to 22:00.';
