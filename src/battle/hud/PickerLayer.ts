/** The frame shared by the lists of items and skills. It shows the health and mana of the hero who will use them. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { stageSize } from '../../engine/display/stageSize';
import {
  area,
  closeButton,
  column,
  type DisplayNode,
  dimmed,
  frame,
  Image,
  Layout,
  label,
  note,
  part,
  progress,
  row,
} from '../../engine/index';
import { timer } from '../../engine/time/frames';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { SIGN } from '../../plans/battle';

export const HEALTH_ICON = 'image/UI_Public_PList.Dir/Public_icon_hp.png';
export const MANA_ICON = 'image/UI_Public_PList.Dir/Public_icon_mp.png';
/** Scale of the command's picture beside the hero's name. */
const SMALL = 0.62;
const ICON = 42;
const BAR = 36;
/** Width needed for the picture, the hero's name and the two icons. */
const WORDS = 520;
const EMPTY = 346;
/** Milliseconds for which the reason of a refusal covers the list. */
const REFUSAL = 1000;

export class PickerLayer extends BaseLayer {
  private readonly name_ = label({ size: 36, fit: 250 });
  private readonly Progress_HP: ReturnType<typeof progress>;
  private readonly Progress_MP: ReturnType<typeof progress>;
  private readonly emptyHint: DisplayNode;
  private readonly refusal = label({ size: 44, color: 'paper' });
  /** Blocks all input while the reason of a refusal is visible. */
  private readonly Panel_10: DisplayNode;

  /** `sign` is the name of the command's picture. `choices` defines its own width. */
  constructor(
    title: string,
    sign: string,
    width: number,
    private readonly choices: DisplayNode,
    close: () => void,
  ) {
    super();
    const bar = { width: (width - WORDS) / 2, height: BAR };
    this.Progress_HP = progress('green', bar);
    this.Progress_MP = progress('blue', bar);
    const Button_close = closeButton();
    Button_close.onClick(this, close);
    const measured = (icon: string, shown: DisplayNode) =>
      row({ gap: 10 }, new Image(icon).at({ width: ICON, height: ICON }), shown);
    const command = new Image(`image/battle/${sign}.png`).at({
      width: SIGN.width * SMALL,
      height: SIGN.height * SMALL,
    });
    const hero = row(
      { width, justify: 'between' },
      row({ gap: 16 }, command, this.name_),
      measured(HEALTH_ICON, this.Progress_HP),
      measured(MANA_ICON, this.Progress_MP),
    );
    this.emptyHint = column(
      { width, height: EMPTY, justify: 'center', gap: 16 },
      new Image('image/results/none.png'),
      note(`没有可用的${title.replace(' ', '')}`, { size: 30 }),
    );
    const panel = frame(
      title,
      { gap: 20, padding: [110, 30, 28, 30] },
      hero,
      this.choices,
      this.emptyHint,
      Button_close,
    );
    const screen = new Layout();
    const words = row({ padding: [24, 120] }, this.refusal);
    words.addChildAt(part('toast').at({ left: 0, right: 0, top: 0, bottom: 0 }), 0);
    this.Panel_10 = area(stageSize, words.at({ centerX: 0, centerY: 0 })).at({ solid: true, visible: false });
    screen.addChildren(dimmed(), panel.at({ centerX: 0, centerY: 0 }), this.Panel_10);
    this.addChild(screen);
  }

  protected refuse(reason: string): void {
    this.refusal.text = reason;
    this.Panel_10.visible = true;
    timer.once(REFUSAL, this, this.hideTipsLayer);
  }
  hideTipsLayer(): void {
    this.Panel_10.visible = false;
  }

  protected set isEmpty(isEmpty: boolean) {
    this.choices.visible = !isEmpty;
    this.emptyHint.visible = isEmpty;
  }

  setActorData(hero?: Game_Battler | null): void {
    if (!hero) return;
    const { hp, mhp, mp, mmp } = hero;
    this.name_.text = hero.name;
    const show = (bar: typeof this.Progress_HP, value: number, maximum: number) => {
      bar.value = maximum ? value / maximum : 0;
      bar.title.text = `${value}/${maximum}`;
    };
    show(this.Progress_HP, hp, mhp);
    show(this.Progress_MP, mp, mmp);
  }
}
