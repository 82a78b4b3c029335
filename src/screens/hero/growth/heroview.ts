/** The two popups by which heroes grow: fruit to eat, and the breakthrough to a better quality. */
import { answerButtons, ItemIcon } from '../../../app/popups/layouts/shared';
import { UtilsFunction } from '../../../app/util/UtilsFunction';
import { definePackage } from '../../../engine/component/packages';
import {
  area,
  Box,
  button,
  Component,
  closeButton,
  column,
  type DisplayNode,
  frame,
  type GlyphName,
  glyph,
  ground,
  Image,
  iconPlate,
  input,
  Layout,
  lacquerBand,
  list,
  note,
  primaryButton,
  rich,
  row,
  smallButton,
  theme,
  title,
} from '../../../engine/index';
import { Flow } from '../../../engine/layout/flow';
import { GameDataManager } from '../../../state/GameDataManager';
import { Fact } from '../../../things/Fact';
import { NeedCell } from '../../../things/NeedCell';
import { HeroCard, portraitOf } from '../cards/HeroCard';
import type { Hero } from '../roster/HeroMainData';
import { arrow } from '../tabs/grades/GradePanel';

/** Size of the podium, which is as wide as its popup. */
const SCENE = { width: 1168, height: 420 };
/** The ribbon of paper on which the first sentence stands, within the painted frame of the podium. */
const RIBBON = { left: 20, bottom: 20, width: SCENE.width - 40, height: 62 };
/** Height of the band below it, on which the consequences stand. */
const TERMS = 150;

function showHeroOn(card: HeroCard, hero: Hero, quality = hero.getQuality()): void {
  const { _actorId, _classId, name } = hero;
  const camp = UtilsFunction.getCompImageName(Number(GameDataManager.getActorsData(_actorId)?.camp ?? 0));
  card.show(portraitOf(hero.FaceName()), name, quality, camp, _classId);
}

/** The hero as he is now, and larger beside him as he will be. Each card has the frame of its quality. */
class Breakthrough extends Layout {
  readonly reached = rich('', { size: 34 });
  private readonly now = new HeroCard(188);
  private readonly next = new HeroCard(216);
  private readonly from = new Fact({ isLight: true, align: 'center', size: 52 });
  private readonly to = new Fact({ isLight: true, align: 'center', size: 52 });

  constructor() {
    super(SCENE);
    const ribbon = new Box().at(RIBBON);
    ribbon.fill = theme.color.paper;
    this.compose(
      new Image('image/heroes/podium.jpg').at({ left: 0, top: 0, ...SCENE }),
      this.now.at({ left: 112, top: 46 }),
      row({ gap: 32 }, this.from, arrow(), this.to).at({ left: 346, top: 116 }),
      this.next.at({ left: 776, top: 24 }),
      ribbon.addChildren(this.reached.at({ centerX: 0, centerY: 0 })),
    );
  }

  show(hero: Hero): void {
    showHeroOn(this.now, hero);
    showHeroOn(this.next, hero, hero.getQuality() + 1);
  }
  /** Shows both halves of a text like "当前品质：金色，即将突破至：红色。". */
  tell(qualities: string): void {
    const [from = '', to = ''] = qualities.replace(/。$/, '').split('，');
    this.from.text = from;
    this.to.text = to;
  }
}

/** One consequence of the breakthrough, beside a sign for it. */
const consequenceLine = (sign: GlyphName, text: DisplayNode) => row({ gap: 14 }, iconPlate(glyph(sign)), text);

/** The popup's text. The scene shows its first two lines; the consequences stand side by side below it. */
class Terms extends Flow {
  private readonly cost = rich('', { size: 30, color: 'paperLine', width: 540, leading: 6 });
  private readonly warning = rich('', { size: 30, color: 'sealLight', width: 424, leading: 6 });
  private shownText = '';

  constructor(private readonly scene: Breakthrough) {
    super('row', { gap: 24 }, []);
    this.addChildren(consequenceLine('gem', this.cost), consequenceLine('book', this.warning));
  }

