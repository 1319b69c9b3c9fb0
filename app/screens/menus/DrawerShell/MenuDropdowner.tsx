import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { open as openRoute, type Target } from '@/navigation';
import { colors, widthRatio } from '@/theme';

import type { SidebarMenuItem } from '../menuRecords';
import { FoldingRow } from './FoldingRow';
import { MenuRow } from './MenuRow';

function open({ beforeNavigate, navigate: route, navigateData, onPress }: SidebarMenuItem) {
  if (beforeNavigate) beforeNavigate();
  else if (route) openRoute([route, navigateData] as Target);
  else onPress?.();
}

const PlainRow = ({ item, level }: { item: SidebarMenuItem; level: 1 | 2 }) => (
  <MenuRow item={item} level={level} onPress={() => open(item)} />
);

/** An entry with up to two levels below it. On the second level, one list is open at a time. */
export function MenuDropdowner({ menuItem }: { menuItem: SidebarMenuItem }) {
  const [isOpen, setIsOpen] = useState(false);
  const [openChild, setOpenChild] = useState<string>();
  const { dropMenu, isGray } = menuItem;

  return (
    <View style={[styles.box, isGray && styles.gray]}>
      {dropMenu?.length ? (
        <FoldingRow item={menuItem} level={1} isOpen={isOpen} onToggle={() => setIsOpen(!isOpen)}>
          {dropMenu.map(child =>
            child.dropMenu?.length ? (
              <FoldingRow
                key={child.title}
                item={child}
                level={2}
                isOpen={child.title === openChild}
                onToggle={() => setOpenChild(child.title === openChild ? undefined : child.title)}
              >
                {child.dropMenu.map(grandchild => (
                  <PlainRow key={grandchild.title} item={grandchild} level={2} />
                ))}
              </FoldingRow>
            ) : (
              <PlainRow key={child.title} item={child} level={2} />
            ),
          )}
        </FoldingRow>
      ) : (
        <PlainRow item={menuItem} level={1} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: widthRatio(55),
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.borderGrey2,
    borderRadius: widthRatio(1.5),
  },
  gray: { backgroundColor: colors.borderGreyWithOpacity },
});
