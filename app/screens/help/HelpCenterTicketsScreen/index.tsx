import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { IconWidget } from '@/components/icons/IconWidget';
import { CustomerField } from '@/components/inputs/CustomerField';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { PagedList } from '@/components/lists/PagedList';
import { LogoLoader } from '@/components/loading/LogoLoader';
import { TextTag } from '@/components/text/TextTag';
import { UserRole } from '@/constants/userRoles';
import { useOnReturn } from '@/hooks/useOnReturn';
import { asPage, usePagedList } from '@/hooks/usePagedList';
import { useThreadSocket } from '@/hooks/useThreadSocket';
import { navigate, screens } from '@/navigation';
import type { LiveChatMessage, SupportTicket, TicketCounts } from '@/records/helpCentre';
import type { ClientOption } from '@/records/signatory';
import { helpCenterService, type TicketFilters } from '@/services/helpCenterService';
import { useAppSelector } from '@/store/hooks';
import { activeRole, activeUserId } from '@/store/selectors';
import { colors, heightRatio, widthRatio } from '@/theme';

import { FilterPanel } from './FilterPanel';
import { HelpCenterTicketItem } from './HelpCenterTicketItem';

const noFilters: TicketFilters = { date_range: '', priority: '', status: '' };

const renderTicket = (ticket: SupportTicket) => <HelpCenterTicketItem ticket={ticket} />;

/** The help centre: tickets, a button for a new one, and the way to the live chat. */
export function HelpCenterTicketsScreen() {
  const userId = useAppSelector(activeUserId)!;
  const isInstaller = useAppSelector(activeRole) === UserRole.Installer;
  const [customer, setCustomer] = useState<ClientOption>();
  /** The choices in the panel. They apply when they are submitted; any other load shows all tickets. */
  const [chosen, setChosen] = useState(noFilters);
  const [applied, setApplied] = useState(noFilters);
  const [isPanelOpen, setIsPanelOpen] = useState(false);
  const [heard, setHeard] = useState<{ unread: number; since: TicketCounts | undefined }>();

  const list = usePagedList<SupportTicket, TicketCounts>({
    key: [applied, customer?.id],
    load: async page => {
      const answer = await helpCenterService.getTickets(applied, page, customer?.id);
      return asPage(answer.data, page === 1 ? answer : undefined);
    },
  });
  const counts = list.extra;
  // A number that came over the socket counts until the next answer.
  const unread = heard && heard.since === counts ? heard.unread : counts?.unread_count;

  useThreadSocket<LiveChatMessage>({
    id: userId,
    hears: 'sendTicketingChatToClient',
    onMessage({ live_chat }) {
      const count = live_chat?.user?.unread_message;
      if (count) setHeard({ unread: count, since: counts });
    },
  });

  function showAll() {
    setApplied(noFilters);
    list.refresh();
  }
  useOnReturn(from => {
    if (from === 'screen') setApplied(noFilters);
    list.renew();
  });

  function show(filters: TicketFilters, of = customer) {
    setApplied(filters);
    setCustomer(of);
    list.reload();
  }

  return (
    <HeaderWithTitleLayout
      title="Help Centre (Tickets)"
      rightComponent={
        <VectorIconBtn
          name="headset"
          size={6}
          color={colors.primary}
          accessibilityLabel="Live chat"
          count={unread}
          onPress={() => navigate(screens.helpCenterLiveChat)}
        />
      }
    >
      {isInstaller && (
        <View style={styles.customer}>
          <CustomerField selected={customer?.company_name} onSelect={picked => show(noFilters, picked)} />
        </View>
      )}
      <View style={styles.chips}>
        <TextTag
          title="Filters"
          rightIcon={<IconWidget name="filter" size={3.5} />}
          onPress={() => setIsPanelOpen(true)}
        />
        <TextTag
          title="Clear"
          onPress={() => {
            setChosen(noFilters);
            setIsPanelOpen(false);
            setCustomer(undefined);
            showAll();
          }}
        />
      </View>
      {isPanelOpen && (
        <FilterPanel
          chosen={chosen}
          counts={counts}
          onClose={() => setIsPanelOpen(false)}
          onSubmit={filters => {
            setIsPanelOpen(false);
            setChosen(filters);
            show(filters);
          }}
        />
      )}
      <View style={styles.list}>
        <PagedList hasHead list={list} renderRow={renderTicket} onRefresh={showAll} />
        {list.isLoading && list.rows.length > 0 && <LogoLoader />}
      </View>
      <View style={styles.foot}>
        <ButtonWidget
          bg={colors.lightGreen}
          w={90}
          h={7}
          fontSize="lead"
          borderRadius={3}
          leftIcon={<IconWidget name="plus-circle" color={colors.white} />}
          onPress={() => navigate(screens.createHelpCenterTicket)}
        >
          New Ticket
        </ButtonWidget>
      </View>
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  customer: { alignItems: 'center', marginTop: heightRatio(1.5) },
  chips: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingHorizontal: widthRatio(4),
    paddingVertical: heightRatio(0.5),
  },
  list: { flex: 1 },
  foot: {
    alignItems: 'center',
    paddingVertical: heightRatio(1.5),
    borderTopWidth: 1,
    borderTopColor: colors.borderGrey,
  },
});
