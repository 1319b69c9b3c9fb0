import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { StepCard } from '@/components/layout/StepCard';
import { ScreenTypes } from '@/constants/screenTypes';
import { useFollowingState } from '@/hooks/useFollowingState';
import { goBack, navigate, screens } from '@/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { VehicleRecord } from '@/records/vehicle';
import {
  setAdBlueLevel,
  setFuelLevel,
  setInstantDDROdoData,
  setReportFormCompletedStatus,
} from '@/store/slices/vehicleCheckSlice';
import { fonts } from '@/theme';

import { openForm } from '../openCheck';
import { PrevNextButtons } from '../PrevNextButtons';
import { useDiscardQuestion } from '../useDiscardQuestion';
import { BaseSlider } from './BaseSlider';
import { SpeedoMeterComponent } from './SpeedoMeterComponent';

type Props = {
  route: { params?: { screenType?: ScreenTypes; vehicleData?: VehicleRecord } };
};

/** A level as the draft holds it: a text, or "-" where none was read off yet. */
const toLevel = (held: number | string) => Number(held) || 0;

/** The two levels, for a check or, with its `screenType`, for an instant defect report. */
export function AdBlueAndFuelLevelScreen({ route: { params = {} } }: Props) {
  const dispatch = useAppDispatch();
  const title = useAppSelector(openForm).name || 'Report Form';
  const draft = useAppSelector(state => state.vehicleChecks.vehicleDefectReportFormData);
  const [adBlue, setAdBlue] = useFollowingState(toLevel(draft.adblue_level));
  const [fuel, setFuel] = useFollowingState(toLevel(draft.fuel_level));

  const discard = useDiscardQuestion(draft.questions.length > 0);

  function navigateToReportFormAndStateUpdate() {
    dispatch(setReportFormCompletedStatus(false));
    dispatch(setAdBlueLevel(String(adBlue)));
    dispatch(setFuelLevel(String(fuel)));
    navigate(screens.main.driverChecks.reportForm);
  }

  function navigateToQuestionAddScreen() {
    dispatch(setInstantDDROdoData({ adblue_level: String(adBlue), fuel_level: String(fuel) }));
    navigate(screens.instantDDR, params);
  }

  const foot =
    params.screenType === ScreenTypes.InstantDDR ? (
      <BaseImageButton text="Next" width={90} onPress={navigateToQuestionAddScreen} />
    ) : (
      <PrevNextButtons
        marginBottom={2}
        onPressPrev={goBack}
        onPressNext={navigateToReportFormAndStateUpdate}
      />
    );
  return (
    <HeaderWithTitleLayout title={title}>
      <FormBody foot={foot}>
        <LevelCard label="AdBlue Level" value={adBlue} setValue={setAdBlue} />
        <LevelCard label="Fuel Level" value={fuel} setValue={setFuel} />
      </FormBody>
      {discard.question}
    </HeaderWithTitleLayout>
  );
}

type LevelProps = { label: string; value: number; setValue: (level: number) => void };

const LevelCard = ({ label, value, setValue }: LevelProps) => (
  <StepCard>
    <View>
      <View style={styles.row}>
        <ThemedText fontFamily={fonts.ltHeavy} fontSize={17}>
          {label}
        </ThemedText>
        <BaseSlider label={label} value={value} setValue={setValue} />
      </View>
      <SpeedoMeterComponent value={value} />
    </View>
  </StepCard>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
