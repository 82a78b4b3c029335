/** The panes that describe the chosen piece, item or shards: the thing on its table, and texts and buttons below it. */
import { UP_ARROW } from '../../../app/popups/layouts/AttributePair';
import { Common } from '../../../app/util/Common';
import {
  area,
  Button,
  button,
  Component,
  column,
  type DisplayNode,
  divider,
  ground,
  Image,
  label,
  note,
  primaryButton,
  rich,
  row,
  Skeleton,
  scrollPane,
  title,
} from '../../../engine/index';
import type { EquipRow } from '../../../state/rows';
import { BagStage, STAGE_WIDTH } from '../../../things/shelves/BagStage';

const SIZE = { width: STAGE_WIDTH, height: 836 };
const ACTION = { width: 150, height: 88 };
const GAP = 12;
/** Widths of the buttons, by their number. The last button is the most important one. */
const SHARES = [[], [588], [288, 288], [150, 150, 264], [118, 118, 118, 198]];

const CAT = { x: STAGE_WIDTH / 2, y: 90, size: 3 };

const detail = () => rich('', { size: 30 });
export const detailButton = () => new Button('image/things/detail.png', 2).at({ right: 36, bottom: 40 });

/** A heading with a text below it, which scrolls when it is longer than its room. */
export class Paragraph extends Component {
  private readonly heading = title({ size: 38, color: 'seal' });
  private readonly words: ReturnType<typeof rich>;
  private readonly pane: ReturnType<typeof scrollPane>;

  /** With `beside`, the text stands beside its heading instead of below it. */
  constructor(
    heading: string,
    words: string,
    /** Height up to which the text grows. A longer text scrolls. */
    public room: number,
    private readonly beside = false,
    size = 28,
  ) {
    super({ width: STAGE_WIDTH, height: 50 });
    const width = beside ? STAGE_WIDTH - 110 : STAGE_WIDTH;
    this.words = rich('', { size, color: 'inkSoft', width, leading: 2 });
    this.pane = scrollPane(this.words, { width, height: 0, scroll: 'hidden' });
    this.heading.name = heading;
    this.words.name = words;
    this.compose(
      this.heading.at({ left: 0, top: 0 }),
      this.pane.at(beside ? { left: 110, top: 6 } : { left: 0, top: 50 }),
    );
  }

  write(heading: string, text: string): void {
    this.heading.text = heading;
    this.words.text = text.replace(/<br\/?>$/, '');
    this.pane.height = Math.min(this.words.height, this.room);
    this.height = this.beside ? Math.max(50, this.pane.height + 6) : 50 + this.pane.height;
  }
}

/** One of the two most important values of a piece. */
class Value extends Component {
  readonly words = label({ size: 32, color: 'inkSoft' });
  readonly value = label({ size: 46, color: 'jade', fit: 136 });

  constructor(number: number) {
    super({ width: 288, height: 84 });
    this.words.name = `property${number}`;
    this.value.name = `proNum${number}`;
    const up = new Image(UP_ARROW).at({ name: `attributeUp${number}` });
    this.compose(
      ground('row'),
      row({ gap: 5 }, this.words, row({ gap: 0 }, up, this.value)).at({ centerX: 0, centerY: 0 }),
    );
  }
}

export class Values extends Component {
  private readonly two = [new Value(1), new Value(2)];

  constructor() {
    super({ width: STAGE_WIDTH, height: 84 });
    this.compose(...this.two.map((value, index) => value.at({ left: index * (288 + GAP), top: 0 })));
  }

  show(piece: Partial<EquipRow>): void {
    const values = Common.getAttributeData(piece);
    this.two.forEach((line, index) => {
      const value = values[index];
      line.visible = !!value;
      line.words.text = value?.name ?? '';
      line.value.text = String(value?.value ?? '');
    });
  }
}

export class Pane extends Component {
  /** All parts of the pane but its buttons. */
  protected readonly details = column({ align: 'start', gap: 16, width: SIZE.width });
  private readonly actions: Button[] = [];
  private readonly tools = row({ gap: GAP });
  /** Cat that sleeps here when there is nothing to show. */
  private readonly cat = new Skeleton().at({ mouseEnabled: false }).scale(CAT.size).place(CAT.x, CAT.y);
  private readonly nothing: DisplayNode;

  /** `words` are shown when the page has no entries. */
  constructor(words = '空空如也') {
    super(SIZE);
    this.nothing = area(
      { width: SIZE.width, height: 420 },
      this.cat,
      note(words, { size: 40 }).at({ centerX: 0, top: 330 }),
    );
  }

