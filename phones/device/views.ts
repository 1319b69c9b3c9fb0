import { fileAccess, pathOf } from './files';
import type { Around } from './natives';
import type { Drawn } from './tree';

type Report = [type: string, event?: object];

/** Tells what native views report by themselves when they have got another picture or document. */
export function createViews({ device }: Pick<Around, 'device'>) {
  const { cache, read } = fileAccess({ device });
  const home = pathOf(cache).replace('/cache', '');
  const isLost = (uri: string) => pathOf(uri).startsWith(home) && !device.files.has(pathOf(uri));

  const showPicture = (uri: string): Report[] => [
    isLost(uri)
      ? ['topError', { error: 'no file' }]
      : ['topLoad', { source: { uri, width: 300, height: 400 } }],
    ['topLoadEnd'],
  ];
  const showDocument = (path: string): Report[] => {
    const isPdf = !isLost(path) && read(path).toString().startsWith('%PDF');
    return [['topChange', { message: isPdf ? 'loadComplete|1|595|842|[]' : 'error|not a PDF' }]];
  };

  const kinds: Record<
    string,
    { sourceOf: (props: Drawn['props']) => string; show: (source: string) => Report[] }
  > = {
    RCTImageView: { sourceOf: ({ source, src }) => [source ?? src].flat()[0]?.uri, show: showPicture },
    RNPDFPdfView: { sourceOf: ({ path }) => path, show: showDocument },
  };
  return {
    sourceOf: ({ view, props }: Drawn) => kinds[view]?.sourceOf(props),
    reportsOf: ({ view }: Drawn, source: string) => kinds[view].show(source),
  };
}
