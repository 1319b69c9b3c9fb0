import { scriptLiteral } from '@/utils/scriptLiteral';

import type { WebViewBridgeMessage } from './messages';

type Field = Exclude<keyof WebViewBridgeMessage, 'filename' | 'content'>;

/**
 * Buttons of a page, found by a selector, and the fields of their message. Each field names one or more attributes, of
 * which the first that exists counts.
 */
export type HookedButtons = {
  type: 'view_doc' | 'upload_doc' | 'download_doc';
  selector: string;
  fields: { [Name in Field]?: string[] };
};

/** Fields that have the same name as their attribute: `vehicle_id` is `data-vehicle_id`. */
export const dataOf = (...fields: Field[]): HookedButtons['fields'] =>
  Object.fromEntries(fields.map(field => [field, [`data-${field}`]]));

/**
 * A page script that reports presses on these buttons to the app, and keeps them from the page. A button belongs to the
 * first entry that finds it, even if the page adds it later.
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

/** Puts what all page scripts need before them, in a function, so that their names don't clash with the page's. */
export const pageScript = (...scripts: string[]) => `(() => {
const tellApp = message => window.ReactNativeWebView.postMessage(JSON.stringify(message));

/** Runs at once, and again whenever the page adds elements. */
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
