/** Stands in for the package, which needs a phone's threads: nothing moves. */
export default { View: 'View' };

export const useSharedValue = <Value>(value: Value) => ({
  value,
  get: () => value,
  set: () => undefined,
});

export const useAnimatedStyle = <Style>(style: () => Style) => style();
