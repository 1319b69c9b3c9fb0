import { StyleSheet, View } from 'react-native';

import { ShadowCard } from '@/components/layout/ShadowCard';
import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { DateTimeInputWidget } from '@/components/inputs/DateTimeInputWidget';
import { InputWidget } from '@/components/inputs/InputWidget';
import { quietButton } from '@/components/dialogs/MessageCard';
import { PdfDocument } from '@/components/media/PdfDocument';
import { colors, fonts, gap, heightRatio, widthRatio } from '@/theme';

import { FittedImage } from './FittedImage';
import { parseDateOfBirth, writeCardDate } from '../cardDates';
import type { CardInfo } from '../cardReading/cardInfo';
import type { CardKind, CardSide } from '../cardReading/determineDocumentType';
import { CaptureArea } from './CaptureArea';
import { cardKinds } from './cardKinds';
import type { Card } from './useCards';

const longestNumber = 16;

type Props = {
  kind: CardKind;
  card: Card;
  lacksPhotos: boolean;
  lacksDetails: boolean;
  onSidePress: (side: CardSide) => void;
  onSnapshot: (picture: string | undefined) => void;
  onInfoChange: (info: CardInfo) => void;
  onEdit: () => void;
  /** Goes back to the stored card. */
  onKeepStored: () => void;
  /** Called with true while a finger is on a document that scrolls by itself. */
  onHold: (isHeld: boolean) => void;
  /** Tells the screen where the number's field is. */
  detailsRef: (details: View | null) => void;
};

const RedLine = ({ text }: { text: string }) => (
  <ThemedText fontSize="label" color={colors.red3}>
    {text}
  </ThemedText>
);

/** One of the driver's cards with photos, number and expiry. */
export function IdentityCard({ kind, card, lacksPhotos, lacksDetails, detailsRef, ...on }: Props) {
  const { title, numberLabel, missingPhotos, missingDetails } = cardKinds[kind];
  const isCapturing = !card.storedPhoto || card.isEditing;

  return (
    <ShadowCard>
      <View style={styles.section}>
        <ThemedText accessibilityRole="header" fontFamily={fonts.ltHeavy} fontSize="name">
          {title}
        </ThemedText>
        {lacksPhotos && <RedLine text={missingPhotos} />}
        {isCapturing && (
          <CaptureArea
            title={title}
            photos={card.photos}
            onPress={on.onSidePress}
            onSnapshot={on.onSnapshot}
          />
        )}

        <View ref={detailsRef} collapsable={false} style={styles.row}>
          <ThemedText fontSize="body" style={styles.label}>
            {numberLabel}
          </ThemedText>
          <InputWidget
            accessibilityLabel={numberLabel}
            width={50}
            fontSize="body"
            maxLength={longestNumber}
            autoCapitalize="characters"
            autoCorrect={false}
            value={card.number}
            onChangeText={c_no => on.onInfoChange({ c_no })}
          />
        </View>
        <View style={styles.row}>
          <ThemedText fontSize="body" style={styles.label}>
            Expiry:{' '}
          </ThemedText>
          <DateTimeInputWidget
            mode="date"
            accessibilityLabel={`${title}, Expiry`}
            width={50}
            fontSize="body"
            height={6}
            placeholder="--/--/----"
            selectedDate={parseDateOfBirth(card.expiry)}
            onChangeText={date => on.onInfoChange({ expiry: writeCardDate(date) })}
          />
        </View>
        {lacksDetails && <RedLine text={missingDetails} />}

        {card.storedPhoto && card.isEditing ? (
          <ButtonWidget {...quietButton} fontSize="button" onPress={on.onKeepStored}>
            Keep Stored Card
          </ButtonWidget>
        ) : null}
        {card.storedPhoto && !card.isEditing ? (
          <>
            <ButtonWidget fontSize="button" onPress={on.onEdit}>
              Edit Card
            </ButtonWidget>
            <StoredPhoto uri={card.storedPhoto} title={title} onHold={on.onHold} />
          </>
        ) : null}
      </View>
    </ShadowCard>
  );
}

type StoredPhotoProps = { uri: string; title: string; onHold: (isHeld: boolean) => void };

function StoredPhoto({ uri, title, onHold }: StoredPhotoProps) {
  if (!uri.includes('.pdf')) return <FittedImage uri={uri} w={80} accessibilityLabel={title} />;
  return (
    <View
      onTouchStart={() => onHold(true)}
      onTouchEnd={() => onHold(false)}
      onTouchCancel={() => onHold(false)}
    >
      <PdfDocument uri={uri} style={styles.document} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: gap.rows },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { flex: 1 },
  document: { width: widthRatio(80), height: heightRatio(35) },
});
