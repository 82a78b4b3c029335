/** Draws the node tree with PixiJS. */
// Some hosts forbid pages to run code that was made from a text. With this, PixiJS does without.
import 'pixi.js/unsafe-eval';
import { autoDetectRenderer, canvasUtils, type Renderer as PixiWebRenderer, type WebGLRenderer } from 'pixi.js';
import type { Drawn, Font, Placed, Renderer } from '../display/Renderer';
import { freeIdleTextures, Texture } from '../display/Texture';
import { CachedPicture } from './CachedPicture';
import { PixiDrawn } from './PixiDrawn';
import { imageOf, sourceOf } from './pixiTexture';
import { patchCanvasRenderer } from './plainCanvas';
import { cssFont, plainLetters } from './textPainter';
import { drawVectors } from './vectors';
import { preferredBackend } from './webgl';

/** Pixels up to this opacity, out of 255, count as empty. */
const FAINT = 40;

export class PixiRenderer implements Renderer {
  private resolution = 1;
  private web: PixiWebRenderer | null = null;
  private readonly pen = document.createElement('canvas').getContext('2d')!;
  private readonly widths = new Map<string, Map<string, number>>();

  /** Opens the graphics context. Nodes can be created before that. */
  async open(
    canvas: HTMLCanvasElement,
    width: number,
    height: number,
    resolution: number,
    preference = preferredBackend(),
  ): Promise<void> {
    this.resolution = resolution;
    // PixiJS would find out by reading a pixel. Where the browser forbids that, coloured patterns got stripes.
    canvasUtils.canUseMultiply = true;
    this.web = await autoDetectRenderer({
      canvas,
      width,
      height,
      resolution,
      preference,
      antialias: true,
      backgroundColor: 0x000000,
    });
    patchCanvasRenderer(this.web);
    // Phones take the graphics card away from pages in the background. PixiJS restores only pictures that were loaded.
    canvas.addEventListener('webglcontextrestored', () => CachedPicture.forgetAll());
  }

  /** `resolution` is the number of canvas pixels per stage pixel. */
  resize(width: number, height: number, resolution: number): void {
    if (resolution !== this.resolution) PixiDrawn.repaintAll();
    this.resolution = resolution;
    this.web?.resize(width, height, resolution);
  }

  /** Number of pictures in graphics memory. */
  get pictureCount(): number {
    return (this.web as WebGLRenderer | null)?.texture.managedTextures?.filter(Boolean).length ?? 0;
  }

  create(owner: Placed): Drawn {
    return new PixiDrawn(owner);
  }

  texture(image: { width: number; height: number }): Texture {
    return new Texture(sourceOf(image as ImageBitmap));
  }

  emptyTop({ source, x, y, partWidth, partHeight, trim, scale }: Texture): number {
    const [width, height] = [Math.floor(partWidth), Math.floor(partHeight)];
    if (!width || !height) return 0;
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    const pen = canvas.getContext('2d', { willReadFrequently: true })!;
    pen.drawImage(imageOf(source), x, y, width, height, 0, 0, width, height);
    const { data } = pen.getImageData(0, 0, width, height);
    const first = data.findIndex((value, index) => index % 4 === 3 && value > FAINT);
    const rows = first < 0 ? height : Math.floor(first / 4 / width);
    return ((trim?.offsetY ?? 0) + rows) / scale;
  }

  charWidth(char: string, font: Font): number {
    const face = font.bold ? `bold ${font.face}` : font.face;
    const widths = this.widths.get(face) ?? new Map<string, number>();
    this.widths.set(face, widths);
    let width = widths.get(char);
    if (width === undefined) {
      // Widths are proportional to the font size, so one measurement at a large size is enough.
      this.pen.font = cssFont({ ...font, size: 100 });
      plainLetters(this.pen);
      width = this.pen.measureText(char).width / 100;
      widths.set(char, width);
    }
    return width * font.size;
  }

  fontsChanged(): void {
    this.widths.clear();
    PixiDrawn.repaintAll();
  }

  draw(top: Drawn): void {
    if (!this.web) return;
    const { view } = top as PixiDrawn;
    PixiDrawn.markOutdated(view);
    drawVectors(this.resolution);
    PixiDrawn.paintTexts(this.resolution);
    CachedPicture.updateAll(this.web, view, this.resolution);
    this.web.render(view);
    freeIdleTextures();
  }
}
