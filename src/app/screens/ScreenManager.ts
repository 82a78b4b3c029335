/** Screens that stories open by name. Each one is created when it is first needed and kept until the log-in ends. */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { exposeAll, exposeStatics } from '../../engine/expr';
import { host } from '../../engine/host/host';
import { services } from '../../services';
import { perLogin } from '../../state/login';
import type { BaseLayer } from './BaseLayer';
import { showScreen } from './openScreens';

const classes = new Map<string, new () => BaseLayer>();
const screens = perLogin(() => new Map<string, BaseLayer>());

/** Registers a screen. Stories can call everything that its class declares. */
export function registerScreen(name: string, Screen: new () => BaseLayer): void {
  exposeAll(Screen, DisplayNode);
  classes.set(name, Screen);
}

// biome-ignore lint/suspicious/noExplicitAny: whoever asks for a screen knows what it can do
type NamedScreen = any;

export class ScreenManager {
  static getScreen(name: string): NamedScreen {
    return screens().get(name) ?? ScreenManager.create(name);
  }

  /** True when the screen has been created. */
  static isExist(name: string): boolean {
    return screens().has(name);
  }

  static create(name: string): NamedScreen {
    const Screen = classes.get(name);
    if (!Screen) {
      host.alert(name ? `screenName is error${name}` : 'screenName is null');
      return undefined;
    }
    const screen = new Screen();
    screen.name = name;
    screens().set(name, screen);
    return screen;
  }

  static removeScreen(name: string): boolean {
    screens().get(name)?.destroy();
    return screens().delete(name);
  }

  static show(name: string): void {
    const screen = ScreenManager.getScreen(name);
    if (screen) showScreen(screen, () => ScreenManager.hide(name));
  }

  static hide(name: string): void {
    ScreenManager.removeScreen(name);
  }

  // -------------------------------------------------------------- for the scripts of map events

  static _parentScreen: unknown = null;

  static initData(parent: unknown): void {
    ScreenManager._parentScreen = parent;
  }
  /** Always true. Stories ask before they use the manager. */
  static isInit(): boolean {
    return true;
  }
  static displayTips(text: string, color = '#ffffff'): void {
    services.TipsLayer.getInstance().displayTips(text, color);
  }
}

exposeStatics(ScreenManager);

declare module '../../services' {
  interface Services {
    ScreenManager: typeof ScreenManager;
  }
}
services.ScreenManager = ScreenManager;
