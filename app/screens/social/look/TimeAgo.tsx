import { StyleSheet } from 'react-native';

import { useEachMinute } from '@/hooks/useEachMinute';

import { getRelativeTime } from './serverTime';
import { SocialText } from './SocialText';

type Time = string | null | undefined;

export const useRelativeTime = (time: Time) => useEachMinute(() => getRelativeTime(time));

/** When something was written, as long ago. Beside a long name it stays on its line. */
export const TimeAgo = ({ time, fontSize = 13 }: { time: Time; fontSize?: number }) => (
  <SocialText color="faded" fontSize={fontSize} style={styles.time}>
    {useRelativeTime(time)}
  </SocialText>
);

const styles = StyleSheet.create({ time: { flexShrink: 0 } });
