import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeaderWithTitleWhiteBg } from '@/components/layout/HeaderWithTitleWhiteBg';
import { PagedList } from '@/components/lists/PagedList';
import { asPage, usePagedList } from '@/hooks/usePagedList';
import { paymentServices, type OldestInvoice } from '@/services/paymentServices';
import { colors } from '@/theme';
import type { CustomerInvoice } from '@/records/invoice';

import { InvoiceFilters, type InvoiceFilterSet } from './InvoiceFilters';
import { InvoviceListSingleItem } from './InvoviceListSingleItem';

const renderRow = (invoice: CustomerInvoice, index: number) => (
  <InvoviceListSingleItem item={invoice} index={index} />
);

/** The invoices of the company. */
export function PendingInvoicesScreen() {
  const [filters, setFilters] = useState<InvoiceFilterSet>({});
  const list = usePagedList<CustomerInvoice, OldestInvoice>({
    load: async page => {
      const { status, year, month } = filters;
      const { data, oldest_year, oldest_month } = await paymentServices.getInvoicesListing(
        page,
        status,
        year,
        month,
      );
      return asPage(data ?? {}, page === 1 ? { oldest_year, oldest_month } : undefined);
    },
  });

  function filterBy(next: InvoiceFilterSet) {
    setFilters(next);
    list.startOver();
  }

  function refresh() {
    setFilters({});
    list.refresh();
  }

  return (
    <View style={styles.screen}>
      <HeaderWithTitleWhiteBg title="Invoices" />
      {!list.isRefreshing && (
        <InvoiceFilters filters={filters} onChange={filterBy} oldest={list.extra ?? {}} />
      )}
      <PagedList hasHead list={list} renderRow={renderRow} onRefresh={refresh} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.gray },
});
