import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ValueSelectDropdown } from '@/components/inputs/ValueSelectDropdown';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { SwipedTabs } from '@/components/layout/SwipedTabs';
import { useFollowingState } from '@/hooks/useFollowingState';
import { heightRatio } from '@/theme';

import type { Centre, Item } from '../centres/centre';
import type { DocumentType } from '../centres/documentType';
import { UploadIcon } from '../UploadIcon';
import { FirstDocuments } from './FirstDocuments';
import { LaterDocuments } from './LaterDocuments';
import { useFirstDocuments } from './useFirstDocuments';

type Props<Initial extends object> = {
  centre: Centre<Initial>;
  /** Those that the item has. */
  types: DocumentType<Initial>[];
  item?: Item;
  picker: ReactNode;
  /** The type to begin with. */
  selectedEventType?: string;
  onUpload: () => void;
};

/** The documents of one vehicle, trailer or driver: the first of each type, and those that renewed them. */
export function DocumentCentre<Initial extends object>({
  centre,
  types,
  item,
  picker,
  selectedEventType,
  onUpload,
}: Props<Initial>) {
  const [typeValue, setTypeValue] = useFollowingState(selectedEventType);
  const [shownTab, setShownTab] = useState(0);
  // Another item may not have the chosen type.
  const type = types.find(({ value }) => value === typeValue);
  const first = useFirstDocuments(centre, item, type);

  return (
    <HeaderWithTitleLayout
      title={item ? `${centre.title} (${item.name})` : centre.title}
      rightComponent={item && <UploadIcon onPress={onUpload} />}
    >
      <View style={styles.pickers}>
        {picker}
        {item && (
          <ValueSelectDropdown
            height={6}
            data={types}
            value={type?.value}
            labelToShow={({ title }) => title}
            placeHolder={centre.typePrompt}
            onSelect={({ value }) => setTypeValue(value)}
          />
        )}
      </View>
      <SwipedTabs
        onShow={setShownTab}
        tabs={[
          {
            title: 'Initial Documents',
            content: (
              <FirstDocuments centre={centre} types={type ? [type] : types} item={item} first={first} />
            ),
          },
          {
            title: 'Followup Documents',
            content: (
              <LaterDocuments
                // No paper of before may stand under another name or type, should the load fail.
                key={JSON.stringify([item?.id, type?.key, centre.startsAfresh && shownTab])}
                centre={centre}
                types={types}
                item={item}
                type={type}
                initial={first.initial}
              />
            ),
          },
        ]}
      />
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  pickers: { alignItems: 'center', gap: heightRatio(1.5), paddingVertical: heightRatio(1.5) },
});
