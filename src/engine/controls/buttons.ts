/** Buttons, tabs and everything else that the player presses, ticks or drags. */
import { area, column, type Flow } from '../layout/flow';
import { mix } from '../theme/mix';
import type { PartName } from '../theme/parts';
import { theme } from '../theme/theme';
import { Button, type LabelLook } from '../widgets/Button';
import { CheckBox } from '../widgets/CheckBox';
import { showPart } from '../widgets/pictures';
import { Slider } from '../widgets/Slider';

const { ink, inkSoft, paper, paperLine, gold, goldLight, seal } = theme.color;

/** Text colour of a disabled button. */
const GREY = mix(paperLine, inkSoft, 0.78);
/** Text colours: normal, under the pointer, pressed, disabled. */
const ON_LACQUER = [goldLight, goldLight, gold, GREY];
const ON_SEAL = [paper, paper, mix(paper, seal, 0.3), GREY];

interface ButtonSize {
  width?: number;
  height?: number;
  /** True: a button without ornaments at its ends, for texts that need the space. */
  plain?: boolean;
}

/** Pictures of one kind of button: with scroll-shaped ends in two heights, and a plain one for every other size. */
interface ButtonArt {
  high: PartName;
  medium: PartName;
  plain: PartName;
  colors: readonly string[];
}

/** Space on each side of the text, for the frame or the scroll-shaped ends. */
const MARGIN = { plain: 12, scrolls: 50 };

const LACQUER: ButtonArt = { high: 'button', medium: 'buttonMedium', plain: 'buttonPlain', colors: ON_LACQUER };
const SEAL: ButtonArt = { high: 'primary', medium: 'primaryMedium', plain: 'primaryPlain', colors: ON_SEAL };

const isPlain = (width: number, height: number) => width <= 150 || height < 70;

function applyArt(button: Button, art: ButtonArt, plain: boolean): Button {
  const { layoutWidth: width, layoutHeight: height } = button;
  const name = plain ? art.plain : height < 80 ? art.medium : art.high;
  showPart(button, name).setSize(width, height);
  const fontSize = height < 70 ? theme.size.smallButton : theme.size.button;
  const margin = name === art.plain ? MARGIN.plain : MARGIN.scrolls;
  button.labelLook = { colors: art.colors, font: theme.font.strong, fontSize, lift: 3, sink: 4, margin };
  return button;
}

function makeButton(
  text: string,
  art: ButtonArt,
  { width = 216, height = 76, plain = isPlain(width, height) }: ButtonSize,
): Button {
  const button = applyArt(new Button().setSize(width, height), art, plain);
  button.label = text;
  return button;
}

export const button = (text: string, size: ButtonSize = {}) => makeButton(text, LACQUER, size);
/** The red button, for the main action of a screen. */
export const primaryButton = (text: string, size: ButtonSize = {}) => makeButton(text, SEAL, size);
/** Makes a button red or plain. In lists, only buttons that can be pressed now are red. */
export const setPrimary = (button: Button, isPrimary: boolean): Button =>
  applyArt(button, isPrimary ? SEAL : LACQUER, isPlain(button.layoutWidth, button.layoutHeight));
export const smallButton = (text: string, size: ButtonSize = {}) =>
  makeButton(text, LACQUER, { width: 120, height: 60, ...size });

/** Overlaps the upper right corner of a panel. In the header of a page it is at the right end. */
export class CloseButton extends Button {
  constructor() {
    super();
    showPart(this, 'close').at({ right: -22, top: -20 });
  }
}
export const closeButton = () => new CloseButton();

const TAB_LABEL: LabelLook = { colors: [goldLight, goldLight, seal], font: theme.font.strong };

/** A tab above a panel. Code sets `selected`. */
export function tab(text: string, width = 132): Button {
  const button = showPart(new Button(), 'tab');
  button.setSize(width, 60);
  button.labelLook = { ...TAB_LABEL, fontSize: theme.size.text, lift: -1 };
  button.label = text;
  return button;
}

/** A tab at the right side of a panel. While selected it overlaps the frame by twelve pixels. */
export function sideTab(text: string): Button {
  const button = showPart(new Button(), 'sideTab');
  button.setSize(180, 108);
  button.labelLook = { ...TAB_LABEL, fontSize: theme.size.button, shift: 4 };
  button.label = text;
  return button;
}

/** Such a tab at the left side, for the pages of a whole screen. Its picture is mirrored. */
export function leftTab(text: string): Button {
  const button = sideTab(text);
  button.setSize(132, 204);
  button.labelLook = { ...button.labelLook, fontSize: 48 };
  button.labelNode.leading = 10;
  button.labelNode.at({ scaleX: -1 });
  return button.at({ scaleX: -1 });
}

/** A column of left tabs. They are mirrored, so each one is drawn to the left of its position. */
export const leftTabs = (...tabs: readonly Button[]): Flow =>
  column({ gap: 12 }, ...tabs.map((tab) => area({ width: tab.width, height: tab.height }, tab.place(tab.width, 0))));

/** A row in a column of titles. Code sets `selected`. */
export function rowButton(text: string, width = 264): Button {
  const button = showPart(new Button(), 'row');
  button.setSize(width, 76);
  button.labelLook = { colors: [ink, ink, seal], font: theme.font.strong, fontSize: theme.size.text };
  button.label = text;
  return button;
}

export function checkBox(text = '', selected = false): CheckBox {
  const box = showPart(new CheckBox(), 'check');
  box.labelLook = { colors: [ink], font: theme.font.strong, fontSize: theme.size.text };
  box.label = text;
  box.selected = selected;
  return box;
}

export function slider(width = 360, value = 0): Slider {
  const control = new Slider();
  showPart(control.track, 'sliderTrack');
  showPart(control.fill, 'sliderFill');
  showPart(control.knob, 'sliderKnob');
  control.fill.x = 3;
  control.setSize(width, 48);
  control.value = value;
  return control;
}
