const extensions = {
  image: ['jpg', 'jpeg', 'png', 'gif', 'webp', 'bmp', 'svg', 'tiff', 'tif'],
  video: ['mp4', 'mov', 'avi', 'webm', 'mkv', '3gp', 'wmv', 'flv', 'm4v'],
  document: ['pdf', 'doc', 'docx', 'xls', 'xlsx', 'ppt', 'pptx', 'txt', 'rtf', 'odt', 'ods', 'odp'],
};

/** The endings that the support chat knows. */
const chatExtensions = {
  video: ['mp4', 'avi', 'mov', 'mkv', 'wmv'],
  image: ['jpg', 'jpeg', 'png', 'gif', 'bmp', 'webp'],
  audio: ['mp3', 'wav', 'aac', 'flac', 'm4a', 'ogg', 'wma'],
  document: ['pdf', 'doc', 'docx', 'xls', 'xlsx', 'ppt', 'pptx', 'txt', 'zip', 'ddd'],
};

function kindOf<Kind extends string>(extension: string, table: Record<Kind, string[]>): Kind | 'unknown' {
  const kinds = Object.keys(table) as Kind[];
  return kinds.find(kind => table[kind].includes(extension)) ?? 'unknown';
}

type FileType = {
  isValid: boolean;
  type: keyof typeof extensions | 'unknown';
  /** In lower case. */
  ext?: string;
};

/** What kind of file is behind an address, told by its extension. The back end also sends "null" for no file. */
export function checkFileTypeFromUrl(url: unknown): FileType {
  const address = typeof url === 'string' ? url.trim().toLowerCase() : '';
  const ext = /\.([a-z0-9]+)(?=[?#]|$)/.exec(address)?.[1];
  if (!ext) return { isValid: false, type: 'unknown' };
  const type = kindOf(ext, extensions);
  return { isValid: type !== 'unknown', type, ext };
}

/** The kind of a file that was sent in the support chat. */
export function isMediaType(url?: string | null) {
  const name = url?.split('/').pop() ?? '';
  return kindOf(name.split('.').pop()?.toLowerCase() ?? '', chatExtensions);
}
