import { addYears } from 'date-fns';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { InputAreaWidget } from '@/components/inputs/InputAreaWidget';
import { FactsGrid } from '@/components/lists/FactsGrid';
import { RatioImage } from '@/components/media/RatioImage';
import { CardHeading } from '@/components/text/CardHeading';
import { ThemedText } from '@/components/text/ThemedText';
import { useUnsent } from '@/hooks/useUnsent';
import type { screens } from '@/navigation';
import type { RouteParams } from '@/navigation/routeParams';
import type { LetterIssueResponse } from '@/records/infringements';
import { infringementsService } from '@/services/infringementsService';
import { colors, fonts, gap, globalStyles, widthRatio } from '@/theme';
import { utcDay, writeDate } from '@/utils/dates';

import { CaseDocument, CaseOffences } from '../ManagerLetter/CaseFacts';
import { LetterForm } from '../ManagerLetter/LetterForm';
import { StageField } from './StageField';
import { titleOfStage } from './stages';

type Props = RouteParams[typeof screens.decisionLetter] & {
  letter: LetterIssueResponse;
  isIssued: () => Promise<boolean>;
};

const pattern = 'd-MMM-yyyy';

/** The letter that tells a driver about the consequences. The manager chooses the stage, and adds a comment. */
export function Decision({ letter, isIssued, id, driverName: _, ...tacho }: Props) {
  const { client, driver, signatory } = letter;
  const { unsent, keepUnsent } = useUnsent<{ stage?: number; comment: string }>(`decision ${id}`);
  const [stage, setStage] = useState(unsent?.stage);
  const [comment, setComment] = useState(unsent?.comment ?? '');
  const today = utcDay(new Date());

  return (
    <LetterForm
      driver={driver?.full_name}
      needs={stage === undefined ? 'Please select the stage.' : undefined}
      send={() => infringementsService.saveDecisionLetter({ id, decision_comment: comment, stage: stage! })}
      isIssued={isIssued}
      keepUnsent={() => keepUnsent({ stage, comment })}
    >
      <CaseDocument {...tacho} />
      <View style={styles.head}>
        {client?.user?.profile_picture ? (
          <RatioImage source={{ uri: client.user.profile_picture }} w={20} h={20} />
        ) : null}
        <View style={styles.facts}>
          <CardHeading color={colors.primary}>Decision Letter</CardHeading>
          <FactsGrid
            facts={[
              { label: 'Auther', value: signatory?.user?.full_name ?? '' },
              { label: 'Approved', value: client?.user?.full_name ?? '' },
              { label: 'Issue Date', value: writeDate(today, pattern) },
              { label: 'Review Date', value: writeDate(addYears(today, 1), pattern) },
            ]}
          />
        </View>
      </View>
      <View style={globalStyles.hr} />
      <View>
        <ThemedText>
          By app to <ThemedText fontFamily={fonts.ltHeavy}>{driver?.full_name}</ThemedText>
        </ThemedText>
        <ThemedText>{writeDate(today, pattern)}</ThemedText>
      </View>
      <ThemedText>Dear {driver?.full_name},</ThemedText>
      <ThemedText accessibilityRole="header" fontFamily={fonts.ltHeavy}>
        At our meeting we have talked about:
      </ThemedText>
      <CaseOffences {...tacho} offences={letter.infringements} />
      <StageField stage={stage} onChange={setStage} />
      <ThemedText>
        After this meeting the transport manager has decided that in the company’s disciplinary process you
        are at <ThemedText fontFamily={fonts.ltHeavy}>{titleOfStage(stage) ?? 'stage ---'}</ThemedText>.
      </ThemedText>
      <ThemedText>
        This stays on your record for 6 months. Further infringements in that time lead to the next stage.
      </ThemedText>
      <View style={styles.comment}>
        <ThemedText>Comment:</ThemedText>
        <InputAreaWidget
          accessibilityLabel="Comment"
          height={4}
          value={comment}
          onChangeText={text => setComment(text.trimStart())}
        />
      </View>
      <ThemedText>You may appeal against this decision. Please write to a director within 5 days.</ThemedText>
      <View style={styles.comment}>
        <ThemedText>Yours sincerely,</ThemedText>
        <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy}>
          {signatory?.user?.full_name}
        </ThemedText>
        <ThemedText>
          {signatory?.user?.full_name}, transport manager, on behalf of {client?.company_name}
        </ThemedText>
      </View>
    </LetterForm>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: widthRatio(4) },
  facts: { flex: 1, gap: gap.words },
  comment: { gap: gap.lines },
});
