/**
 * Pictures of the widgets. They lie in one atlas, whose painter reads sizes and borders from this table. A picture can
 * hold several states below each other, each of the given size.
 */
import type { SizeGrid } from '../display/Renderer';

interface Part {
  /** Size of one state, in stage pixels. */
  size: readonly [width: number, height: number];
  /** Number of states, 1 by default. */
  states?: number;
  /** Borders that keep their size when the part is stretched. */
  grid?: SizeGrid;
}

const all = (border: number): SizeGrid => [border, border, border, border];

/** Number of states of everything that can be pressed. */
const PRESSABLE = 4;
const button = (height: number, side: number): Part => ({
  size: [side * 2 + 20, height],
  states: PRESSABLE,
  grid: [16, side, 20, side],
});

const table = {
  /** Lacquer frame with ornate corners, and a plainer one for small popups. */
  frame: { size: [132, 132], grid: all(60) },
  frameSlim: { size: [92, 92], grid: all(40) },

  button: button(84, 50),
  buttonMedium: button(76, 50),
  buttonPlain: button(60, 20),
  primary: button(84, 50),
  primaryMedium: button(76, 50),
  primaryPlain: button(60, 20),
  close: { size: [72, 72], states: PRESSABLE },
  minus: { size: [64, 64], states: PRESSABLE },
  plus: { size: [64, 64], states: PRESSABLE },
  /** The plus beside an amount of money, which leads to a page where the player gets more. */
  add: { size: [72, 72], states: PRESSABLE },

  /** States: normal, under the pointer, selected. */
  tab: { size: [60, 60], states: 3, grid: all(14) },
  /** A tab at the right side of a panel. While selected it overlaps the panel's frame by 12 pixels. */
  sideTab: { size: [80, 108], states: 3, grid: [20, 20, 20, 30] },
  check: { size: [48, 48], states: 2 },
  /** A row of a list; states: normal, selected. */
  row: { size: [40, 40], states: 2, grid: all(12) },

  sliderTrack: { size: [40, 18], grid: [8, 10, 8, 10] },
  sliderFill: { size: [28, 12], grid: [5, 2, 5, 7] },
  sliderKnob: { size: [48, 48] },
  bar: { size: [40, 36], grid: all(12) },
  /** One state for each colour: red, blue, green, gold. */
  barFill: { size: [20, 26], states: 4, grid: [5, 5, 5, 5] },
  barMark: { size: [3, 26] },
  scrollTrack: { size: [20, 40], grid: [12, 9, 12, 9] },
  scrollThumb: { size: [16, 40], grid: [10, 7, 10, 7] },
  /** Arrow to the right, for lists that continue. */
  more: { size: [44, 44] },

  /** States: normal, with the focus. */
  field: { size: [40, 64], states: 2, grid: all(12) },
  arrowDown: { size: [58, 58] },
  toast: { size: [180, 72], grid: [20, 84, 20, 84] },
  pill: { size: [60, 52], grid: [25, 27, 25, 27] },

  /** One state for each quality. */
  item: { size: [120, 120], states: 7 },
  qualityFrame: { size: [80, 80], states: 7, grid: all(32) },
  ring: { size: [40, 40], grid: all(16) },
  plate: { size: [20, 26], grid: all(6) },
  dot: { size: [26, 26] },
  /** States: dark, lit. */
  star: { size: [32, 32], states: 2 },
  disc: { size: [56, 56] },
} satisfies Record<string, Part>;

export type PartName = keyof typeof table;

export const parts: Readonly<Record<PartName, Part>> = table;

/** Small golden icons, drawn into the same atlas. */
export type GlyphName = 'fist' | 'shield' | 'book' | 'yinYang' | 'wing' | 'clover' | 'wheat' | 'gem' | 'sack';

/** Empty pixels between the states of a part. */
export const STATE_GAP = 2;

/** Address under which the picture of a part is loaded. */
export const partAddress = (name: string) => `theme/parts/${name}.png`;
