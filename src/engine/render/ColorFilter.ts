/** Colours a part of the tree by a matrix of four rows of five numbers, also where a plain canvas draws it. */
import { ColorMatrixFilter } from 'pixi.js';

export class ColorFilter extends ColorMatrixFilter {
  constructor() {
    super({ resolution: 'inherit', antialias: 'inherit' });
  }

  /** Gives the plain canvas the same matrix in the browser's own words. */
  getCanvasFilterString(): string {
    const colors = `<feColorMatrix values="${this.matrix.join(' ')}"/>`;
    const filter = `<filter id="colors" color-interpolation-filters="sRGB">${colors}</filter>`;
    const picture = encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg">${filter}</svg>`);
    return `url("data:image/svg+xml,${picture}#colors")`;
  }
}
