/**
 * Every file that the game reads, by its address: one transfer for all who ask, one cached value, one notice of a
 * failure. The caller is told on a later frame, never inside the call.
 */
import { Texture } from '../display/Texture';
import { host } from '../host/host';
import { guarded } from '../host/report';
import { renderer } from '../render/Renderer';
import { requestFrame } from '../time/frames';
import { Atlas, type AtlasFile, type AtlasInfo, pathPrefix, sheetAddress, sheetFile } from './atlas';
import { type FileForm, type FileType, FORMS, fetchFile, typeOf } from './files';
import { addFace } from './fonts';

export type { FileType } from './files';

/** A face that has not come by then is given up, so that nobody waits for it for ever. */
const LONGEST_FONT_WAIT = 10_000;

interface Waiting {
  done(content: unknown): void;
  /** Told when the load is cancelled. */
  dropped?(): void;
}

type Transfer = Waiting[];

interface Picture {
  width: number;
  height: number;
  /** Number of the file's pixels that make one on the stage. */
  scale?: number;
}

function textureOf(picture: Picture): Texture {
  const texture = renderer.texture(picture);
  const { source, partWidth, partHeight } = texture;
  return picture.scale ? new Texture(source, 0, 0, partWidth, partHeight, null, picture.scale) : texture;
}

class Loader {
  /** Reads one file; a test puts its own files in its place. */
  readFile: (address: string, form: FileForm) => Promise<unknown> = fetchFile;

  private readonly cache = new Map<string, unknown>();
  /** Pictures of the loaded atlases by their paths. */
  private readonly packed = new Map<string, Texture>();
  private readonly transfers = new Map<string, Transfer>();
  private readonly errorHandlers: ((address: string) => void)[] = [];
  /** Files whose failure stands in the page's log already. */
  private readonly noticed = new Set<string>();
  private readonly aliases = new Map<string, string>();
  private versions: Readonly<Record<string, string>> = {};
  private atlasInfo: AtlasInfo = {};
  /** Path of a picture to the atlas that holds it. */
  private atlasOf = new Map<string, string>();

  /** True while something is on its way. */
  get busy(): boolean {
    return this.transfers.size > 0;
  }

  /**
   * Loads one file or many. `done` runs once, on a later frame, when all have ended, failures included: with the
   * content of a single file, null when it failed.
   */
  load<T = unknown>(address: string, done?: (content: T | null) => void, type?: FileType): void;
  load(addresses: readonly string[], done?: () => void, type?: FileType): void;
  load(wanted: string | readonly string[], done: (content?: never) => void = () => {}, type?: FileType): void {
    if (typeof wanted === 'string') return this.ask(wanted, { done }, type);
    const addresses = new Set(wanted);
    let left = addresses.size;
    if (!left) return requestFrame(() => done());
    const ended = () => {
      left -= 1;
      if (!left) done();
    };
    for (const address of addresses) this.ask(address, { done: ended, dropped: () => requestFrame(ended) }, type);
  }

  /** Gives a picture at once when it is cached, else when it has come; null when there is none. */
  withImage(address: string, use: (texture: Texture | null) => void): void {
    const known = this.getRes(address);
    if (known instanceof Texture || !address) return use(known as Texture | null);
    this.load(address, (content) => use(content instanceof Texture ? content : null), 'image');
  }

  /** The cached value, the same object every time: copy it before you change it. Null when nothing is cached. */
  getRes<T = unknown>(address: string): T | null {
    const plain = this.aliases.get(address) ?? address;
    return ((this.cache.get(plain) ?? this.packed.get(plain)) as T | undefined) ?? null;
  }

  /** Forgets a file. A picture that is still shown keeps its memory until the last node lets go of it. */
  clearRes(address: string): void {
    const content = this.cache.get(address);
    this.cache.delete(address);
    if (content instanceof Texture) content.source.release();
    if (!(content instanceof Atlas)) return;
    content.sheet.source.release();
    for (const name of content.pictures.keys()) this.packed.delete(pathPrefix(address, this.atlasInfo) + name);
    this.clearRes(sheetAddress(address));
  }

  /** Drops the loads of an address that are still going on; nobody is told their content. */
  cancel(address: string): void {
    const transfer = this.transfers.get(address);
    this.transfers.delete(address);
    for (const waiting of transfer ?? []) waiting.dropped?.();
  }

  /** The addresses of everything that is cached now. */
  addresses(): string[] {
    return [...this.cache.keys()];
  }

  /** Runs once for each file that fails, before those who asked for it are told. */
  onError(handler: (address: string) => void): void {
    this.errorHandlers.push(handler);
  }

  /** Gives a file a second name: "ui://common/arrow" for the picture of a package. */
  alias(name: string, address: string): void {
    this.aliases.set(name, address);
  }

  /** From then on each file is read under the name that the manifest gives it (path to path with a version). */
  enableVersion(manifest: string, done?: () => void): void {
    this.load<Record<string, string>>(manifest, (table) => {
      this.versions = table ?? {};
      done?.();
    });
  }

  /** Tells which pictures lie in which atlas, so that asking for one loads the atlas. */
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

  /** `done` runs when the face can be used, or when it has failed or taken too long. */
  loadFont(family: string, address: string, done?: () => void): void {
    let finish = () => {
      finish = () => {};
      host.cancel(limit);
      done?.();
    };
    const limit = host.after(LONGEST_FONT_WAIT, () => finish());
    this.load<ArrayBuffer>(
      address,
      (file) => {
        // The page keeps the face; the file itself is of no more use.
        this.clearRes(address);
        if (!file) return finish();
        addFace(family, file)
          .catch((error) => this.failed(address, error))
          .then(() => requestFrame(() => finish()));
      },
      'font',
    );
  }

  /** `file` is where the content lies when that is not its address. */
  private ask(name: string, waiting: Waiting, type?: FileType, file?: string): void {
    const address = this.aliases.get(name) ?? name;
    const running = this.transfers.get(address);
    if (running) {
      running.push(waiting);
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

  /** Gives undefined when this file needs another one that is missing; the failure of that one has been told. */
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
      // Cancelled meanwhile.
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
    if (content instanceof Texture) content.source.retain();
    if (!(content instanceof Atlas)) return;
    content.sheet.source.retain();
    const prefix = pathPrefix(address, this.atlasInfo);
    for (const [name, picture] of content.pictures) this.packed.set(prefix + name, picture);
  }

  private failed(address: string, error: unknown): void {
    // Without a page there are no files but those of a test, and nobody to read the notice.
    if (typeof document !== 'undefined' && !this.noticed.has(address)) {
      this.noticed.add(address);
      console.warn(`${address} could not be loaded: ${error instanceof Error ? error.message : error}`);
    }
    for (const handler of this.errorHandlers) guarded(() => handler(address));
  }
}

export const loader = new Loader();
