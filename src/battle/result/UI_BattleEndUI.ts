/** Both panels of a battle's result. */

import { closeHint } from '../../app/popups/layouts/shared';
import { FrameClip } from '../../engine/clips/FrameClip';
import {
  caption,
  column,
  type DisplayNode,
  darkPanel,
  dimmed,
  Image,
  itemFrame,
  Layout,
  label,
  list,
  note,
  row,
  title,
} from '../../engine/index';
import { REG } from '../../engine/registry';
import { UnitFigure } from '../../tactics/UnitFigure';

const GREEN = '#93b559';
const CAPTION = { width: 150, color: 'gold', size: 28 } as const;
const FIGURE = { frames: 12, victorious: 11, scale: 0.62 };

/** A hero with what he has learned. */
export class HeroCell extends Layout {
  readonly Label_hero_name = label({ size: 26, color: 'paper' });
  readonly image_hero = new FrameClip('', FIGURE.frames, 1);
  readonly sprite_hero = new UnitFigure(150);
  readonly Text_lv = caption({ color: 'goldLight' });
  readonly Text_exp = label({ size: 26, color: 'paper' });
  readonly Text_exp_0 = label({ size: 24, color: GREEN });

  constructor() {
    super({ width: 190, height: 264 });
    this.image_hero.index = FIGURE.victorious;
    this.image_hero.at({ anchorX: 0.5, anchorY: 1 }).scale(-FIGURE.scale, FIGURE.scale).place(95, 196);
    this.compose(
      this.image_hero,
      this.sprite_hero.at({ centerX: 0, top: 44 }),
      this.Label_hero_name.at({ centerX: 0, top: 0 }),
      this.Text_lv.at({ right: 10, top: 168 }),
      row({ gap: 8 }, this.Text_exp, this.Text_exp_0).at({ centerX: 0, top: 204 }),
    );
  }
}

export class RewardCell extends Layout {
  readonly image_equip_special = new Image();
  readonly frame = itemFrame({ icon: this.image_equip_special, size: 110 });
  readonly Image_debris_special = new Image().setSize(36, 36);

  constructor() {
    super({ width: 110, height: 110 });
    this.compose(this.frame.at({ left: 0, top: 0 }), this.Image_debris_special.at({ left: 4, top: 4 }));
  }
}

const line = (words: string, ...children: DisplayNode[]) =>
  row({ gap: 28, width: 1180 }, note(words, CAPTION), ...children);
const coinPicture = () => new Image().setSize(56, 56);
const bonus = (words: string, number: ReturnType<typeof label>) =>
  row({ gap: 8 }, note(words, { color: 'paperDeep', size: 26 }), number);

export class UI_BattleEndUI extends Layout {
  readonly List_hero = list(HeroCell, { columns: 5, rows: 1, sideways: true, scroll: 'hidden' });
  readonly image_equip = coinPicture();
  readonly Label_number = label({ size: 32, color: 'goldLight' });
  readonly Label_number_0 = label({ size: 28, color: GREEN });
  readonly Image_food = coinPicture();
  readonly Label_foodnumber = label({ size: 32 });
  readonly Label_foodnumber_warnning = note('粮草不足，无法获得物品', { color: '#ea0331', size: 26 });
  readonly List_specialItem = list(RewardCell, { columns: 7, rows: 1, gap: 30, sideways: true, scroll: 'hidden' });
  readonly image_viplevel = new Image().setSize(84, 44);
  readonly Label_exp_number = label({ size: 28, color: GREEN });
  readonly Label_money_number = label({ size: 28, color: GREEN });
  readonly Text_rank = label({ size: 36, color: 'goldLight' });
  readonly arena = line('擂台排名', this.Text_rank);
  readonly coins = line('铜币获得', this.image_equip, this.Label_number, this.Label_number_0);
  readonly things = line('物品获得', this.List_specialItem);
  readonly Panel_win = darkPanel(
    { gap: 16, padding: [26, 70, 34, 70] },
    title('大获全胜', { size: 76 }),
    this.arena,
    line('经验获得', this.List_hero),
    this.coins,
    line('粮草消耗', this.Image_food, this.Label_foodnumber, this.Label_foodnumber_warnning),
    this.things,
    line('爵位加成', this.image_viplevel, bonus('经验', this.Label_exp_number), bonus('金钱', this.Label_money_number)),
  );

  readonly Text_8 = note({ color: 'paper', size: 30, width: 760 });
  readonly Image_food_1 = coinPicture();
  readonly Text_foodnumber = label({ size: 32 });
  readonly Text_foodnumber_warnning = note('粮草不足', { color: '#EA1818', size: 26 });
  readonly Panel_lose = darkPanel(
    { gap: 34, padding: [34, 80, 50, 80] },
    title('暂避锋芒', { size: 76, color: 'paperDeep' }),
    row({ gap: 14, align: 'start' }, note('变强路径：', { color: 'gold', size: 30 }), this.Text_8),
    row(
      { gap: 20 },
      note('粮草消耗', { color: 'gold', size: 28 }),
      this.Image_food_1,
      this.Text_foodnumber,
      this.Text_foodnumber_warnning,
    ),
  );

  readonly Panel_shade = dimmed(0.8);

  readonly hint = closeHint();

  constructor() {
    super();
    const panels = column({ gap: 20 }, this.Panel_win, this.Panel_lose, this.hint).at({ centerX: 0, centerY: 0 });
    this.compose(this.Panel_shade, panels);
  }
}

REG('ui.UI_BattleEndUI', UI_BattleEndUI);
