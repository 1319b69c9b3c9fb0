import { screens } from '@/navigation';
import { accidentReports } from '@/services/accidentReports';

/** How reports of accidents in the workshop and on the road differ; the screens are the same. */
export const accidentKinds = {
  personal: {
    title: 'Workshop Accident Reports',
    screenType: 'Personal',
    formScreen: screens.personalAccidentReportForm,
    chatScreen: screens.accidentReportsChat,
    getReports: accidentReports.getPersonalAccidentReports,
    getDetail: accidentReports.getPersonalAccidentReportDetail,
    changeStatus: accidentReports.changeAccidentReportStatus,
    getChat: accidentReports.getAccidentReportsChat,
    saveChatMessage: accidentReports.saveReportChatMessage,
    /** The field with the report's id in a chat message. */
    idPart: 'personal_accident_report_id',
    missingSignature: {
      title: 'Add Signature',
      message: 'Add your e-signatures before using the mobile app',
      mayWait: false,
    },
  },
  road: {
    title: 'Road Traffic Accident Reports',
    screenType: 'Road',
    formScreen: screens.roadAccidentReportForm,
    chatScreen: screens.roadReportsChat,
    getReports: accidentReports.getPersonalRoadAccidentReports,
    getDetail: accidentReports.getRoadAccidentReportDetail,
    changeStatus: accidentReports.changeRoadAccidentReportStatus,
    getChat: accidentReports.getRoadReportsChat,
    saveChatMessage: accidentReports.saveRoadReportChatMessage,
    idPart: 'road_accident_report_id',
    missingSignature: {
      title: 'Missing Signature',
      message: 'Create your eSignature to sign off the documents after reading them',
      mayWait: true,
    },
  },
} as const;

export type AccidentKind = (typeof accidentKinds)[keyof typeof accidentKinds];
