/** Plays the real page as a person does: looks for words on the screen, clicks on them, walks. */
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import type { DisplayNode } from '../src/engine/DisplayNode';

declare const stage: DisplayNode;

const browser = { running: null as Promise<Browser> | null };

const launch = () =>
  chromium.launch({
    executablePath: process.env['CHROMIUM'] ?? 'chromium',
    args: ['--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
  });

/** What to look for: words, or the name of a part of the screen. */
export type Sight = string | { name: string };

/** Runs in the page: the middle of what is looked for, in pixels of the page; null while it does not show. */
function findOnPage(wanted: Sight): { x: number; y: number } | null {
  const matches = (node: DisplayNode & { text?: unknown }) =>
    typeof wanted === 'string'
      ? typeof node.text === 'string' && node.text.includes(wanted)
      : node.name === wanted.name;
  const search = (node: DisplayNode): DisplayNode | null => {
    if (!node.visible || node.alpha === 0) return null;
    // What was added last lies on top.
    for (const child of [...node.children].reverse()) {
      const found = search(child);
      if (found) return found;
    }
    return matches(node) ? node : null;
  };
  const node = search(stage);
  const canvas = document.querySelector('canvas')?.getBoundingClientRect();
  if (!node || !canvas) return null;
  const middle = node.localToStage(node.width / 2, node.height / 2);
  return {
    x: canvas.left + (middle.x / stage.width) * canvas.width,
    y: canvas.top + (middle.y / stage.height) * canvas.height,
  };
}

export class Player {
  /** Errors that the page has reported since it was opened. */
  readonly errors: string[] = [];

  private constructor(
    readonly context: BrowserContext,
    readonly page: Page,
  ) {
    page.on('pageerror', (error) => this.errors.push(error.stack ?? error.message));
  }

  static async open(address: string, size = { width: 1920, height: 1080 }): Promise<Player> {
    browser.running ??= launch();
    const context = await (await browser.running).newContext({ viewport: size });
    // Functions that are sent to the page may call it: the transpiler keeps their names that way.
    await context.addInitScript('globalThis.__name ??= (named) => named');
    const player = new Player(context, await context.newPage());
    await player.page.goto(address);
    return player;
  }

  /** Ends the browser with everybody in it. */
  static async closeAll(): Promise<void> {
    await (await browser.running)?.close();
    browser.running = null;
  }

  /** Waits until it shows, and tells where. */
  async sees(wanted: Sight, timeout = 20_000): Promise<{ x: number; y: number }> {
    const found = await this.page
      .waitForFunction(findOnPage, wanted, { timeout, polling: 100 })
      .catch((error: unknown) => {
        throw new Error(`${JSON.stringify(wanted)} never came up. ${this.errors.join('\n')}`, { cause: error });
      });
    return (await found.jsonValue())!;
  }

  async seesNo(wanted: Sight, timeout = 20_000): Promise<void> {
    await this.page.waitForFunction(`!(${findOnPage})(${JSON.stringify(wanted)})`, null, { timeout, polling: 100 });
  }

  async clicks(wanted: Sight): Promise<void> {
    const { x, y } = await this.sees(wanted);
    await this.page.mouse.click(x, y);
  }

  async types(text: string): Promise<void> {
    await this.page.keyboard.type(text);
  }

  async close(): Promise<void> {
    await this.context.close();
  }
}
