type Choice = { accept?: string; multiple?: boolean; capture?: 'user' | 'environment' };

/** The browser's file chooser. Cancelled, it gives an empty list. */
export function chooseFiles({ accept = '', multiple = false, capture }: Choice): Promise<File[]> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept, multiple, hidden: true });
  if (capture) input.setAttribute('capture', capture);

  return new Promise(resolve => {
    const finish = () => {
      resolve([...(input.files ?? [])]);
      input.remove();
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    document.body.append(input);
    input.click();
  });
}
