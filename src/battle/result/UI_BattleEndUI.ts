/**
 * The two panels for the result of a battle. After a victory it shows the heroes and what they gained, after a defeat
 * advice and losses.
 */
import { closeHint } from '../../app/popups/layouts/shared';
import { REG } from '../../engine/base/registry';
import {
  area,
  caption,
  column,
  type DisplayNode,
  darkPanel,
  dimmed,
  divider,
  ease,
  Image,
  Layout,
  label,
  list,
  note,
  readableSize,
  row,
  slip,
  tween,
} from '../../engine/index';
import { SkinFigure } from '../../map/view/figures/SkinFigure';
import { UnitFigure } from '../../tactics/UnitFigure';
import { SealMark } from '../../things/SealMark';
import { thingCells } from '../../things/ThingCell';
import { advice } from './advice';

const GREEN = '#93b559';
const CAPTION = { width: 130, color: 'gold', size: 28 } as const;
/** Scale of the figures: the same size as on the field, and mirrored to look to the right. */
const FIGURE = -1.43;

const WON = { width: 1480, ground: 400 };
const LOST = { width: 1180, ground: 340 };
/** Cell of a hero: the figure on the ground, with name and gains below it. */
const HERO = { width: 240, feet: 270, height: 408 };
/** Maximum number of heroes in a battle. Many heroes stand closer together, so that all fit into `ROOM`. */
const MOST = 9;
const ROOM = 1300;
const APART = 10;
/** Height of the heroes' feet above the lower edge of the ground. */
const STANDING = 24;
/** The plate with the outcome. Only `OVERLAP` pixels of it cover the panel. */
const PLATE = { width: 820, height: 150 };
const OVERLAP = 66;
const JUMP = { high: 36, ms: 170, apart: 110 };
const FALLS = 260;

/** Ways to become stronger, with the names of their pictures. */
const WAYS = {
  recruit: ['招募武将', 'Image_recruit'],
  stars: ['提升星级', 'Image_risingstar'],
  skills: ['强化技能', 'Image_skill_intensify'],
  buying: ['购买装备', 'Image_buy_equip'],
  forging: ['强化装备', 'Image_equip_intensify'],
} as const;
type WayName = keyof typeof WAYS;
const WAY = { width: 192, height: 254 };
/** Width of a text below such a way. Seven characters fit even in a larger font. */
const WAY_TEXT = 200;

/** A hero with the experience that he has gained. */
export class HeroCell extends Layout {
  readonly Label_hero_name = label({ size: 28, color: 'paper' });
  readonly image_hero = new SkinFigure('wins', FIGURE);
  readonly sprite_hero = new UnitFigure(200);
  private hasCheered = false;
  readonly figure = area(
    { width: HERO.width, height: HERO.feet },
    this.image_hero.place(HERO.width / 2, HERO.feet),
    this.sprite_hero.at({ centerX: 0, top: HERO.feet - 194 }),
  );
  readonly Text_lv = caption({ color: 'goldLight' });
  readonly Text_exp = label({ size: 28, color: 'paper' });
  readonly Text_exp_0 = label({ size: 24, color: GREEN });
  readonly Image_hero_bg = area(
    HERO,
    this.figure,
    row({ gap: 10 }, this.Label_hero_name, this.Text_lv).at({ centerX: 0, top: HERO.feet + STANDING + 14 }),
    column({ gap: 0 }, this.Text_exp, this.Text_exp_0).at({ centerX: 0, top: HERO.feet + STANDING + 48 }),
  );

  constructor() {
    super(HERO);
    this.compose(this.Image_hero_bg);
  }

  /** Makes the heroes jump one after another when the word for the victory has landed. */
  cheer(position: number): void {
    if (this.hasCheered) return;
    this.hasCheered = true;
    const { y } = this.figure;
    const land = () => tween(this.figure, { y }, JUMP.ms, ease.quadIn);
    tween(this.figure, { y: y - JUMP.high }, JUMP.ms, ease.quadOut, {
      delay: FALLS + position * JUMP.apart,
      onDone: land,
    });
  }

  /** Uses smaller names if many heroes stand close together. */
  squeeze(isCrowded: boolean): void {
    this.Label_hero_name.fontSize = isCrowded ? 24 : 28;
    this.Text_lv.fontSize = isCrowded ? 19 : readableSize(24);
  }
}

