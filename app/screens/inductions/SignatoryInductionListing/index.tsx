import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import type { DayRange } from '@/components/inputs/RangeCalendar/range';
import { DriverPicker } from '@/components/inputs/recordPickers';
import { SearchableSelectWidget } from '@/components/inputs/SearchableSelectWidget';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { PagedList } from '@/components/lists/PagedList';
import { FilterCard } from '@/components/lists/ReportListFrame/FilterCard';
import { FilterTags } from '@/components/lists/ReportListFrame/FilterTags';
import { useDriverChoices } from '@/hooks/recordChoices';
import { asPage, usePagedList } from '@/hooks/usePagedList';
import type { InductionPack, SignedInduction } from '@/records/induction';
import type { DriverOption } from '@/records/signatory';
import { inductionService, type SignedInductionPage } from '@/services/inductionService';
import { useAppSelector } from '@/store/hooks';
import { activeCompany } from '@/store/selectors';
import { colors, widthRatio } from '@/theme';
import { containsText } from '@/utils/containsText';
import { writeDate } from '@/utils/dates';

import { InductionSignatoryListItem } from './InductionSignatoryListItem';
import { MandatoryCheck } from './MandatoryCheck';

type DocumentType = Pick<InductionPack, 'id' | 'title'>;

type Choice = { sort: 'asc' | 'desc'; range: DayRange; driver?: DriverOption; document?: DocumentType };

const noChoice: Choice = { sort: 'desc', range: {} };

const orders = [
  { title: 'Ascending', sort: 'asc' },
  { title: 'Descending', sort: 'desc' },
] as const;

const pickerLook = { width: 80, height: 5 };
const titleOf = ({ title }: DocumentType) => title;
const labelDay = (day: Date) => writeDate(day, 'dd/MM/yyyy');
const renderRow = (row: SignedInduction) => <InductionSignatoryListItem {...row} />;

const inOrder = (rows: SignedInduction[]) =>
  [...rows].sort((a, b) => Number(a.sort_id ?? 0) - Number(b.sort_id ?? 0));

async function loadPage(page: number, { sort, range, driver, document }: Choice) {
  const { data } = await inductionService.getAllSigInductionFormsListing(page, {
    driver_id: driver?.user_id,
    document_id: document?.id,
    from_date: writeDate(range.start, 'yyyy-MM-dd'),
    to_date: writeDate(range.end, 'yyyy-MM-dd'),
    sort,
  });
  const { signed_documents, inductionPacks }: SignedInductionPage = data ?? {};
  return { ...asPage(signed_documents), extra: inductionPacks };
}

/** The packs that a company's drivers have signed. */
export function SignatoryInductionListing() {
  const [choice, setChoice] = useState(noChoice);
  const [submitted, setSubmitted] = useState(noChoice);
  const [isCardOpen, setIsCardOpen] = useState(false);
  const drivers = useDriverChoices(useAppSelector(activeCompany)?.id);
  const list = usePagedList<SignedInduction, DocumentType[]>({ load: page => loadPage(page, submitted) });
  const { driver } = choice;

  const choose = (changes: Partial<Choice>) => setChoice({ ...choice, ...changes });

  function submit(next = choice) {
    setChoice(next);
    setSubmitted(next);
    setIsCardOpen(false);
    list.startOver();
  }
  const clear = () => submit(noChoice);

  return (
    <HeaderWithTitleLayout title="Signed Inductions">
      <FilterTags
        isHidden={list.isLoading}
        isInForce={submitted !== noChoice}
        onOpen={() => setIsCardOpen(true)}
        onClear={clear}
      />
      <PagedList
        hasHead
        list={{ ...list, rows: inOrder(list.rows) }}
        renderRow={renderRow}
        onRefresh={null}
      />
      <FilterCard
        isVisible={isCardOpen}
        setIsVisible={setIsCardOpen}
        range={choice.range}
        onRangeSelect={range => choose({ range })}
        labelDay={labelDay}
        hasChoice
        onSubmit={() => submit()}
        onClear={clear}
        below={
          <>
            <DriverPicker
              {...pickerLook}
              {...drivers}
              label="Driver"
              selected={driver?.full_name}
              onSelect={chosen => choose({ driver: chosen })}
            />
            {driver?.user_id && (
              <>
                <MandatoryCheck
                  key={driver.user_id}
                  driverId={driver.user_id}
                  onOpen={() => setIsCardOpen(false)}
                />
                <SearchableSelectWidget
                  {...pickerLook}
                  label="Documents"
                  placeHolder="Select Document Type"
                  isSearch
                  options={list.extra}
                  labelText={titleOf}
                  filterBy={(typed, { title }) => containsText(title, typed)}
                  selected={choice.document?.title}
                  onSelect={document => choose({ document })}
                />
              </>
            )}
          </>
        }
      >
        <View style={styles.orders}>
          {orders.map(({ title, sort }) => {
            const isChosen = sort === choice.sort;
            return (
              <ButtonWidget
                key={sort}
                isChosen={isChosen}
                fontSize="button"
                borderRadius={3}
                borderWidth={2}
                borderColor={isChosen ? colors.lightGreen : colors.lightGrey}
                bg={colors.lightGrey}
                color={colors.darkCharcol}
                onPress={() => choose({ sort })}
                style={styles.order}
              >
                {title}
              </ButtonWidget>
            );
          })}
        </View>
      </FilterCard>
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  orders: { flexDirection: 'row', gap: widthRatio(4), width: widthRatio(80) },
  order: { flex: 1 },
});
