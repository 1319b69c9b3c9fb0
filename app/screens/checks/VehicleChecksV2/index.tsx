import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { LabelText } from '@/components/text/LabelText';
import { ProgressLine } from '@/components/loading/ProgressLine';
import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { FactsGrid } from '@/components/lists/FactsGrid';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { ImageViewerModal } from '@/components/media/ImageViewerModal';
import { useAppSelector } from '@/store/hooks';
import type { CheckDraft } from '@/records/checks';
import { store } from '@/store/store';
import { colors, gap, radius, spacing, widthRatio } from '@/theme';

import { getPercentage } from '../answers';
import { openForm, questionsOf } from '../openForm';
import { CheckListSingleItem, columns } from './CheckListSingleItem';
import { useAnswerMap } from './useAnswerMap';
import { useTableSubmission } from './useTableSubmission';

const headings = ['DN', 'Check', 'Okay', 'Not OK'];

const factsOf = (draft: CheckDraft, stage = '') =>
  Object.entries({
    Vehicle: String(draft.vehicle_id ?? ''),
    Date: new Date().toISOString().slice(0, 10),
    'Driver Name': '',
    Stage: stage,
    Trailer: draft.trailer_no ?? '',
    Mileage: String(draft.odometer_reading ?? ''),
    'Fuel Level': `~${draft.fuel_level || 0}%`,
    'Adblue Level': `~${draft.adblue_level || 0}%`,
  }).map(([label, value]) => ({ label: `${label} :`, value }));

/** The open check as a table. The draft gets its answers only when they are submitted. */
export function VehicleChecksV2() {
  const name = useAppSelector(state => openForm(state).name);
  const questions = useAppSelector(questionsOf);
  const [facts] = useState(() => factsOf(store.getState().vehicleChecks.vehicleDefectReportFormData, name));
  const [shownPicture, setShownPicture] = useState<string>();
  const { answers, change, choosePicture, chooser, isTakingPhoto } = useAnswerMap();
  const { isSaving, handleSubmit } = useTableSubmission(answers);

  const answered = questions.filter(({ id }) => answers[id]?.action).length;
  const isComplete = questions.length > 0 && answered === questions.length;

  return (
    <HeaderWithTitleLayout title={name || 'Vehicle Checks'} isLoader={isSaving}>
      {!isSaving && (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
          <FactsGrid facts={facts} />
          <View style={styles.progress}>
            <ThemedText>{`Progress: ${answered}/${questions.length} questions answered`}</ThemedText>
            <ProgressLine label="Questions answered" value={getPercentage(questions.length, answered)} />
          </View>
          <View style={styles.headings}>
            {headings.map((heading, i) => (
              <View key={heading} style={{ width: columns[i] }}>
                <LabelText color={colors.white} textAlign={i === 1 ? 'left' : 'center'}>
                  {heading}
                </LabelText>
              </View>
            ))}
          </View>
          {questions.map((question, index) => (
            <CheckListSingleItem
              key={question.id}
              item={question}
              index={index}
              answer={answers[question.id]}
              onAnswer={action => change(question.id, { action })}
              onDescribe={description => change(question.id, { description })}
              onUpload={() => choosePicture(question.id)}
              onShowPicture={setShownPicture}
            />
          ))}
          <ButtonWidget
            bg={isComplete ? colors.primary : colors.borderGrey2}
            fontSize="name"
            h={7}
            isDisabled={!isComplete}
            isLoading={isTakingPhoto}
            onPress={() => void handleSubmit()}
            style={styles.submit}
          >
            Submit Report
          </ButtonWidget>
        </ScrollView>
      )}
      {chooser}
      <ImageViewerModal
        isVisible={shownPicture !== undefined}
        setIsVisible={() => setShownPicture(undefined)}
        image={shownPicture}
      />
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  page: { padding: widthRatio(5) },
  progress: { gap: spacing(1.5), marginVertical: spacing(4) },
  headings: {
    flexDirection: 'row',
    gap: gap.lines,
    paddingVertical: spacing(2.5),
    borderRadius: radius.field,
    backgroundColor: colors.primary,
  },
  submit: { marginTop: spacing(5) },
});
