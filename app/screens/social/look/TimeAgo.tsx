import { useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';

import { getRelativeTime } from './serverTime';
import { SocialText } from './SocialText';

type Time = string | null | undefined;

function everyMinute(look: () => void) {
  const timer = setInterval(look, 60_000);
  return () => clearInterval(timer);
}

/** Goes on while it is shown: a phone that is woken in the morning must not say "just now" of last night. */
export const useRelativeTime = (time: Time) => useSyncExternalStore(everyMinute, () => getRelativeTime(time));

/** When something was written, as long ago. Beside a long name it stays on its line. */
export const TimeAgo = ({ time, fontSize = 13 }: { time: Time; fontSize?: number }) => (
  <SocialText color="faded" fontSize={fontSize} style={styles.time}>
    {useRelativeTime(time)}
  </SocialText>
);

const styles = StyleSheet.create({ time: { flexShrink: 0 } });
