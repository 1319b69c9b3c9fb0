/** A name that every file system takes, without a way into another folder. */
export const safeFileName = (name: string): string =>
  name
    .replace(/[\u0000-\u001f"*/:<>?\\|]/g, '-')
    .replace(/^\.+/, '')
    .trim() || 'document';

/** The name of the file behind an address. */
export function fileNameOf(address: string): string {
  const [path] = address.split(/[?#]/);
  return safeFileName(path.slice(path.lastIndexOf('/') + 1));
}
