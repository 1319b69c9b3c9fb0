import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, gap, spacing, widthRatio } from '@/theme';

import { parseStringData, picturesIn } from './answers';

/** An answer as a table. A wide one scrolls sideways. */
export const RenderTable = ({ string }: { string: string }) => (
  <ScrollView horizontal>
    <View>
      {parseStringData(string).map((row, at) => (
        <View key={at} style={styles.row}>
          {row.map((cell, place) => (
            <Cell key={place} cell={cell} />
          ))}
        </View>
      ))}
    </View>
  </ScrollView>
);

function Cell({ cell }: { cell: string }) {
  const pictures = picturesIn(cell);
  return pictures.length ? <PictureCell pictures={pictures} /> : <TextCell cell={cell} />;
}

const TextCell = ({ cell }: { cell: string }) => (
  <View style={styles.cell}>
    <ThemedText color={colors.white} fontSize="label" textAlign="center">
      {cell}
    </ThemedText>
  </View>
);

/** The pictures of a cell, one below the other. */
const PictureCell = ({ pictures }: { pictures: string[] }) => (
  <View style={styles.pictures}>
    {pictures.map((uri, at) => (
      <Image key={at} source={{ uri }} resizeMode="contain" style={styles.picture} />
    ))}
  </View>
);

const line = '#ccc';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth, borderColor: line },
  cell: {
    justifyContent: 'center',
    width: widthRatio(30),
    padding: spacing(1.5),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: line,
  },
  pictures: { justifyContent: 'center', gap: gap.lines, padding: spacing(1) },
  picture: { width: 100, height: 50 },
});
