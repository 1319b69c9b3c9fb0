import { useRef, useState, type PropsWithChildren } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { CollapsableContainer } from '@/components/layout/CollapsableContainer';
import { useReveal } from '@/components/layout/ScrollingPage';
import { CaretDownIcon, CaretUpIcon } from '@/components/icons';
import { Touchable } from '@/components/buttons/Touchable';
import { useNativeDriver } from '@/platform/nativeDriver';
import { PressCover } from '@/platform/PressCover';
import { colors, heightRatio, hitSlop, spacing, widthRatio } from '@/theme';

import type { SidebarMenuItem } from '../menuRecords';
import { MenuRow } from './MenuRow';

type Props = PropsWithChildren<{
  item: SidebarMenuItem;
  level: 1 | 2;
  isOpen: boolean;
  onToggle: () => void;
}>;

/** An entry that opens and closes its list. The divider turns by half each time. */
export function FoldingRow({ item, level, isOpen, onToggle, children }: Props) {
  const reveal = useReveal();
  const group = useRef<View>(null);
  const [turn] = useState(() => new Animated.Value(0));
  const outputRange = isOpen ? ['0deg', '180deg'] : ['180deg', '0deg'];
  const Caret = isOpen ? CaretUpIcon : CaretDownIcon;

  function spin() {
    Animated.timing(turn, { toValue: 1, duration: 500, useNativeDriver }).start(() => turn.setValue(0));
  }

  return (
    <View ref={group} collapsable={false}>
      <View style={styles.row}>
        <MenuRow
          item={item}
          level={level}
          isOpen={isOpen}
          rotate={turn.interpolate({ inputRange: [0, 1], outputRange })}
          onPress={() => {
            onToggle();
            if (level === 1 || !isOpen) spin();
          }}
        />
        {/* Screen readers skip the arrow, since the row does the same. */}
        <Touchable
          aria-hidden
          focusable={false}
          hitSlop={hitSlop}
          onPress={() => {
            onToggle();
            spin();
          }}
          style={styles.caret}
        >
          <Caret width={3} height={3} fill={colors.black} />
        </Touchable>
      </View>
      <CollapsableContainer expanded={isOpen} onUnfolded={() => reveal(group.current)}>
        <View style={level === 1 ? styles.list : styles.innerList}>{children}</View>
      </CollapsableContainer>
      {/* Near the foot of the menu, the list scrolls up to where the finger is: a second press would open an entry. */}
      <PressCover key={String(isOpen)} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  caret: { padding: spacing(2) },
  list: {
    alignSelf: 'center',
    width: widthRatio(49),
    paddingBottom: heightRatio(1),
    borderTopWidth: 1,
    borderTopColor: colors.lightGreen,
  },
  innerList: { marginLeft: widthRatio(3) },
});
