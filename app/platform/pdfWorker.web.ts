/**
 * pdf.js reads documents in this worker. Its decoders ask for `import.meta.url`, which the bundler's workers don't have.
 */
Object.assign(globalThis, { __ExpoImportMetaRegistry: { url: self.location.href } });
require('pdfjs-dist/build/pdf.worker.min.mjs');
