/** The refine popup: the piece at the left, and at the right one panel for each kind of work that can be done on it. */
import { ARROW } from '../../app/popups/layouts/AttributePair';
import { answers, QUESTION } from '../../app/popups/layouts/shared';
import { Common } from '../../app/util/Common';
import { definePackage } from '../../engine/component/packages';
import {
  area,
  button,
  Component,
  ComponentButton,
  closeButton,
  column,
  divider,
  frame,
  ground,
  Image,
  label,
  list,
  note,
  part,
  primaryButton,
  progress,
  rich,
  row,
  scrollPane,
  sideTab,
  smallButton,
} from '../../engine/index';
import type { EquipStats } from '../../state/rows';
import { ThingCell, things } from '../things/ThingCell';
import type { GainLine, ValueLine } from './strengthenGains';

const PANEL = { width: 800, height: 660 };
const SIDE = 280;
const ACTION = { width: 244 };

/** A text, and behind an arrow what is gained; without a gain only the text. */
class GainText extends Component {
  private readonly words = label({ size: 28 });
  private readonly up = new Image(ARROW);
  private readonly gain = label({ size: 28, color: 'jade' });
  private readonly line = row({ gap: 8 }, this.words, this.up, this.gain);

  constructor(width: number) {
    super({ width, height: 40 });
    this.compose(this.line.at({ left: 0, centerY: 0 }));
  }

  show(text = '', gain: string | null = null): void {
    this.words.text = text;
    this.up.visible = gain !== null;
    this.gain.text = gain ?? '';
  }
}

export class StrengthenPanel extends Component {
  readonly upTitle = label({ size: 34, color: 'seal' });
  readonly upCountTitle = label();
  readonly upProgress = progress('green', { width: 600 });
  readonly upyield = label();
  readonly totals = [new GainText(260), new GainText(260)];
  readonly thisUp = label();
  readonly steps = [new GainText(260), new GainText(260)];
  readonly upMaterials = label();
  readonly order = note('需要/拥有', { size: 24 });
  readonly costs = [1, 2, 3, 4].map((place) => new ThingCell({ color: 'ink' }).at({ name: `cost${place}` }));
  readonly upEquipBtn = primaryButton('', ACTION);
  readonly up5EquipBtn = button('', ACTION);
  readonly up10EquipBtn = button('', ACTION);
  readonly fullLevelBtn = button('', ACTION);

  constructor() {
    super(PANEL);
    const { width } = PANEL;
    const actions = [this.upEquipBtn, this.up5EquipBtn, this.up10EquipBtn, this.fullLevelBtn];
    this.compose(
      column(
        { gap: 16, align: 'start', width },
        this.upTitle,
        row({ gap: 24 }, this.upCountTitle, this.upProgress),
        row({ gap: 24, width }, this.upyield, ...this.totals),
        row({ gap: 24, width }, this.thisUp, ...this.steps),
        divider(),
        row({ gap: 20 }, this.upMaterials, this.order),
        row({ gap: 0 }, ...this.costs),
      ).at({ left: 0, top: 0 }),
      row({ gap: 24 }, ...actions).at({ centerX: 0, bottom: 0 }),
    );
  }

  showGains(gains: readonly GainLine[]): void {
    this.totals.forEach((line, place) => {
      const gain = gains[place];
      line.show(gain && `${gain.name}:`, gain ? String(gain.total) : null);
      this.steps[place]!.show(gain && `${gain.name}:`, gain ? String(gain.step) : null);
    });
  }
}

/** An effect in a list; those that can't be chosen are grey. */
export class EffectRow extends ComponentButton {
  private readonly entrybg = ground('row');
  readonly words = rich('', { size: 26, width: PANEL.width - 70 }).at({ name: 'title' });

  constructor() {
    super({ width: PANEL.width - 32, height: 60 });
    this.compose(this.entrybg, this.words.at({ left: 20, centerY: 0 }));
  }

  show(text: string, isFree = true): void {
    this.words.text = text;
    this.entrybg.gray = !isFree;
    this.alpha = isFree ? 1 : 0.75;
  }

  protected override selectionChanged(selected: boolean): void {
    this.entrybg.state = selected ? 1 : 0;
  }
}

const effects = (rows: number, width = PANEL.width) =>
  list(EffectRow, { rows, width, gap: 8, scroll: width === PANEL.width ? 'bar' : 'hidden' });

export class RecastPanel extends Component {
  readonly recastTitle = label({ size: 34, color: 'seal' });
  readonly entryInfoBtn = smallButton('可得特性', { width: 160 });
  readonly entryList = effects(6);
  readonly nothing = note('这件装备没有可重铸的特性', { size: 30 });
  readonly entries = rich('', { size: 26, leading: 8 }).at({ name: 'textscroll' });
  readonly entryListComponent = scrollPane(this.entries, { width: PANEL.width, height: 400 });
  readonly recastImg = new Image().at({ width: 56, height: 56 });
  readonly recastCount = label({ size: 32 });
  readonly recast1Btn = primaryButton('', ACTION);
  readonly recast10Btn = button('', ACTION);

  constructor() {
    super(PANEL);
    const { width } = PANEL;
    this.compose(
      row({ width, justify: 'between' }, this.recastTitle, this.entryInfoBtn).at({ left: 0, top: 0 }),
      this.entryList.at({ left: 0, top: 76 }),
      this.nothing.at({ centerX: 0, top: 220 }),
      this.entryListComponent.at({ left: 0, top: 76 }),
      row({ gap: 12 }, this.recastImg, this.recastCount).at({ centerX: 0, bottom: 96 }),
      row({ gap: 24 }, this.recast1Btn, this.recast10Btn).at({ centerX: 0, bottom: 0 }),
    );
  }
}

