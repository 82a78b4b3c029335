/** The popups of the bag: pieces to be taken apart, things put together, and its smaller questions and cards. */
import { adviser, answers, QUESTION } from '../../../app/popups/layouts/shared';
import { definePackage } from '../../../engine/component/packages';
import {
  button,
  Component,
  closeButton,
  column,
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
  title,
} from '../../../engine/index';
import { CountField } from '../../../things/CountField';
import { ThingCell, things } from '../../../things/ThingCell';
import { Passage } from '../../details/Passage';
import { ThingStage } from '../../details/ThingStage';
import { thingSheet } from '../../details/thingSheet';

export class BagDecomposePopupUI extends Component {
  private readonly heading = title('分解装备');
  private readonly words = note('分解后装备将消失，并返还以下材料', { size: 30 });
  private readonly nothing = note('没有可返还的材料', { size: 30 });
  /** Names what one would miss among the many. */
  readonly warning = label({ size: 30, color: 'seal', width: 720, align: 'center' });
  readonly itemList = list(things({ color: 'ink' }), { columns: 4, rows: 2, gap: 0, scroll: 'hidden', fit: true });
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
    const buttons = answers(this.confirmBtn, this.cancelBtn);
    this.compose(frame(this.heading, QUESTION, this.words, this.warning, this.itemList, this.nothing, buttons));
  }

  /** Pieces that cost nothing give nothing back. */
  givesAny(any: boolean): void {
    this.itemList.visible = any;
    this.nothing.visible = !any;
  }
}

export class BagItemExchangeUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly item = new ThingCell({ color: 'ink' });
  readonly changeItem = new ThingCell({ color: 'ink' });
  readonly amount = new CountField('changeItemInput');
  readonly tips = label({ color: 'seal' });
  readonly exchangeBtn = primaryButton('');
  readonly closeBtn = closeButton();
  /** 1: there is too little. */
  readonly exchange = this.controller('exchange', 2, shownOn(0, this.amount, this.exchangeBtn), shownOn(1, this.tips));

  constructor() {
    super();
    this.item.count.name = 'itemCount';
    const into = part('arrowDown').at({ anchorX: 0.5, anchorY: 0.5, rotation: -90 });
    this.compose(
      frame(
        this.heading,
        QUESTION,
        row({ gap: 36 }, this.item, into, this.changeItem),
        this.amount,
        this.tips,
        this.exchangeBtn,
        this.closeBtn,
      ),
    );
  }
}

/** One of several things to pick. */
export class SelectRewardUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly itemName = label({ size: 34 });
  readonly itemCount = note();
  readonly selectTitle = label({ color: 'seal' });
  readonly list = list(things({ color: 'ink', tap: false }), {
    columns: 4,
    rows: 2,
    gap: 8,
    rowGap: 16,
    scroll: 'hidden',
    fit: true,
    select: true,
  });
  readonly confirmBtn = primaryButton('确定');
  readonly closeBtn = closeButton();

  constructor() {
    super();
    this.compose(
      frame(
        this.heading,
        { ...QUESTION, gap: 24 },
        row({ gap: 24 }, this.itemName, this.itemCount),
        this.selectTitle,
        this.list,
        this.confirmBtn,
        this.closeBtn,
      ),
    );
  }
}

export class UseItemUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly item = new ThingCell({ name: false });
  readonly itemName = rich('', { size: 32 });
  readonly itemCount = rich('', { size: 32 });
  /** What each one holds. */
  readonly contents = list(things({ size: 104, color: 'ink' }), {
    columns: 5,
    rows: 1,
    gap: 0,
    scroll: 'hidden',
    fit: true,
  });
  readonly amount = new CountField();
  readonly confirmBtn = primaryButton('');
  readonly closeBtn = closeButton();

  constructor() {
    super();
    const names = column({ gap: 14, align: 'start' }, this.itemName, this.itemCount);
    this.compose(
      frame(
        this.heading,
        QUESTION,
        row({ gap: 30 }, this.item, names),
        this.contents,
        this.amount,
        this.confirmBtn,
        this.closeBtn,
      ),
    );
  }
}

/** A question whose text and answer its caller brings. */
export class BagTipsUI extends Component {
  readonly tipsTxt = rich('', { width: 720, align: 'center', leading: 8, size: 32 });
  readonly cancelBtn = button('取消');
  readonly confirmBtn = primaryButton('确定');

  constructor() {
    super();
    this.compose(frame('提示', QUESTION, this.tipsTxt, answers(this.confirmBtn, this.cancelBtn), adviser()));
  }
}

/** A card to read: a piece of equipment, or the shards of a hero. */
export class BagPopupUI extends Component {
  readonly itemCom = new ThingStage();
  readonly kind = label({ size: 32 });
  readonly descTxt = new Passage('', 'desc');
  readonly attributeDesc = new Passage('', 'attributeDesc', 160);
  readonly infoDesc = new Passage('', 'infoDesc', 120);
  readonly acquireDesc = new Passage('', 'acquireDesc', 80);
  readonly closeBtn = closeButton();
  /** Equipment, or shards. */
  readonly typeView = this.controller(
    'typeView',
    2,
    shownOn(0, this.descTxt),
    shownOn(1, this.attributeDesc, this.infoDesc, this.acquireDesc),
  );

  constructor() {
    super();
    this.itemCom.Text_name.name = 'itemName';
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
