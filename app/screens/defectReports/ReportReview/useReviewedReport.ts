import { useEffect, useState } from 'react';

import { useOnReturn } from '@/hooks/useOnReturn';
import { useAppSelector } from '@/store/hooks';
import { sameId, type Id } from '@/records/common';
import type { DefectReport, DefectReportDetail } from '@/records/reports';

import type { ReportFamily } from '../reportFamilies';
import { reviewFamilies } from '../reviewFamilies';

const noLines: DefectReportDetail[] = [];

/** A report under review. Its lines come from the store, where each defect that is closed changes them. */
export function useReviewedReport(family: ReportFamily, id: Id) {
  const { load, storedDetails } = reviewFamilies[family];
  const lines = useAppSelector(state => storedDetails(state).find(held => sameId(held.id, id))?.details);
  const [visit, setVisit] = useState(1);
  const [held, setHeld] = useState<{ report: DefectReport; visit: number }>({ report: {}, visit: 0 });

  useEffect(() => {
    let isAwaited = true;
    load(id).then(
      ({ report }) => isAwaited && setHeld({ report: report ?? {}, visit }),
      // A failure leaves what an earlier visit has brought.
      () => isAwaited && setHeld(({ report }) => ({ report, visit })),
    );
    return () => {
      isAwaited = false;
    };
  }, [load, id, visit]);
  useOnReturn(() => family === 'instant' && setVisit(visit + 1));

  return { report: held.report, lines: lines ?? noLines, isLoading: held.visit !== visit };
}
