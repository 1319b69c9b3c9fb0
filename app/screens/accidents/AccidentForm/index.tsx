import { memo, useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FormBody } from '@/components/layout/FormBody';
import { HeadingBar } from '@/components/text/HeadingBar';
import { useConfirmedSubmit } from '@/components/dialogs/useConfirmedSubmit';
import { useBegunWork } from '@/hooks/useBegunWork';
import { useFieldPlaces } from '@/hooks/useFieldPlaces';
import { useLeaveQuestion } from '@/components/dialogs/useLeaveQuestion';
import { useStableCallback } from '@/hooks/useStableCallback';
import { goBack } from '@/navigation';
import type { Position } from '@/platform/location';
import { toasting } from '@/platform/toasts';
import type { AccidentFormName } from '@/store/slices/unfinishedSlice';
import { colors, radius, shadows, spacing, widthRatio } from '@/theme';
import type { FormParts } from '@/utils/formParts';

import { AnswerSheetProvider, type Answers, type AnswerSheet } from './answers';
import type { Section } from './fields';
import { FormField, Place } from './FormField';
import { HeaderForReport } from './HeaderForReport';
import { useAccidentMedia } from './useAccidentMedia';
import { useReportOnce, type Reports } from './useReportOnce';

type Props = Reports & {
  kind: AccidentFormName;
  title: string;
  sections: readonly Section[];
  /** The answers with which the form opens, in the order of the request. */
  start: () => Answers;
  /** The required answers with the message for each, in the order in which they are checked. */
  rules: readonly (readonly [key: string, message: string])[];
};

/** The form's own drawing. It is sent as a file before the answers. */
export const diagramPart = 'incident_diagram_64';

/** The form for an accident. Only "back" throws away what was entered. */
export function AccidentForm({ kind, title, sections, start, rules, ...reports }: Props) {
  const { begun, file, end, isOver } = useBegunWork(kind);
  const [fresh] = useState(start);
  const [opening] = useState({ answers: begun?.answers ?? fresh, moments: begun?.moments ?? {} });
  const entered = useRef(opening);
  const places = useFieldPlaces<string>();
  const { reportOnce, lostReport } = useReportOnce(reports, begun?.sent);
  const media = useAccidentMedia(begun);
  const { photos, video, taking } = media.held;

  const isBegun = () =>
    !isOver() &&
    (Boolean(begun || photos.length || video || taking) ||
      Object.entries(entered.current.answers).some(([key, answer]) => answer !== (fresh[key] ?? '')));
  const keep = useStableCallback(() => {
    // Without the photos' texts, which would take the room on a full phone that an open check needs.
    const files = photos.map(({ uri }) => ({ uri }));
    file(isBegun() ? { ...entered.current, photos: files, video, taking, sent: lostReport() } : undefined);
  });
  useEffect(() => keep(), [keep, photos, video, taking]);
  const leaveQuestion = useLeaveQuestion(isBegun, { forget: end });

  const [sheet] = useState<AnswerSheet>(() => {
    const enter = (changes: Partial<typeof opening>) => {
      entered.current = { ...entered.current, ...changes };
      keep();
    };
    return {
      opening: opening.answers,
      openingMoments: opening.moments,
      begunAt: begun?.begunAt,
      setMoment: (key, moment) => enter({ moments: { ...entered.current.moments, [key]: moment.getTime() } }),
      setFieldValue: (key, value) => enter({ answers: { ...entered.current.answers, [key]: value } }),
      dropFields(begin) {
        const kept = Object.entries(entered.current.answers).filter(([key]) => !key.startsWith(begin));
        enter({ answers: Object.fromEntries(kept) });
      },
      setPlace: places.setPlace,
    };
  });

  function formOf(position?: Position): FormParts {
    const { [diagramPart]: diagram, ...texts } = entered.current.answers;
    const place = position && { lat: String(position.lat), lng: String(position.lng) };
    return [
      ...media.parts,
      ...((diagram ? [[diagramPart, diagram]] : []) as FormParts),
      ...Object.entries({ ...texts, ...place }),
    ];
  }

  const { confirm, modal } = useConfirmedSubmit({
    startsAtOnce: true,
    seeksPosition: true,
    closesOnRefusal: true,
    async send(_, position, onProgress) {
      // The position doesn't count: it is another one at each try.
      await reportOnce(JSON.stringify(formOf()), keep, formOf(position), onProgress);
      end();
      return goBack;
    },
  });

  function submit() {
    const missing = rules.find(([key]) => !entered.current.answers[key]);
    if (!missing) return confirm();
    const [key, message] = missing;
    places.scrollToField(key);
    toasting.showToast(message);
  }

  return (
    <HeaderForReport title={title}>
      <AnswerSheetProvider value={sheet}>
        <FormBody places={places} button={{ text: 'Submit', isLoading: media.isBusy, onPress: submit }}>
          {sections.map(section => (
            <SectionCard
              key={section.title}
              section={section}
              media={section.hasMedia ? media.block : undefined}
            />
          ))}
        </FormBody>
      </AnswerSheetProvider>
      {modal}
      {leaveQuestion}
    </HeaderForReport>
  );
}

type CardProps = { section: Section; media?: ReactNode };

const SectionCard = memo(function SectionCard({ section, media }: CardProps) {
  const { title, fields, placeOf } = section;
  const card = (
    <View style={styles.card}>
      <HeadingBar title={title} />
      <View style={styles.fields}>
        {fields.map(field => (
          <FormField key={field.key} field={field} />
        ))}
        {media}
      </View>
    </View>
  );
  return placeOf ? <Place of={placeOf}>{card}</Place> : card;
});

const styles = StyleSheet.create({
  card: {
    ...shadows[3],
    width: widthRatio(90),
    borderRadius: radius.field,
    backgroundColor: colors.white,
  },
  fields: { gap: spacing(4), padding: widthRatio(4) },
});
