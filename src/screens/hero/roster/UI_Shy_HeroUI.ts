/** Layout of the roster: all free heroes as cards, and filters in the header. */
import { REG } from '../../../engine/base/registry';
import { stageSize } from '../../../engine/display/stageSize';
import {
  area,
  Button,
  closeButton,
  DisplayNode,
  fadeAtEnd,
  header,
  Image,
  Layout,
  label,
  leftTab,
  leftTabs,
  list,
  note,
  onPage,
  row,
  theme,
  title,
} from '../../../engine/index';
import { part } from '../../../engine/widgets/pictures';
import { armyBehind } from '../cards/armyBehind';
import { showStars, starRow } from '../cards/stars';

const CARD = { width: 316, height: 376 };
const PORTRAIT = { width: 316, height: 442 };

const picture = (name: string) => `image/roster/${name}.png`;

interface Shown {
  portrait: string;
  name: string;
  grade: number;
  quality: number;
  camp: number;
  classId: number;
}

/** A hero of the player. */
export class RosterCell extends Layout {
  private readonly portrait = new Image().at(PORTRAIT);
  private readonly board = new Image();
  readonly image_troop = new Image();
  /** The hero's name. His grade stands behind it. */
  readonly Text_name = title({ size: 46, color: 'paper', fit: CARD.width - 104 });
  readonly Text_grade = label({ size: 32, color: 'goldLight' });
  readonly List_star = starRow();
  readonly Image_hint = part('dot').at({ right: -8, top: -10 });
  readonly Text_lv = label({ size: 28, color: 'paper' });
  readonly Text_arms = label({ size: 26, color: 'paper' });
  readonly Text_zhanli = label({ size: 32, color: 'goldLight' });
  readonly Text_lv_1 = label({ size: 24, outline: 4 });
  private readonly heart = new Image();
  readonly image_heart = area({ width: 72, height: 66 }, this.heart, this.Text_lv_1.at({ centerX: 0, centerY: -2 }));

  constructor() {
    super(CARD);
    this.compose(
      area({ width: CARD.width - 8, height: 272 }, this.portrait.at({ left: -4, top: -4 })).at({
        left: 4,
        top: 4,
        clip: true,
      }),
      this.board,
      area({ width: 64, height: 114 }, this.image_troop, this.Text_lv.at({ centerX: 0, top: 54 })).at({
        left: 18,
        top: 2,
      }),
      this.image_heart.at({ right: 10, top: 8 }),
      this.List_star.at({ left: 18, top: 238 }),
      this.Text_arms.at({ right: 20, top: 238 }),
      row({ gap: 6 }, this.Text_name, this.Text_grade).at({ left: 24, top: 276 }),
      this.Text_zhanli.at({ right: 24, top: 326 }),
      this.Image_hint,
    );
  }

  /** Shows the affection between the hero and the leader. Without any, the heart is pale, and its 0 needs no edge. */
  showAffection(milk: number): void {
    const { paper, ink } = theme.color;
    this.Text_lv_1.set({ text: String(milk), color: milk ? paper : ink, stroke: milk ? 4 : 0 });
    this.heart.skin = picture(milk ? 'heart' : 'heartPale');
  }

  show({ portrait, name, grade, quality, camp, classId }: Shown): void {
    this.portrait.showOther(portrait);
    this.board.skin = picture(`card${quality}`);
    this.image_troop.skin = picture(`flag${camp}`);
    this.Text_name.text = name;
    this.Text_grade.text = grade > 0 ? `+${grade}` : '';
    showStars(this.List_star, classId, 28);
  }
}

/** An arrow of two strokes that points upwards. */
function chevrons(): DisplayNode {
  const node = new DisplayNode().setSize(36, 34);
  for (const top of [16, 30]) {
    node.graphics.drawPath([2, top, 18, top - 14, 34, top], null, theme.color.ink, 9);
    node.graphics.drawPath([2, top, 18, top - 14, 34, top], null, theme.color.goldLight, 5);
  }
  return node;
}

const seal = (name: string) => new Button(picture(`seal_${name}`), 2);

export class UI_Shy_HeroUI extends Layout {
  readonly Button_default = leftTab('默\n认');
  readonly Button_quality = leftTab('品\n质');
  readonly Button_race = leftTab('阵\n营');
  readonly Button_all = seal('all');
  readonly Button_red = seal('red');
  readonly Button_glod = seal('gold');
  readonly Button_orange = seal('orange');
  readonly Button_purple = seal('purple');
  readonly Button_blue = seal('blue');
  readonly Button_green = seal('green');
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
  readonly Button_wei = seal('camp1');
  readonly Button_shu = seal('camp2');
  readonly Button_wu = seal('camp3');
  readonly Button_yin = seal('camp0');
  readonly Button_qun = seal('camp4');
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
    gap: 22,
    rowGap: 20,
    scroll: 'hidden',
    select: true,
  });
  readonly codeText = row(
    { gap: 24 },
    chevrons(),
    label('上滑查看更多', { size: 30, color: 'paper', outline: 4 }),
    chevrons(),
  ).at({ mouseEnabled: false, alpha: 0.7 });
  readonly shade = fadeAtEnd(this.List_hero, '#16100e', { width: stageSize.width, height: 210 });
  readonly Button_close = closeButton();

  constructor() {
    super();
    this.List_hero.placeholder = note('没有符合条件的武将', { size: 34, color: 'paper', outline: 4 });
    const { left } = onPage(204, 0);
    this.compose(
      armyBehind(),
      leftTabs(this.Button_default, this.Button_quality, this.Button_race).at(onPage(48, 132)),
      this.List_hero.at({ left, top: 124, bottom: 0 }),
      this.shade.at({ left: 0, bottom: 0 }),
      header(
        '武将',
        this.Panel_quality.at({ right: 150, centerY: 0 }),
        this.Panel_troop.at({ right: 150, centerY: 0 }),
        this.Button_close,
      ),
      this.codeText.at({ centerX: 0, bottom: 14 }),
    );
  }
}

REG('ui.UI_Shy_HeroUI', UI_Shy_HeroUI);
