/** Widgets that show the theme's own pictures. */
import { loader } from '../loader/loader';
import { Image } from '../widgets/Image';
import { type GlyphName, type PartName, partAddress, parts, STATE_GAP } from './parts';

/** Loads the theme's pictures; from then on every widget knows its size at once. */
export function loadTheme(done: () => void): void {
  loader.load(['theme/parts.atlas', 'theme/paper.png', 'theme/clouds.png', 'theme/wash.png'], done);
}

/** Gives a picture, or a widget that is one, the look of a part. */
export function dressed<T extends Image>(widget: T, name: PartName, state = 0): T {
  const { states = 1, grid = null } = parts[name];
  widget.sizeGrid = grid;
  widget.states = states;
  widget.stateGap = STATE_GAP;
  widget.state = state;
  widget.skin = partAddress(name);
  return widget;
}

export const part = (name: PartName, state = 0): Image => dressed(new Image(), name, state);

export const glyph = (name: GlyphName): Image => new Image(partAddress(name));
