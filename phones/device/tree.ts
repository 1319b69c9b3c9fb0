import type { Around } from './natives';
import { createViews } from './views';

/** A view that the app has drawn, or a piece of text. */
export type Drawn = {
  /** The name of the native view: "RCTText", "RNSScreen". */
  view: string;
  props: Record<string, any>;
  children: Drawn[];
  tag: number;
  /** React's own object for the view. Events are sent to it. */
  handle: unknown;
  /** What has happened to the view. Later versions of it share this object. */
  life: { hasBegun?: boolean; source?: string };
};

export type Tree = ReturnType<typeof createTree>;

const screen = { width: 390, height: 844 };
const insets = { top: 47, bottom: 34, left: 0, right: 0 };

type Tell = (...box: number[]) => void;
const box = [0, 100, 390, 48];
/** There is no layout here: every view reports the same place and size. */
export const measures = {
  measure: (_: Drawn, tell: Tell) => tell(0, 0, 390, 48, 0, 100),
  measureInWindow: (_: Drawn, tell: Tell) => tell(...box),
  measureLayout: (_: Drawn, __: Drawn, ___: () => void, tell: Tell) => tell(...box),
  getBoundingClientRect: () => box,
};

export const isWindow = ({ view }: Drawn) => /ModalHostView$/.test(view);

/** Holds the tree of drawn views, as React Native's native code does, and sends events to them. */
export function createTree({
  device,
  engine,
  parts,
  windows,
}: Pick<Around, 'device' | 'engine' | 'parts' | 'windows'>) {
  const views = createViews({ device });
  let root: Drawn[] = [];
  let dispatch: (handle: unknown, type: string, event: object) => void;

  const send = (to: Drawn, type: string, event: object = {}) =>
    engine.guard(() => dispatch(to.handle, type, engine.adopt({ target: to.tag, ...event })));
  const sendLater = (...event: Parameters<typeof send>) => engine.scope.setTimeout(() => send(...event));

  /**
   * Sends the events that follow on drawing: new views get their size, pictures are loaded, windows hear that they were
   * opened or closed. `around` are the windows in which the view stands, `shown` gets those that are drawn.
   */
  function settle(drawn: Drawn, around: Drawn['life'][], shown: Set<Drawn['life']>) {
    const { life, props } = drawn;
    if (!life.hasBegun) {
      life.hasBegun = true;
      if (props.onLayout) sendLater(drawn, 'topLayout', { layout: { x: 0, y: 0, ...screen } });
      if (drawn.view === 'RNCSafeAreaProvider')
        sendLater(drawn, 'topInsetsChange', { insets, frame: { x: 0, y: 0, ...screen } });
      if (drawn.view === 'RNCWebView')
        ['topLoadingStart', 'topLoadingFinish'].forEach(type =>
          sendLater(drawn, type, { url: 'a page', title: '' }),
        );
    }
    const source = views.sourceOf(drawn);
    if (source && source !== life.source) {
      life.source = source;
      views.reportsOf(drawn, source).forEach(report => sendLater(drawn, ...report));
    }
    if (isWindow(drawn)) {
      around = [...around, life];
      shown.add(life);
      const isShown = props.visible !== false;
      if (isShown && !windows.isOpen(life)) {
        windows.open(life, around);
        sendLater(drawn, 'topShow');
      }
      if (!isShown && windows.isOpen(life))
        void windows.close(life).then(() => sendLater(drawn, 'topDismiss'));
    }
    drawn.children.forEach(child => settle(child, around, shown));
  }

  const change = (drawn: Drawn, children: Drawn[], props: object = {}) => ({
    ...drawn,
    children,
    props: { ...drawn.props, ...props },
  });

  engine.scope.nativeFabricUIManager = {
    createNode(tag: number, view: string, _root: number, props: object, handle: unknown): Drawn {
      parts.has(view);
      return { tag, view, props: { ...props }, handle, children: [], life: {} };
    },
    cloneNode: (drawn: Drawn) => change(drawn, drawn.children),
    cloneNodeWithNewProps: (drawn: Drawn, props: object) => change(drawn, drawn.children, props),
    cloneNodeWithNewChildren: (drawn: Drawn) => change(drawn, []),
    cloneNodeWithNewChildrenAndProps: (drawn: Drawn, props: object) => change(drawn, [], props),
    createChildSet: () => [],
    appendChild(parent: Drawn, child: Drawn) {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set: Drawn[], child: Drawn) => void set.push(child),
    completeRoot(_root: number, set: Drawn[]) {
      root = set;
      const shown = new Set<Drawn['life']>();
      root.forEach(drawn => settle(drawn, [], shown));
      windows.keep(shown);
    },
    registerEventHandler: (handler: typeof dispatch) => void (dispatch = handler),
    ...measures,
    findShadowNodeByTag_DEPRECATED: () => null,
    dispatchCommand() {},
    setIsJSResponder() {},
    sendAccessibilityEvent() {},
    configureNextLayoutAnimation() {},
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };

  return { send, drawn: () => root };
}
