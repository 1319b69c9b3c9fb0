import { StyleSheet } from 'react-native';

import { GreyCrossBtn } from '@/components/buttons/GreyCrossBtn';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { ScrollingPage } from '@/components/layout/ScrollingPage';
import { ShadowCard } from '@/components/layout/ShadowCard';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { PdfBox } from '@/components/media/PdfBox';
import { ThemedText } from '@/components/text/ThemedText';
import type { screens, ScreenProps } from '@/navigation';
import { fonts, heightRatio } from '@/theme';

/** The documents of a driver's mandatory packs, one below the other. */
export function MandatoryInductionsDetails({
  route,
}: ScreenProps<typeof screens.mandatoryInductionDocDetail>) {
  const packs = route.params.data.flatMap(({ title, pdf_url }) => (pdf_url ? { title, pdf_url } : []));
  return (
    <HeaderWithTitleLayout leftComponent={<GreyCrossBtn />}>
      <ScrollingPage contentContainerStyle={styles.page}>
        {packs.length === 0 && <EmptyListComponent />}
        {packs.map(({ title, pdf_url }, place) => (
          <ShadowCard key={place} paddingVertical={1.5} width={92}>
            <ThemedText fontFamily={fonts.ltHeavy} fontSize="heading" textAlign="center" mb={1}>
              {title}
            </ThemedText>
            <PdfBox uri={pdf_url} width={80} height={35} />
          </ShadowCard>
        ))}
      </ScrollingPage>
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: heightRatio(1), paddingVertical: heightRatio(2) },
});
