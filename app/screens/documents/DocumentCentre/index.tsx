import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ValueSelectDropdown } from '@/components/inputs/ValueSelectDropdown';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { SwipedTabs } from '@/components/layout/SwipedTabs';
import { useFollowingState } from '@/hooks/useFollowingState';
import type { ScreenProps, screens } from '@/navigation';
import { gap, heightRatio } from '@/theme';

import type { Item, Owner } from '../owners/owner';
import { UploadIcon } from '../UploadIcon';
import { FirstDocuments } from './FirstDocuments';
import { LaterDocuments } from './LaterDocuments';
import { useFirstDocuments } from './useFirstDocuments';

type Props = { owner: Owner } & ScreenProps<typeof screens.driverDocumentCenter>;

/** The documents of one vehicle, trailer or driver: the first of each type, and those that renewed them. */
export function DocumentCentre({ owner, route: { params = {} } }: Props) {
  const { vehicleId: id, driverId, vehicleNumber: name, selectedEventType } = params;
  const [item, setItem] = useState<Item | undefined>(id && name ? { id, driverId, name } : undefined);
  const { types, isMixer } = owner.useRecord(item ?? {});
  const [typeValue, setTypeValue] = useFollowingState(selectedEventType);
  const [shownTab, setShownTab] = useState(0);
  // Another vehicle, trailer or driver may not have the chosen type.
  const type = types.find(({ value }) => value === typeValue);
  const first = useFirstDocuments(owner, item, type);

  return (
    <HeaderWithTitleLayout
      title={item ? `${owner.title} (${item.name})` : owner.title}
      rightComponent={item && <UploadIcon onPress={() => owner.openUpload({ ...item, isMixer })} />}
    >
      <View style={styles.pickers}>
        <owner.Picker selected={item?.name} onPick={setItem} />
        {item && (
          <ValueSelectDropdown
            height={6}
            data={types}
            value={type?.value}
            labelToShow={({ title }) => title}
            placeHolder={owner.typePrompt}
            onSelect={({ value }) => setTypeValue(value)}
          />
        )}
      </View>
      <SwipedTabs
        onShow={setShownTab}
        tabs={[
          {
            title: 'Initial Documents',
            content: <FirstDocuments owner={owner} types={type ? [type] : types} item={item} first={first} />,
          },
          {
            title: 'Followup Documents',
            content: (
              <LaterDocuments
                // A new list for each name and type: if its load fails, no document may stand under a wrong one.
                key={JSON.stringify([item?.id, type?.key, owner.startsAfresh && shownTab])}
                owner={owner}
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
  pickers: { alignItems: 'center', gap: gap.rows, paddingVertical: heightRatio(1.5) },
});
