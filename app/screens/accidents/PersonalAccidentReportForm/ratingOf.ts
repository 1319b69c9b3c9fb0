/** The product of the answers, where anything but a number counts as 0. Rounded, since 3 times 0.1 isn't exactly 0.3. */
export const ratingOf = (answers: string[]) =>
  String(Number(answers.reduce((product, text) => product * (Number(text) || 0), 1).toPrecision(12)));
