/** Pictures in memory, and parts of them. The memory is freed when neither a cache nor a node uses it any more. */

/** Sources that nothing used when they were last let go. */
const idle = new Set<TextureSource>();

export class TextureSource {
  private uses = 0;

  /** `native` is the renderer's own form of the picture; `free` gives its memory back. */
  constructor(
    readonly native: unknown,
    readonly width: number,
    readonly height: number,
    readonly free: () => void = () => {},
  ) {}

  get used(): boolean {
    return this.uses > 0;
  }

  retain(): void {
    this.uses += 1;
  }

  release(): void {
    this.uses -= 1;
    if (!this.used) idle.add(this);
  }
}

/** Frees what is still unused: once a frame, so that a picture that changes hands within one stays. */
export function freeIdleTextures(): void {
  for (const source of idle) if (!source.used) source.free();
  idle.clear();
}

/** Where a packed picture lay in its original, whose empty border was cut away. */
export interface Trim {
  offsetX: number;
  offsetY: number;
  sourceWidth: number;
  sourceHeight: number;
}

export class Texture {
  /** The renderer's own form of this part, made when it is first drawn. */
  native: unknown;

  constructor(
    readonly source: TextureSource,
    readonly x = 0,
    readonly y = 0,
    readonly partWidth = source.width,
    readonly partHeight = source.height,
    readonly trim: Trim | null = null,
  ) {}

  get width(): number {
    return this.trim?.sourceWidth ?? this.partWidth;
  }

  get height(): number {
    return this.trim?.sourceHeight ?? this.partHeight;
  }

  /** A part of this picture; fractions are allowed, what lies outside is cut off. */
  part(x: number, y: number, width: number, height: number): Texture {
    const left = Math.min(Math.max(x, 0), this.partWidth);
    const top = Math.min(Math.max(y, 0), this.partHeight);
    const right = Math.min(Math.max(x + width, left), this.partWidth);
    const bottom = Math.min(Math.max(y + height, top), this.partHeight);
    return new Texture(this.source, this.x + left, this.y + top, right - left, bottom - top);
  }
}
