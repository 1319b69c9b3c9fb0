import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AboveKeyboard } from '@/components/layout/AboveKeyboard';
import { ShadowCard } from '@/components/layout/ShadowCard';
import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { RemoteImage } from '@/components/media/RemoteImage';
import { SwitchToggleWidget } from '@/components/inputs/SwitchToggleWidget';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { useBegunWork } from '@/hooks/useBegunWork';
import { useFieldPlaces } from '@/hooks/useFieldPlaces';
import { useLeaveQuestion } from '@/components/dialogs/useLeaveQuestion';
import { showAlert } from '@/platform/dialogs';
import { useAppSelector } from '@/store/hooks';
import { signatureOf } from '@/records/account';
import { activeUser } from '@/store/selectors';
import { colors, fonts, gap, heightRatio, spacing, widthRatio } from '@/theme';

import { ProfilePic } from './ProfilePic';
import type { CardKind } from '../cardReading/determineDocumentType';
import { IdentityCard } from './IdentityCard';
import { driverIdentityForm, gapsOf, type Gap } from './identityForm';
import { useCardCapture } from './useCardCapture';
import { useCards } from './useCards';
import { useIdentityUpload } from './useIdentityUpload';
import { useSelfie } from './useSelfie';

const kinds: CardKind[] = ['dl', 'tc', 'cpc'];

/** Asks a driver for a selfie and three cards, which the operator must have before the first induction. */
export function InductionUserDetailsScreen() {
  const user = useAppSelector(activeUser);
  const [isDetecting, setIsDetecting] = useState(true);
  const [wasSubmitted, setWasSubmitted] = useState(false);
  const [isListHeld, setIsListHeld] = useState(false);

  const { begun, file, end } = useBegunWork('identity');
  const { selfie, isTakingSelfie, takeSelfie } = useSelfie(begun);
  const { cards, added, isAnythingAdded, placePhoto, changeInfo, ...card } = useCards(
    user?.driver,
    begun?.cards,
  );
  const { askForPhoto, placeTaken, isReading, cropper } = useCardCapture(
    isDetecting,
    placePhoto,
    begun?.taking === 'selfie' ? undefined : begun?.taking,
  );

  // A phone may close the app behind its camera: seven photos are much to take again.
  const taking = isTakingSelfie ? 'selfie' : placeTaken;
  const isBegun = Boolean(selfie || isAnythingAdded || taking);
  const keep = useEffectEvent(() => file(isBegun ? { selfie, cards: added, taking } : undefined));
  useEffect(() => keep(), [selfie, added, taking]);
  const { isUploading, isUnsent, upload } = useIdentityUpload(end);
  const leaveQuestion = useLeaveQuestion(() => isBegun && isUnsent(), { forget: end });

  const { list, content, setPlace, scrollToField } = useFieldPlaces<Gap>();
  const signature = signatureOf(user);

  const gaps = gapsOf(cards, Boolean(user?.selfie || selfie));
  const isMarked = (gap: Gap) => wasSubmitted && gaps.includes(gap);

  // "Next" waits until the photos are ready.
  const isPreparing = isTakingSelfie || isReading || kinds.some(kind => cards[kind].isSnapping);
  const [isNextWanted, setIsNextWanted] = useState(false);
  const submitWhenReady = useEffectEvent(submit);
  useEffect(() => {
    if (isNextWanted && !isPreparing) submitWhenReady();
  }, [isNextWanted, isPreparing]);

  function submit() {
    setIsNextWanted(false);
    setWasSubmitted(true);
    if (gaps.length) {
      scrollToField(gaps[0]);
      return;
    }
    const [photo] = user?.selfie ? [] : (selfie?.assets ?? []);
    void upload(
      driverIdentityForm(cards, photo && { uri: photo.uri, type: photo.type, name: photo.fileName }),
    );
  }

  function keepSnapshot(kind: CardKind, snapshot: string | undefined) {
    card.keepSnapshot(kind, snapshot);
    if (!snapshot) showAlert('Error', 'Please select an image to send.');
  }

  return (
    <HeaderWithTitleLayout title="Driver Identity">
      <SwitchToggleWidget
        label="Auto Detection"
        labelLook={{ fontFamily: fonts.ltHeavy }}
        value={isDetecting}
        onValueChange={setIsDetecting}
        style={styles.detection}
      />

      <AboveKeyboard>
        <ScrollView
          ref={list}
          style={styles.list}
          scrollEnabled={!isListHeld}
          keyboardShouldPersistTaps="handled"
        >
          <View ref={content} collapsable={false} style={styles.content}>
            <View ref={place => setPlace('selfie', place)} collapsable={false} style={styles.section}>
              <ShadowCard>
                <View style={styles.portrait}>
                  <View style={styles.faces}>
                    <ProfilePic
                      image={user?.selfie || selfie?.assets[0].uri}
                      onPress={user?.selfie ? undefined : () => !isTakingSelfie && void takeSelfie()}
                    />
                    {signature ? (
                      <RemoteImage
                        source={{ uri: signature }}
                        resizeMode="contain"
                        accessibilityLabel="Your Signature"
                        style={styles.signature}
                      />
                    ) : null}
                  </View>
                  <ThemedText fontFamily={fonts.ltHeavy}>Your Profile Picture</ThemedText>
                  <ThemedText fontSize="label" color={isMarked('selfie') ? colors.red3 : colors.textGrey}>
                    Please make sure your photo clearly shows your face
                  </ThemedText>
                </View>
              </ShadowCard>
            </View>

            {kinds.map(kind => (
              <View
                key={kind}
                ref={place => setPlace(`${kind}Photos`, place)}
                collapsable={false}
                style={styles.section}
              >
                <IdentityCard
                  kind={kind}
                  card={cards[kind]}
                  lacksPhotos={isMarked(`${kind}Photos`)}
                  lacksDetails={isMarked(`${kind}Details`)}
                  detailsRef={place => setPlace(`${kind}Details`, place)}
                  onSidePress={side => askForPhoto({ kind, side })}
                  onSnapshot={snapshot => keepSnapshot(kind, snapshot)}
                  onInfoChange={info => changeInfo(kind, info)}
                  onEdit={() => card.editCard(kind)}
                  onKeepStored={() => card.keepStoredCard(kind)}
                  onHold={setIsListHeld}
                />
              </View>
            ))}

            <ButtonWidget
              w={90}
              fontSize="lead"
              fontFamily={fonts.ltHeavy}
              isLoading={isUploading || isNextWanted}
              onPress={() => setIsNextWanted(true)}
            >
              Next
            </ButtonWidget>
          </View>
        </ScrollView>
      </AboveKeyboard>
      {cropper}
      {leaveQuestion}
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  detection: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: widthRatio(5),
    paddingVertical: spacing(2),
  },
  list: { backgroundColor: colors.gray },
  content: { alignItems: 'center', gap: heightRatio(1), paddingVertical: heightRatio(2) },
  /** As wide as a photo with the padding of the card. */
  section: { width: widthRatio(90) },
  portrait: { gap: gap.words },
  faces: { flexDirection: 'row', gap: gap.parts },
  signature: { flex: 1 },
});
