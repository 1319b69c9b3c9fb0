/** A name that every file system takes, without a way into another folder. */
export const safeFileName = (name: string, otherwise = 'document'): string =>
  name
    .replace(/[\u0000-\u001f"*/:<>?\\|]/g, '-')
    .replace(/^\.+/, '')
    .trim() || otherwise;

/** The name of the file behind an address. */
export function fileNameOf(address: string, otherwise?: string): string {
  const [path] = address.split(/[?#]/);
  return safeFileName(path.slice(path.lastIndexOf('/') + 1), otherwise);
}

/** The name of a file that was written anew in another format: "IMG_7.HEIC" becomes "IMG_7.jpg". */
export const withEnding = (name: string, ending: string) => `${name.replace(/\.\w+$/, '')}.${ending}`;

/** The name under which an exported table is saved. A page may name it by a whole path. */
export const exportNameOf = (path: string) => safeFileName(path.split(/[\\/]/).pop() ?? '', 'export.xlsx');
