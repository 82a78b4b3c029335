/** Colour matrix filter that also works on a plain canvas. */
import { ColorMatrixFilter } from 'pixi.js';

/** Number of SVG filters that stay in the page: more than one frame needs. */
const KEPT = 64;

/** Filters in the page by their matrices, the one that was used last at the end. */
const filters = new Map<string, Element>();
let made = 0;
let shelf: SVGElement | null = null;

function openShelf(): SVGElement {
  const svg = document.createElementNS('http://www.w3.org/2000/svg', 'svg');
  svg.style.cssText = 'position: fixed; width: 0; height: 0';
  document.body.append(svg);
  return svg;
}

/**
 * Gives the id of an SVG filter in the page. A canvas could also take one from a `data:` address. But Firefox has to
 * load that, and draws without the filter until then: a screen that darkens step by step would stay bright.
 */
function filterInPage(matrix: string): string {
  shelf ??= openShelf();
  let filter = filters.get(matrix);
  if (!filter) {
    const content = `<feColorMatrix values="${matrix}"/>`;
    const look = `id="colors-${made++}" color-interpolation-filters="sRGB"`;
    shelf.insertAdjacentHTML('beforeend', `<filter ${look}>${content}</filter>`);
    filter = shelf.lastElementChild!;
  }
  filters.delete(matrix);
  filters.set(matrix, filter);
  for (const [oldest, element] of filters) {
    if (filters.size <= KEPT) break;
    filters.delete(oldest);
    element.remove();
  }
  return filter.id;
}

export class ColorFilter extends ColorMatrixFilter {
  constructor() {
    super({ resolution: 'inherit', antialias: 'inherit' });
  }

  /** The same matrix as an SVG filter, which a plain canvas understands. */
  getCanvasFilterString(): string {
    return `url("#${filterInPage(this.matrix.join(' '))}")`;
  }
}
