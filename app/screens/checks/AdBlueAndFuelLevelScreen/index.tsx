import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { StepCard } from '@/components/layout/StepCard';
import { ScreenTypes } from '@/constants/screenTypes';
import { goBack, navigate, screens, type ScreenProps } from '@/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  setAdBlueLevel,
  setFuelLevel,
  setInstantDDROdoData,
  setReportFormCompletedStatus,
} from '@/store/slices/vehicleCheckSlice';
import { fonts } from '@/theme';

import { ChosenVehicle } from '../ChosenVehicle';
import { openForm } from '../openForm';
import { PrevNextButtons } from '../PrevNextButtons';
import { useDiscardQuestion } from '../useDiscardQuestion';
import { BaseSlider } from './BaseSlider';
import { SpeedoMeterComponent } from './SpeedoMeterComponent';

type Props = ScreenProps<typeof screens.main.driverChecks.adBlueFuelLevel>;

/** The level in a draft. Anything that isn't one of the known texts means that none was set yet. */
const toLevel = (held?: number | string) =>
  typeof held === 'string' && /^\d+$/.test(held) ? Number(held) : undefined;

/** Asks for the AdBlue and fuel levels of a check, or with `screenType` of an instant defect report. */
export function AdBlueAndFuelLevelScreen({ route: { params = {} } }: Props) {
  const dispatch = useAppDispatch();
  const title = useAppSelector(openForm).name || 'Report Form';
  const isInstant = params.screenType === ScreenTypes.InstantDDR;
  const { vehicleDefectReportFormData: draft, instantDDR } = useAppSelector(state => state.vehicleChecks);
  const held = isInstant ? instantDDR : draft;
  const [adBlue, setAdBlue] = useState(toLevel(held.adblue_level));
  const [fuel, setFuel] = useState(toLevel(held.fuel_level));
  const levels = { adblue_level: String(adBlue ?? 0), fuel_level: String(fuel ?? 0) };

  const discard = useDiscardQuestion(draft.questions.length > 0);

  function navigateToReportFormAndStateUpdate() {
    dispatch(setReportFormCompletedStatus(false));
    dispatch(setAdBlueLevel(levels.adblue_level));
    dispatch(setFuelLevel(levels.fuel_level));
    navigate(screens.main.driverChecks.reportForm);
  }

  function navigateToQuestionAddScreen() {
    dispatch(setInstantDDROdoData(levels));
    navigate(screens.instantDDR, params);
  }

  const foot = isInstant ? (
    <BaseImageButton text="Next" width={90} onPress={navigateToQuestionAddScreen} />
  ) : (
    <PrevNextButtons marginBottom={2} onPressPrev={goBack} onPressNext={navigateToReportFormAndStateUpdate} />
  );
  return (
    <HeaderWithTitleLayout title={title}>
      <FormBody foot={foot}>
        <ChosenVehicle />
        <LevelCard label="AdBlue Level" value={adBlue} setValue={setAdBlue} />
        <LevelCard label="Fuel Level" value={fuel} setValue={setFuel} />
      </FormBody>
      {discard.question}
    </HeaderWithTitleLayout>
  );
}

type LevelProps = { label: string; value?: number; setValue: (level: number) => void };

const LevelCard = ({ label, value, setValue }: LevelProps) => (
  <StepCard>
    <View>
      <View style={styles.row}>
        <ThemedText fontFamily={fonts.ltHeavy} fontSize="name">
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
