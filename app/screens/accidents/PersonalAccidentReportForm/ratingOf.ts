/** The product of the answers; what isn't a number counts as 0. Without the noise of decimals: 3 times 0.1 is 0.3. */
export const ratingOf = (answers: string[]) =>
  String(Number(answers.reduce((product, text) => product * (Number(text) || 0), 1).toPrecision(12)));
