/** A staged fight: figures on a field, and below them a panel for each of the two heroes. */
import { REG } from '../../engine/base/registry';
import { FrameAnimation } from '../../engine/clips/FrameAnimation';
import type { DisplayNode, Placing } from '../../engine/display/DisplayNode';
import { area, Image, Layout, label } from '../../engine/index';

const PICTURES = 'image/UI_BattleSceneAnim_PList.Dir';
const picture = (name: string, x: number, y: number) => new Image(`${PICTURES}/${name}.png`).place(x, y);
const words = (text: string, x: number, y: number) => label(text, { size: 30, color: 'paper' }).place(x, y);
const heading = (text: string, x: number, y: number) =>
  label(text, { size: 40, color: 'goldLight', outline: 4 }).place(x, y);
const caption = (text: string, x: number, y: number) => label(text, { size: 25, color: 'goldLight' }).place(x, y);

const FRAME_MS = 160;
/** A figure in the middle of an area that is much larger than its picture. */
const figure = (x: number, y: number, placing: Placing = {}) =>
  new FrameAnimation('', FRAME_MS, true).at({ x, y, pivotX: -210, pivotY: -220, ...placing });
const soldier = (motion: string, x: number, y: number) =>
  new FrameAnimation(`test00/${motion}.atlas`, FRAME_MS, true).at({ x, y, pivotX: -60, pivotY: -170 });
const MIRRORED = { scaleX: -1 };

const CROWD = [
  ['attack', 315, 130],
  ['dead', 625, 119],
  ['defense', 18, 130],
  ['idle', 870, -126],
  ['run', 924, 210],
  ['weak', 561, 285],
  ['win', 100, -193],
] as const;

/** Vertical positions of the lines on a panel: health, size of the troop, attack and defence, and the ground. */
const HEALTH = 92;
const TROOPS = 139;
const FIGHT = 186;
const GROUND = 229;

function bar(kind: 'troops' | 'blood', x: number, y: number, share: number): DisplayNode {
  const fill = picture(kind === 'troops' ? 'img_zc_troops_bl' : 'img_zc_blood', 5, 5).at({ width: 290 * share });
  return picture(`img_zc_${kind}_d`, x, y).addChildren(fill);
}

/** The icons and names on a panel. `middle` is the position of its second column. */
function lines(left: number, middle: number): DisplayNode[] {
  const signs = [
    ['生命', 'img_zc_blood_icon', left, HEALTH],
    ['兵力', 'img_zc_troops_icon', left, TROOPS],
    ['攻击', 'img_zc_gj', left, FIGHT],
    ['防御', 'img_zc_fy', middle, FIGHT],
    ['地形', 'img_zc_dx', left, GROUND],
  ] as const;
  return signs.flatMap(([text, sign, x, y]) => [picture(sign, x, y), caption(text, x + 42, y + 3)]);
}

export class BattleSceneAnimViewUI extends Layout {
  readonly ani_attack = figure(138, 20);
  readonly ani_breathe = figure(-196, -306);
  readonly ani_death = figure(-324, 20);
  readonly ani_move = figure(1689, 130, MIRRORED);
  readonly ani_skill = figure(1741, -250, MIRRORED);
  readonly ani_stand = figure(2241, -88, MIRRORED);
  readonly PanelBattle = area(
    { width: 1920, height: 787 },
    ...CROWD.map(([motion, x, y]) => soldier(motion, x, y)),
    this.ani_breathe,
    this.ani_skill,
    this.ani_stand,
    this.ani_attack,
    this.ani_death,
    this.ani_move,
  );

  readonly img_soldier_type_left = picture('img_zc_xdbz', 344, 20);
  readonly txt_hero_left = heading('左武将', 423, 35);
  readonly txt_atk_left = words('589+87', 483, FIGHT + 1);
  readonly txt_def_left = words('589+87', 755, FIGHT - 1);
  readonly txt_land_left = words('平原120%', 484, GROUND + 1);
  readonly hero_bg_left = picture('img_zc_blue', 0, 0).addChildren(
    ...lines(364, 636),
    bar('troops', 483, HEALTH - 2, 0.5),
    bar('troops', 483, TROOPS - 2, 0.8),
    ...[0, 1, 2].map((place) => picture('img_zc_gj', 660 + place * 40, GROUND)),
    this.img_soldier_type_left,
    this.txt_hero_left,
    this.txt_atk_left,
    this.txt_def_left,
    this.txt_land_left,
  );

  readonly img_soldier_type_right = picture('img_zc_xdbz', 651, 14);
  readonly txt_hero_right = heading('右武将', 522, 29);
  readonly txt_atk_right = words('589+87', 326, FIGHT - 6);
  readonly txt_def_right = words('589+87', 585, FIGHT - 8);
  readonly txt_land_right = words('平原120%', 327, GROUND - 6);
  readonly hero_bg_right = picture('img_zc_red', 0, 0).addChildren(
    ...lines(208, 466),
    bar('blood', 326, HEALTH - 2, 0.1),
    bar('blood', 326, TROOPS - 2, 1),
    this.img_soldier_type_right,
    this.txt_hero_right,
    this.txt_atk_right,
    this.txt_def_right,
    this.txt_land_right,
  );

  readonly img_left_hero = picture('img_left_hero', 0, 0);
  readonly img_right_hero = picture('img_right_hero', 0, 0).setSize(500, 500);

  constructor() {
    super({ width: 2400, height: 1080 });
    this.compose(
      this.PanelBattle.at({ centerX: 0, top: 0 }),
      area(
        { width: 1920, height: 293 },
        this.hero_bg_left.at({ left: 0, bottom: 0 }),
        this.hero_bg_right.at({ right: 0, bottom: 0 }),
        picture('img_zc_tx1', 0, 0).at({ centerX: 0, top: 20 }),
        picture('img_zc_bzkz', 0, 0).at({ centerX: 0, centerY: 0 }),
      ).at({ centerX: 0, bottom: 0 }),
      this.img_left_hero.at({ left: 0, bottom: 0 }),
      this.img_right_hero.at({ right: 0, bottom: 0 }),
    );
    this.at({ centerX: 0, centerY: 0 });
  }
}

REG('ui.BattleSceneAnimViewUI', BattleSceneAnimViewUI);
