/**
 * Loads and caches files by address. Requests for the same file share one transfer, and a failure is logged once.
 * Callbacks always run on a later frame, never inside the call.
 */

import { renderer } from '../display/Renderer';
import { Texture } from '../display/Texture';
import { host } from '../host/host';
import { guarded } from '../host/report';
import { requestFrame } from '../time/frames';
import { Atlas, type AtlasFile, type AtlasInfo, pathPrefix, sheetAddress, sheetFile } from './atlas';
import { type FileForm, type FileType, FORMS, fetchFile, typeOf } from './files';
import { addFace, comingFaces } from './fonts';

export type { FileType } from './files';

/**
 * Bytes of pictures that stay in memory though nobody shows them. Those of a map fit in, so that it is there again right
 * after a battle.
 */
const MOST_UNSHOWN = 160 * 2 ** 20;
/** After this time, callers stop waiting for a font and go on without it. */
const LONGEST_FONT_WAIT = 5000;

interface Waiting {
  done(content: unknown): void;
  /** Runs when the load is cancelled. */
  dropped?(): void;
}

type Transfer = Waiting[];

interface Picture {
  width: number;
  height: number;
  /** Pixels of the file per stage pixel. */
  scale?: number;
}

function textureOf(picture: Picture): Texture {
  const texture = renderer.texture(picture);
  const { source, partWidth, partHeight } = texture;
  return picture.scale ? new Texture(source, 0, 0, partWidth, partHeight, null, picture.scale) : texture;
}

class Loader {
  /** Reads one file. The page and tests replace it. */
  readFile: (address: string, form: FileForm) => Promise<unknown> = fetchFile;

  private readonly cache = new Map<string, unknown>();
  /** True when a picture has come since the last `freeUnshown`. */
  private hasNewPictures = false;
  /** Pictures of the loaded atlases, by path. */
  private readonly packed = new Map<string, Texture>();
  private readonly transfers = new Map<string, Transfer>();
  private readonly errorHandlers: ((address: string) => void)[] = [];
  /** Files whose failure has been logged. */
  private readonly noticed = new Set<string>();
  private readonly aliases = new Map<string, string>();
  private versions: Readonly<Record<string, string>> = {};
  private sizes: Readonly<Record<string, readonly [width: number, height: number]>> = {};
  private atlasInfo: AtlasInfo = {};
  /** Atlas of each packed picture, by the picture's path. */
  private atlasOf = new Map<string, string>();

  /** True while any file is loading. */
  get busy(): boolean {
    return this.transfers.size > 0;
  }

  /**
   * Loads one file or several. `done` runs once, on a later frame, when all of them have loaded or failed. For a single
   * file it gets the content, or null after a failure.
   */
  load<T = unknown>(address: string, done?: (content: T | null) => void, type?: FileType): void;
  load(addresses: readonly string[], done?: () => void, type?: FileType): void;
  load(wanted: string | readonly string[], done: (content?: never) => void = () => {}, type?: FileType): void {
    if (typeof wanted === 'string') return this.ask(wanted, { done }, type);
    const addresses = new Set(wanted);
    let remaining = addresses.size;
    if (!remaining) return requestFrame(() => done());
    const ended = () => {
      remaining -= 1;
      if (!remaining) done();
    };
    for (const address of addresses) this.ask(address, { done: ended, dropped: () => requestFrame(ended) }, type);
  }

  /** `done` runs on a later frame, as soon as nothing is loading. */
  whenIdle(done: () => void): void {
    requestFrame(() => (this.busy ? this.whenIdle(done) : done()));
  }

  /** Loads files that will be needed soon, one after another and each only when nothing else is loading. */
  loadAhead([next, ...others]: readonly string[]): void {
    if (next) this.whenIdle(() => this.load(next, () => this.loadAhead(others)));
  }

  /** Passes a picture to `use`: at once when it is cached, else after loading; null when it can't be loaded. */
  withImage(address: string, use: (texture: Texture | null) => void): void {
    const cached = this.getRes(address);
    if (cached instanceof Texture || !address) return use(cached as Texture | null);
    this.load(address, (content) => use(content instanceof Texture ? content : null), 'image');
  }

  /** The cached content, or null. Every caller gets the same object: copy it before changing it. */
  getRes<T = unknown>(address: string): T | null {
    const realAddress = this.aliases.get(address) ?? address;
    return ((this.cache.get(realAddress) ?? this.packed.get(realAddress)) as T | undefined) ?? null;
  }

  /** Removes a file from the cache. A picture that is still shown stays in memory until the last node releases it. */
  clearRes(address: string): void {
    const content = this.cache.get(address);
    this.cache.delete(address);
    if (content instanceof Texture) content.source.release();
    if (!(content instanceof Atlas)) return;
    content.sheet.source.release();
    for (const name of content.pictures.keys()) this.packed.delete(pathPrefix(address, this.atlasInfo) + name);
    this.clearRes(sheetAddress(address));
  }

  /**
   * Frees the pictures that nobody has shown for the longest time, if they take too much memory: phones close such a
   * page. Not to be called while a scene still waits for its pictures.
   */
  freeUnshown(): void {
    if (!this.hasNewPictures) return;
    this.hasNewPictures = false;
    const unshown = [...this.cache].filter(
      (entry): entry is [string, Texture] => entry[1] instanceof Texture && entry[1].source.usedOnce,
    );
    unshown.sort(([, first], [, second]) => second.source.lastTurn - first.source.lastTurn);
    let bytes = 0;
    for (const [address, { source }] of unshown) {
      bytes += source.width * source.height * 4;
      if (bytes > MOST_UNSHOWN) this.clearRes(address);
    }
  }

