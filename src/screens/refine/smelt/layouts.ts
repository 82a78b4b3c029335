/** The layouts of the smelting screen with its two pages, and of its popups. */
import { answerButtons } from '../../../app/popups/layouts/shared';
import { definePackage } from '../../../engine/component/packages';
import {
  area,
  Button,
  button,
  Component,
  closeButton,
  frame,
  ground,
  header,
  Image,
  list,
  note,
  onPage,
  primaryButton,
  rich,
  rim,
  row,
  scenery,
  shownOn,
  smallButton,
  theme,
  title,
} from '../../../engine/index';
import { BagCell } from '../../../things/shelves/BagCell';
import { Cabinet } from '../../../things/shelves/Cabinet';
import { AmountBar, SmeltingPanel } from './SmeltingPanel';
import { SmeltShopPanel } from './SmeltShopPanel';
import { smeltSlots } from './SmeltSlot';

function pageTab(): Button {
  const { goldLight, seal } = theme.color;
  const button = new Button('image/forge/tab.png', 2).setSize(120, 252);
  button.labelLook = { colors: [goldLight, goldLight, seal], font: theme.font.title, fontSize: 60 };
  return button;
}

export class SmeltUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly tab1Btn = pageTab();
  readonly tab2Btn = pageTab();
  readonly explaninBtn = smallButton('说 明');
  readonly closeBtn = closeButton();
  private readonly smeltValue = new AmountBar();
  readonly currentSmelt = this.smeltValue.words.at({ name: 'currentSmelt' });
  readonly smeltCount = this.smeltValue.value.at({ name: 'smeltCount' });
  readonly leftProgress = this.smeltValue.bar.at({ name: 'leftProgress' });
  readonly smelting = new SmeltingPanel();
  readonly shop = new SmeltShopPanel();
  /** Turns between the furnace and its shop. */
  readonly tab = this.controller('tab', 2, shownOn(0, this.smelting), shownOn(1, this.shop)).switchedBy(
    this.tab1Btn,
    this.tab2Btn,
  );

  constructor() {
    super();
    this.compose(
      scenery('image/forge/night.jpg', '#29333d', '#311d16'),
      area(
        { width: 1920, height: 1080 },
        this.smelting,
        this.shop,
        this.smeltValue.at({ x: 192, y: 144 }),
        this.tab1Btn.at({ x: 48, y: 144 }),
        this.tab2Btn.at({ x: 48, y: 408 }),
      ).at(onPage(0, 0)),
      header(this.heading, this.explaninBtn.at({ right: 150, top: 24 }), this.closeBtn),
    );
  }
}

/** The molten stream behind the chosen pieces. It is as wide as its popup. */
const moltenStream = (width: number, height: number) =>
  new Image('image/forge/stream.png').at({ left: 8, top: 86, width: width - 16, height });

const PICKER = { width: 1512, height: 936, padding: 0 };
/** Shelves for the pieces to choose from: their number in a row, and the heights between which they stand. */
const SHELVES = { columns: 9, top: 336, bottom: 802 };

export class SmeltChangeEquipUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly equips = smeltSlots(152);
  readonly list = list(BagCell, { columns: SHELVES.columns, gap: 0 });
  readonly confirmBtn = primaryButton('确定', { width: 480, height: 96 });
  readonly closeBtn = closeButton();

  constructor() {
    super();
    this.list.placeholder = note('没有其他可熔炼的装备', { size: 34, color: 'paper', outline: 4 });
    const cabinet = new Cabinet(this.list, SHELVES.columns).stand(SHELVES.top, SHELVES.bottom);
    cabinet.lower();
    this.compose(
      frame(
        this.heading,
        PICKER,
        new Image('image/forge/hearth.jpg').at({ left: 8, top: 86 }),
        rim(),
        row({ gap: 27 }, ...this.equips).at({ left: 54, top: 126 }),
        cabinet.at({ centerX: 0 }),
        this.confirmBtn.at({ centerX: 0, bottom: 24 }),
        this.closeBtn,
      ),
    );
  }
}

const QUESTION = { width: 1112, height: 768, padding: 0 };
const chancePlate = (words: Component | ReturnType<typeof rich>) =>
  area({ width: 440, height: 92 }, ground('row'), words.at({ centerX: 0, centerY: 0 }));

export class SmeltTipsUI extends Component {
  readonly equips = smeltSlots(116);
  readonly tips = rich('', { width: 960, align: 'center', leading: 12, size: 32 });
  readonly currentSmelt = rich('', { size: 34, fit: 410 });
  readonly currentRed = rich('', { size: 34, fit: 410 });
  readonly closeBtn = button('取消', { width: 394, height: 84 });
  readonly confirmBtn = primaryButton('确定', { width: 394, height: 84 });

  constructor() {
    super();
    this.compose(
      frame(
        '熔炼',
        QUESTION,
        moltenStream(QUESTION.width, 200),
        row({ gap: 14 }, ...this.equips).at({ centerX: 0, top: 128 }),
        area({ width: 960, height: 190 }, this.tips.at({ left: 0, centerY: 0 })).at({ centerX: 0, top: 300 }),
        row({ gap: 40 }, chancePlate(this.currentSmelt), chancePlate(this.currentRed)).at({ centerX: 0, top: 506 }),
        answerButtons(this.confirmBtn, this.closeBtn).at({ centerX: 0, bottom: 48 }),
      ),
    );
  }
}

export const SMELT = 'view/smeltview/smeltview';
definePackage('smeltview', {
  SmeltView: SmeltUI,
  SmeltChangeEquipView: SmeltChangeEquipUI,
  SmeltTipsView: SmeltTipsUI,
});
