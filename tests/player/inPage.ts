/**
 * Functions that run in the page before its own code. Each is sent there as a text, so it uses nothing from outside.
 */
import type { TipsLayer } from '../../src/app/popups/TipsLayer';
import type { DisplayNode } from '../../src/engine/display/DisplayNode';
import type { PixiRenderer } from '../../src/engine/render/PixiRenderer';

/**
 * Something to look for: words, a whole text, the name of a part, the class of a screen or scene, or a person's name.
 */
export type Sight = string | { text: string } | { name: string } | { kind: string } | { person: string };

export interface Found {
  /** Middle of the found part, in pixels of the page. */
  x: number;
  y: number;
  text: string;
}

export interface Pace {
  /** Factor by which everything moves faster. Requests, and what waits for them, keep their time. */
  speed: number;
  framesPerSecond: number;
}

declare global {
  interface Window {
    stage?: DisplayNode;
    /** Looks for something on the screen; null while it doesn't show. */
    finds(wanted: Sight): Found | null;
    /**
     * Does the same, and also finds a toast that came after the last press and may have gone. Each toast is found once.
     */
    findsOrRecalls(wanted: Sight): Found | null;
    /** True when no visible part waits for its picture. */
    isPainted(): boolean;
    lastPress?: { x: number; y: number };
    /** True when a toast or a running request kept the last press from the page, or its release. */
    pressWasLost?: boolean;
  }
}

export function lookAround(): void {
  const KNEES = 20;
  type Part = DisplayNode & { text?: unknown; isComing?: boolean; _eventNameLabel?: { text: string } | null };
  const matches = (node: Part, wanted: Sight) => {
    if (typeof wanted === 'string') return typeof node.text === 'string' && node.text.includes(wanted);
    if ('text' in wanted) return node.text === wanted.text;
    if ('person' in wanted) return !!node._eventNameLabel?.text.includes(wanted.person);
    return 'name' in wanted ? node.name === wanted.name : node.constructor.name === wanted.kind;
  };
  const search = (node: DisplayNode, wanted: Sight): DisplayNode | null => {
    if (!node.visible || node.alpha === 0) return null;
    // The child that was added last lies on top.
    for (const child of [...node.children].reverse()) {
      const found = search(child, wanted);
      if (found) return found;
    }
    return matches(node, wanted) ? node : null;
  };
  window.finds = (wanted) => {
    const { stage } = window;
    const node = stage && search(stage, wanted);
    const canvas = document.querySelector('canvas')?.getBoundingClientRect();
    if (!node || !canvas) return null;
    // The place of a person is at the feet.
    const isPerson = typeof wanted === 'object' && 'person' in wanted;
    const middle = isPerson ? node.localToStage(0, -KNEES) : node.localToStage(node.width / 2, node.height / 2);
    return {
      text: String((node as { text?: unknown }).text ?? ''),
      x: canvas.left + (middle.x / stage.width) * canvas.width,
      y: canvas.top + (middle.y / stage.height) * canvas.height,
    };
  };

  const isLoading = (node: Part): boolean => node.visible && (!!node.isComing || node.children.some(isLoading));
  window.isPainted = () => !!window.stage && !isLoading(window.stage);

  const TOAST = 0;
  let toasts: string[] = [];
  let last = 0;
  /** Notes each toast once, after the frame that shows it. */
  const noteToast = () => {
    const layer = window.stage?.children.find((child) => child.constructor.name === 'TipsLayer') as
      | TipsLayer
      | undefined;
    if (layer?.['panel'] !== TOAST || layer['showing'] === last) return;
    last = layer['showing'];
    toasts.push(layer['_node']!.Text_tips.text);
  };
  const { requestAnimationFrame } = window;
  window.requestAnimationFrame = (callback) =>
    requestAnimationFrame((time) => {
      callback(time);
      noteToast();
    });
  window.findsOrRecalls = (wanted) => {
    noteToast();
    const text = toasts.find((toast) => typeof wanted === 'string' && toast.includes(wanted));
    toasts = toasts.filter((toast) => toast !== text);
    return window.finds(wanted) ?? (text === undefined ? null : { x: 0, y: 0, text });
  };

  const showsToast = (node: DisplayNode): boolean =>
    node.visible && (node.name === 'Text_tips' || node.children.some(showsToast));
  const takesPress = (layer: DisplayNode) =>
    (layer.constructor.name === 'WaittingLayer' && layer.visible) ||
    (layer.constructor.name === 'TipsLayer' && showsToast(layer));
  const isCovered = () => !!window.stage?.children.some(takesPress);
  // These listeners come before those of the page, so that the press has changed nothing yet.
  const press = ({ clientX: x, clientY: y }: PointerEvent) => {
    window.lastPress = { x, y };
    window.pressWasLost = isCovered();
    toasts = [];
  };
  // A request may begin between press and release. Then there is no click.
  const release = () => {
    window.pressWasLost ||= isCovered();
  };
  window.addEventListener('pointerdown', press, true);
  window.addEventListener('pointerup', release, true);
}

