/** Vector animations, made by `npm run assets` from scripts/assets/animations. */
export const lottie = {
  empty: require('./animations/empty.json'),
} as const;

export const animation = {
  truck: require('./animations/truck.json'),
} as const;
