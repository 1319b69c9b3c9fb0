import { downloadFileAnyFile } from '@/platform/downloads';
import { useAppSelector } from '@/store/hooks';
import { activeCompany } from '@/store/selectors';
import { serverPage } from '@/utils/serverPage';
import { quietly } from '@/utils/quietly';

import type { MessageHandlers } from '../bridge/messages';
import { tachoReportPageScript } from '../bridge/tachoReportPageScript';
import { LandscapeWebPageLayout } from '../LandscapeWebPageLayout';

const handlers: MessageHandlers = {
  download_doc: ({ url = '' }) =>
    void quietly(downloadFileAnyFile(url, 'Tacho_Report.pdf'), 'A tacho report could not be downloaded.'),
};

/** The company's tachograph reports. */
export function TachoReportsWebView() {
  const companyId = useAppSelector(activeCompany)?.id;
  return (
    <LandscapeWebPageLayout
      label="Tacho reports"
      address={serverPage('tacho_ddd_reports_web_view', companyId)}
      script={tachoReportPageScript}
      handlers={handlers}
    />
  );
}
