/** The layouts of the workshop for one piece of equipment, and of its popups. */
import { UP_ARROW } from '../../app/popups/layouts/AttributePair';
import { answerButtons } from '../../app/popups/layouts/shared';
import { definePackage } from '../../engine/component/packages';
import {
  area,
  button,
  Component,
  closeButton,
  column,
  type DisplayNode,
  darkPanel,
  frame,
  ground,
  list,
  note,
  primaryButton,
  rich,
  row,
  sideTab,
  theme,
  title,
} from '../../engine/index';
import { CostBox } from './CostBox';
import { PieceBoard } from './PieceBoard';
import { AdvancePanel } from './panels/AdvancePanel';
import { EffectRow } from './panels/EffectRow';
import { PANEL } from './panels/parts';
import { RecastPanel } from './panels/RecastPanel';
import { StrengthenPanel } from './panels/StrengthenPanel';
import { SuitPanel } from './panels/SuitPanel';
import { Smithy } from './Smithy';

const WINDOW = { width: 1584, height: 924, padding: 0 };

/** A window with the piece at the left, and paper for the work's page beside it. */
export const workshop = (name: string, board: PieceBoard, panels: readonly DisplayNode[], ...others: DisplayNode[]) =>
  frame(
    name,
    WINDOW,
    board.at({ left: 8, top: 86 }),
    // The frame is drawn again, since the board covers its corner.
    ground('frame').at({ mouseEnabled: false }),
    area(PANEL, ...panels).at({ left: 688, top: 116 }),
    ...others,
  );

function workTab(text: string) {
  const button = sideTab(text).setSize(180, 132);
  button.labelLook = { ...button.labelLook, font: theme.font.title, fontSize: 52 };
  return button;
}

export class BagRefinePopupUI extends Component {
  readonly board = new PieceBoard();
  readonly strengthen = new StrengthenPanel();
  readonly recast = new RecastPanel();
  readonly suit = new SuitPanel();
  readonly advance = new AdvancePanel();
  readonly upBtn = workTab('强化');
  readonly recastBtn = workTab('重铸');
  readonly suitBtn = workTab('育灵');
  readonly advancedBtn = workTab('');
  readonly closeBtn = closeButton();

  constructor() {
    super();
    const tabs = column({ gap: 12 }, this.upBtn, this.recastBtn, this.suitBtn, this.advancedBtn);
    const panels = [this.strengthen, this.recast, this.suit, this.advance];
    // The window lies left of the middle, so that window and tabs together are centred.
    this.compose(
      workshop('精炼', this.board, panels, tabs.at({ right: -168, top: 120 }), this.closeBtn).at({
        centerX: -84,
        centerY: 0,
      }),
    );
  }
}

export class UpEquipTipsUI extends Component {
  readonly forge = new Smithy();
  readonly tipsTxt = rich('', { width: 600, align: 'center', leading: 8, size: 44 });
  readonly costs = [1, 2, 3, 4].map((n) => {
    const names = { picture: '', words: `priceOfAll${n}` };
    return new CostBox({ width: 190, height: 156, size: 90, names });
  });
  readonly cancelBtn = button('取消');
  readonly confirmBtn = primaryButton('确定');

  constructor() {
    super();
    const costs = row({ gap: 12 }, ...this.costs);
    const buttons = answerButtons(this.confirmBtn, this.cancelBtn);
    this.compose(
      frame(
        '强化',
        { padding: [86, 40, 8, 8] },
        row({ gap: 40 }, this.forge, column({ gap: 44 }, this.tipsTxt, costs, buttons)),
      ),
    );
  }
}

const TEN = { width: 1728, height: 880, padding: 0 };
const CANDIDATE = { width: 500, height: 116 };

/** The ten effects of a paid recast, five on each side of the melting pot. */
export class BagChangeAttributeUI extends Component {
  readonly itemCommpent = new Smithy(true);
  readonly attributeList = list(() => new EffectRow(CANDIDATE.width, CANDIDATE.height, true), {
    columns: 2,
    width: TEN.width - 72,
    height: 5 * CANDIDATE.height + 4 * 30,
    gap: TEN.width - 72 - 2 * CANDIDATE.width,
    rowGap: 30,
    scroll: 'hidden',
  });
  private readonly task = note('十项之中任选其一，换下原来的特性', { size: 32, color: 'goldLight' });
  readonly resetBtn = primaryButton('选定此项', { width: 616, height: 84 });
  readonly closeBtn = closeButton();

  constructor() {
    super();
    this.compose(
      darkPanel(
        TEN,
        title('十连重铸', { size: 62 }).at({ centerX: 0, top: 20 }),
        this.attributeList.at({ left: 36, top: 126 }),
        this.itemCommpent.at({ centerX: 0, top: 126 }),
        this.task.at({ centerX: 0, top: 690 }),
        this.resetBtn.at({ centerX: 0, top: 742 }),
        this.closeBtn,
      ),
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
  [UP_ARROW],
);
