import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { WheelPlanPictures } from '@/components/media/WheelPlanPictures';
import { CardHeading } from '@/components/text/CardHeading';
import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { CustomDropdownWidget } from '@/components/inputs/CustomDropdownWidget';
import { InputWidget } from '@/components/inputs/InputWidget';
import { SelectDropdownWidget } from '@/components/inputs/SelectDropdownWidget';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { ScreenTypes } from '@/constants/screenTypes';
import { useTrailerChoices } from '@/hooks/recordChoices';
import { useWheelPlans } from '@/hooks/useWheelPlans';
import { navigate, screens, type ScreenProps } from '@/navigation';
import type { WheelPlan } from '@/records/wheels';
import { colors, gap, widthRatio } from '@/theme';

import { SquareOutlineIcon, TrailerOutlineIcon } from './icons';
import { useTrailerPlan } from './useTrailerPlan';

/** In percent of the window's height: enough for a thumb, even on small phones. */
const fieldHeight = 7;

function openReadings(screenType: ScreenTypes | undefined, registration_number: string, plan: WheelPlan) {
  const trailer = { registration_number, wheel_plan_id: plan.id };
  if (screenType === ScreenTypes.Torque) navigate(screens.torque.trailerwheelplanDetaiil, trailer);
  if (screenType === ScreenTypes.TyreWheel)
    navigate(screens.tyre.trailerwheelplanDetaiil, { ...trailer, wheel_plan: plan.wheel_plan_setup });
}

/** Asks for a trailer and its wheel plan, for tyre and torque readings. */
export function SelectTrailerScreen({ route }: ScreenProps<typeof screens.selectTrailerScreen>) {
  const trailers = useTrailerChoices();
  const trailer = useTrailerPlan();
  // Without a connection, the plans of the last time are offered.
  const { options: plans, ...planState } = useWheelPlans('trailer', true);
  const { number, isFromList, plan, mayPick } = trailer;

  return (
    <HeaderWithTitleLayout title="Trailer Selection">
      <FormBody
        button={
          number && plan?.name
            ? { text: 'Next', onPress: () => openReadings(route.params?.screenType, number, plan) }
            : undefined
        }
      >
        <CustomDropdownWidget
          placeHolder="Please Select a Trailer"
          h={fieldHeight}
          {...trailers}
          isDisabled={Boolean(number) && !isFromList}
          selectedOption={isFromList ? number : ''}
          flatItem={({ registration_number }) => registration_number}
          dropdownIcon={<TrailerOutlineIcon width={8} height={8} color={colors.primary} />}
          onSelect={({ registration_number }) => trailer.chooseNumber(registration_number)}
        />
        <ThemedText color={colors.textGrey}>Or Write Your Trailer Number</ThemedText>
        <InputWidget
          accessibilityLabel="Trailer Number"
          placeholder="Enter Trailer Number"
          height={fieldHeight}
          autoCapitalize="characters"
          autoCorrect={false}
          leftElement={<TrailerOutlineIcon width={8} height={8} />}
          isDisabled={isFromList}
          value={isFromList ? '' : number}
          onChangeText={trailer.typeNumber}
        />
        <ButtonWidget
          h={5.5}
          w={28}
          fontSize="lead"
          bg={colors.white}
          color={colors.primary}
          borderWidth={1}
          borderColor={colors.primary}
          onPress={trailer.clear}
          style={styles.clear}
        >
          Clear
        </ButtonWidget>

        {trailer.isSearching && <ActivityIndicator size="large" color={colors.primary} />}
        {trailer.hasFailed && <LoadFailure isLine onRefresh={trailer.retry} />}
        {mayPick && !plan && (
          <View style={styles.plan}>
            <CardHeading color={colors.black}>Wheel Plan</CardHeading>
            <SelectDropdownWidget
              placeHolder="Select Wheel Plan"
              height={fieldHeight}
              {...planState}
              data={plans}
              selectedText={({ name }) => name}
              renderCustomizedRowChild={({ name }) => (
                <View style={styles.row}>
                  <SquareOutlineIcon width={4} height={4} />
                  <ThemedText fontSize="name">{name}</ThemedText>
                </View>
              )}
              onSelect={trailer.pickPlan}
            />
          </View>
        )}
        {plan?.name && (
          <View style={styles.plan}>
            <CardHeading color={colors.black}>{`Wheel Plan : ${plan.name}`}</CardHeading>
            <WheelPlanPictures plan={plan} />
          </View>
        )}
      </FormBody>
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  clear: { alignSelf: 'flex-end', marginRight: widthRatio(5) },
  plan: { gap: gap.parts, width: widthRatio(90) },
  row: { flexDirection: 'row', alignItems: 'center', gap: gap.parts },
});