/**
 * Speeds the page up, since most of a journey's time would go into drawing frames and waiting for movements. Only some
 * of the frames are drawn then. The canvas is transparent, so that the browser needn't put it on a screen; pictures
 * show it.
 */
export function setPace({ speed, framesPerSecond }: Pace): void {
  const style = Object.assign(document.createElement('style'), { textContent: 'canvas { opacity: 0 }' });
  document.addEventListener('DOMContentLoaded', () => document.head.append(style));
  const drawEach = speed > 1 ? 4 : 1;
  let frames = 0;
  const drawFewer = (pixi: PixiRenderer) => {
    const draw = pixi.draw.bind(pixi);
    pixi.draw = (top) => {
      if (frames++ % drawEach === 0) draw(top);
    };
  };
  Object.defineProperty(window, 'pixi', { set: drawFewer });

  const LOGO_SHOWN = 2500;
  const { requestAnimationFrame, setTimeout } = window;
  const schedule = (call: TimerHandler, ms?: number, ...rest: unknown[]) =>
    setTimeout(call, ms === LOGO_SHOWN ? ms / speed : ms, ...rest);
  window.setTimeout = schedule as typeof setTimeout;
  const clock = performance.now.bind(performance);
  // The page asks how long a key or a button is held, so time goes at its usual speed meanwhile.
  const held = new Set<string | number>();
  let [since, passed] = [clock(), 0];
  const now = () => {
    const real = clock();
    passed += (real - since) * (held.size ? 1 : speed);
    since = real;
    return passed;
  };
  const watch = (down: string, up: string, keyOf: (event: never) => string | number) => {
    const change = (isDown: boolean) => (event: Event) => {
      now();
      if (isDown) held.add(keyOf(event as never));
      else held.delete(keyOf(event as never));
    };
    window.addEventListener(down, change(true), true);
    window.addEventListener(up, change(false), true);
  };
  watch('pointerdown', 'pointerup', ({ pointerId }: PointerEvent) => pointerId);
  watch('keydown', 'keyup', ({ code }: KeyboardEvent) => code);
  performance.now = now;
  const ask = (callback: FrameRequestCallback) => requestAnimationFrame(() => callback(now()));
  window.requestAnimationFrame = (callback) => setTimeout(() => ask(callback), 1000 / framesPerSecond);
}

/**
 * Keeps the page silent, as before a player's first press, and without gamepads. Reading the music would take as long
 * as all pictures of a scene, and playing it or looking for a gamepad would take time in every frame.
 */
export function playNoSounds(): void {
  const SAMPLES = 8000;
  const SOUND = /\.(m4a|mp3|wav)$/;
  navigator.getGamepads = () => [];
  const { fetch } = window;
  window.fetch = async (address, how) => (SOUND.test(String(address)) ? new Response() : fetch(address, how));
  const { AudioContext } = window;
  window.AudioContext = class extends AudioContext {
    constructor() {
      super();
      void this.suspend();
    }
    override async resume(): Promise<void> {}
    override async decodeAudioData(): Promise<AudioBuffer> {
      return this.createBuffer(1, SAMPLES, SAMPLES);
    }
  };
}

/** Makes the page draw as on a graphics card. A machine for tests has none, so this is slow. */
export function pretendCard(): void {
  const RENDERER_NAME = 37446;
  const TEXTURES_AT_ONCE = 34930;
  const answers = new Map<number, unknown>([
    [RENDERER_NAME, 'graphics card'],
    // Without a card the processor reads all textures for each pixel, so there are few.
    [TEXTURES_AT_ONCE, 4],
  ]);
  for (const { prototype } of [WebGLRenderingContext, WebGL2RenderingContext]) {
    const { getParameter } = prototype;
    prototype.getParameter = function (name) {
      return answers.get(name) ?? getParameter.call(this, name);
    };
  }
}
