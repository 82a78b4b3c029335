/** Text with several styles and pictures, given as markup or as a list of runs. */
import { loader } from '../loader/loader';
import { type MarkupPiece, parseMarkup } from './markup';
import { Text, type TextProperties } from './Text';
import type { PlacedImage, TextPiece } from './textLayout';

/** A piece of a paragraph in one style. Missing properties are those of the whole text. */
export interface StyledRun {
  text: string;
  color?: string;
  size?: number;
}

export class RichText extends Text {
  // These fields have no initial values, which would overwrite what the base constructor sets when it lays out the
  // text.
  private runs: readonly (readonly StyledRun[])[] | null | undefined;
  /** Number of the last drawing of pictures; undefined while there were none. */
  private drawing: number | undefined;

  /** Shows runs instead of markup, until `text` is set again. */
  setRuns(paragraphs: readonly (readonly StyledRun[])[]): this {
    this.runs = paragraphs;
    this.look = { ...this.look, text: paragraphs.map((runs) => runs.map(({ text }) => text).join('')).join('\n') };
    this.changed();
    return this;
  }

  override set(properties: Partial<TextProperties>): this {
    if (!this.runs || properties.text === undefined) return super.set(properties);
    this.runs = null;
    this.look = { ...this.look, ...properties };
    this.changed();
    return this;
  }

  protected override paragraphs(): TextPiece[][] {
    const base = this.style();
    if (!this.runs) {
      return parseMarkup(this.look.text, base).map((pieces) => pieces.map((piece) => this.sized(piece)));
    }
    return this.runs.map((runs) =>
      runs.map(({ text, color = base.color, size = base.size }) => ({ text, style: { ...base, color, size } })),
    );
  }

  /** Gives a picture without a set size its natural one. Until it has loaded, it takes no space. */
  private sized(piece: MarkupPiece): TextPiece {
    if ('text' in piece) return piece;
    const { src, width, height } = piece;
    if (width !== null && height !== null) return { image: src, width, height };
    const picture = loader.getRes<{ width: number; height: number }>(src);
    if (!picture && src) loader.withImage(src, (loaded) => loaded && this.shows(src) && this.changed());
    const natural = picture ?? { width: 0, height: 0 };
    return { image: src, width: width ?? natural.width, height: height ?? natural.height };
  }

  private shows(address: string): boolean {
    return !this.destroyed && !this.runs && this.look.text.includes(address);
  }

  protected override showImages(images: readonly PlacedImage[], dx: number, dy: number): void {
    if (!images.length && !this.drawing) return;
    const drawing = (this.drawing ?? 0) + 1;
    this.drawing = drawing;
    this.graphics.clear();
    for (const { address, x, y, width, height } of images) {
      loader.withImage(address, (picture) => {
        // The text may have changed while the picture was loading.
        if (this.drawing === drawing) this.graphics.drawImage(picture, x + dx, y + dy, width, height);
      });
    }
  }
}
