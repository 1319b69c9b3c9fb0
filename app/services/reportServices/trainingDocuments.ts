import { urlConstants } from '@/constants/urlConstants';
import type { UserRole } from '@/constants/userRoles';
import type { Id } from '@/records/common';
import type { TbtDocumentAssignment, TbtDocumentDetail } from '@/records/trainingDocument';

import { call, isAccepted, pathTo, type ApiEnvelope, type PageOf, type Query } from '../api';

export type TbtDocumentFilters = {
  start_date?: string | null;
  end_date?: string | null;
  document_type?: 'to_read' | 'signed';
  user_id?: Id | null;
  /** 1: only the user's own documents. */
  for_me?: number | null;
  document_id?: Id | null;
  /** Whom the document is for: 1 drivers, 2 signatories, 3 both. */
  doc_type?: number | null;
  page?: number;
};

export type CompanyUser = { id: number; full_name?: string; user_role?: UserRole };
export type CompanyDocument = { id: number; name?: string };

/** Toolbox talks: the training documents that users read and sign. */
export const trainingDocuments = {
  getTBTArchivePdfListWithFilters: (filters: TbtDocumentFilters) =>
    call<ApiEnvelope & { documents: PageOf<TbtDocumentAssignment> }, PageOf<TbtDocumentAssignment>>({
      path: `${urlConstants.getTBTArchivePdfList}/V2`,
      query: {
        start_date: filters.start_date,
        end_date: filters.end_date,
        document_type: filters.document_type,
        user_id: filters.user_id,
        for_me: filters.for_me || undefined,
        document_id: filters.document_id,
        doc_type: filters.doc_type,
        page: filters.page || 1,
      },
      accept: 'body',
      pick: body => body.documents,
    }),

  getCompanyUsers: (query: Query) =>
    call<ApiEnvelope & { users?: CompanyUser[] }>({
      path: urlConstants.getCompanyUsers,
      query,
      accept: 'body',
      busy: true,
    }),

  getCompanyAssignedDocuments: (query: Query) =>
    call<ApiEnvelope & { documents?: CompanyDocument[] }>({
      path: urlConstants.getCompanyAssignedDocuments,
      query,
      accept: 'body',
      busy: true,
    }),

  getTBTDetailById: (document_id: Id, user_id: Id) =>
    call<{ list?: TbtDocumentDetail }>({
      path: pathTo(urlConstants.tbtDocumentDetail, document_id, user_id),
      accept: 'answer',
    }),

  updateTBTStatus: (document_id: Id) =>
    call({
      path: urlConstants.updateTbtStatus,
      body: { document_id: String(document_id) },
      accept: 'http',
      check: isAccepted,
    }),

  getTBTArchivePdfList: () => call({ path: urlConstants.tbtPdfList, accept: 'body', busy: true }),
};
