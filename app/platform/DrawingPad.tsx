import { useImperativeHandle, useRef, type Ref } from 'react';

import { scriptLiteral } from '@/utils/scriptLiteral';

import { drawingPage } from './drawingPage';
import { WebPage, type WebPageHandle } from './WebPage';

export type DrawingPadHandle = {
  wipe(): void;
  /** The drawing on white, as a JPEG data address, cut to its strokes unless it `isWhole`. An empty pad gives nothing. */
  read(isWhole?: boolean): Promise<string | undefined>;
};

export type DrawingPadProps = {
  ref?: Ref<DrawingPadHandle>;
  /** Says what is to be drawn to those who can't see it. */
  label: string;
  onStrokeBegin?: () => void;
  onStrokeEnd?: () => void;
  /** For a sketch that is to outlive the pad: called with it after each stroke. A signature never leaves its pad so. */
  onDraw?: (drawing: string) => void;
  /** What `onDraw` was given last. */
  drawing?: string;
};

/** Takes a signature, or a sketch, drawn with the finger. It fills the view that it stands in. */
export function DrawingPad({ ref, label, onStrokeBegin, onStrokeEnd, onDraw, drawing }: DrawingPadProps) {
  const page = useRef<WebPageHandle>(null);
  const finishReading = useRef<(drawing: string | undefined) => void>(undefined);

  useImperativeHandle(
    ref,
    () => ({
      wipe: () => page.current?.runScript('wipe()'),
      read: (isWhole = false) =>
        new Promise(resolve => {
          finishReading.current = resolve;
          page.current?.runScript(`read(${isWhole})`);
        }),
    }),
    [],
  );

  function receive(message: string) {
    if (message === 'began') onStrokeBegin?.();
    else if (message === 'ended') onStrokeEnd?.();
    else if (message.startsWith('{')) onDraw?.(message);
    else finishReading.current?.(message === 'empty' ? undefined : message);
  }

  return (
    <WebPage
      ref={page}
      label={label}
      html={drawingPage}
      isScrollable={false}
      onLoadEnd={() => onDraw && page.current?.runScript(`share(${scriptLiteral(drawing)})`)}
      onMessage={receive}
    />
  );
}
