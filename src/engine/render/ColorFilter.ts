/** Colour matrix filter that also works on a plain canvas. */
import { ColorMatrixFilter } from 'pixi.js';

export class ColorFilter extends ColorMatrixFilter {
  constructor() {
    super({ resolution: 'inherit', antialias: 'inherit' });
  }

  /** The same matrix as an SVG filter, which a plain canvas understands. */
  getCanvasFilterString(): string {
    const colors = `<feColorMatrix values="${this.matrix.join(' ')}"/>`;
    const filter = `<filter id="colors" color-interpolation-filters="sRGB">${colors}</filter>`;
    const picture = encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg">${filter}</svg>`);
    return `url("data:image/svg+xml,${picture}#colors")`;
  }
}
