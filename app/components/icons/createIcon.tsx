import { G, Path, Svg, type GProps } from '@/platform/svg';
import { widthRatio } from '@/theme';

type Drawing<Tint extends string> = {
  viewBox: string;
  /** Filled shapes; with an outline, lines. */
  paths: readonly string[];
  outline?: { width: number; cap?: 'round' | 'square'; join?: 'round' };
  color?: string;
  /** Name of the property that changes the colour. */
  tint?: Tint;
};

/** In percent of the window's width. */
export type IconSize = { width: number; height: number };

/** Makes an icon component of a drawing, which is fitted into its box and centred. */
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
