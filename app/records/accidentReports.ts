/** The chat about a report ends once that is approved. */
export type AccidentReportStatus = 'pending' | 'approve';

export type AccidentReportMedia = {
  /** "image"; anything else means a video. */
  media_type?: string;
  image_url: string;
};

/** An accident in the workshop or on the road, as the lists show it. */
export type AccidentReportListItem = {
  id: number;
  /** Name of the driver. */
  driver?: string;
  status: AccidentReportStatus;
  /** Time in UTC. */
  created_at: string;
  media?: AccidentReportMedia[] | null;
  /** A report can be approved only with logo and signature. */
  company_logo?: string | null;
  digital_signature_image?: string | null;
};

export type AccidentReportDetail = {
  driver?: string;
  /** Address of the report as a document. */
  file_url?: string | null;
};
