/** Approved reports can't be written about any more. */
export type AccidentReportStatus = 'pending' | 'approve';

export type AccidentReportMedia = {
  /** "image"; anything else is a video. */
  media_type?: string;
  image_url: string;
};

/** An accident in the workshop or on the road, as the lists show it. */
export type AccidentReportListItem = {
  id: number;
  /** Name of the driver. */
  driver?: string;
  status: AccidentReportStatus;
  /** In UTC. */
  created_at: string;
  media?: AccidentReportMedia[] | null;
  /** Both must be there before a report can be approved. */
  company_logo?: string | null;
  digital_signature_image?: string | null;
};

export type AccidentReportDetail = {
  driver?: string;
  /** Address of the report as a document. */
  file_url?: string | null;
};
