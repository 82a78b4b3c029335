/** How the menu slides in and out, and the switch by which the player keeps it hidden. */
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import { getItem, setItem } from '../../../engine/host/storage';
import { ease, tween } from '../../../engine/time/tween';
import { type ControlName, control } from './buttons';
import { type UI_Shy_MainUI, UPPER_TOP } from './UI_Shy_MainUI';

const SLIDE = 1000;
/** The map comes to rest first. */
const WAIT = 1000;
/** For what goes or comes at once. */
const JUMP = 5;
const HOP = 300;

type Property = 'bottom' | 'top' | 'x' | 'right';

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
/** Where the switch stands. */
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

export class MenuSlides {
  /** The buttons stand at their places, or are on their way there. */
  private isComing = false;
  /** The player has just hidden the menu: the switch itself comes back. */
  private isSwitchWanted = false;

  constructor(private readonly menu: UI_Shy_MainUI) {
    for (const [name, property, , hidden] of SLIDES) control(menu, name)[property] = hidden;
    menu.panel_visibel.bottom = PANEL.hidden;
  }

  /** For the first time, whatever the player has chosen. */
  begin(): void {
    this.bringButtons();
    slide(this.menu.panel_visibel, 'bottom', PANEL.shown);
    this.showSwitch();
  }

  /** A second call, which follows once the player has stood for a while, doesn't delay the buttons again. */
  comeBack(): void {
    if (this.isComing) return;
    if (isWanted()) this.bringButtons({ delay: WAIT });
    slide(this.menu.panel_visibel, 'bottom', PANEL.shown, { delay: WAIT });
  }

  /** All buttons stand at their places at once. */
  jumpIn(): void {
    this.bringButtons({ ms: JUMP });
  }

  private bringButtons(way?: Way): void {
    this.isComing = true;
    for (const [name, property, shown] of SLIDES) slide(control(this.menu, name), property, shown, way);
  }

  leave(): void {
    this.takeButtons();
    this.takeSwitch({ ms: SLIDE, back: SLIDE });
  }

  /** For a fight or a story. */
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

  /** What has slid out takes no room on the stage, unless something of it still shows. */
  private rest(): void {
    if (this.menu.Bottom_box_new_1.visible) return;
    if (!this.isSwitchWanted) this.menu.visible = false;
    this.isSwitchWanted = false;
  }

  /** The switch goes with the menu, and returns alone when the player has hidden the rest. */
  private takeSwitch({ ms, back }: { ms: number; back: number }): void {
    const panel = this.menu.panel_visibel;
    const returning = this.isSwitchWanted;
    const onDone = () => {
      if (returning) slide(panel, 'bottom', PANEL.shown, { ms: back, delay: WAIT });
    };
    slide(panel, 'bottom', PANEL.hidden, { ms: returning ? ms : SLIDE, onDone });
  }

  /** The player has pressed the switch. */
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
