import type { ComponentProps } from 'react';

import { PagedList } from '@/components/lists/PagedList';

import { Loading } from './Loading';
import { usePalette } from './palette';

/** A `PagedList` on the network's screens: its rows fill the width, and it follows the dark mode. */
export const SocialList = <Row,>(list: ComponentProps<typeof PagedList<Row>>) => (
  <PagedList isWide isDark={usePalette().isDark} skeleton={<Loading />} {...list} />
);
