import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { toasting } from '@/platform/toasts';
import { refusalText } from '@/services/api';
import type { Id } from '@/records/common';
import { colors } from '@/theme';

import type { Item, Sheets } from '../owners/owner';
import { CardAction } from './DocumentCard';
import { toPmiSheet } from './toPmiSheet';

type Props = {
  children: string;
  sheets: Pick<Sheets, 'load' | 'open'>;
  sheetId?: Id | null;
  item: Item;
  /** Whether this is the first sheet of the vehicle or trailer. */
  isFirst?: boolean;
  isDisabled?: boolean;
};

/** The button that loads an inspection sheet and opens it in the check form. */
export function EditSheetAction({ children, sheets, sheetId, item, isFirst, isDisabled }: Props) {
  const navigation = useNavigation();
  const [isLoading, setIsLoading] = useState(false);
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);

  // Something else may be in front when the answer comes.
  const isInFront = () => isShown.current && navigation.isFocused();

  async function edit(id: Id) {
    setIsLoading(true);
    try {
      const { data } = await sheets.load(id);
      if (!data) throw undefined;
      if (!isInFront()) return;
      const sheet = toPmiSheet(data, id, item.name);
      sheets.open({
        screenProps: isFirst ? { ...sheet, is_initial: 0 } : sheet,
        isEdit: true,
        editId: id,
      });
    } catch (failure) {
      if (isInFront())
        toasting.showToast(refusalText(failure) || 'The sheet could not be loaded. Please try again.');
    } finally {
      setIsLoading(false);
    }
  }

  return (
    <CardAction
      bg={colors.lightGreen}
      isDisabled={isDisabled || !sheetId}
      isLoading={isLoading}
      onPress={() => sheetId && edit(sheetId)}
    >
      {children}
    </CardAction>
  );
}