  /** Cancels the loads of an address. Callbacks for this file alone never run. */
  cancel(address: string): void {
    const transfer = this.transfers.get(address);
    this.transfers.delete(address);
    for (const waiting of transfer ?? []) waiting.dropped?.();
  }

  /** Addresses of all cached files. */
  addresses(): string[] {
    return [...this.cache.keys()];
  }

  /** The handler runs once for each failed file, before the callbacks of those who have requested it. */
  onError(handler: (address: string) => void): void {
    this.errorHandlers.push(handler);
  }

  /** Gives a file a second address, such as "ui://common/arrow" for the picture of a package. */
  alias(name: string, address: string): void {
    this.aliases.set(name, address);
  }

  /** Loads a manifest that maps paths to versioned paths, from which files are read from then on. */
  enableVersion(manifest: string, done?: () => void): void {
    this.load<Record<string, string>>(manifest, (table) => {
      this.versions = table ?? {};
      done?.();
    });
  }

  /** Loads the list of the pictures' sizes. From then on, pages have their shape before all pictures have come. */
  enableSizes(address: string): void {
    this.load<Loader['sizes']>(address, (sizes) => {
      this.sizes = sizes ?? {};
    });
  }

  /** Width and height at which a picture is shown, if the list has them. */
  sizeOf(address: string): readonly [width: number, height: number] | undefined {
    return this.sizes[address];
  }

  /** Loads the list of atlases and their pictures. From then on, requesting a picture loads its atlas. */
  enableAtlasInfo(address: string, done?: () => void): void {
    this.load<AtlasInfo>(address, (info) => {
      this.atlasInfo = info ?? {};
      this.atlasOf = new Map(
        Object.entries(this.atlasInfo).flatMap(([atlas, { frames }]) =>
          (frames ?? []).map((name) => [pathPrefix(atlas, this.atlasInfo) + name, atlas] as const),
        ),
      );
      done?.();
    });
  }

  /** `done` runs when the font can be used, has failed or has taken too long. */
  loadFont(family: string, address: string, done?: () => void): void {
    let finish = () => {
      finish = () => {};
      host.cancel(limit);
      done?.();
    };
    const limit = host.after(LONGEST_FONT_WAIT, () => finish());
    comingFaces.add(family);
    this.load<ArrayBuffer>(
      address,
      async (file) => {
        // The browser keeps the font, so the cached file is no longer needed.
        this.clearRes(address);
        if (file) await addFace(family, file).catch((error) => this.failed(address, error));
        comingFaces.delete(family);
        requestFrame(() => finish());
      },
      'font',
    );
  }

  /**
   * Adds a callback to the running transfer of a file, or starts one. `file` is the address of the content if it
   * differs.
   */
  private ask(name: string, waiting: Waiting, type?: FileType, file?: string): void {
    const address = this.aliases.get(name) ?? name;
    const current = this.transfers.get(address);
    if (current) {
      current.push(waiting);
      return;
    }
    const transfer: Transfer = [waiting];
    this.transfers.set(address, transfer);
    if (this.cache.has(address) || this.packed.has(address)) return this.end(address, transfer, this.getRes(address));
    this.read(address, type ?? typeOf(address), file ?? address).then(
      (content) => this.end(address, transfer, content),
      (error) => this.end(address, transfer, undefined, error),
    );
  }

  /** Gives undefined when another file that this one needs is missing: that failure has already been reported. */
  private async read(address: string, type: FileType, file: string): Promise<unknown> {
    const atlas = this.atlasOf.get(address);
    if (atlas) {
      if (!(await this.wait(atlas, 'atlas'))) return undefined;
      const picture = this.packed.get(address);
      if (!picture) throw new Error(`${atlas} holds no such picture`);
      return picture;
    }
    const content = await this.readFile(this.versions[file] ?? file, FORMS[type]);
    if (type === 'image') return textureOf(content as Picture);
    if (type === 'json' || type === 'skeleton') return JSON.parse(content as string);
    return type === 'atlas' ? this.readAtlas(address, JSON.parse(content as string)) : content;
  }

  private async readAtlas(address: string, file: AtlasFile): Promise<Atlas | undefined> {
    const sheet = await this.wait(sheetAddress(address), 'image', sheetFile(address, file));
    return sheet instanceof Texture ? new Atlas(file, sheet) : undefined;
  }

  private wait(address: string, type: FileType, file?: string): Promise<unknown> {
    return new Promise((done) => this.ask(address, { done, dropped: () => done(null) }, type, file));
  }

  private end(address: string, transfer: Transfer, content: unknown, error?: unknown): void {
    requestFrame(() => {
      // The load was cancelled in the meantime.
      if (this.transfers.get(address) !== transfer) return;
      this.transfers.delete(address);
      if (error) this.failed(address, error);
      else if (content !== undefined) this.keep(address, content);
      for (const { done } of transfer) guarded(() => done(content ?? null));
    });
  }

  private keep(address: string, content: unknown): void {
    if (this.cache.has(address) || this.packed.has(address)) return;
    this.cache.set(address, content);
    if (content instanceof Texture) {
      content.source.retain();
      this.hasNewPictures = true;
    }
    if (!(content instanceof Atlas)) return;
    content.sheet.source.retain();
    const prefix = pathPrefix(address, this.atlasInfo);
    for (const [name, picture] of content.pictures) this.packed.set(prefix + name, picture);
  }

  private failed(address: string, error: unknown): void {
    // Without a browser only tests load files, and nobody reads the log.
    if (typeof document !== 'undefined' && !this.noticed.has(address)) {
      this.noticed.add(address);
      console.warn(`${address} could not be loaded: ${error instanceof Error ? error.message : error}`);
    }
    for (const handler of this.errorHandlers) guarded(() => handler(address));
  }
}

export const loader = new Loader();
