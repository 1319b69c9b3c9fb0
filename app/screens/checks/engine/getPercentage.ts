/** How much of the whole is done, in whole percent. */
export const getPercentage = (total: number, part: number): number =>
  total ? Math.round((part / total) * 100) : 0;
