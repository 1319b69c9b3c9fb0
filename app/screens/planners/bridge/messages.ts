import type { WebPageHandle } from '@/platform/WebPage';

/** What the buttons of the server's pages tell the app. What a button doesn't carry is left out. */
export type WebViewBridgeMessage = {
  /** The page's code of the document. */
  id?: string;
  /** Addresses: a list written as JSON on planners, a single one on the trip history. */
  name?: string;
  url?: string;
  /** Of a vehicle or trailer. */
  vehicle_id?: string;
  driver_id?: string;
  driver_name?: string;
  heading?: string;
  read_understood?: string;
  signature?: string;
  signature_at?: string;
  /** Of an exported table, which is an Excel file in base64. */
  filename?: string;
  content?: string;
};

type MessageType = 'file_export' | 'view_doc' | 'upload_doc' | 'download_doc';

/** What a screen does with each type of message. Others are ignored. */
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

/** Hands a page's message to the one who handles its type. Pages say other things, too. */
export function handleWebViewMessage(text: string, handlers: MessageHandlers, page: WebPageHandle | null) {
  const message = parseJson(text) as (WebViewBridgeMessage & { type?: unknown }) | null | undefined;
  const type = message?.type;
  if (message && typeof type === 'string' && Object.hasOwn(handlers, type))
    handlers[type as MessageType]?.(message, page);
}
