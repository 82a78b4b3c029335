/** Slides the menu in and out, and serves the switch with which the player keeps it hidden. */
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import { stageSize } from '../../../engine/display/stageSize';
import { getItem, setItem } from '../../../engine/host/storage';
import { takerAt } from '../../../engine/input/pointer';
import { ease, tween } from '../../../engine/time/tween';
import { type ControlName, control } from './buttons';
import { type UI_Shy_MainUI, UPPER_TOP } from './UI_Shy_MainUI';

const SLIDE = 1000;
/** Pause before the menu comes, so that the map comes to rest first. */
const WAIT = 1000;
/** Milliseconds for a move that should be over at once. */
const JUMP = 5;
const HOP = 300;

type Property = 'bottom' | 'top' | 'x' | 'right';
/** Direction in which a button moves when one of its layout properties grows by one. */
const MOVES: Readonly<Record<Property, readonly [right: number, down: number]>> = {
  x: [1, 0],
  right: [-1, 0],
  top: [0, 1],
  bottom: [0, -1],
};

const SLIDES: readonly (readonly [control: ControlName, property: Property, shown: number, hidden: number])[] = [
  ['Bottom_box', 'bottom', 20, -180],
  ['Top_box', 'top', UPPER_TOP, -180],
  ['Button_FastGo', 'x', 15, -185],
  ['Button_Manoeuvre', 'x', 15, -185],
  ['Button_Tips', 'x', 15, -185],
  ['Button_QiTianLeHero', 'right', 192, -181],
  ['Button_QiTianLe', 'right', 19, -185],
  ['Button_ExchageShop', 'right', 19, -185],
];
/** Distance of the switch from the lower edge, shown and hidden. */
const PANEL = { shown: 0, hidden: -185 };

const SHOWN_STATE = 'main_show_state';
const isWanted = () => (getItem(SHOWN_STATE) || 'show') === 'show';

interface Way {
  ms?: number;
  delay?: number;
  onDone?: () => void;
}

function slide(node: DisplayNode, property: Property, to: number, { ms = SLIDE, ...rest }: Way = {}): void {
  tween(node, { [property]: to }, ms, ease.circOut, { replace: true, ...rest });
}

/** True when more than half of a button is on the stage. */
function isInView(button: DisplayNode): boolean {
  const { x, y } = button.localToStage(button.width / 2, button.height / 2);
  return x > 0 && x < stageSize.width && y > 0 && y < stageSize.height;
}

export class MenuSlides {
  /** True while the buttons are at their places, or on their way there. */
  private isComing = false;
  /** True after the player has hidden the menu. Then the switch comes back alone. */
  private isSwitchWanted = false;

  constructor(private readonly menu: UI_Shy_MainUI) {
    for (const [name, property, , hidden] of SLIDES) control(menu, name)[property] = hidden;
    menu.panel_visibel.bottom = PANEL.hidden;
  }

  /** Brings the menu in for the first time, even if the player has hidden it before. */
  begin(): void {
    this.bringButtons();
    slide(this.menu.panel_visibel, 'bottom', PANEL.shown);
    this.showSwitch();
  }

  /**
   * Brings the menu back. A second call, when the player has stood for a while, must not delay the buttons once more.
   */
  comeBack(): void {
    if (this.isComing) return;
    if (isWanted()) this.bringButtons({ delay: WAIT });
    slide(this.menu.panel_visibel, 'bottom', PANEL.shown, { delay: WAIT });
  }

  /** The button that can be seen on its way to this point of the stage, if any. */
  comingTo(x: number, y: number): DisplayNode | null {
    if (!this.isComing) return null;
    for (const [name, property, shown] of SLIDES) {
      const node = control(this.menu, name);
      const distance = shown - (node[property] ?? shown);
      const [right, down] = MOVES[property];
      const taker = distance ? takerAt(x - distance * right, y - distance * down) : null;
      if (taker && node.contains(taker) && isInView(taker)) return taker;
    }
    return null;
  }

  /** Puts all buttons at their places at once. */
  jumpIn(): void {
    this.bringButtons({ ms: JUMP });
  }

  private bringButtons(options?: Way): void {
    this.isComing = true;
    for (const [name, property, shown] of SLIDES) slide(control(this.menu, name), property, shown, options);
  }

  leave(): void {
    this.takeButtons();
    this.takeSwitch({ ms: SLIDE, back: SLIDE });
  }

  /** Sends the menu away for a fight or a story. */
  makeWay(): void {
    this.takeButtons();
    this.takeSwitch({ ms: JUMP, back: HOP });
  }

  takeButtons(): void {
    this.isComing = false;
    for (const [name, property, , hidden] of SLIDES) {
      const isRow = name === 'Bottom_box';
      slide(control(this.menu, name), property, hidden, isRow ? { onDone: () => this.rest() } : {});
    }
  }

  /** Hides the menu when its buttons have slid out, unless the switch or a new button still shows. */
  private rest(): void {
    if (this.menu.Bottom_box_new_1.visible) return;
    if (!this.isSwitchWanted) this.menu.visible = false;
    this.isSwitchWanted = false;
  }

  /** Sends the switch away with the menu. It returns alone when the player has hidden the rest. */
  private takeSwitch({ ms, back }: { ms: number; back: number }): void {
    const panel = this.menu.panel_visibel;
    const returning = this.isSwitchWanted;
    const onDone = () => {
      if (returning) slide(panel, 'bottom', PANEL.shown, { ms: back, delay: WAIT });
    };
    slide(panel, 'bottom', PANEL.hidden, { ms: returning ? ms : SLIDE, onDone });
  }

  /** Called when the player has pressed the switch. */
  want(isShown: boolean): void {
    setItem(SHOWN_STATE, isShown ? 'show' : 'hide');
    this.showSwitch();
    if (!isShown) this.isSwitchWanted = true;
  }

  private showSwitch(): void {
    this.menu.main_hide_btn.visible = isWanted();
    this.menu.main_show_btn.visible = !isWanted();
  }
}