export class SuitPanel extends Component {
  readonly suitName = label({ size: 34, color: 'seal' });
  readonly questionBtn = smallButton('说 明');
  readonly equipSuitList = list(things({ color: 'ink' }), {
    columns: 4,
    width: PANEL.width,
    sideways: true,
    gap: 0,
    scroll: 'hidden',
  });
  readonly suitList = effects(3);
  readonly closed = note('育灵后，同套装备一起穿戴即可生效', { size: 28 });
  readonly words = rich('', { size: 26, leading: 8 }).at({ name: 'textscroll' });
  readonly suitInfo = scrollPane(this.words, { width: PANEL.width, height: 470 });
  readonly suitcostImg4 = new Image().at({ width: 56, height: 56 });
  readonly suitcostCount4 = rich('', { size: 32 });
  readonly openSuitBtn = primaryButton('育 灵', ACTION);
  readonly cost = row({ gap: 12 }, this.suitcostImg4, this.suitcostCount4);
  readonly effects = column({ gap: 16, width: PANEL.width }, this.equipSuitList, divider(), this.suitList, this.closed);

  constructor() {
    super(PANEL);
    const { width } = PANEL;
    this.compose(
      row({ width, justify: 'between' }, this.suitName, this.questionBtn).at({ left: 0, top: 0 }),
      this.effects.at({ left: 0, top: 76 }),
      this.suitInfo.at({ left: 0, top: 76 }),
      this.cost.at({ centerX: 0, bottom: 96 }),
      this.openSuitBtn.at({ centerX: 0, bottom: 0 }),
    );
  }
}

export class AdvancePanel extends Component {
  readonly advanceTitle = label({ size: 34, color: 'seal' });
  readonly costs = [0, 1, 2].map((place) =>
    new ThingCell({ color: 'ink', tap: false }).at({ name: `advanceItem${place}` }),
  );
  readonly advanceItem = new ThingCell({ size: 168, color: 'ink', tap: false, glow: true });
  readonly advanceBtn = primaryButton('', ACTION);

  constructor() {
    super(PANEL);
    const down = part('arrowDown');
    this.compose(
      this.advanceTitle.at({ left: 0, top: 0 }),
      column(
        { gap: 24 },
        this.advanceItem,
        down.at({ anchorX: 0.5, anchorY: 0.5, rotation: 180 }),
        row({ gap: 12 }, ...this.costs),
      ).at({
        centerX: 0,
        top: 60,
      }),
      this.advanceBtn.at({ centerX: 0, bottom: 0 }),
    );
  }
}

export class BagRefinePopupUI extends Component {
  readonly itemCommpent = new ThingCell({ size: 180, name: false, glow: true, tap: false });
  readonly equipName = label({ size: 36 });
  readonly euipgrade = label({ size: 28, color: 'inkSoft' });
  readonly equipType = note();
  readonly attributes = [new GainText(SIDE), new GainText(SIDE)];
  readonly strengthen = new StrengthenPanel();
  readonly recast = new RecastPanel();
  readonly suit = new SuitPanel();
  readonly advance = new AdvancePanel();
  readonly upBtn = sideTab('强化');
  readonly recastBtn = sideTab('重铸');
  readonly suitBtn = sideTab('育灵');
  readonly advancedBtn = sideTab('');
  readonly closeBtn = closeButton();

  constructor() {
    super();
    const piece = column(
      { gap: 14, width: SIDE },
      this.itemCommpent,
      this.equipName,
      row({ gap: 8 }, this.euipgrade, this.equipType),
      divider(),
      ...this.attributes,
    );
    const panels = area(PANEL, this.strengthen, this.recast, this.suit, this.advance);
    const tabs = column({ gap: 12 }, this.upBtn, this.recastBtn, this.suitBtn, this.advancedBtn);
    this.compose(
      frame(
        '精炼',
        { padding: [124, 44, 40, 44] },
        row({ gap: 44, align: 'start' }, piece, panels),
        tabs.at({ right: -168, top: 130 }),
        this.closeBtn,
      ),
    );
  }

  /** The first two values as they are now. */
  showPlainValues(piece: EquipStats): void {
    this.showValues(
      Common.getAttributeData(piece).map(({ name, value }) => ({ text: `${name}:${value}`, gain: null })),
    );
  }
  showValues(values: readonly ValueLine[]): void {
    this.attributes.forEach((line, place) => {
      line.show(values[place]?.text, values[place]?.gain ?? null);
    });
  }
}

export class UpEquipTipsUI extends Component {
  readonly tipsTxt = rich('', { width: 720, align: 'center', leading: 8, size: 32 });
  readonly times = note('', { size: 28 });
  readonly costs = list(things({ color: 'ink' }), { columns: 4, rows: 1, gap: 0, scroll: 'hidden', fit: true });
  readonly cancelBtn = button('取消');
  readonly confirmBtn = primaryButton('确定');

  constructor() {
    super();
    this.compose(
      frame('强化', QUESTION, this.tipsTxt, this.times, this.costs, answers(this.confirmBtn, this.cancelBtn)),
    );
  }
}

export class BagChangeAttributeUI extends Component {
  readonly attributeList = effects(10, PANEL.width - 32);
  readonly resetBtn = primaryButton('确定');
  readonly closeBtn = closeButton();

  constructor() {
    super();
    this.compose(
      frame('选择特性', { gap: 24, padding: [124, 40, 36, 40] }, this.attributeList, this.resetBtn, this.closeBtn),
    );
  }
}

export const REFINE = 'view/bagnewview/refineview';
definePackage(
  'refineview',
  {
    BagRefinePopupView: BagRefinePopupUI,
    UpEquipTipsView: UpEquipTipsUI,
    BagChangeAttributePopupView: BagChangeAttributeUI,
  },
  [ARROW],
);
