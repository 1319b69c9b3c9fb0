import { StyleSheet, View } from 'react-native';
import type { screens, ScreenProps } from '@/navigation';

import { orDash, RecordDetail } from '@/components/layout/RecordDetail';
import { RatioImage } from '@/components/media/RatioImage';
import { colors, widthRatio } from '@/theme';

import { companyFacts } from '../companyFacts';

export function DriverDetailNScreen({ route }: ScreenProps<typeof screens.drivers.driverDetailNewScreen>) {
  const { user, dob, client } = route.params.item;
  return (
    <RecordDetail
      title="Driver Detail"
      top={
        <View style={styles.ring}>
          {user?.profile_picture ? <RatioImage source={{ uri: user.profile_picture }} w={20} h={20} /> : null}
        </View>
      }
      sections={[
        {
          title: 'Basic Details',
          facts: [
            { label: 'Name', value: user?.name ? (user.full_name ?? '') : '-' },
            { label: 'Email', value: orDash(user?.email) },
            { label: 'Username', value: orDash(user?.username) },
            { label: 'Date of birth', value: orDash(dob) },
          ],
        },
        { title: 'Company Detail', facts: companyFacts(client) },
      ]}
    />
  );
}

const ring = 3;
const size = widthRatio(20) + 2 * ring;

const styles = StyleSheet.create({
  ring: {
    width: size,
    height: size,
    overflow: 'hidden',
    borderWidth: ring,
    borderColor: colors.primary,
    borderRadius: size / 2,
  },
});
