/** Reads PDFs beside the app. The unpackers in it ask where they are, which the bundler's workers don't know. */
Object.assign(globalThis, { __ExpoImportMetaRegistry: { url: self.location.href } });
require('pdfjs-dist/build/pdf.worker.min.mjs');