const SPOILS = {
  size: 120,
  name: false,
  glow: true,
  names: {
    frame: 'image_equip_top_special',
    picture: 'image_equip_special',
    count: 'Label_number_special',
    sign: 'Image_debris_special',
  },
} as const;

const heading = (words: string) => note(words, CAPTION);
const line = (...children: DisplayNode[]) => row({ gap: 18, width: 520, height: 60 }, ...children);
const coinPicture = () => new Image().setSize(52, 52);
const bonus = (words: string, number: ReturnType<typeof label>) =>
  row({ gap: 8 }, note(words, { color: 'paperDeep', size: 26 }), number);

const scene = (name: string, { width, ground: height }: typeof WON) =>
  new Image(`image/results/${name}.jpg`).at({ width, height });

/** The word for the outcome, which falls onto the panel. */
class Plate extends Layout {
  private readonly words: Image;

  constructor(name: string) {
    super(PLATE);
    this.words = new Image().at({ anchorX: 0.5, anchorY: 0.5 });
    this.show(name);
    this.compose(this.words.place(PLATE.width / 2, PLATE.height / 2));
    this.at({ centerX: 0, top: -PLATE.height + OVERLAP });
  }

  show(name: string): void {
    this.words.skin = `image/results/${name}.png`;
  }

  fall(): void {
    this.words.scale(1.7).alpha = 0;
    tween(this.words, { scaleX: 1, scaleY: 1, alpha: 1 }, FALLS, ease.quadIn);
  }
}

/** A way to become stronger: what the player already has for it, and where to go. A seal marks it if he has enough. */
class Way extends Layout {
  private readonly picture: Image;
  private readonly progress = note({ size: 24, width: WAY_TEXT, align: 'center', leading: 2, color: 'ink' });
  private readonly where = caption({ size: 22 });
  private readonly mark = new SealMark(44).at({ x: WAY.width / 2 + 26, y: 0 });

  constructor(private readonly way: WayName) {
    super(WAY);
    const [words, name] = WAYS[way];
    this.picture = new Image(`image/results/${way}.png`).at({ name, centerX: 0, y: 0 });
    this.compose(
      this.picture,
      this.mark,
      label(words, { size: 28, color: 'seal' }).at({ centerX: 0, y: 108 }),
      this.progress.at({ centerX: 0, y: 146 }),
      this.where.at({ centerX: 0, y: 220 }),
    );
  }

  tell(): void {
    const { isReady, progress, where } = advice[this.way]();
    this.picture.alpha = isReady ? 1 : 0.6;
    this.mark.show(isReady ? '可' : '');
    this.progress.text = progress;
    this.where.text = where;
  }
}

export class UI_BattleEndUI extends Layout {
  readonly Title_ExpGain = note('经验获得', { color: 'gold', size: 28, width: 60, leading: 4 });
  readonly List_hero = list(HeroCell, { columns: MOST, sideways: true, scroll: 'hidden', fit: true });
  readonly Title_CoinGain = heading('铜币获得');
  readonly image_equip = coinPicture();
  readonly Label_number = label({ size: 34, color: 'goldLight' });
  readonly Label_number_0 = label({ size: 28, color: GREEN });
  readonly Title_Cost = heading('粮草消耗');
  readonly Image_food = coinPicture();
  readonly Label_foodnumber = label({ size: 34 });
  readonly Label_foodnumber_warnning = label('粮草不足，\n无法获得物品', { color: '#ea0331', size: 21 });
  /** Food captured from the enemies. */
  readonly Text_foodwon = label({ size: 28, color: GREEN });
  readonly Title_ItemGain = heading('物品获得');
  readonly List_specialItem = list(thingCells(SPOILS), { columns: 5, gap: 30, sideways: true, scroll: 'arrows' });
  readonly Title_Vipaward = heading('爵位加成');
  readonly image_viplevel = new Image().setSize(84, 44);
  readonly Label_exp_number = label({ size: 28, color: GREEN });
  readonly Label_money_number = label({ size: 28, color: GREEN });
  readonly Text_rank = label({ size: 44, color: 'goldLight' });
  readonly arena = line(heading('演武排名'), this.Text_rank);
  private readonly victory = new Plate('victory');
  readonly Panel_win = column(
    { gap: 0 },
    scene('won', WON),
    darkPanel(
      { width: WON.width, gap: 16, padding: [HERO.height - HERO.feet + 8, 48, 28, 48] },
      divider('lacquerLight'),
      row(
        { gap: 60 },
        column(
          { gap: 0 },
          this.arena,
          line(this.Title_CoinGain, this.image_equip, this.Label_number, this.Label_number_0),
          line(
            this.Title_Cost,
            this.Image_food,
            this.Label_foodnumber,
            this.Text_foodwon,
            this.Label_foodnumber_warnning,
          ),
          line(
            this.Title_Vipaward,
            this.image_viplevel,
            bonus('经验', this.Label_exp_number),
            bonus('金钱', this.Label_money_number),
          ),
        ),
        column({ gap: 20, align: 'start' }, this.Title_ItemGain, this.List_specialItem),
      ),
    ),
    this.Title_ExpGain.at({ left: 42, top: WON.ground + 24 }),
    this.List_hero.at({ centerX: 0, top: WON.ground - HERO.feet - STANDING }),
    this.victory,
  ).at({ solid: true });

