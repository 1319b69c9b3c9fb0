import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { thumb } from '@/theme';

import { usePalette } from './palette';
import { SocialText } from './SocialText';

type Props<Name extends string> = { names: readonly Name[]; shown: Name; onShow: (name: Name) => void };

/** Switches between the views of a list. */
export function TabStrip<Name extends string>({ names, shown, onShow }: Props<Name>) {
  const { accent, line } = usePalette();
  return (
    <View accessibilityRole="tablist" style={[styles.strip, { borderBottomColor: line }]}>
      {names.map(name => (
        <Touchable
          key={name}
          accessibilityRole="tab"
          aria-selected={name === shown}
          onPress={() => onShow(name)}
          style={[styles.tab, name === shown && { borderBottomColor: accent }]}
        >
          <SocialText
            color={name === shown ? 'accent' : 'faded'}
            fontWeight={name === shown ? '700' : undefined}
            textAlign="center"
          >
            {name}
          </SocialText>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth },
  tab: {
    flex: 1,
    justifyContent: 'center',
    minHeight: thumb,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
});
