import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { usePagedList } from '@/hooks/usePagedList';
import { useSettled } from '@/hooks/useSettled';
import { useWindowState } from '@/hooks/useWindowState';
import type { SocialPlace } from '@/records/social';
import { socialService } from '@/services/socialService';
import { gap, spacing, thumb, widthRatio } from '@/theme';

import { Note } from '../look/Note';
import { usePalette } from '../look/palette';
import { SearchField } from '../look/SearchField';
import { SocialHeader } from '../look/SocialHeader';
import { SocialIcon } from '../look/SocialIcon';
import { SocialList } from '../look/SocialList';
import { SocialText } from '../look/SocialText';

type Choice = { place?: SocialPlace; setPlace: (place?: SocialPlace) => void; close: () => void };

/** A page on which the user looks for the place of a post. */
export function PlaceSearch({ isVisible, ...choice }: Choice & { isVisible: boolean }) {
  const { page } = usePalette();
  return (
    <ModalFrame
      isVisible={isVisible}
      setIsVisible={choice.close}
      animation="slide"
      veil={page}
      label="Add place"
    >
      <View style={styles.page}>
        <SocialHeader onBack={choice.close} />
        <Search {...choice} />
      </View>
    </ModalFrame>
  );
}

function Search({ place, setPlace, close }: Choice) {
  const [text, setText] = useWindowState('place', place?.display_name ?? '');
  // The place that is chosen already needs no search.
  const isWanted = text.trim() !== '' && text !== place?.display_name;
  const isTyping = useSettled(text, 500) !== text;
  const isAsked = isWanted && !isTyping;
  const places = usePagedList<SocialPlace>({
    load: isAsked ? async () => ({ rows: await socialService.searchAddress(text) }) : null,
    key: isAsked && text,
    idOf: ({ place_id }) => place_id,
  });

  function clear() {
    setText('');
    setPlace(undefined);
  }

  const choose = (chosen: SocialPlace) => {
    setPlace(chosen);
    close();
  };

  return (
    <>
      <SearchField
        value={text}
        onChangeText={setText}
        onClear={clear}
        autoFocus
        placeholder="Search for a location..."
      />
      <SocialList
        list={{ ...places, isLoading: places.isLoading || (isWanted && isTyping) }}
        isSkeletonAlways
        skeleton={<Searching />}
        empty={isWanted ? <Note icon="location-outline" title="No locations found" /> : <></>}
        onRefresh={null}
        renderRow={found => <PlaceRow place={found} onPress={() => choose(found)} />}
      />
    </>
  );
}

const Searching = () => (
  <View style={styles.searching}>
    <ActivityIndicator color={usePalette().accent} />
    <SocialText color="faded">Searching...</SocialText>
  </View>
);

const PlaceRow = ({ place, onPress }: { place: SocialPlace; onPress: () => void }) => (
  <Touchable onPress={onPress} style={[styles.row, { borderBottomColor: usePalette().line }]}>
    <SocialIcon name="location-outline" size={5} color="faded" />
    <SocialText style={styles.name}>{place.display_name}</SocialText>
  </Touchable>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: 'stretch' },
  searching: { flexDirection: 'row', justifyContent: 'center', gap: gap.words, padding: spacing(5) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.columns,
    minHeight: thumb,
    paddingVertical: 10,
    paddingHorizontal: widthRatio(4),
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  name: { flex: 1 },
});
