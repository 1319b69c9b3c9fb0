import { exportNameOf, fileNameOf, safeFileName } from '@/utils/fileNames';

import { withoutScripts } from './withoutScripts';

function save(content: Blob, name: string): string {
  const address = URL.createObjectURL(content);
  const link = Object.assign(document.createElement('a'), { href: address, download: name });
  link.click();
  return address;
}

/** Saves a file under the name that it has in its address. Fails when it can't be had. */
export async function downloadFileAnyFile(url: string, _name?: string): Promise<void> {
  const address = url.replace(/ /g, '%20');
  const answer = await fetch(address);
  if (!answer.ok) throw new Error('Download failed');
  const saved = save(await answer.blob(), fileNameOf(address));
  // The browser has taken it over by then.
  setTimeout(() => URL.revokeObjectURL(saved), 60_000);
}

/** Shows a file that was saved before in a tab of its own. */
export async function openFile(path: string, _mimeType?: string): Promise<void> {
  window.open(path, '_blank', 'noopener');
}

/** Saves a table that a page has exported. */
export async function saveBase64ToFile(content: string, filename: string): Promise<void> {
  const bytes = Uint8Array.from(atob(content), character => character.charCodeAt(0));
  save(new Blob([bytes]), exportNameOf(filename));
}

/** A browser writes no PDF by itself, so the page is saved as it is; from there it can be printed into one. */
export async function saveHtmlAsPdf(name: string, html: string): Promise<string> {
  return save(new Blob([withoutScripts(html)], { type: 'text/html' }), `${safeFileName(name)}.html`);
}
