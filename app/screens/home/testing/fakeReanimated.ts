/** Stands in for the package, which needs a phone's threads: values rest. */
export default { View: 'View' };

export const useSharedValue = <Value>(value: Value) => ({
  value,
  get: () => value,
  set: () => undefined,
});

export const useAnimatedStyle = <Style>(style: () => Style) => style();