  readonly Text_129 = note('变强路径：', { color: 'gold', size: 30 });
  readonly Text_8 = note({ color: 'paper', size: 30, width: 760, leading: 6 });
  private readonly ways = (Object.keys(WAYS) as WayName[]).map((way) => new Way(way));
  readonly Panel_drop = slip({ padding: [20, 24, 14, 24] }, row({ gap: 8 }, ...this.ways));
  readonly Text_FailCost = note('粮草消耗', { color: 'gold', size: 28 });
  readonly Image_food_1 = coinPicture();
  readonly Text_foodnumber = label({ size: 32 });
  readonly Text_foodnumber_warnning = label('粮草不足', { color: '#EA1818', size: 26 });
  /** Note that levels gained in a lost battle don't count. */
  readonly Text_unlearned = note('阵中所长的经验不计', { color: 'paperLine', size: 26 });
  /** Damage done to the world boss. */
  readonly Text_harm = label({ size: 68, color: 'goldLight', outline: 4 });
  readonly harm = row({ gap: 24 }, label('重创战魂', { color: 'paper', size: 40, outline: 4 }), this.Text_harm);
  private readonly retreat = new Plate('retreat');
  readonly Panel_lose = column(
    { gap: 0 },
    scene('lost', LOST),
    darkPanel(
      { width: LOST.width, gap: 20, padding: [28, 60, 24, 60] },
      row({ gap: 14, align: 'start' }, this.Text_129, this.Text_8),
      this.Panel_drop,
      divider('lacquerLight'),
      row(
        { gap: 20 },
        this.Text_FailCost,
        this.Image_food_1,
        this.Text_foodnumber,
        this.Text_foodnumber_warnning,
        this.Text_unlearned,
      ),
    ),
    this.harm.at({ centerX: 0, top: OVERLAP + 14 }),
    this.retreat,
  ).at({ solid: true });

  readonly Panel_shade = dimmed(0.8);

  readonly hint = closeHint();

  constructor() {
    super();
    this.List_specialItem.placeholder = row(
      { gap: 20 },
      new Image('image/results/none.png'),
      note('此战没有缴获物品', { color: 'paperLine' }),
    );
    // The line about experience for the season pass is added below the hint.
    const panels = column({ gap: 20 }, this.Panel_win, this.Panel_lose, this.hint).at({ centerX: 0, centerY: 16 });
    this.compose(this.Panel_shade, panels);
  }

  showHeroes(heroes: readonly unknown[]): void {
    const gaps = Math.max(heroes.length - 1, 1);
    this.List_hero.spaceX = Math.min(APART, (ROOM - heroes.length * HERO.width) / gaps);
    this.List_hero.array = heroes;
  }

  showPanel(isVictory: boolean): void {
    if (!isVictory) for (const way of this.ways) way.tell();
    this.Panel_win.visible = isVictory;
    this.Panel_lose.visible = !isVictory;
    (isVictory ? this.victory : this.retreat).fall();
  }

  /** Tells of a world boss that has fallen, in place of advice. The battle against him ends as a defeat even then. */
  showFallenBoss(): void {
    this.retreat.show('victory');
    this.Text_8.set({ text: '战魂倒下了！战功都已记下，可去领取封赏。', align: 'center' });
    this.Text_129.visible = this.Panel_drop.visible = false;
  }
}

REG('ui.UI_BattleEndUI', UI_BattleEndUI);
