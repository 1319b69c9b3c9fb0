/** The stages of the disciplinary process. The back end knows each by its number, from 1. */
export const stages = [
  'Article 12 Exemption',
  'Out of Scope',
  'Stage 1: Verbal Warning',
  'Stage 2: Written Warning',
  'Stage 3: Final Warning',
  'Stage 4: Suspension',
  'Stage 5: Dismissal',
];

export const titleOfStage = (stage: number | undefined) => (stage ? stages[stage - 1] : undefined);
