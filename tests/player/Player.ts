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

/** Where the pictures of a journey are kept. */
const PICTURES = 'dist/journeys';

/**
 * How often he looks before he gives up: ten times a second, but only once a frame and never while the page loads
 * something, so that a slow machine gets the time that it needs.
 */
const PATIENCE = 300;

/** So close to the last click, and so soon after it, the page takes another one for its second half. */
const THUMB = 40;
const DOUBLE_CLICK = 350;

interface Visit {
  /** Draws as on a graphics card: slowly where there is none. */
  hasCard?: boolean;
  /** How the page's time goes; as usual without it. */
  pace?: Pace;
  /** What the browser remembers from an earlier visit. */
  memory?: Readonly<Record<string, string>>;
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

  /** `sharpness` is how many pixels a picture has for one of the window. */
  static async open(
    address: string,
    size = { width: 1280, height: 720 },
    sharpness = 1,
    { hasCard = false, pace, memory }: Visit = {},
  ): Promise<Player> {
    browser.running ??= launch();
    const context = await (await browser.running).newContext({ viewport: size, deviceScaleFactor: sharpness });
    // Functions that are sent to the page may call it: the transpiler keeps their names that way.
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

  /** Ends the browser with everybody in it. */
  static async closeAll(): Promise<void> {
    await (await browser.running)?.close();
    browser.running = null;
  }

  /** Where it shows right now, if it does. */
  async finds(wanted: Sight): Promise<Found | null> {
    return this.page.evaluate((sight) => window.finds(sight), wanted);
  }

  private async nextFrame(): Promise<void> {
    await this.page.evaluate(() => new Promise(requestAnimationFrame));
  }

  /** Looks until there is something, or until the page has long had nothing to do and there still isn't. */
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

  /** Waits until it shows, and tells where. A toast counts also when it has come and gone since the last press. */
  sees(wanted: Sight, patience?: number): Promise<Found> {
    const look = () => this.page.evaluate((sight) => window.findsOrRecalls(sight), wanted);
    return this.until(look, `${JSON.stringify(wanted)} never came up`, patience);
  }

  async seesNo(wanted: Sight): Promise<void> {
    await this.until(async () => !(await this.finds(wanted)), `${JSON.stringify(wanted)} never went away`);
  }

  /** Where it comes to rest. */
  async standsStill(wanted: Sight): Promise<Found> {
    const look = () => this.until(() => this.finds(wanted), `${JSON.stringify(wanted)} never came up`);
    let last = await look();
    return this.until(
      async () => {
        await this.nextFrame();
        const now = await look();
        const rests = now.x === last.x && now.y === last.y;
        last = now;
        return rests ? now : null;
      },
      `${JSON.stringify(wanted)} never stood still`,
    );
  }

  clicks(wanted: Sight): Promise<void> {
    return this.clicksAt(() => this.standsStill(wanted), JSON.stringify(wanted));
  }

  /** Again when the press didn't reach the place. A hasty second one there would count as a double click. */
  async clicksAt(place: () => Promise<{ x: number; y: number }>, name: string): Promise<void> {
    const press = async () => {
      const { x, y } = await place();
      const last = await this.page.evaluate(() => window.lastPress);
      if (last && Math.hypot(x - last.x, y - last.y) < THUMB) await wait(DOUBLE_CLICK);
      await this.seesNo({ kind: 'WaittingLayer' });
      await this.page.mouse.click(x, y);
      // A press that leads to another page has reached its aim.
      return !(await this.page.evaluate(() => window.pressWasLost).catch(() => false));
    };
    await this.until(press, `${name} can't be pressed`);
  }

  /** Into a field whose text is replaced, or where the caret stands. */
  async types(text: string, field?: Sight): Promise<void> {
    if (field) {
      await this.clicks(field);
      await this.page.keyboard.press('Control+A');
    }
    await this.page.keyboard.type(text);
  }

  /** A picture of what shows now, or of a part of it. */
  takesPicture(options: PageScreenshotOptions = {}): Promise<Buffer> {
    return this.page.screenshot({ ...options, style: 'canvas { opacity: 1 !important }' });
  }

  /** Keeps a picture for whoever wants to look at the journey. */
  async keeps(name: string): Promise<string> {
    const path = `${PICTURES}/${name}.png`;
    await this.takesPicture({ path });
    return path;
  }

  async close(): Promise<void> {
    await this.context.close();
  }
}
