import { StyleSheet } from 'react-native';

import { useEachMinute } from '@/hooks/useEachMinute';

import { getRelativeTime } from './serverTime';
import { SocialText } from './SocialText';

type Time = string | null | undefined;

export const useRelativeTime = (time: Time) => useEachMinute(() => getRelativeTime(time));

/** How long ago something was written. Keeps to one line beside a long name. */
export const TimeAgo = ({ time }: { time: Time }) => (
  <SocialText color="faded" fontSize="small" style={styles.time}>
    {useRelativeTime(time)}
  </SocialText>
);

const styles = StyleSheet.create({ time: { flexShrink: 0 } });
