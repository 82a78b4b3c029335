/** The frame that the pickers of things and skills share, with the health and mana of the hero who uses them. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import {
  closeButton,
  column,
  type DisplayNode,
  dimmed,
  frame,
  Image,
  Layout,
  label,
  note,
  progress,
  row,
} from '../../engine/index';
import type { Game_Battler } from '../../party/battlers/Game_Battler';

export const HEALTH_ICON = 'image/UI_Public_PList.Dir/Public_icon_hp.png';
export const MANA_ICON = 'image/UI_Public_PList.Dir/Public_icon_mp.png';
const ICON = 42;
const BAR = 36;
/** Room for the name and the two signs. */
const WORDS = 420;
const EMPTY = 346;

export class PickerLayer extends BaseLayer {
  private readonly name_ = label({ size: 36, fit: 250 });
  private readonly Progress_HP: ReturnType<typeof progress>;
  private readonly Progress_MP: ReturnType<typeof progress>;
  private readonly nothing: DisplayNode;

  /** `choices` brings its own width. */
  constructor(
    title: string,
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
    const hero = row(
      { width, justify: 'between' },
      this.name_,
      measured(HEALTH_ICON, this.Progress_HP),
      measured(MANA_ICON, this.Progress_MP),
    );
    this.nothing = column(
      { width, height: EMPTY, justify: 'center', gap: 16 },
      new Image('image/results/none.png'),
      note(`没有可用的${title.replace(' ', '')}`, { size: 30 }),
    );
    const panel = frame(title, { gap: 20, padding: [110, 30, 28, 30] }, hero, this.choices, this.nothing, Button_close);
    const screen = new Layout();
    screen.addChildren(dimmed(), panel.at({ centerX: 0, centerY: 0 }));
    this.addChild(screen);
  }

  protected set isEmpty(isEmpty: boolean) {
    this.choices.visible = !isEmpty;
    this.nothing.visible = isEmpty;
  }

  setActorData(hero?: Game_Battler | null): void {
    if (!hero) return;
    const { hp, mhp, mp, mmp } = hero;
    this.name_.text = hero.name;
    const show = (bar: typeof this.Progress_HP, now: number, most: number) => {
      bar.value = most ? now / most : 0;
      bar.title.text = `${now}/${most}`;
    };
    show(this.Progress_HP, hp, mhp);
    show(this.Progress_MP, mp, mmp);
  }
}
