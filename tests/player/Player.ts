/** Plays the real page as a person does: looks for words on the screen, clicks on them, walks. */
import { setTimeout as wait } from 'node:timers/promises';
import {
  type Browser,
  type BrowserContext,
  chromium,
  type Page,
  type PageScreenshotOptions,
  type Request,
} from 'playwright-core';
import { type Found, lookAround, type Pace, playNoSounds, pretendCard, type Sight, setPace } from './inPage';

export type { Sight } from './inPage';

const browser = { running: null as Promise<Browser> | null };

const launch = () =>
  chromium.launch({
    executablePath: process.env['CHROMIUM'] ?? 'chromium',
    args: ['--disable-gpu', '--enable-unsafe-swiftshader'],
  });

/** Folder for the pictures of journeys. */
const PICTURES = 'dist/journeys';

/**
 * Number of looks before a player gives up. He looks ten times a second, but only once a frame; looks while the page
 * loads something don't count. So a slow machine gets the time that it needs.
 */
const PATIENCE = 300;
/**
 * Milliseconds that the browser may take for a request or for loading the page. Its usual half a minute is too short
 * on a busy machine.
 */
const BROWSER_PATIENCE = 240_000;

/** Distance and time within which the page takes a second click for a double click. */
const THUMB = 40;
const DOUBLE_CLICK = 350;

interface Visit {
  /** True draws as on a graphics card, which is slow on a machine without one. */
  hasCard?: boolean;
  /** Speed of the page's time; as usual without it. */
  pace?: Pace;
  /** Values that the browser remembers from an earlier visit. */
  memory?: Readonly<Record<string, string>>;
}

export class Player {
  /** Errors that the page has reported since it was opened. */
  readonly errors: string[] = [];
  /** Requests of the page that have no answer yet. */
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

  /** Opens the page in a window of its own. `sharpness` is the number of pixels in a picture for one of the window. */
  static async open(
    address: string,
    size = { width: 1280, height: 720 },
    sharpness = 1,
    { hasCard = false, pace, memory }: Visit = {},
  ): Promise<Player> {
    browser.running ??= launch();
    const context = await (await browser.running).newContext({ viewport: size, deviceScaleFactor: sharpness });
    context.setDefaultTimeout(BROWSER_PATIENCE);
    // The transpiler calls this function in code that is sent to the page.
    await context.addInitScript('globalThis.__name ??= (named) => named');
    await context.addInitScript(lookAround);
    await context.addInitScript(playNoSounds);
    if (hasCard) await context.addInitScript(pretendCard);
    if (pace) await context.addInitScript(setPace, pace);
    const remember = (entries: Record<string, string>) => {
      if (!localStorage.length) Object.assign(localStorage, entries);
    };
    if (memory) await context.addInitScript(remember, memory);
    const player = new Player(context, await context.newPage());
    await player.page.goto(address);
    return player;
  }

  /** Closes the browser with all its pages. */
  static async closeAll(): Promise<void> {
    await (await browser.running)?.close();
    browser.running = null;
  }

  /** Place of something on the screen; null while it doesn't show. */
  async finds(wanted: Sight): Promise<Found | null> {
    return this.page.evaluate((sight) => window.finds(sight), wanted);
  }

  private async nextFrame(): Promise<void> {
    await this.page.evaluate(() => new Promise(requestAnimationFrame));
  }

  /** Looks until there is an answer. Fails when there still is none after the page has had nothing to load for long. */
  async until<Answer>(look: () => Promise<Answer>, complaint = 'Waited in vain', patience = PATIENCE) {
    for (let looks = 0; looks < patience; ) {
      const answer = await look();
      if (answer) return answer as NonNullable<Answer>;
      await wait(100);
      await this.nextFrame();
      if (!this.loading.size) looks += 1;
    }
    throw new Error([complaint, ...this.errors].join('\n'));
  }

  /**
   * Waits until something shows, and gives its place. A toast since the last press counts, too, when it has gone again.
   */
  sees(wanted: Sight, patience?: number): Promise<Found> {
    const look = () => this.page.evaluate((sight) => window.findsOrRecalls(sight), wanted);
    return this.until(look, `${JSON.stringify(wanted)} never came up`, patience);
  }

  async seesNo(wanted: Sight): Promise<void> {
    await this.until(async () => !(await this.finds(wanted)), `${JSON.stringify(wanted)} never went away`);
  }

  /**
   * Waits until something no longer moves, and gives its place. Before that, all pictures must have come: a button
   * without its picture takes no press, and each picture that comes may move what stands beside it.
   */
  async standsStill(wanted: Sight): Promise<Found> {
    const look = () => this.until(() => this.finds(wanted), `${JSON.stringify(wanted)} never came up`);
    let last = await look();
    return this.until(
      async () => {
        const isPainted = await this.page.evaluate(() => window.isPainted());
        await this.nextFrame();
        const now = await look();
        const rests = isPainted && now.x === last.x && now.y === last.y;
        last = now;
        return rests ? now : null;
      },
      `${JSON.stringify(wanted)} never stood still`,
    );
  }

  clicks(wanted: Sight): Promise<void> {
    return this.clicksAt(() => this.standsStill(wanted), JSON.stringify(wanted));
  }

  /**
   * Clicks at a place, and once more if the press didn't reach it. Between two clicks on one spot it waits a little, or
   * the page would take them for a double click.
   */
  async clicksAt(place: () => Promise<{ x: number; y: number }>, name: string): Promise<void> {
    const press = async () => {
      const { x, y } = await place();
      const last = await this.page.evaluate(() => window.lastPress);
      if (last && Math.hypot(x - last.x, y - last.y) < THUMB) await wait(DOUBLE_CLICK);
      await this.seesNo({ kind: 'WaittingLayer' });
      await this.page.mouse.click(x, y);
      // A press that opens another page has worked, and this page can't be asked any more.
      return !(await this.page.evaluate(() => window.pressWasLost).catch(() => false));
    };
    await this.until(press, `${name} can't be pressed`);
  }

  /** Writes into a field, whose text is replaced; without a field, at the caret. */
  async types(text: string, field?: Sight): Promise<void> {
    if (field) {
      await this.clicks(field);
      await this.page.keyboard.press('Control+A');
    }
    await this.page.keyboard.type(text);
  }

  /** Writes into an empty field as on a phone, whose keyboard composes a word until something ends it. */
  async composes(text: string, field: Sight): Promise<void> {
    await this.clicks(field);
    const keyboard = await this.context.newCDPSession(this.page);
    const end = text.length;
    await keyboard.send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end });
  }

  /** Takes a picture of the page, or of a part of it. */
  takesPicture(options: PageScreenshotOptions = {}): Promise<Buffer> {
    return this.page.screenshot({ ...options, style: 'canvas { opacity: 1 !important }' });
  }

  /** Stores a picture, for developers who want to look at the journey. */
  async keeps(name: string): Promise<string> {
    const path = `${PICTURES}/${name}.png`;
    await this.takesPicture({ path });
    return path;
  }

  async close(): Promise<void> {
    await this.context.close();
  }
}
