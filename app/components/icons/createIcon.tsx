import { G, Path, Svg, type GProps } from '@/platform/svg';
import { widthRatio } from '@/theme';

type Drawing<Tint extends string> = {
  viewBox: string;
  /** Filled or, where there is an outline, drawn as lines. */
  paths: readonly string[];
  outline?: { width: number; cap?: 'round' | 'square'; join?: 'round' };
  color?: string;
  /** Name of the property that gives another colour. */
  tint?: Tint;
};

/** Both in percent of the window's width. */
export type IconSize = { width: number; height: number };

/** A small drawing, fitted into its box and centred there. */
export function createIcon<Tint extends string = never>(drawing: Drawing<Tint>) {
  const { viewBox, paths, outline, tint } = drawing;

  return function Icon(props: IconSize & Partial<Record<Tint, string>>) {
    const color = (tint && props[tint]) ?? drawing.color ?? 'black';
    const look: GProps = outline
      ? {
          fill: 'none',
          stroke: color,
          strokeWidth: outline.width,
          strokeLinecap: outline.cap,
          strokeLinejoin: outline.join,
        }
      : { fill: color, fillRule: 'evenodd' };
    return (
      <Svg aria-hidden width={widthRatio(props.width)} height={widthRatio(props.height)} viewBox={viewBox}>
        <G {...look}>
          {paths.map(path => (
            <Path key={path} d={path} />
          ))}
        </G>
      </Svg>
    );
  };
}
