import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { Touchable } from '@/components/buttons/Touchable';
import { GeneralModalWithOkButton } from '@/components/dialogs/GeneralModalWithOkButton';
import { InputWidget } from '@/components/inputs/InputWidget';
import { ValueSelectDropdown } from '@/components/inputs/ValueSelectDropdown';
import { AboveKeyboard } from '@/components/layout/AboveKeyboard';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { ThemedText } from '@/components/text/ThemedText';
import { appConstants } from '@/constants/appConstants';
import { useAnswer } from '@/hooks/useAnswer';
import { useTrailerChoices, useVehicleChoices } from '@/hooks/recordChoices';
import { goToUrl } from '@/platform/links';
import { colors, fonts, gap, heightRatio, spacing, thumb, widthRatio } from '@/theme';

import { DueBoxes, shownDay, VehicleTable } from '../MotReport';
import { findMot } from './findMot';

type Kind = 'Vehicle' | 'Trailer';

/** One look-up. `id` is new each time, even for the same registration. */
type LookUp = { id: number; registration: string; chosenFrom?: Kind };

/** Looks up tax and MOT, for a vehicle or trailer of the fleet or any registration. */
export function CheckMot() {
  const [kind, setKind] = useState<Kind>('Vehicle');
  const [typed, setTyped] = useState('');
  const [lookUp, setLookUp] = useState<LookUp>();
  const [readRefusal, setReadRefusal] = useState<object>();
  const vehicles = useVehicleChoices();
  const trailers = useTrailerChoices();
  const { answer, isLoading, hasFailed, retry } = useAnswer(lookUp?.id, () => findMot(lookUp!.registration));

  function look(registration: string, chosenFrom?: Kind) {
    // The keyboard would cover the answer.
    Keyboard.dismiss();
    setLookUp({ id: (lookUp?.id ?? 0) + 1, registration, chosenFrom });
  }

  const { options, ...state } =
    kind === 'Vehicle'
      ? { ...vehicles, options: vehicles.options.flatMap(({ vehicle_number }) => vehicle_number || []) }
      : {
          ...trailers,
          options: trailers.options.flatMap(({ registration_number }) => registration_number || []),
        };
  const isNoneThere = options.length === 0 && !state.isLoading && !state.hasFailed;

  return (
    <HeaderWithTitleLayout title="Check MOT & TAX" isLoader={isLoading}>
      <AboveKeyboard>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <View style={styles.kinds}>
            {(['Vehicle', 'Trailer'] as const).map(name => (
              <ButtonWidget
                key={name}
                isChosen={name === kind}
                bg={name === kind ? colors.primary : colors.lightGrey}
                color={name === kind ? colors.white : colors.primary}
                fontSize="lead"
                style={styles.kind}
                onPress={() => {
                  setKind(name);
                  setTyped('');
                }}
              >
                {name}
              </ButtonWidget>
            ))}
          </View>
          <ValueSelectDropdown
            key={kind}
            {...state}
            data={options}
            value={lookUp?.chosenFrom === kind ? lookUp.registration : undefined}
            placeHolder={`Select ${kind}`}
            height={6}
            onSelect={registration => {
              setTyped('');
              look(registration, kind);
            }}
          />
          {isNoneThere && (
            <ThemedText fontSize="label" color={colors.textGrey}>{`No ${kind} Found!`}</ThemedText>
          )}
          <ThemedText color={colors.textGrey}>OR</ThemedText>
          <InputWidget
            accessibilityLabel="Registration Number"
            placeholder="Enter Registration Number"
            autoCapitalize="characters"
            autoCorrect={false}
            returnKeyType="search"
            value={typed}
            onChangeText={setTyped}
            onSubmitEditing={() => typed && look(typed)}
          />
          <BaseImageButton
            text="Search"
            width={90}
            height={6}
            isDisabled={!typed}
            isLoading={isLoading}
            onPress={() => look(typed)}
          />

          {lookUp && (
            <ThemedText accessibilityRole="header" fontFamily={fonts.ltHeavy} fontSize="banner">
              {lookUp.registration}
            </ThemedText>
          )}
          {answer?.vehicle && (
            <>
              <DueBoxes
                look="found"
                vehicle={answer.vehicle}
                motDue={shownDay(answer.motDate, 'yyyy.MM.dd') || '-'}
              />
              <VehicleTable look="found" vehicle={answer.vehicle} />
            </>
          )}
          {hasFailed && <LoadFailure onRefresh={retry} />}
          {answer?.refusal && <LoadFailure isLine title={answer.refusal} onRefresh={retry} />}

          <Touchable
            accessibilityRole="link"
            onPress={() => goToUrl(appConstants.motCheckPageUrl)}
            style={styles.link}
          >
            <ThemedText color={colors.primary} textAlign="center">
              {appConstants.motCheckPageUrl}
            </ThemedText>
          </Touchable>
        </ScrollView>
      </AboveKeyboard>
      <GeneralModalWithOkButton
        isVisible={Boolean(answer?.refusal) && readRefusal !== answer}
        setIsVisible={() => setReadRefusal(answer)}
        description={answer?.refusal}
      />
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: gap.blocks, paddingVertical: heightRatio(2) },
  kinds: { flexDirection: 'row', gap: gap.columns, width: widthRatio(90) },
  kind: { flex: 1, minHeight: thumb },
  link: {
    justifyContent: 'center',
    minHeight: thumb,
    paddingHorizontal: spacing(5),
    borderRadius: thumb / 2,
    backgroundColor: colors.gray,
  },
});
