import { StyleSheet, View } from 'react-native';

import type { WheelPlan } from '@/records/wheels';
import { gap } from '@/theme';

import { RatioImage } from './RatioImage';

/** The axles of a vehicle or trailer, front to back. */
export const WheelPlanPictures = ({ plan }: { plan: WheelPlan }) => (
  <View style={styles.pictures}>
    {plan.wheel_plan_setup?.map(({ id, image_url }) => (
      // The width alone decides the size: otherwise the halves of an axle come apart in a low window.
      <RatioImage key={id} source={{ uri: image_url }} resizeMode="contain" w={32} h={22} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: gap.words },
});
