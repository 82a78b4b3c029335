/** Everything that the game needs from the machine and the page. Tests and shells can replace each entry. */

export interface Gamepad {
  index: number;
  connected: boolean;
  buttons: readonly { readonly pressed: boolean }[];
  axes: readonly number[];
}

/** Named channels to the main process of a desktop shell. */
export interface ShellMessages {
  send(channel: string, ...values: unknown[]): void;
  on(channel: string, listener: (value: unknown) => void): void;
  once(channel: string, listener: (value: unknown) => void): void;
}

declare global {
  interface Window {
    /** Published by the desktop shell before the page's own scripts run. */
    shellMessages?: ShellMessages;
  }
}

export interface Host {
  isNative: boolean;
  isAndroid: boolean;
  isIOS: boolean;
  isMobile: boolean;
  isWeChat: boolean;
  userAgent: string;
  innerWidth: number;
  innerHeight: number;
  /** True where the program can read its own files by path. */
  canReadGameFiles: boolean;
  /** Origin of the page ("https://example.org"); empty outside a browser. */
  origin: string;
  /** A parameter of the page's address ("?debug=true"), or null. */
  option(name: string): string | null;
  /** Graphics memory in use; absent where the host can't tell. */
  gpuBytes?: () => number;
  /** Milliseconds since 1970. */
  now(): number;
  /** Milliseconds with fractions, for measuring. */
  clock(): number;
  requestFrame(callback: (clock: number) => void): void;
  /** `after` and `every` also run in the background and without a scene. Both return a value for `cancel`. */
  after(ms: number, callback: () => void): unknown;
  every(ms: number, callback: () => void): unknown;
  cancel(timer: unknown): void;
  alert(text: string): void;
  closeWindow(): void;
  /** Reloads the page. */
  reload(): void;
  setTitle(text: string): void;
  keepAwake(): void;
  gamepads(): readonly (Gamepad | null | undefined)[];
  onBackKey(callback: () => void): void;
  /** The native runtime's own loading view; absent in a browser. */
  loadingView?: { hide(): void; setProgress?(percent: number): void };
  webView: { open(address: string): void; close(): void };
  /** Absent outside the desktop shell. */
  shell?: ShellMessages;
  /** Finds a class of the native runtime by its full name; there are none in a browser. */
  nativeClass(name: string): NativeClass | undefined;
}

/** A class of the native runtime, reached over its bridge. */
export interface NativeClass {
  newObject(): NativeObject;
}

export interface NativeObject {
  call(method: string, ...args: unknown[]): unknown;
  /** Returns at once; the callback gets the answer as a text. */
  callWithBack(callback: (answer: string) => void, method: string, ...args: unknown[]): void;
}

function browserFacts(): Partial<Host> {
  if (typeof window === 'undefined') return {};
  const { userAgent } = navigator;
  const isAndroid = /Android/i.test(userAgent);
  const isIOS = /iPhone|iPad|iPod/i.test(userAgent);
  return {
    userAgent,
    isAndroid,
    isIOS,
    isMobile: isAndroid || isIOS || /Mobile/i.test(userAgent),
    isWeChat: /MicroMessenger/i.test(userAgent),
    innerWidth: window.innerWidth,
    innerHeight: window.innerHeight,
    origin: window.location.origin,
    option: (name) => new URLSearchParams(window.location.search).get(name),
    requestFrame: (callback) => void window.requestAnimationFrame(callback),
    alert: (text) => window.alert(text),
    closeWindow: () => window.close(),
    reload: () => window.location.reload(),
    setTitle: (text) => {
      document.title = text;
    },
    gamepads: () => navigator.getGamepads?.() ?? [],
    ...(window.shellMessages && { shell: window.shellMessages }),
  };
}

export const host: Host = {
  isNative: false,
  isAndroid: false,
  isIOS: false,
  isMobile: false,
  isWeChat: false,
  userAgent: '',
  innerWidth: 1920,
  innerHeight: 1080,
  canReadGameFiles: false,
  origin: '',
  option: () => null,
  now: () => Date.now(),
  clock: () => performance.now(),
  requestFrame: () => {},
  after: (ms, callback) => setTimeout(callback, ms),
  every: (ms, callback) => setInterval(callback, ms),
  // `clearTimeout` also ends intervals.
  cancel: (timer) => clearTimeout(timer as ReturnType<typeof setTimeout>),
  alert: () => {},
  closeWindow: () => {},
  reload: () => {},
  setTitle: () => {},
  keepAwake: () => {},
  gamepads: () => [],
  onBackKey: () => {},
  webView: { open: () => {}, close: () => {} },
  nativeClass: () => undefined,
  ...browserFacts(),
};

/** Replaces some entries of `host` and returns a function that restores them. */
export function replaceHost(facts: Partial<Host>): () => void {
  const original = { ...host };
  Object.assign(host, facts);
  return () => {
    for (const key of Object.keys(host))
      if (!(key in original)) delete (host as unknown as Record<string, unknown>)[key];
    Object.assign(host, original);
  };
}