  get text(): string {
    return this.shownText;
  }
  set text(text: string) {
    const [reached = '', qualities = '', cost = '', warning = ''] = text.split('<br/>');
    this.shownText = text;
    this.scene.reached.text = reached;
    this.scene.tell(qualities);
    this.cost.text = cost;
    this.warning.text = warning;
  }
}

export class UpgradeQualityUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly scene = new Breakthrough();
  readonly upgreadDesc = new Terms(this.scene);
  readonly list = list(NeedCell, { columns: 3, gap: 16, sideways: true, scroll: 'hidden', fit: true });
  readonly confirmBtn = primaryButton('确定');
  readonly cancelBtn = button('取消');
  readonly closeBtn = closeButton();

  constructor() {
    super();
    this.compose(
      frame(
        this.heading,
        { gap: 26, padding: [86, 8, 32, 8] },
        column(
          { gap: 0 },
          this.scene,
          lacquerBand(SCENE.width, TERMS, this.upgreadDesc.at({ centerX: 0, centerY: 0 })),
        ),
        this.list,
        answerButtons(this.confirmBtn, this.cancelBtn),
        this.closeBtn,
      ),
    );
  }
}

/** Size of the podium on which the hero stands with his fruit. */
const TABLE = { width: 964, height: 344 };

/** A fruit, and how many of it the player has. */
export class FruitItem extends Component {
  readonly item = new ItemIcon();

  constructor() {
    super({ width: 196, height: 196 });
    this.compose(this.item.scale(1.5).at({ left: 8, top: 8 }));
  }
}

const step = (text: string) => smallButton(text, { width: 92, height: 60 });
const outcome = (fact: Fact) => area({ width: 371, height: 112 }, ground('row'), fact.at({ centerX: 0, centerY: 0 }));

export class HeroUseFruitUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  private readonly card = new HeroCard(212);
  readonly useActorName = new Fact({ isLight: true, size: 56 });
  readonly fruitLimit = new Fact({ isLight: true, size: 44 });
  readonly reason = note('', { size: 26, color: 'sealLight' });
  readonly list = list(FruitItem, { columns: 2, gap: 0, fit: true, sideways: true, scroll: 'hidden', select: true });
  readonly input = input('', { width: 150, type: 'number', restrict: '0-9', text: '0' });
  readonly minBtn = step('最小');
  readonly reduce10Btn = step('-10');
  readonly reduceBtn = step('-1');
  readonly addBtn = step('+1');
  readonly add10Btn = step('+10');
  readonly maxBtn = step('最大');
  readonly attributeAdd = new Fact({ align: 'center', color: 'jade' });
  readonly attributeChange = new Fact({ align: 'center' });
  readonly confirmBtn = primaryButton('确定');
  readonly cancelBtn = button('取消');
  readonly closeBtn = closeButton();

  constructor() {
    super();
    this.input.textNode.set({ align: 'center' });
    this.input.choosesAll = true;
    const texts = column({ gap: 20, align: 'start' }, this.useActorName, this.fruitLimit, this.reason);
    this.compose(
      frame(
        this.heading,
        { gap: 26, padding: [86, 8, 36, 8] },
        area(
          TABLE,
          new Image('image/heroes/podium.jpg').at({ left: 0, top: 0, ...TABLE }),
          this.card.at({ left: 48, centerY: 0 }),
          texts.at({ left: 296, centerY: 0 }),
          // The light of the podium falls on the fruit.
          this.list.at({ centerX: 254, centerY: 0 }),
        ),
        row(
          { gap: 10 },
          this.minBtn,
          this.reduce10Btn,
          this.reduceBtn,
          this.input,
          this.addBtn,
          this.add10Btn,
          this.maxBtn,
        ),
        row({ gap: 20 }, outcome(this.attributeAdd), outcome(this.attributeChange)),
        answerButtons(this.confirmBtn, this.cancelBtn),
        this.closeBtn,
      ),
    );
  }

  shows(hero: Hero): void {
    showHeroOn(this.card, hero);
  }
}

export const HERO_VIEWS = 'view/heroview/heroview';
definePackage('heroview', { UpgradeQualityView: UpgradeQualityUI, HeroUseFruitView: HeroUseFruitUI });
