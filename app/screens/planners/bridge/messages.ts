import type { WebPageHandle } from '@/platform/WebPage';

/** A message from a button on a page of the server. Missing attributes are left out. */
export type WebViewBridgeMessage = {
  /** The page's code of the document type. */
  id?: string;
  /** Addresses of files: on planners a JSON list, on the trip history a single one. */
  name?: string;
  url?: string;
  /** Id of a vehicle or trailer. */
  vehicle_id?: string;
  driver_id?: string;
  driver_name?: string;
  heading?: string;
  read_understood?: string;
  signature?: string;
  signature_at?: string;
  /** Name of an exported table, whose content is an Excel file in base64. */
  filename?: string;
  content?: string;
};

type MessageType = 'file_export' | 'view_doc' | 'upload_doc' | 'download_doc';

/** What a screen does with each type of message. Other types are ignored. */
export type MessageHandlers = {
  [Type in MessageType]?: (message: WebViewBridgeMessage, page: WebPageHandle | null) => void;
};

export function parseJson(text: string | undefined): unknown {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return undefined;
  }
}

/** Passes a message to the handler of its type. Pages also send other messages, which are ignored. */
export function handleWebViewMessage(text: string, handlers: MessageHandlers, page: WebPageHandle | null) {
  const message = parseJson(text) as (WebViewBridgeMessage & { type?: unknown }) | null | undefined;
  const type = message?.type;
  if (message && typeof type === 'string' && Object.hasOwn(handlers, type))
    handlers[type as MessageType]?.(message, page);
}
