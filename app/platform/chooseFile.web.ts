type Choice = { accept: string; capture?: 'user' | 'environment' };

/** The browser's file chooser. Cancelled, it gives nothing. */
export function chooseFile({ accept, capture }: Choice): Promise<File | undefined> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept, hidden: true });
  if (capture) input.setAttribute('capture', capture);

  return new Promise(resolve => {
    const finish = () => {
      resolve(input.files?.[0]);
      input.remove();
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    document.body.append(input);
    input.click();
  });
}
