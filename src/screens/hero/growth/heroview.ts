/** The two popups by which heroes grow: fruit to eat, and the breakthrough to a better quality. */
import { answers, ItemIcon } from '../../../app/popups/layouts/shared';
import { UtilsFunction } from '../../../app/util/UtilsFunction';
import { definePackage } from '../../../engine/component/packages';
import {
  button,
  Component,
  closeButton,
  column,
  frame,
  grow,
  Image,
  input,
  Layout,
  list,
  mix,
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
import { HeroHead } from '../cards/HeroHead';
import type { Hero } from '../roster/HeroMainData';
import { arrow } from '../tabs/grades/GradePanel';

/** Size of the podium, which is as wide as its popup. */
const SCENE = { width: 1140, height: 374 };

/** The hero as he is now, and larger beside him as he will be. Each card has the frame of its quality. */
class Breakthrough extends Layout {
  private readonly now = new HeroCard(188);
  private readonly next = new HeroCard(246);
  private readonly from = new Fact({ isLight: true, align: 'center', size: 48 });
  private readonly to = new Fact({ isLight: true, align: 'center', size: 48 });

  constructor() {
    super(SCENE);
    this.compose(
      new Image('image/heroes/podium.jpg').at({ left: 0, top: 0, ...SCENE }),
      this.now.at({ left: 66, centerY: 0 }),
      row({ gap: 30 }, this.from, arrow(), this.to).at({ left: 290, centerY: 0 }),
      this.next.at({ left: 748, centerY: 0 }),
    );
  }

  show(hero: Hero): void {
    const { _actorId, _classId, name } = hero;
    const camp = UtilsFunction.getCompImageName(Number(GameDataManager.getActorsData(_actorId)?.camp ?? 0));
    for (const [step, card] of [this.now, this.next].entries())
      card.show(portraitOf(hero.FaceName()), name, hero.getQuality() + step, camp, _classId);
    this.from.color = theme.quality[hero.getQuality()]!;
    this.to.color = mix(theme.quality[hero.getQuality() + 1]!, theme.color.paper, 0.2);
  }
  /** Shows both halves of a text like "当前品质：金色，即将突破至：红色。". */
  tell(qualities: string): void {
    const [from = '', to = ''] = qualities.replace(/。$/, '').split('，');
    this.from.text = from;
    this.to.text = to;
  }
}

/** The popup's text, line by line. The line about the two qualities stands in the scene instead. */
class Terms extends Flow {
  private readonly reached = rich('', { size: 36 });
  private readonly cost = rich('', {
    size: 28,
    color: 'inkSoft',
    width: SCENE.width - 60,
    align: 'center',
    leading: 8,
  });
  private readonly warning = rich('', { size: 28, color: 'seal' });
  private told = '';

  constructor(private readonly scene: Breakthrough) {
    super('column', { gap: 14 }, []);
    this.addChildren(this.reached, this.cost, this.warning);
  }

  get text(): string {
    return this.told;
  }
  set text(text: string) {
    const [reached = '', qualities = '', cost = '', warning = ''] = text.split('<br/>');
    this.told = text;
    this.reached.text = reached;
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
        { gap: 20, padding: [104, 30, 30, 30] },
        this.scene,
        this.upgreadDesc,
        this.list,
        answers(this.confirmBtn, this.cancelBtn),
        this.closeBtn,
      ),
    );
  }
}

const WIDTH = 940;
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** A fruit, and how many of it the player has. */
export class FruitItem extends Component {
  readonly item = new ItemIcon();

  constructor() {
    super({ width: 136, height: 136 });
    this.compose(this.item.at({ left: 8, top: 8 }));
  }
}

const step = (text: string) => smallButton(text, { width: 92, height: 60 });

export class HeroUseFruitUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly head = new HeroHead();
  readonly useActorName = new Fact({ isLight: true, words: 'beside' });
  readonly fruitLimit = new Fact({ isLight: true, words: 'beside', size: 36 });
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
    super({ width: WIDTH, height: 780 });
    this.input.textNode.set({ align: 'center' });
    this.input.choosesAll = true;
    this.compose(
      frame(
        this.heading,
        { width: WIDTH, gap: 24, padding: [108, 30, 36, 30] },
        row(
          { gap: 24, width: WIDTH - 60, height: 212, padding: [16, 28] },
          new Image('image/heroes/podium.jpg').at(WHOLE),
          this.head,
          grow(column({ gap: 14, align: 'start' }, this.useActorName, this.fruitLimit, this.reason)),
          this.list,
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
        row({ gap: 70 }, this.attributeAdd, this.attributeChange),
        answers(this.confirmBtn, this.cancelBtn),
        this.closeBtn,
      ),
    );
  }
}

export const HERO_VIEWS = 'view/heroview/heroview';
definePackage('heroview', { UpgradeQualityView: UpgradeQualityUI, HeroUseFruitView: HeroUseFruitUI });
