/** The smelting furnace with its shop, and the popups that belong to it. */
import { answers, QUESTION } from '../../../app/popups/layouts/shared';
import { definePackage } from '../../../engine/component/packages';
import {
  area,
  Button,
  backdrop,
  button,
  Component,
  caption,
  closeButton,
  column,
  combo,
  divider,
  frame,
  ground,
  grow,
  header,
  label,
  list,
  onPage,
  paper,
  primaryButton,
  progress,
  rich,
  row,
  shownOn,
  sideTab,
  smallButton,
  tab,
  title,
} from '../../../engine/index';
import { dressed } from '../../../engine/theme/pictures';
import type { EquipsItemData } from '../../bag/queries/types';
import { ThingCell } from '../../things/ThingCell';

const SHEET = { width: 1630, height: 864, padding: [40, 48] } as const;
const INNER = { width: 1534, height: 784 };
const PLACES = 8;

/** A place for a piece; a cross asks for one while it is empty. */
export class SmeltSlot extends Component {
  readonly item: ThingCell;
  private readonly cross = label('+', { size: 56, color: 'paperLine' });

  constructor(size = 132) {
    super({ width: size, height: size });
    this.item = new ThingCell({ size, name: false, tap: false });
    this.cross.mouseEnabled = false;
    this.compose(this.item, this.cross.at({ centerX: 0, centerY: -4 }));
  }

  show(piece?: EquipsItemData): void {
    this.cross.visible = !piece;
    if (!piece) this.item.show(null);
    else {
      const { id: itemID, itemtype: type, quality, lv } = piece;
      this.item.show({ itemID, type, quality }, { count: lv > 1 ? String(lv - 1) : '' });
    }
  }
}

const slots = (size?: number) =>
  Array.from({ length: PLACES }, (_, place) => new SmeltSlot(size).at({ name: `equip${place + 1}` }));

/** What smelting has brought so far: its name, its amount, and a bar. */
class Counter extends Component {
  readonly words = label();
  readonly value = label({ color: 'seal' });
  readonly bar = progress('gold', { width: 420 });

  constructor() {
    super({ width: 420, height: 90 });
    this.compose(
      this.words.at({ left: 0, top: 0 }),
      this.value.at({ right: 0, top: 0 }),
      this.bar.at({ left: 0, top: 48 }),
    );
  }
}

const step = (sign: 'minus' | 'plus') => dressed(new Button(), sign).setSize(64, 64);

export class SmeltingPanel extends Component {
  readonly comboBox = combo([], 420);
  readonly currentSmelt = new Counter();
  readonly currentRed = new Counter();
  readonly equips = slots(150);
  readonly item = new ThingCell({ size: 132, name: false });
  readonly reduceBtn = step('minus');
  readonly addBtn = step('plus');
  readonly upOraderProbability = rich('', { size: 32 });
  readonly upRedProbability = rich('', { size: 32 });
  readonly smeltSucceed = rich('', { size: 28, leading: 8 });
  readonly smeltFailure = rich('', { size: 28, leading: 8 });
  readonly speedChangeBtn = button('快速选择', { width: 240 });
  readonly smeltBtn = primaryButton('熔 炼', { width: 240 });

  constructor() {
    super(INNER);
    const places = [this.equips.slice(0, 4), this.equips.slice(4)].map((line) => row({ gap: 20 }, ...line));
    this.compose(
      column({ gap: 60, align: 'start' }, this.comboBox, this.currentSmelt, this.currentRed).at({ left: 0, top: 0 }),
      column({ gap: 30 }, ...places, row({ gap: 24 }, this.reduceBtn, this.item, this.addBtn)).at({
        left: 456,
        top: 0,
      }),
      column(
        { gap: 28, align: 'start', width: 380 },
        this.upOraderProbability,
        this.upRedProbability,
        divider(),
        this.smeltSucceed,
        divider(),
        this.smeltFailure,
      ).at({ right: 0, top: 0 }),
      row({ gap: 40 }, this.speedChangeBtn, this.smeltBtn).at({ centerX: 0, bottom: 0 }),
    );
  }
}

