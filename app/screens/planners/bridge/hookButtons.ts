import { scriptLiteral } from '@/utils/scriptLiteral';

import type { WebViewBridgeMessage } from './messages';

type Field = Exclude<keyof WebViewBridgeMessage, 'filename' | 'content'>;

/** The buttons that a selector finds, and the attributes of which each field of their message is made: the first that is there. */
export type HookedButtons = {
  type: 'view_doc' | 'upload_doc' | 'download_doc';
  selector: string;
  fields: { [Name in Field]?: string[] };
};

/** `data-vehicle_id` for each field that is called as its attribute is. */
export const dataOf = (...fields: Field[]): HookedButtons['fields'] =>
  Object.fromEntries(fields.map(field => [field, [`data-${field}`]]));

/**
 * A page script: a press on such a button is told to the app and goes no further. Each is hooked once, by the first
 * entry that finds it, also when the page adds it later.
 */
export const hookButtons = (buttons: HookedButtons[]) => `
whenElementsCome(() => {
  for (const { type, selector, fields } of ${scriptLiteral(buttons)})
    document.querySelectorAll(selector).forEach((button, index) => {
      if (button.isHooked) return;
      button.isHooked = true;
      button.addEventListener('click', event => {
        event.preventDefault();
        event.stopPropagation();
        const message = { type, text: button.innerText, index };
        for (const [field, attributes] of Object.entries(fields))
          message[field] = attributes.map(name => button.getAttribute(name)).find(Boolean);
        tellApp(message);
      });
    });
});`;

/** What the page scripts have in common. It stands before them, and keeps their names out of the page's way. */
export const pageScript = (...scripts: string[]) => `(() => {
const tellApp = message => window.ReactNativeWebView.postMessage(JSON.stringify(message));

/** Runs at once, and again whenever the page has added something. */
function whenElementsCome(run) {
  run([]);
  new MutationObserver(changes => {
    const added = changes.flatMap(change => [...change.addedNodes]).filter(node => node instanceof Element);
    if (added.length) run(added);
  }).observe(document, { childList: true, subtree: true });
}

function addToHead(tag, fields) {
  document.head.append(Object.assign(document.createElement(tag), fields));
}
${scripts.join('\n')}
})();`;
