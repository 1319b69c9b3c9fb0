import type { Around } from './natives';

export const pathOf = (uri: string) =>
  decodeURIComponent(uri)
    .replace(/^file:\/\//, '')
    .replace(/\/$/, '');

export class MissingFile extends Error {}

export function fileAccess({ device }: Pick<Around, 'device'>) {
  const { home } = device;
  return {
    cache: `file://${home}/cache/`,
    documents: `file://${home}/files/`,
    /** Fails if there is no such file. */
    read(uri: string): Buffer {
      const file = device.files.get(pathOf(uri));
      if (!file) throw new MissingFile(`There is no file ${uri}.`);
      return file.bytes;
    },
    write(uri: string, bytes: Uint8Array | string) {
      if (device.isFull) throw new Error('No space left on device');
      device.files.set(pathOf(uri), { bytes: Buffer.from(bytes as string), changedAt: Date.now() });
    },
    remove: (uri: string) => device.files.delete(pathOf(uri)),
    within: (uri: string) => [...device.files.keys()].filter(path => path.startsWith(`${pathOf(uri)}/`)),
  };
}

export function files(around: Around) {
  const { device, expo, localize } = around;
  const { cache, documents, read, write, remove, within } = fileAccess(around);
  const made = new Set<string>();

  class FileSystemFile extends expo.SharedObject {
    constructor(public uri: string) {
      super();
    }
    validatePath() {}
    get exists() {
      return device.files.has(pathOf(this.uri));
    }
    get size() {
      return this.exists ? read(this.uri).length : 0;
    }
    get lastModified() {
      return device.files.get(pathOf(this.uri))?.changedAt ?? null;
    }
    create({ overwrite = false } = {}) {
      if (this.exists && !overwrite) throw new Error(`There is already a file ${this.uri}.`);
      write(this.uri, '');
    }
    write(content: Uint8Array | string, { encoding }: { encoding?: 'base64' } = {}) {
      write(this.uri, encoding ? Buffer.from(content as string, encoding) : content);
    }
    rename(name: string) {
      const to = this.uri.replace(/[^/]+$/, encodeURIComponent(name));
      write(to, read(this.uri));
      remove(this.uri);
      this.uri = to;
    }
    async bytes() {
      return read(this.uri);
    }
    async text() {
      return read(this.uri).toString();
    }
    async copy(to: FileSystemFile, { overwrite = false } = {}) {
      if (to.exists && !overwrite) throw new Error(`There is already a file ${to.uri}.`);
      write(to.uri, read(this.uri));
    }
    async move(to: FileSystemFile, { overwrite = false } = {}) {
      if (to.exists && !overwrite) throw new Error(`There is already a file ${to.uri}.`);
      write(to.uri, read(this.uri));
      remove(this.uri);
      this.uri = to.uri;
    }
    delete() {
      if (!remove(this.uri)) throw new Error(`There is no file ${this.uri}.`);
    }
  }

  class FileSystemDownloadTask extends expo.SharedObject {
    async start(address: string, to: FileSystemFile) {
      const answer = await fetch(localize(address));
      if (!answer.ok) throw new Error(`server returned HTTP ${answer.status}`);
      write(to.uri, Buffer.from(await answer.arrayBuffer()));
      return to.uri;
    }
  }

  class FileSystemDirectory extends expo.SharedObject {
    constructor(public uri: string) {
      super();
    }
    validatePath() {}
    get exists() {
      return made.has(pathOf(this.uri)) || within(this.uri).length > 0;
    }
    create() {
      made.add(pathOf(this.uri));
    }
    listAsRecords() {
      return within(this.uri).map(path => ({ isDirectory: false, uri: `file://${path}` }));
    }
  }

  return {
    FileSystem: {
      FileSystemFile,
      FileSystemDirectory,
      FileSystemDownloadTask,
      cacheDirectory: cache,
      documentDirectory: documents,
      bundleDirectory: 'asset:///',
    },
  };
}
