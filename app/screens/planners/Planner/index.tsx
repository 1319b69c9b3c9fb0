import { navigate, screens } from '@/navigation';
import { useAppSelector } from '@/store/hooks';
import { activeCompany, activeUserId } from '@/store/selectors';
import { checkFileTypeFromUrl } from '@/utils/fileTypes';
import { serverPage } from '@/utils/serverPage';

import { parseJson, type MessageHandlers, type WebViewBridgeMessage } from '../bridge/messages';
import { documentNotFoundScript, driverPlannerScript, vehiclePlannerScript } from '../bridge/plannerScripts';
import { LandscapeWebPageLayout } from '../LandscapeWebPageLayout';

type PlannerProps = {
  label: string;
  folder: string;
  script: string;
  onUpload: (message: WebViewBridgeMessage) => void;
};

/** The page's codes of document types, with those of the upload forms. For other codes, the form opens without a type. */
const vehicleDocuments: Record<string, string> = {
  next_inspection: 'inspection',
  mot: 'mot',
  next_service: 'service',
  break: 'break',
  next_tax: 'next_tax',
  next_anti_freeze_check: 'next_anti',
  next_insurance: 'next_insurance',
  next_dvs: 'next_dvs',
  next_tacho2: 'next_tacho2',
  mixture_inspection_expiry: 'mixture_inspection_expiry',
};
const trailerDocuments: Record<string, string> = {
  inspection: 'inspection',
  mot: 'mot',
  service: 'service',
  next_service: 'service',
  break: 'break',
};

/** Only own properties, since a page could also send "constructor". */
const getActualDocType = (codes: Record<string, string>, id = '') =>
  Object.hasOwn(codes, id) ? codes[id] : '';

const viewDocument: MessageHandlers['view_doc'] = (message, page) => {
  const files = parseJson(message.name);
  if (files !== null && !Array.isArray(files)) return;
  const paths = files?.filter(address => checkFileTypeFromUrl(address).isValid);
  if (paths?.length === 0) return page?.runScript(documentNotFoundScript);

  const { id, heading, driver_name, read_understood, signature, signature_at } = message;
  navigate(screens.fileViewer, {
    paths,
    type: id,
    heading,
    driverName: driver_name,
    readUnderstood: read_understood,
    signature,
    signatureAt: signature_at,
    // A signed document can't be downloaded.
    isHideDownload: Boolean(read_understood && signature),
  });
};

/** A planner of the server, which shows when documents are due, and opens them. */
function Planner({ label, folder, script, onUpload }: PlannerProps) {
  const companyId = useAppSelector(activeCompany)?.id;
  const userId = useAppSelector(activeUserId);
  return (
    <LandscapeWebPageLayout
      label={label}
      address={serverPage(folder, companyId, userId)}
      script={script}
      handlers={{ view_doc: viewDocument, upload_doc: onUpload }}
    />
  );
}

export const VehiclePlanner = () => (
  <Planner
    label="Vehicle planner"
    folder="vehicle-planner-mobile/halwa"
    script={vehiclePlannerScript}
    onUpload={({ id, vehicle_id }) =>
      navigate(screens.uploadDocumentCenter, {
        vehicleIdParam: vehicle_id,
        vehicleNumberParam: null,
        typeParam: getActualDocType(vehicleDocuments, id),
      })
    }
  />
);

export const TrailerPlannerView = () => (
  <Planner
    label="Trailer planner"
    folder="trailer-planner-mobile/halwa"
    script={vehiclePlannerScript}
    onUpload={({ id, vehicle_id }) =>
      navigate(screens.uploadTrailerDocumentCenter, {
        vehicleIdParam: vehicle_id,
        vehicleNumberParam: null,
        typeParam: getActualDocType(trailerDocuments, id),
      })
    }
  />
);

export const DriverPlannerView = () => (
  <Planner
    label="Driver planner"
    folder="driver-planner-mobile/halwa"
    script={driverPlannerScript}
    onUpload={({ id, driver_id, driver_name }) =>
      navigate(screens.driverDocumentCenterUpload, {
        driverIdParam: driver_id,
        driverNewIdParam: driver_id,
        driverNameParam: driver_name,
        typeParam: 'document',
        inTypeParam: id,
      })
    }
  />
);
