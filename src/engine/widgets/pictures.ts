/** Widgets that show pictures of the theme. */
import { loader } from '../loader/loader';
import { type GlyphName, type PartName, partAddress, parts, STATE_GAP } from '../theme/parts';
import { Image } from './Image';

/** Loads the pictures of the theme. After that, every widget knows its size at once. */
export function loadTheme(done: () => void): void {
  loader.load(['theme/parts.atlas', 'theme/paper.png', 'theme/clouds.png', 'theme/wash.png'], done);
}

/** Shows a part of the theme in a picture or picture-like widget. */
export function showPart<T extends Image>(widget: T, name: PartName, state = 0): T {
  const { states = 1, grid = null } = parts[name];
  widget.sizeGrid = grid;
  widget.states = states;
  widget.stateGap = STATE_GAP;
  widget.state = state;
  widget.skin = partAddress(name);
  return widget;
}

export const part = (name: PartName, state = 0): Image => showPart(new Image(), name, state);

export const glyph = (name: GlyphName): Image => new Image(partAddress(name));
