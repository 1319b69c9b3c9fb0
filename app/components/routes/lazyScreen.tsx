import { useContext, type ReactNode } from 'react';

import { WhoActs } from '@/hooks/whoActs';
import type { RouteName, ScreenProps } from '@/navigation';
import { useAppSelector } from '@/store/hooks';

type Screen<Props> = (props: Props) => ReactNode;

/** The routes of a feature: each with the screen that draws it. */
export type Routes = { [Name in RouteName]?: Screen<ScreenProps<Name>> };

/** A screen, alone or with properties that its route hands over: `() => [SignatoryReportList, { name: 'open' }]`. */
type Load<Props, Fixed> = () => Screen<Props> | readonly [NoInfer<Screen<Props & Fixed>>, Fixed];

/** A screen that the bundler loads when it is first shown, and with it what its properties are made of. */
export function lazyScreen<Props extends object, const Fixed extends object>(
  load: Load<Props, Fixed>,
): Screen<Props> {
  return function LazyScreen(props: Props) {
    const loaded = load();
    const [Screen, fixed] = typeof loaded === 'function' ? [loaded] : loaded;
    return <Screen {...props} {...fixed!} />;
  };
}

/** What a record's key is made of: the route's parameters. */
type ParamsIn<Props> = Props extends { route: { params?: infer Params } } ? NonNullable<Params> : object;

type IdOf<Params> = (params: Partial<Params>) => unknown;
type KeyOf<Params> = 'id' extends keyof Params
  ? [idOf?: IdOf<Params>]
  : keyof Params extends never
    ? []
    : [idOf: IdOf<Params>];

/**
 * A `lazyScreen` that shows one record: another record, or another account, gets a new screen. Otherwise a second
 * notification would leave the first record on the screen while the second one gets signed.
 */
export function recordScreen<Props extends object, const Fixed extends object>(
  load: Load<Props, Fixed>,
  ...[idOf = params => (params as { id?: unknown }).id]: KeyOf<ParamsIn<Props>>
): Screen<Props> {
  const Lazy = lazyScreen(load);
  return function RecordScreen(props: Props) {
    const userId = useAppSelector(useContext(WhoActs));
    const { params } = (props as { route?: { params?: object } }).route ?? {};
    return <Lazy key={`${userId}:${idOf((params ?? {}) as Partial<ParamsIn<Props>>)}`} {...props} />;
  };
}

/** For `recordScreen`, where the route takes the row of a list. */
export const idOfItem = ({ item }: { item?: { id?: unknown } }) => item?.id;
