/** All heroes who are free, as cards, with ways to narrow them down. */
import {
  backdrop,
  caption,
  closeButton,
  column,
  header,
  Image,
  Layout,
  label,
  list,
  note,
  row,
  smallButton,
  tab,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { part } from '../../../engine/theme/pictures';
import { HeroCard } from '../cards/HeroCard';

const CARD = 258;
const CELL = { width: 330, height: 440 };

/** A free hero. */
export class RosterCell extends Layout {
  readonly card = new HeroCard(CARD);
  readonly Image_hint = part('dot').at({ right: 26, top: -6 });
  readonly Text_lv = label({ size: 26, color: 'paper' });
  readonly Text_arms = caption({ color: 'paperDeep' });
  readonly Text_zhanli = caption({ color: 'goldLight' });
  readonly Text_lv_1 = caption({ color: 'paper' });
  readonly image_heart = row(
    { gap: 4 },
    new Image('image/UI_Public2_PList.Dir/use_hp.png').at({ width: 26, height: 26 }),
    this.Text_lv_1,
  );

  constructor() {
    super(CELL);
    this.compose(
      this.card.at({ centerX: 0, top: 0 }),
      column(
        { gap: 2, width: CELL.width },
        row({ gap: 14 }, this.Text_lv, this.Text_arms, this.image_heart),
        this.Text_zhanli,
      ).at({ left: 0, top: CARD * 1.4 + 6 }),
      this.Image_hint,
    );
  }
}

const filter = (text: string) => smallButton(text, { width: 84, height: 56 });

export class UI_Shy_HeroUI extends Layout {
  readonly Button_default = tab('默认', 140);
  readonly Button_quality = tab('品质', 140);
  readonly Button_race = tab('阵营', 140);
  readonly Button_all = filter('全');
  readonly Button_red = filter('红');
  readonly Button_glod = filter('金');
  readonly Button_orange = filter('橙');
  readonly Button_purple = filter('紫');
  readonly Button_blue = filter('蓝');
  readonly Button_green = filter('绿');
  readonly Panel_quality = row(
    { gap: 8 },
    this.Button_all,
    this.Button_red,
    this.Button_glod,
    this.Button_orange,
    this.Button_purple,
    this.Button_blue,
    this.Button_green,
  );
  readonly Button_wei = filter('魏');
  readonly Button_shu = filter('蜀');
  readonly Button_wu = filter('吴');
  readonly Button_yin = filter('隐');
  readonly Button_qun = filter('群');
  readonly Panel_troop = row(
    { gap: 8 },
    this.Button_wei,
    this.Button_shu,
    this.Button_wu,
    this.Button_yin,
    this.Button_qun,
  );
  readonly List_hero = list(RosterCell, {
    columns: 5,
    rows: 2,
    gap: 18,
    rowGap: 18,
    scroll: 'hidden',
    select: true,
  });
  readonly codeText = label('上滑查看更多', { size: 26, color: 'paper', outline: 3 }).at({
    alpha: 0.7,
    mouseEnabled: false,
  });
  readonly Button_close = closeButton();

  constructor() {
    super();
    this.List_hero.placeholder = note('没有符合条件的武将', { size: 34, color: 'paperDeep' });
    const ways = row(
      { gap: 36 },
      row({ gap: 8 }, this.Button_default, this.Button_quality, this.Button_race),
      this.Panel_quality,
      this.Panel_troop,
    );
    this.compose(
      backdrop(),
      this.List_hero.at({ centerX: 0, top: 128, bottom: 54 }),
      header('武 将', ways.at({ left: 260, bottom: 12 }), this.Button_close.at({ right: 40, top: 24 })),
      this.codeText.at({ centerX: 0, bottom: 12 }),
    );
  }
}

REG('ui.UI_Shy_HeroUI', UI_Shy_HeroUI);
