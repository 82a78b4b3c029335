/** Plays the real page as a person does: looks for words on the screen, clicks on them, walks. */
import { setTimeout as wait } from 'node:timers/promises';
import { type Browser, type BrowserContext, chromium, type Page, type Request } from 'playwright-core';
import type { DisplayNode } from '../src/engine/DisplayNode';

declare const stage: DisplayNode;

declare global {
  interface Window {
    /** Whether the last press went to a toast, or came while a request kept presses away. */
    pressWasLost?: boolean;
  }
}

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

/**
 * How often he looks before he gives up: ten times a second, but only once a frame and never while the page loads
 * something, so that a slow machine gets the time that it needs.
 */
const PATIENCE = 300;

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

/** Runs in the page before its own code, so that it sees every press first. */
function watchPresses(): void {
  const showsToast = (node: DisplayNode): boolean =>
    node.visible && (node.name === 'Text_tips' || node.children.some(showsToast));
  const takesPress = (layer: DisplayNode) =>
    (layer.constructor.name === 'WaittingLayer' && layer.visible) ||
    (layer.constructor.name === 'TipsLayer' && showsToast(layer));
  const watch = () => {
    window.pressWasLost = stage.children.some(takesPress);
  };
  window.addEventListener('pointerdown', watch, true);
}

export class Player {
  /** Errors that the page has reported since it was opened. */
  readonly errors: string[] = [];
  /** What the page has asked for and not got yet. */
  private readonly loading = new Set<Request>();

  private constructor(
    readonly context: BrowserContext,
    readonly page: Page,
  ) {
    page.on('pageerror', (error) => this.errors.push(error.stack ?? error.message));
    page.on('request', (request) => this.loading.add(request));
    for (const end of ['requestfinished', 'requestfailed'] as const)
      page.on(end as 'requestfinished', (request) => this.loading.delete(request));
  }

  /** `sharpness` is how many pixels are drawn for one of the window: most of the time goes into them. */
  static async open(address: string, size = { width: 1280, height: 720 }, sharpness = 1): Promise<Player> {
    browser.running ??= launch();
    const context = await (await browser.running).newContext({ viewport: size, deviceScaleFactor: sharpness });
    // Functions that are sent to the page may call it: the transpiler keeps their names that way.
    await context.addInitScript('globalThis.__name ??= (named) => named');
    await context.addInitScript(watchPresses);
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

  /** Looks until there is something, or until the page has long had nothing to do and there still isn't. */
  async until<Answer>(look: () => Promise<Answer>, complaint = 'Waited in vain', patience = PATIENCE) {
    for (let looks = 0; looks < patience; ) {
      const answer = await look();
      if (answer) return answer as NonNullable<Answer>;
      await wait(100);
      await this.page.evaluate(() => new Promise(requestAnimationFrame));
      if (!this.loading.size) looks += 1;
    }
    throw new Error([complaint, ...this.errors].join('\n'));
  }

  /** Waits until it shows, and tells where. */
  sees(wanted: Sight, patience?: number): Promise<Found> {
    return this.until(() => this.finds(wanted), `${JSON.stringify(wanted)} never came up`, patience);
  }

  async seesNo(wanted: Sight): Promise<void> {
    await this.until(async () => !(await this.finds(wanted)), `${JSON.stringify(wanted)} never went away`);
  }

  /** Where it comes to rest. */
  private async standsStill(wanted: Sight): Promise<Found> {
    let last = await this.sees(wanted);
    return this.until(
      async () => {
        const now = await this.sees(wanted);
        const rests = now.x === last.x && now.y === last.y;
        last = now;
        return rests ? now : null;
      },
      `${JSON.stringify(wanted)} never stood still`,
    );
  }

  /** Again when the press didn't reach it. */
  async clicks(wanted: Sight): Promise<void> {
    const press = async () => {
      const { x, y } = await this.standsStill(wanted);
      await this.seesNo({ kind: 'WaittingLayer' });
      await this.page.mouse.click(x, y);
      // A press that leads to another page has reached its aim.
      return !(await this.page.evaluate(() => window.pressWasLost).catch(() => false));
    };
    await this.until(press, `${JSON.stringify(wanted)} can't be pressed`);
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
  async keeps(name: string): Promise<string> {
    const path = `${PICTURES}/${name}.png`;
    await this.page.screenshot({ path });
    return path;
  }

  async close(): Promise<void> {
    await this.context.close();
  }
}
