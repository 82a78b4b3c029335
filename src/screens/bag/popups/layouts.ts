/**
 * Layouts of the bag's popups: taking pieces apart, putting things together, opening gifts, questions and descriptions.
 */
import { adviserPicture, answerButtons, QUESTION } from '../../../app/popups/layouts/shared';
import { definePackage } from '../../../engine/component/packages';
import {
  button,
  Component,
  closeButton,
  column,
  type DisplayNode,
  frame,
  label,
  list,
  note,
  part,
  primaryButton,
  rich,
  row,
  setOn,
  shownOn,
  type Text,
  title,
} from '../../../engine/index';
import { CountField } from '../../../things/CountField';
import { Fact } from '../../../things/Fact';
import { BagStage } from '../../../things/shelves/BagStage';
import { ThingCell, thingCells } from '../../../things/ThingCell';
import { looksOf, type Thing } from '../../../things/thing';
import { Passage } from '../../details/Passage';
import { ThingStage } from '../../details/ThingStage';
import { thingSheet } from '../../details/thingSheet';

export class BagDecomposePopupUI extends Component {
  private readonly heading = title('分解装备');
  private readonly words = note('分解后装备将消失，并返还以下材料', { size: 30 });
  private readonly nothing = note('没有可返还的材料', { size: 30 });
  readonly itemList = list(thingCells({ color: 'ink' }), { columns: 4, rows: 2, gap: 0, scroll: 'hidden', fit: true });
  readonly cancelBtn = button('取消');
  readonly confirmBtn = primaryButton('确定');
  readonly isDecompose = this.controller(
    'isDecompose',
    2,
    setOn(1, this.heading, { text: '还原装备' }),
    setOn(1, this.words, { text: '还原后装备回到一级，并返还以下材料' }),
  );

  constructor() {
    super();
    const buttons = answerButtons(this.confirmBtn, this.cancelBtn);
    this.compose(frame(this.heading, QUESTION, this.words, this.itemList, this.nothing, buttons, adviserPicture()));
  }

  /** Shows the list, or that there is none: pieces that have cost nothing give nothing back. */
  givesAny(any: boolean): void {
    this.itemList.visible = any;
    this.nothing.visible = !any;
  }
}

export class BagItemExchangeUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly item = new ThingCell({ size: 132, color: 'ink' });
  private readonly madeCount = label({ size: 52, color: 'goldLight', outline: 4 });
  /** What is made. An arrow on its edge leads there. */
  private readonly table = new BagStage(
    'goods',
    this.madeCount.at({ left: 30, top: 96 }),
    part('more').scale(1.8).at({ left: -40, top: 166 }),
  );
  readonly amount = new CountField('changeItemInput');
  readonly tips = label({ color: 'seal' });
  readonly exchangeBtn = primaryButton('');
  readonly closeBtn = closeButton();
  /** Page 0 asks how many; page 1 tells that the player has too few. */
  readonly exchange = this.controller('exchange', 2, shownOn(0, this.amount, this.exchangeBtn), shownOn(1, this.tips));

  constructor() {
    super();
    this.item.count.name = 'itemCount';
    const choice = column({ gap: 30 }, this.item, this.amount, this.tips, this.exchangeBtn);
    this.compose(frame(this.heading, { padding: [86, 8, 8, 40] }, row({ gap: 40 }, choice, this.table), this.closeBtn));
  }

  /** Shows the thing that is made, and how many of it. */
  shows(thing: Thing, count: number): void {
    this.table.show(thing);
    this.table.words.text = looksOf(thing).name;
    this.madeCount.text = `×${count}`;
  }
}

/** A gift on its table beside what the player chooses about it. The table fills the popup's height. */
const giftFrame = (heading: Text, gift: DisplayNode, choice: DisplayNode, close: DisplayNode) =>
  frame(heading, { padding: [86, 40, 8, 8] }, row({ gap: 40 }, gift, choice), close);

