import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { CachedPicture } from '@/components/media/CachedPicture';
import { moveEndlessly } from '@/platform/moveEndlessly';
import { useNativeDriver } from '@/platform/nativeDriver';
import { colors, fonts, thumb } from '@/theme';

type Props = {
  uri: string;
  /** Size and corners. */
  style: StyleProp<ViewStyle>;
  /** What the photo shows, unless the button around it says so. */
  label?: string;
};

/** A photo of a post. While it is loading, a ring lies over it, with a percentage if the device knows one. */
export const PostPhoto = (props: Props) => <Photo key={props.uri} {...props} />;

function Photo({ uri, style, label }: Props) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [share, setShare] = useState<number>();

  return (
    <View style={[styles.frame, style]}>
      <CachedPicture
        uri={uri}
        label={label}
        style={StyleSheet.absoluteFill}
        onProgress={reached => {
          setShare(reached);
          setState(held => (held === 'failed' ? 'loading' : held));
        }}
        onLoad={() => setState('loaded')}
        onError={() => {
          setState('failed');
          setShare(held => held && 0);
        }}
      />
      {state !== 'loaded' && <LoadingRing share={share} isStill={state === 'failed'} />}
    </View>
  );
}

function LoadingRing({ share, isStill }: { share?: number; isStill: boolean }) {
  const percent = share === undefined ? undefined : Math.round(share * 100);
  const rotate = useTurning(share, isStill);
  return (
    <View
      role="progressbar"
      aria-label={isStill ? 'Photo not loaded' : 'Loading photo'}
      aria-valuenow={percent}
      style={styles.veil}
    >
      <View style={styles.ring}>
        <Animated.View style={[styles.arc, { transform: [{ rotate }] }]} />
        <View style={styles.disc}>
          {percent !== undefined && <Text style={styles.figure}>{percent}%</Text>}
        </View>
      </View>
    </View>
  );
}

/** Turns the ring's arc: as far as the photo is loaded, or round and round if that isn't known. */
function useTurning(share: number | undefined, isStill: boolean) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isStill) return;
    if (share === undefined) return moveEndlessly(turn, 1, 1000);
    const turning = Animated.timing(turn, {
      toValue: share,
      duration: 100,
      easing: Easing.linear,
      useNativeDriver,
    });
    turning.start();
    return () => turning.stop();
  }, [share, isStill, turn]);
  return turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'], extrapolate: 'clamp' });
}

const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });
const line = 3;

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.1)',
    pointerEvents: 'none',
  },
  ring: {
    ...circle(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: line,
    borderColor: 'rgba(255, 255, 255, 0.3)',
  },
  arc: {
    ...circle(50),
    position: 'absolute',
    top: -line,
    left: -line,
    borderWidth: line,
    borderColor: colors.transparent,
    borderTopColor: colors.primary,
    borderRightColor: colors.primary,
  },
  disc: { ...circle(thumb), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.white },
  figure: { color: colors.darkCharcol, fontFamily: fonts.ltHeavy, fontSize: 12 },
});
