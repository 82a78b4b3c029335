/** Buttons, tabs and everything else that the player presses, ticks or drags. */
import { area, column, type Flow } from '../layout/flow';
import { Button, type LabelLook } from '../widgets/Button';
import { CheckBox } from '../widgets/CheckBox';
import { Slider } from '../widgets/Slider';
import { mix } from './mix';
import type { PartName } from './parts';
import { dressed } from './pictures';
import { theme } from './theme';

const { ink, inkSoft, paper, paperLine, gold, goldLight, seal } = theme.color;

/** Text colours: normal, under the pointer, pressed, grey. */
const GREY = mix(paperLine, inkSoft, 0.78);
const ON_LACQUER = [goldLight, goldLight, gold, GREY];
const ON_SEAL = [paper, paper, mix(paper, seal, 0.3), GREY];

interface ButtonSize {
  width?: number;
  height?: number;
  /** True: a button without scrolls, for texts that need the room. */
  plain?: boolean;
}

/** Pictures of one kind of button: with scrolls in two heights, and a plain one for every other size. */
interface ButtonArt {
  high: PartName;
  medium: PartName;
  plain: PartName;
  colors: readonly string[];
}

/** Room for the frame, and for the scrolls at both ends. */
const MARGIN = { plain: 12, scrolls: 50 };

const LACQUER: ButtonArt = { high: 'button', medium: 'buttonMedium', plain: 'buttonPlain', colors: ON_LACQUER };
const SEAL: ButtonArt = { high: 'primary', medium: 'primaryMedium', plain: 'primaryPlain', colors: ON_SEAL };

const isPlain = (width: number, height: number) => width <= 150 || height < 70;

function coat(button: Button, art: ButtonArt, plain: boolean): Button {
  const { layoutWidth: width, layoutHeight: height } = button;
  const name = plain ? art.plain : height < 80 ? art.medium : art.high;
  dressed(button, name).setSize(width, height);
  const fontSize = height < 70 ? theme.size.smallButton : theme.size.button;
  const margin = name === art.plain ? MARGIN.plain : MARGIN.scrolls;
  button.labelLook = { colors: art.colors, font: theme.font.strong, fontSize, lift: 3, sink: 4, margin };
  return button;
}

function made(
  text: string,
  art: ButtonArt,
  { width = 216, height = 76, plain = isPlain(width, height) }: ButtonSize,
): Button {
  const button = coat(new Button().setSize(width, height), art, plain);
  button.label = text;
  return button;
}

export const button = (text: string, size: ButtonSize = {}) => made(text, LACQUER, size);
/** The red button, for the one thing that the screen is about. */
export const primaryButton = (text: string, size: ButtonSize = {}) => made(text, SEAL, size);
/** In a row of a list the button is red only while it is the thing to press. */
export const setPrimary = (button: Button, isPrimary: boolean): Button =>
  coat(button, isPrimary ? SEAL : LACQUER, isPlain(button.layoutWidth, button.layoutHeight));
export const smallButton = (text: string, size: ButtonSize = {}) =>
  made(text, LACQUER, { width: 120, height: 60, ...size });

/** Sits half over the upper right corner of a panel; a page's header puts it at its own end. */
export class CloseButton extends Button {
  constructor() {
    super();
    dressed(this, 'close').at({ right: -22, top: -20 });
  }
}
export const closeButton = () => new CloseButton();

const TAB_LABEL: LabelLook = { colors: [goldLight, goldLight, seal], font: theme.font.strong };

/** One tab above a panel; code sets which one is `selected`. */
export function tab(text: string, width = 132): Button {
  const button = dressed(new Button(), 'tab');
  button.setSize(width, 60);
  button.labelLook = { ...TAB_LABEL, fontSize: theme.size.text, lift: -1 };
  button.label = text;
  return button;
}

/** One tab at the right side of a panel, twelve pixels over its frame when it is selected. */
export function sideTab(text: string): Button {
  const button = dressed(new Button(), 'sideTab');
  button.setSize(180, 108);
  button.labelLook = { ...TAB_LABEL, fontSize: theme.size.button, shift: 4 };
  button.label = text;
  return button;
}

/** The same at the left side, for the pages of a whole screen; its picture is turned over. */
export function leftTab(text: string): Button {
  const made = sideTab(text);
  made.setSize(132, 204);
  made.labelLook = { ...made.labelLook, fontSize: 48 };
  made.labelNode.leading = 10;
  made.labelNode.at({ scaleX: -1 });
  return made.at({ scaleX: -1 });
}

/** A screen's left tabs below each other. They are mirrored, so each is drawn to the left of its position. */
export const leftTabs = (...tabs: readonly Button[]): Flow =>
  column({ gap: 12 }, ...tabs.map((tab) => area({ width: tab.width, height: tab.height }, tab.place(tab.width, 0))));

/** One line of a column of titles; code sets which one is `selected`. */
export function rowButton(text: string, width = 264): Button {
  const button = dressed(new Button(), 'row');
  button.setSize(width, 76);
  button.labelLook = { colors: [ink, ink, seal], font: theme.font.strong, fontSize: theme.size.text };
  button.label = text;
  return button;
}

export function checkBox(text = '', selected = false): CheckBox {
  const box = dressed(new CheckBox(), 'check');
  box.labelLook = { colors: [ink], font: theme.font.strong, fontSize: theme.size.text };
  box.label = text;
  box.selected = selected;
  return box;
}

export function slider(width = 360, value = 0): Slider {
  const made = new Slider();
  dressed(made.track, 'sliderTrack');
  dressed(made.fill, 'sliderFill');
  dressed(made.knob, 'sliderKnob');
  made.fill.x = 3;
  made.setSize(width, 48);
  made.value = value;
  return made;
}
