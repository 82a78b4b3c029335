/** Gives each part of the interface its drawing. */
import { type GlyphName, type PartName, parts, STATE_GAP } from '../../../src/engine/theme/parts';
import { theme } from '../../../src/engine/theme/theme';
import type { OutlineName } from '../emblems/outlines';
import * as controls from './controls';
import { frame } from './frames';
import * as items from './items';
import { group, inside, type Shape } from './shapes';

type Drawing = (size: readonly [width: number, height: number], state: number) => Shape[];

const { lacquer, goldLight } = theme.color;

const drawings: Record<PartName, Drawing> = {
  frame: (size) => frame(size, lacquer, 2),
  frameSlim: (size) => frame(size, lacquer, 1),
  button: controls.lacquerButton,
  buttonMedium: controls.lacquerButton,
  buttonPlain: controls.lacquerPlainButton,
  primary: controls.sealButton,
  primaryMedium: controls.sealButton,
  primaryPlain: controls.sealPlainButton,
  close: controls.closeButton,
  add: controls.addButton,
  minus: controls.signButton('M20,29H44'),
  plus: controls.signButton('M20,29H44M32,17V41'),
  tab: controls.tab,
  sideTab: controls.sideTab,
  check: controls.check,
  row: controls.row,
  sliderTrack: controls.sliderTrack,
  sliderFill: controls.sliderFill,
  sliderKnob: controls.sliderKnob,
  bar: controls.bar,
  barFill: controls.barFill,
  barMark: controls.barMark,
  scrollTrack: controls.scrollTrack,
  scrollThumb: controls.scrollThumb,
  more: controls.more,
  field: controls.field,
  arrowDown: controls.arrowDown,
  toast: controls.toast,
  pill: items.pill,
  item: items.item,
  qualityFrame: items.qualityFrame,
  ring: items.ring,
  plate: items.plate,
  dot: items.dot,
  star: items.star,
  disc: items.roundPlate,
};

const GLYPHS: Readonly<Record<GlyphName, OutlineName>> = {
  fist: 'fist',
  shield: 'shield',
  book: 'secret-book',
  yinYang: 'yin-yang',
  wing: 'wingfoot',
  clover: 'shamrock',
  wheat: 'wheat',
  gem: 'emerald',
  sack: 'powder-bag',
};
const GLYPH_SIZE = 36;

export interface DrawnPart {
  name: string;
  width: number;
  height: number;
  shapes: readonly Shape[];
}

/** All pictures of the atlas. The states of a part lie one below the other. */
export function drawnParts(): DrawnPart[] {
  const made = Object.entries(drawings).map(([name, draw]) => {
    const { size, states = 1 } = parts[name as PartName];
    const [width, height] = size;
    const cell = `M0,0H${width}V${height}H0Z`;
    const shapes = [...Array(states).keys()].map((state) =>
      group([0, (height + STATE_GAP) * state], inside(cell, ...draw(size, state))),
    );
    return { name, width, height: (height + STATE_GAP) * states - STATE_GAP, shapes };
  });
  const glyphs = Object.entries(GLYPHS).map(([name, icon]) => ({
    name,
    width: GLYPH_SIZE,
    height: GLYPH_SIZE,
    shapes: items.glyph(icon, GLYPH_SIZE, goldLight),
  }));
  return [...made, ...glyphs];
}
