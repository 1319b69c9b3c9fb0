import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { LinkButton } from '@/components/buttons/LinkButton';
import { TextTag } from '@/components/text/TextTag';
import { ThemedText } from '@/components/text/ThemedText';
import { TicketStatus, type TicketCounts } from '@/records/helpCentre';
import type { TicketFilters } from '@/services/helpCenterService';
import { colors, fonts, heightRatio, radius, widthRatio } from '@/theme';

import { getTicketStatus, getTicketStatusColor } from '../tickets';

type Chip = { title: string; value: string; bg?: string; color?: string; count?: keyof TicketCounts };

const statusChip = (status: TicketStatus, count: keyof TicketCounts): Chip => ({
  title: getTicketStatus(status),
  value: String(status),
  bg: getTicketStatusColor(status),
  color: colors.white,
  count,
});

const rows: { heading: string; filter: keyof TicketFilters; chips: Chip[] }[] = [
  {
    heading: 'Status',
    filter: 'status',
    chips: [
      statusChip(TicketStatus.Pending, 'total_new'),
      statusChip(TicketStatus.OnGoing, 'total_ongoing'),
      {
        ...statusChip(TicketStatus.Resolved, 'total_resolved'),
        bg: colors.borderGrey2,
        color: colors.black,
      },
      statusChip(TicketStatus.Cancelled, 'total_cancelled'),
    ],
  },
  {
    heading: 'Priority',
    filter: 'priority',
    chips: [
      { title: 'Low', value: '3' },
      { title: 'Medium', value: '2', bg: colors.primary, color: colors.white },
      { title: 'High', value: '1', bg: colors.errorOrange, color: colors.white },
    ],
  },
  {
    heading: 'Date Range',
    filter: 'date_range',
    chips: [
      { title: 'This week', value: 'week' },
      { title: 'This month', value: 'month' },
      { title: 'This year', value: 'year' },
    ],
  },
];

type Props = {
  /** The filters that were last submitted. */
  chosen: TicketFilters;
  counts: TicketCounts | undefined;
  onSubmit: (filters: TicketFilters) => void;
  onClose: () => void;
};

/** The filters of the tickets. They apply when they are submitted. */
export function FilterPanel({ chosen, counts, onSubmit, onClose }: Props) {
  const [filters, setFilters] = useState(chosen);
  return (
    <View style={styles.panel}>
      <View style={styles.close}>
        <LinkButton text="Close" onPress={onClose} />
      </View>
      <ScrollView style={styles.scroll}>
        {rows.map(({ heading, filter, chips }) => (
          <View key={filter}>
            <ThemedText fontFamily={fonts.ltbold}>{heading}</ThemedText>
            <View style={styles.chips}>
              {chips.map(({ value, count, ...chip }) => (
                <TextTag
                  key={value}
                  {...chip}
                  fontSize="small"
                  count={count && counts?.[count]}
                  isActive={filters[filter] === value}
                  onPress={() => setFilters({ ...filters, [filter]: filters[filter] === value ? '' : value })}
                />
              ))}
            </View>
          </View>
        ))}
      </ScrollView>
      <ButtonWidget h={6} fontSize="button" onPress={() => onSubmit(filters)}>
        Submit
      </ButtonWidget>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    gap: heightRatio(1),
    marginHorizontal: widthRatio(5),
    marginBottom: heightRatio(1),
    padding: widthRatio(3),
    borderWidth: 1,
    borderColor: colors.borderGrey,
    borderRadius: radius.field,
  },
  close: { alignSelf: 'flex-end' },
  scroll: { flexGrow: 0, flexShrink: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
});
