/** Pictures in memory, and parts of them. The memory is freed when neither a cache nor a node uses it any more. */
import { clamp } from '../base/num';

/** Sources that their last user has released. They are freed once a frame, unless somebody uses them again. */
const idle = new Set<TextureSource>();
/** Grows whenever a picture is made or taken off a node. */
let turn = 0;

export class TextureSource {
  /** The higher, the later this picture was made or last taken off a node. */
  lastTurn = ++turn;
  private uses = 0;

  /** `native` is the renderer's own form of the picture; `free` releases its memory. */
  constructor(
    readonly native: unknown,
    readonly width: number,
    readonly height: number,
    readonly free: () => void = () => {},
  ) {}

  get used(): boolean {
    return this.uses > 0;
  }

  /** For a picture in the loader's cache: true while no node shows it. */
  get usedOnce(): boolean {
    return this.uses === 1;
  }

  retain(): void {
    this.uses += 1;
  }

  release(): void {
    this.uses -= 1;
    this.lastTurn = ++turn;
    if (!this.used) idle.add(this);
  }
}

/** Frees unused pictures. Runs once a frame, so that a picture passed from one node to another within a frame stays. */
export function freeIdleTextures(): void {
  for (const source of idle) if (!source.used) source.free();
  idle.clear();
}

/** Position of a packed picture in its original. Packing cuts off the empty border. */
export interface Trim {
  offsetX: number;
  offsetY: number;
  sourceWidth: number;
  sourceHeight: number;
}

export class Texture {
  /** The renderer's own form of this part, created when it is first drawn. */
  native: unknown;

  constructor(
    readonly source: TextureSource,
    readonly x = 0,
    readonly y = 0,
    readonly partWidth = source.width,
    readonly partHeight = source.height,
    readonly trim: Trim | null = null,
    /** Picture pixels per stage pixel: 2 for pictures that stay sharp on high-resolution screens. */
    readonly scale = 1,
  ) {}

  get width(): number {
    return (this.trim?.sourceWidth ?? this.partWidth) / this.scale;
  }

  get height(): number {
    return (this.trim?.sourceHeight ?? this.partHeight) / this.scale;
  }

  /** A part of this picture. Fractions are allowed; what lies outside the picture is cut off. */
  part(x: number, y: number, width: number, height: number): Texture {
    const { scale } = this;
    const { offsetX, offsetY } = this.trim ?? { offsetX: 0, offsetY: 0 };
    const left = clamp(x, 0, this.width) * scale;
    const top = clamp(y, 0, this.height) * scale;
    const right = clamp((x + width) * scale, left, this.width * scale);
    const bottom = clamp((y + height) * scale, top, this.height * scale);
    // The empty border of a packed picture is not stored, so only the rest can be cut.
    const packedLeft = clamp(left - offsetX, 0, this.partWidth);
    const packedTop = clamp(top - offsetY, 0, this.partHeight);
    const packedWidth = clamp(right - offsetX, packedLeft, this.partWidth) - packedLeft;
    const packedHeight = clamp(bottom - offsetY, packedTop, this.partHeight) - packedTop;
    const trim = this.trim && {
      offsetX: packedLeft + offsetX - left,
      offsetY: packedTop + offsetY - top,
      sourceWidth: right - left,
      sourceHeight: bottom - top,
    };
    return new Texture(this.source, this.x + packedLeft, this.y + packedTop, packedWidth, packedHeight, trim, scale);
  }
}
