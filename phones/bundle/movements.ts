/**
 * Replaces react-native-reanimated and react-native-worklets, which need a second thread. Every animation jumps to its end.
 */
import {
  createElement,
  useEffect,
  useEffectEvent,
  useReducer,
  useRef,
  useState,
  type ComponentType,
} from 'react';
import { FlatList, Image, ScrollView, Text, View } from 'react-native';

type Change = () => void;

/** The values that the running function has read. When one of them changes, its component is drawn again. */
let read: Set<Moving<any>> | undefined;

class Moving<Value> {
  private changes = new Set<Change>();
  constructor(private held: Value) {}
  get value() {
    read?.add(this);
    return this.held;
  }
  set value(next: Value) {
    if (Object.is(next, this.held)) return;
    this.held = next;
    this.changes.forEach(change => change());
  }
  get = () => this.value;
  set = (next: Value | ((held: Value) => Value)) =>
    void (this.value = next instanceof Function ? next(this.held) : next);
  modify = (change: (held: Value) => Value) => this.set(change);
  follow(change: Change) {
    this.changes.add(change);
    return () => void this.changes.delete(change);
  }
}

function track<Result>(work: () => Result) {
  const around = read;
  const seen = (read = new Set());
  const result = work();
  read = around;
  return { result, seen };
}

function useRead<Result>(work: () => Result): Result {
  const [, drawAnew] = useReducer((count: number) => count + 1, 0);
  const { result, seen } = track(work);
  useEffect(() => {
    const ends = Array.from(seen, moving => moving.follow(drawAnew));
    return () => ends.forEach(end => end());
  });
  return result;
}

export const makeMutable = <Value>(first: Value) => new Moving(first);
export const useSharedValue = <Value>(first: Value) => useState(() => new Moving(first))[0];
export const useAnimatedStyle = useRead;
export const useAnimatedProps = useRead;
export const useAnimatedRef = () => useRef(null);

function derive<Value>(work: () => Value) {
  let latest = work;
  return {
    get value() {
      return latest();
    },
    get: () => latest(),
    renew: (next: () => Value) => void (latest = next),
  };
}

export function useDerivedValue<Value>(work: () => Value) {
  const [derived] = useState(() => derive(work));
  derived.renew(work);
  return derived;
}

export function useAnimatedReaction<Value>(
  prepare: () => Value,
  react: (now: Value, before: Value | null) => void,
) {
  const now = useRead(prepare);
  const before = useRef<Value | null>(null);
  const tell = useEffectEvent(react);
  useEffect(() => {
    tell(now, before.current);
    before.current = now;
  }, [now]);
}

type End = (isFinished: boolean) => void;
const moveTo = <Value>(to: Value, _how?: unknown, end?: End) => {
  if (end) setTimeout(() => end(true));
  return to;
};
export const withTiming = moveTo;
export const withSpring = moveTo;
export const withRepeat = moveTo;
export const cancelAnimation = () => undefined;

/** Runs in the next step what the app wants to run on the other thread. */
const handOver =
  <Given extends unknown[]>(work: (...given: Given) => unknown) =>
  (...given: Given) =>
    void setTimeout(() => work(...given));
export const runOnJS = handOver;
export const runOnUI = handOver;

export function interpolate(at: number, from: number[], to: number[]) {
  const next = from.findIndex(point => point >= at);
  const end = next < 0 ? from.length - 1 : Math.max(1, next);
  const share = (at - from[end - 1]) / (from[end] - from[end - 1] || 1);
  return to[end - 1] + (to[end] - to[end - 1]) * share;
}

const pace = () => () => 0;
export const Easing = new Proxy({}, { get: () => pace });
export const Extrapolation = { CLAMP: 'clamp' };
export const ReduceMotion = { System: 'system', Never: 'never' };
export const useReducedMotion = () => false;
export const useAnimatedScrollHandler = () => () => undefined;
export const useEvent = () => () => undefined;
export const scrollTo = () => undefined;
export const setGestureState = () => undefined;

type AnimatedProps = { animatedProps?: object };
function createAnimatedComponent(Component: ComponentType<any>) {
  return function Animated({ animatedProps, ...props }: AnimatedProps) {
    return createElement(Component, { ...props, ...animatedProps });
  };
}

const Animated = {
  View: createAnimatedComponent(View),
  Text: createAnimatedComponent(Text),
  Image: createAnimatedComponent(Image),
  ScrollView: createAnimatedComponent(ScrollView),
  FlatList: createAnimatedComponent(FlatList),
  createAnimatedComponent,
  addWhitelistedUIProps: () => undefined,
};
export default Animated;

/** Never called. It keeps the real packages in the bundle, so that the bundler and the phones' compiler check them. */
export const realOnes = () => [require('react-native-reanimated'), require('react-native-worklets')];
