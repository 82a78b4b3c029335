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

/** What to look for: words, the name of a part of the screen, or the class of a screen or scene. */
export type Sight = string | { name: string } | { kind: string };

/** Where the pictures of a journey are kept. */
const PICTURES = 'dist/journeys';

interface Found {
  /** Its middle, in pixels of the page. */
  x: number;
  y: number;
  text: string;
}

/** Runs in the page; null while it does not show. */
function findOnPage(wanted: Sight): Found | null {
  const matches = (node: DisplayNode & { text?: unknown }) => {
    if (typeof wanted === 'string') return typeof node.text === 'string' && node.text.includes(wanted);
    return 'name' in wanted ? node.name === wanted.name : node.constructor.name === wanted.kind;
  };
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
    text: String((node as { text?: unknown }).text ?? ''),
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

  static async open(address: string, size = { width: 1280, height: 720 }): Promise<Player> {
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

  /** Where it shows right now, if it does. */
  async finds(wanted: Sight): Promise<Found | null> {
    return this.page.evaluate(findOnPage, wanted);
  }

  /** Waits until it shows, and tells where. */
  async sees(wanted: Sight, timeout = 30_000): Promise<Found> {
    const found = await this.page
      .waitForFunction(findOnPage, wanted, { timeout, polling: 100 })
      .catch(async (error: unknown) => {
        await this.keeps('failed');
        const reasons = [`see ${PICTURES}/failed.png`, ...this.errors].join('\n');
        throw new Error(`${JSON.stringify(wanted)} never came up: ${reasons}`, { cause: error });
      });
    return (await found.jsonValue())!;
  }

  async seesNo(wanted: Sight, timeout = 30_000): Promise<void> {
    await this.page.waitForFunction(`!(${findOnPage})(${JSON.stringify(wanted)})`, null, { timeout, polling: 100 });
  }

  /** As soon as no request keeps presses away. */
  async clicks(wanted: Sight): Promise<void> {
    await this.sees(wanted);
    await this.seesNo({ kind: 'WaittingLayer' });
    const { x, y } = await this.sees(wanted);
    await this.page.mouse.click(x, y);
  }

  /** Into a field whose text is replaced, or where the caret stands. */
  async types(text: string, field?: Sight): Promise<void> {
    if (field) {
      await this.clicks(field);
      await this.page.keyboard.press('Control+A');
    }
    await this.page.keyboard.type(text);
  }

  /** Keeps a picture of what shows now, for whoever wants to look at the journey. */
  async keeps(name: string): Promise<void> {
    await this.page.screenshot({ path: `${PICTURES}/${name}.png` });
  }

  async close(): Promise<void> {
    await this.context.close();
  }
}
