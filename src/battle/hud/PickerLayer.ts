/** A hero chooses what to do: the frame that the pickers of things and skills share, with his health and mana. */

import { BaseLayer } from '../../app/screens/BaseLayer';
import { StringUtil } from '../../app/util/StringUtil';
import {
  caption,
  closeButton,
  column,
  type DisplayNode,
  dimmed,
  frame,
  ground,
  Image,
  itemFrame,
  Layout,
  label,
  list,
  note,
  progress,
  row,
} from '../../engine/index';
import type { Game_Battler } from '../../party/battlers/Game_Battler';

const COLUMNS = 5;
const CELL = { width: 236, height: 346 };
const BAR = { width: 360, height: 34 };

export interface Entry {
  name: string;
  note: string;
  image: string;
  quality?: number;
  count?: number;
  value: string;
  icon: string;
  /** Whom it reaches, and with how much. */
  effect?: string;
}

class PickerCell extends Layout {
  private readonly Text_name_hero = label({ size: 28 });
  private readonly Image_equip = new Image();
  private readonly Image_equip_bg1 = itemFrame({ icon: this.Image_equip, size: 112 });
  private readonly Text_name_equip = caption({ width: CELL.width - 20, align: 'center' });
  private readonly Text_effect = label({ size: 24, color: 'seal', fit: CELL.width - 16 });
  private readonly Text_value = label({ size: 26, color: 'jade' });
  private readonly image_icon = new Image();

  constructor() {
    super(CELL);
    this.image_icon.setSize(30, 30);
    this.compose(
      ground('row'),
      column(
        { gap: 6 },
        this.Text_name_hero,
        this.Image_equip_bg1,
        row({ gap: 6 }, this.image_icon, this.Text_value),
        this.Text_effect,
        this.Text_name_equip,
      ).at({ centerX: 0, top: 16 }),
    );
  }

  show({ name, note, image, quality = 0, count, value, icon, effect = '' }: Entry): void {
    this.Text_name_hero.text = name;
    this.Text_name_equip.text = note;
    this.Image_equip.skin = image;
    this.Image_equip_bg1.quality = quality;
    this.Image_equip_bg1.count.text = count === undefined ? '' : StringUtil.getNumberFourByWan(count);
    this.Text_value.text = value;
    this.Text_effect.text = effect;
    this.Text_effect.visible = effect !== '';
    this.image_icon.skin = icon;
    this.image_icon.visible = icon !== '';
  }
}

export class PickerLayer extends BaseLayer {
  protected entries: readonly Entry[] = [];
  protected readonly picked: { choose: (index: number) => void; close: () => void };
  private readonly name_ = label({ size: 36 });
  private readonly Progress_HP = progress('green', BAR);
  private readonly Progress_MP = progress('blue', BAR);
  protected readonly List_1 = list(PickerCell, {
    columns: COLUMNS,
    rows: 2,
    fit: true,
    scroll: 'hidden',
    render: (cell, index) => cell.show(this.entries[index]!),
  });

  private readonly nothing: DisplayNode;

  constructor(title: string, choose: (index: number) => void, close: () => void) {
    super();
    this.picked = { choose, close };
    const Button_close = closeButton();
    Button_close.onClick(this, close);
    this.List_1.clickHandler = (index) => {
      if (this.entries[index]) this.picked.choose(index);
    };
    const hero = row({ gap: 36 }, this.name_, this.Progress_HP, this.Progress_MP);
    this.nothing = column(
      { width: 900, height: CELL.height, justify: 'center', gap: 16 },
      new Image('image/results/none.png'),
      note(`没有可用的${title.replace(' ', '')}`, { size: 30 }),
    );
    const panel = frame(title, { gap: 20 }, hero, this.List_1, this.nothing, Button_close);
    const screen = new Layout();
    screen.addChildren(dimmed(), panel.at({ centerX: 0, centerY: 0 }));
    this.addChild(screen);
  }

  protected fill(entries: readonly Entry[]): void {
    this.entries = entries;
    this.List_1.array = entries;
    this.List_1.visible = entries.length > 0;
    this.nothing.visible = !entries.length;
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
