import { downloadFileAnyFile } from '@/platform/downloads';
import { sayIfDownloadFails } from '@/platform/sayIfDownloadFails';
import { useAppSelector } from '@/store/hooks';
import { activeCompany } from '@/store/selectors';
import { serverPage } from '@/utils/serverPage';

import type { MessageHandlers } from '../bridge/messages';
import { tachoReportPageScript } from '../bridge/tachoReportPageScript';
import { LandscapeWebPageLayout } from '../LandscapeWebPageLayout';

const handlers: MessageHandlers = {
  download_doc: ({ url = '' }) => void sayIfDownloadFails(downloadFileAnyFile(url, 'Tacho_Report.pdf')),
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