const OFFER = { width: 290, height: 330 };

export class OfferCell extends Component {
  readonly item = new ThingCell({ size: 120, name: false, tap: false });
  readonly itemName = label({ size: 30 });
  readonly equipAttribute = caption();
  readonly needCount = label({ size: 26, color: 'seal' });
  readonly exchangeBtn = smallButton('', { width: 180 });

  constructor() {
    super(OFFER);
    this.compose(
      ground('row'),
      column({ gap: 6 }, this.itemName, this.item, this.equipAttribute, this.needCount, this.exchangeBtn).at({
        centerX: 0,
        top: 12,
      }),
    );
  }
}

export class SmeltShopPanel extends Component {
  readonly tenBtn = tab('', 200);
  readonly elevenBtn = tab('', 200);
  readonly twelveBtn = tab('', 200);
  readonly redBtn = tab('', 200);
  readonly tabs = [this.tenBtn, this.elevenBtn, this.twelveBtn, this.redBtn];
  readonly shopList = list(OfferCell, { columns: 5, gap: 12, width: INNER.width, height: INNER.height - 84 });
  readonly shopTab = this.controller('shopTab', 4).switchedBy(...this.tabs);

  constructor() {
    super(INNER);
    this.compose(row({ gap: 8 }, ...this.tabs).at({ left: 0, top: 0 }), this.shopList.at({ left: 0, bottom: 0 }));
  }
}

export class SmeltUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly smelting = new SmeltingPanel();
  readonly shop = new SmeltShopPanel();
  readonly tab1Btn = sideTab('');
  readonly tab2Btn = sideTab('');
  readonly explaninBtn = smallButton('说 明');
  readonly closeBtn = closeButton();
  /** The furnace, or its shop. */
  readonly tab = this.controller('tab', 2, shownOn(0, this.smelting), shownOn(1, this.shop)).switchedBy(
    this.tab1Btn,
    this.tab2Btn,
  );

  constructor() {
    super();
    const tabs = column({ gap: 12 }, this.tab1Btn, this.tab2Btn);
    const sheet = paper(SHEET, area(INNER, this.smelting, this.shop), tabs.at({ right: -168, top: 60 }));
    const help = this.explaninBtn.at({ right: 150, top: 24 });
    this.compose(
      backdrop(),
      sheet.at(onPage(60, 160)),
      header(this.heading, help, this.closeBtn.at({ right: 40, top: 24 })),
    );
  }
}

export class SmeltChangeEquipUI extends Component {
  readonly equips = slots(108);
  readonly list = list(() => new SmeltSlot(108), { columns: 8, rows: 4, gap: 14, width: 1000 });
  readonly confirmBtn = primaryButton('确定');
  readonly closeBtn = closeButton();

  constructor() {
    super();
    this.compose(
      frame(
        '选择装备',
        { gap: 24, padding: [126, 48, 36, 48] },
        row({ gap: 14, width: 1000 }, ...this.equips),
        divider(),
        grow(this.list),
        this.confirmBtn,
        this.closeBtn,
      ),
    );
  }
}

export class SmeltTipsUI extends Component {
  readonly tips = rich('', { width: 740, align: 'center', leading: 8, size: 30 });
  readonly currentSmelt = rich('', { size: 32 });
  readonly currentRed = rich('', { size: 32 });
  readonly closeBtn = button('取消');
  readonly confirmBtn = primaryButton('确定');

  constructor() {
    super();
    const chances = column({ gap: 12 }, this.currentSmelt, this.currentRed);
    this.compose(frame('熔炼', QUESTION, this.tips, chances, answers(this.confirmBtn, this.closeBtn)));
  }
}

export const SMELT = 'view/smeltview/smeltview';
definePackage('smeltview', {
  SmeltView: SmeltUI,
  SmeltChangeEquipView: SmeltChangeEquipUI,
  SmeltTipsView: SmeltTipsUI,
});