  /** Shows these buttons and no others. They share the width of the pane. */
  offers(...offered: readonly Button[]): void {
    const buttons = this.actions.filter((action) => offered.includes(action));
    for (const action of this.actions) action.visible = buttons.includes(action);
    buttons.forEach((action, index) => action.setSize(SHARES[buttons.length]?.[index] ?? ACTION.width, ACTION.height));
  }
  /** Shows the details, or the sleeping cat when the page is empty. */
  showsAny(any: boolean): void {
    this.details.visible = any;
    this.nothing.visible = !any;
    if (!any) this.cat.url = 'spine/mao.sk';
  }

  protected fill(parts: readonly DisplayNode[], actions: readonly Button[]): void {
    this.details.addChildren(...parts);
    this.addActions(...actions);
    this.compose(
      this.details.at({ left: 0, top: 0 }),
      this.nothing.at({ left: 0, top: 120, visible: false }),
      this.tools.at({ right: 0, bottom: 0 }),
    );
  }
  /** Adds the most important button of this page, after all others. */
  protected endWith(action: Button): void {
    this.actions.push(action);
    this.tools.addChild(action);
  }
  /** Adds buttons before those that every page has. */
  protected addActions(...actions: readonly Button[]): void {
    this.actions.unshift(...actions);
    this.tools.addChildren(...this.actions);
  }
}

/** Line with a fact at its right end. */
const factLine = (fact: DisplayNode) => area({ width: STAGE_WIDTH, height: 40 }, fact.at({ right: 0, centerY: 0 }));

export class EquipPane extends Pane {
  readonly infoBtn = detailButton();
  readonly ItemType = label({ size: 30, color: 'paper', outline: 3 });
  readonly qualityDes = label({ size: 30, color: 'goldLight', outline: 3 });
  readonly itemDesc = new BagStage(
    'piece',
    row({ gap: 12 }, this.qualityDes, this.ItemType).at({ left: 30, top: 98 }),
    this.infoBtn,
  );
  readonly itemName = this.itemDesc.words.at({ name: 'itemName' });
  readonly attributes = new Values();
  readonly descTop = new Paragraph('characteristic', 'descTop', 180);
  readonly descButtom = new Paragraph('job', 'descButtom', 76, true);
  readonly resolveBtn = button('分 解', ACTION);
  readonly restoreBtn = button('还 原', ACTION);
  readonly unfixClothesBtn = button('卸 下', ACTION);
  readonly refineBtn = primaryButton('强 化', { ...ACTION, width: 264 });
  readonly changeClothesBtn = primaryButton('穿 戴', { ...ACTION, width: 264 });

  constructor() {
    super();
    this.fill(
      [this.itemDesc, this.attributes, this.descTop, this.descButtom],
      [this.resolveBtn, this.restoreBtn, this.unfixClothesBtn, this.refineBtn, this.changeClothesBtn],
    );
  }
}

/** Paragraph in large letters, for panes that have no values and so more room. */
const story = (heading: string, words: string, room: number) => new Paragraph(heading, words, room, false, 34);

export class PropPane extends Pane {
  readonly propItem = new BagStage('goods');
  readonly propItemName = this.propItem.words.at({ name: 'propItemName' });
  readonly propItemDesc = detail();
  readonly info = story('itemInfoTop', 'propItemButtomDesc', 260);
  readonly itemExchangeBtn = button('合 成', ACTION);
  readonly itemUseBtn = primaryButton('使 用', { ...ACTION, width: 264 });

  constructor() {
    super();
    this.fill(
      [this.propItem, factLine(this.propItemDesc), divider(), this.info],
      [this.itemExchangeBtn, this.itemUseBtn],
    );
  }
}

export class SoulPane extends Pane {
  readonly soulInfoBtn = detailButton();
  readonly soulItem = new BagStage('hero', this.soulInfoBtn);
  readonly soulItemName = this.soulItem.words.at({ name: 'soulItemName' });
  readonly numTxt = detail();
  readonly use = story('soulInfoTop', 'soulDescTop', 84);
  readonly source = story('soulInfoButtom', 'soulDescButtom', 128);

  constructor() {
    super('在英灵碑前取胜，可得将魂');
    this.fill([this.soulItem, factLine(this.numTxt), divider(), this.use, this.source], []);
  }
}
