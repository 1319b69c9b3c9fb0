import { memo, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { toasting } from '@/components/dialogs/toasting';
import { FormBody } from '@/components/layout/FormBody';
import { HeadingBar } from '@/components/text/HeadingBar';
import { useConfirmedSubmit } from '@/hooks/useConfirmedSubmit';
import { useFieldPlaces } from '@/hooks/useFieldPlaces';
import { useLeaveQuestion } from '@/hooks/useLeaveQuestion';
import { useUnsent } from '@/hooks/useUnsent';
import { goBack } from '@/navigation';
import type { Position } from '@/platform/location';
import type { Upload } from '@/services/api';
import { colors, shadows, spacing, widthRatio } from '@/theme';
import type { FormParts } from '@/utils/formParts';

import { AnswerSheetProvider, type Answers, type AnswerSheet, type PickedMoments } from './answers';
import type { Section } from './fields';
import { FormField, Place } from './FormField';
import { HeaderForReport } from './HeaderForReport';
import { useAccidentMedia, type AccidentMedia } from './useAccidentMedia';

type Props = {
  title: string;
  sections: readonly Section[];
  /** The answers that are there when the form opens, in the order in which they are sent. */
  start: () => Answers;
  /** What must be answered, and what the user reads until it is, in the order in which that is looked at. */
  rules: readonly (readonly [key: string, message: string])[];
  save: Upload;
};

/** Drawn by itself, a picture is no answer, and goes before them. */
export const diagramPart = 'incident_diagram_64';

type Draft = { answers: Answers; moments: PickedMoments; media: AccidentMedia };

/**
 * A report of an accident, to be filled in and sent. "Back" gives it up; whatever else closes the form before it is sent
 * leaves it for the next visit.
 */
export function AccidentForm({ title, sections, start, rules, save }: Props) {
  const { unsent, keepUnsent } = useUnsent<Draft>(title);
  const [fresh] = useState(start);
  const [opening] = useState(unsent?.answers ?? fresh);
  const [openingMoments] = useState(unsent?.moments ?? {});
  const answers = useRef(opening);
  const moments = useRef(openingMoments);
  const isSent = useRef(false);
  const { list, content, setPlace, scrollToField } = useFieldPlaces<string>();
  const media = useAccidentMedia(unsent?.media);

  const isBegun = () =>
    Boolean(unsent || media.held.photos.length || media.held.video) ||
    Object.entries(answers.current).some(([key, answer]) => answer !== (fresh[key] ?? ''));
  const leaveQuestion = useLeaveQuestion(
    () =>
      !isSent.current &&
      isBegun() && { answers: answers.current, moments: moments.current, media: media.held },
    { keep: keepUnsent },
  );

  const [sheet] = useState<AnswerSheet>(() => ({
    opening,
    openingMoments,
    setMoment: (key, moment) => {
      moments.current = { ...moments.current, [key]: moment.getTime() };
    },
    setFieldValue: (key, value) => {
      answers.current = { ...answers.current, [key]: value };
    },
    dropFields: begin => {
      const kept = Object.entries(answers.current).filter(([key]) => !key.startsWith(begin));
      answers.current = Object.fromEntries(kept);
    },
    setPlace,
  }));

  function formOf(position?: Position): FormParts {
    const { [diagramPart]: diagram, ...texts } = answers.current;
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
      await save(formOf(position), onProgress);
      isSent.current = true;
      // The form may have been closed, and the report filed, while it was on its way.
      keepUnsent();
      return goBack;
    },
  });

  function submit() {
    const missing = rules.find(([key]) => !answers.current[key]);
    if (!missing) return confirm();
    const [key, message] = missing;
    scrollToField(key);
    toasting.showToast(message);
  }

  return (
    <HeaderForReport title={title}>
      <AnswerSheetProvider value={sheet}>
        <FormBody
          places={{ list, content }}
          foot={<BaseImageButton text="Submit" width={90} isLoading={media.isBusy} onPress={submit} />}
        >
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
    borderRadius: widthRatio(2),
    backgroundColor: colors.white,
  },
  fields: { gap: spacing(4), padding: widthRatio(4) },
});
