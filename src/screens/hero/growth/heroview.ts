/** The two popups by which heroes grow: fruit to eat, and the step to a better quality. */
import { answers, ItemIcon } from '../../../app/popups/layouts/shared';
import { definePackage } from '../../../engine/component/packages';
import {
  button,
  Component,
  caption,
  closeButton,
  column,
  frame,
  input,
  label,
  list,
  primaryButton,
  rich,
  row,
  smallButton,
  theme,
  title,
} from '../../../engine/index';
import { mix } from '../../../engine/theme/mix';

const WIDTH = 900;

/** One thing that a better quality costs. */
class PriceItem extends Component {
  readonly item = new ItemIcon();
  readonly needTxt = caption();
  readonly haveTxt = caption();
  readonly fullTxt = label({ size: 26 });

  constructor() {
    super({ width: 210, height: 240 });
    this.compose(
      column({ gap: 6, width: 210 }, this.item, this.needTxt, this.haveTxt, this.fullTxt).at({ left: 0, top: 0 }),
    );
  }
}

export class UpgradeQualityUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  /** Some of it is white or gold, which takes an edge on paper. */
  readonly upgreadDesc = rich('', { size: 30, width: WIDTH - 90, leading: 14 }).set({
    stroke: 2,
    strokeColor: mix(theme.color.gold, theme.color.ink, 0.5),
  });
  readonly list = list(PriceItem, { columns: 4, gap: 10, sideways: true, scroll: 'hidden', fit: true });
  readonly confirmBtn = primaryButton('确定');
  readonly cancelBtn = button('取消');
  readonly closeBtn = closeButton();

  constructor() {
    super({ width: WIDTH, height: 820 });
    this.compose(
      frame(
        this.heading,
        { width: WIDTH, gap: 30, padding: [124, 40, 40, 40] },
        this.upgreadDesc,
        this.list,
        answers(this.confirmBtn, this.cancelBtn),
        this.closeBtn,
      ),
    );
  }
}

/** A fruit with how many are left. */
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
  readonly useActorName = rich('', { size: 30 });
  readonly fruitLimit = rich('', { size: 30 });
  readonly list = list(FruitItem, { columns: 6, gap: 0, sideways: true, scroll: 'hidden', select: true });
  readonly input = input('', { width: 150, type: 'number', restrict: '0-9', text: '0' });
  readonly minBtn = step('最小');
  readonly reduce10Btn = step('-10');
  readonly reduceBtn = step('-1');
  readonly addBtn = step('+1');
  readonly add10Btn = step('+10');
  readonly maxBtn = step('最大');
  readonly attributeAdd = rich('', { size: 30 });
  readonly attributeChange = rich('', { size: 30 });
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
        { width: WIDTH, gap: 26, padding: [124, 40, 40, 40] },
        row({ width: WIDTH - 90, justify: 'between' }, this.useActorName, this.fruitLimit),
        this.list,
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
        column({ gap: 12 }, this.attributeAdd, this.attributeChange),
        answers(this.confirmBtn, this.cancelBtn),
        this.closeBtn,
      ),
    );
  }
}

export const HERO_VIEWS = 'view/heroview/heroview';
definePackage('heroview', { UpgradeQualityView: UpgradeQualityUI, HeroUseFruitView: HeroUseFruitUI });
