import { useEffect, useEffectEvent, useState, type PropsWithChildren } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

type Props = PropsWithChildren<{
  expanded: boolean;
  /** Runs once the children have reached their full height. */
  onUnfolded?: () => void;
}>;

/** Folds its children open and shut. */
export function CollapsableContainer({ expanded, onUnfolded, children }: Props) {
  const [naturalHeight, setNaturalHeight] = useState(0);
  const [height] = useState(() => new Animated.Value(0));
  /** Undefined while the container moves. */
  const [rest, setRest] = useState<'open' | 'shut' | undefined>(expanded ? undefined : 'shut');
  if (rest === (expanded ? 'shut' : 'open')) setRest(undefined);
  const tellUnfolded = useEffectEvent(() => onUnfolded?.());

  useEffect(() => {
    // An open container follows its children at once, or those that unfold among them would be clipped for a moment.
    if (rest === 'open') height.setValue(naturalHeight);
    // The children must be measured before they can unfold.
    if (rest || (expanded && !naturalHeight)) return;
    const folding = Animated.timing(height, {
      toValue: expanded ? naturalHeight : 0,
      duration: 250,
      easing: Easing.inOut(Easing.cubic),
      useNativeDriver: false,
    });
    folding.start(({ finished }) => {
      if (!finished) return;
      setRest(expanded ? 'open' : 'shut');
      if (expanded) tellUnfolded();
    });
    return () => folding.stop();
  }, [rest, expanded, naturalHeight, height]);

  return (
    <Animated.View aria-hidden={!expanded} style={[styles.window, { height }]}>
      <View
        style={[styles.content, rest === 'shut' && styles.shut]}
        onLayout={({ nativeEvent }) => setNaturalHeight(known => nativeEvent.layout.height || known)}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  // Placed absolutely, so that the closing window doesn't change its height.
  content: { position: 'absolute', left: 0, right: 0 },
  // Otherwise the keyboard could still reach what is hidden.
  shut: { display: 'none' },
});
