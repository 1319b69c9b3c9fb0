/** What a driver confirms with every report. */
export const declaration =
  'I, hereby authorize to sign and submit vehicle check report on my behalf. I confirm that the information provided is accurate to the best of my knowledge.';
