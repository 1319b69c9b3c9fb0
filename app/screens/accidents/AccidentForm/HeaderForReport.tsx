import type { PropsWithChildren } from 'react';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { activeCompany, activeUser } from '@/store/selectors';
import { fonts } from '@/theme';

/** The frame of the form, with the company's logo and name. */
export function HeaderForReport({ title, children }: PropsWithChildren<{ title: string }>) {
  const company = useAppSelector(activeCompany);
  const name = useAppSelector(state => activeUser(state)?.signatory?.company_name) || company?.company_name;
  const logo = company?.user?.profile_picture;
  return (
    <HeaderWithTitleLayout
      title={
        <>
          <ThemedText fontFamily={fonts.ltbold} fontSize="name">
            {name}
          </ThemedText>
          {`\n${title}`}
        </>
      }
      rightComponent={logo ? <RatioImage source={{ uri: logo }} w={15} h={15} resizeMode="contain" /> : null}
    >
      {children}
    </HeaderWithTitleLayout>
  );
}