/** A gift, and beside it the things of which the player picks one. */
export class SelectRewardUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly itemCount = new Fact({ isLight: true });
  readonly gift = new BagStage('goods', this.itemCount.at({ left: 30, top: 104 }));
  readonly itemName = this.gift.words.at({ name: 'itemName' });
  readonly selectTitle = label({ size: 32, color: 'seal' });
  readonly list = list(thingCells({ size: 104, color: 'ink', tap: false }), {
    columns: 4,
    rows: 2,
    gap: 24,
    rowGap: 8,
    scroll: 'hidden',
    fit: true,
    select: true,
  });
  readonly confirmBtn = primaryButton('确定');
  readonly closeBtn = closeButton();

  constructor() {
    super();
    const choice = column({ gap: 16 }, this.selectTitle, this.list, this.confirmBtn);
    this.compose(giftFrame(this.heading, this.gift, choice, this.closeBtn));
  }
}

export class UseItemUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly item = new BagStage('goods');
  readonly itemName = rich('', { size: 34, fit: 700 });
  readonly itemCount = rich('', { size: 34 });
  /** Contents of a single gift, or the one that the player has chosen. */
  readonly contents = list(thingCells({ size: 104, color: 'ink' }), {
    columns: 5,
    rows: 1,
    gap: 0,
    scroll: 'hidden',
    fit: true,
  });
  readonly amount = new CountField();
  readonly confirmBtn = primaryButton('', { width: 320, height: 96 });
  readonly closeBtn = closeButton();

  constructor() {
    super();
    const facts = column({ gap: 4 }, this.itemName, this.itemCount);
    const choice = column({ gap: 22 }, facts, this.contents, this.amount, this.confirmBtn);
    this.compose(giftFrame(this.heading, this.item, choice, this.closeBtn));
  }
}

/** A question whose text and answer come from its caller. */
export class BagTipsUI extends Component {
  readonly tipsTxt = rich('', { width: 720, align: 'center', leading: 8, size: 32 });
  readonly cancelBtn = button('取消');
  readonly confirmBtn = primaryButton('确定');

  constructor() {
    super();
    this.compose(
      frame('提示', QUESTION, this.tipsTxt, answerButtons(this.confirmBtn, this.cancelBtn), adviserPicture()),
    );
  }
}

/** A card that describes a piece of equipment, or the shards of a hero. */
export class BagPopupUI extends Component {
  readonly itemCom = new ThingStage();
  readonly kind = label({ size: 32 });
  readonly descTxt = new Passage('', 'desc').asSaying();
  readonly attributeDesc = new Passage('', 'attributeDesc', 160);
  readonly infoDesc = new Passage('', 'infoDesc', 120);
  readonly acquireDesc = new Passage('', 'acquireDesc', 80);
  readonly closeBtn = closeButton();
  /** Page 0 is for equipment, whose kind stands in its picture; page 1 is for shards. */
  readonly typeView = this.controller(
    'typeView',
    2,
    shownOn(0, this.descTxt),
    shownOn(1, this.kind, this.attributeDesc, this.infoDesc, this.acquireDesc),
  );

  constructor() {
    super();
    this.itemCom.Text_name.name = 'itemName';
    // It is the only fact in the picture here, and stands at the foot.
    this.itemCom.Text_type.at({ top: 100 });
    const texts = [this.kind, this.descTxt, this.attributeDesc, this.infoDesc, this.acquireDesc];
    this.compose(
      this.itemCom.borereffect.at({ centerX: 0, centerY: -200 }),
      thingSheet(this.itemCom, texts, [this.closeBtn]),
    );
  }
}

export const BAG_POPUPS = 'view/bagnewview/bagpopups';
definePackage('bagpopups', {
  BagDecomposePopupView: BagDecomposePopupUI,
  BagItemExchangeView: BagItemExchangeUI,
  SelectRewardView: SelectRewardUI,
  UseItemView: UseItemUI,
  BagTipsView: BagTipsUI,
  BagPopupView: BagPopupUI,
});
