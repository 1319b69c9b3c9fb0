import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ThemedText } from '@/components/text/ThemedText';
import { colors } from '@/theme';

type Props = {
  /** Whether there is a left tab. */
  leftButton?: boolean;
  rightButton?: boolean;
  leftbuttonTitle: string;
  rightbuttonTitle: string;
  leftComponent: ReactNode;
  rightComponent: ReactNode;
  /** Title of the tab shown first. */
  initialRouteName?: string;
};

/** Two tabs. Both keep their state, such as what was typed. */
export function TabLayout({
  leftButton,
  rightButton,
  leftbuttonTitle,
  rightbuttonTitle,
  leftComponent,
  rightComponent,
  initialRouteName,
}: Props) {
  const tabs = [
    { isThere: leftButton, title: leftbuttonTitle, content: leftComponent },
    { isThere: rightButton, title: rightbuttonTitle, content: rightComponent },
  ].filter(tab => tab.isThere);
  const [chosen, setChosen] = useState(initialRouteName);
  const shown = tabs.find(tab => tab.title === chosen) ?? tabs[0];

  return (
    <View style={styles.layout}>
      <View accessibilityRole="tablist" style={styles.bar}>
        {tabs.map(tab => (
          <Touchable
            key={tab.title}
            accessibilityRole="tab"
            aria-selected={tab === shown}
            onPress={() => setChosen(tab.title)}
            style={[styles.tab, tab === shown && styles.shownTab]}
          >
            <ThemedText fontSize="lead" color={tab === shown ? colors.white : colors.textGrey}>
              {tab.title}
            </ThemedText>
          </Touchable>
        ))}
      </View>
      {tabs.map(tab => (
        <View key={tab.title} style={tab === shown ? styles.content : styles.hidden}>
          {tab.content}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  /** Fills its parent, or is as high as its content if the parent has no height of its own. */
  layout: { flexGrow: 1, flexShrink: 1 },
  bar: {
    flexDirection: 'row',
    height: 53,
    marginVertical: 10,
    marginHorizontal: 20,
    borderWidth: 1,
    borderColor: colors.borderGrey,
    borderRadius: 10,
    overflow: 'hidden',
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 5 },
  shownTab: { backgroundColor: colors.primary },
  content: { flexGrow: 1, flexShrink: 1 },
  hidden: { display: 'none' },
});
