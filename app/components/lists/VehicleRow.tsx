import type { ComponentProps, ReactNode } from 'react';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/media/RatioImage';

import { ReportRow } from './ReportListFrame/ReportRow';

type Props = Omit<ComponentProps<typeof ReportRow>, 'title' | 'lines' | 'picture'> & {
  plate: string;
  /** Stands below the number plate. */
  note?: ReactNode;
};

/** A vehicle in a list. A press leads to something about it. */
export const VehicleRow = ({ plate, note, ...row }: Props) => (
  <ReportRow
    {...row}
    title={plate}
    lines={[[note]]}
    picture={<RatioImage source={images.opacityTrailer} resizeMode="contain" w={15} h={12} />}
  />
);
