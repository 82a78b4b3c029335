/** Layouts of the season pass's popups: its two paid tiers, experience for yuanbao, and the day's tasks. */
import { definePackage } from '../../engine/component/packages';
import {
  area,
  type Button,
  button,
  Component,
  ComponentButton,
  closeButton,
  column,
  DisplayNode,
  darkPanel,
  frame,
  ground,
  Image,
  label,
  lacquerBand,
  list,
  note,
  primaryButton,
  progress,
  rich,
  rim,
  row,
  theme,
  title,
} from '../../engine/index';
import { OFFERS } from '../../plans/pass';
import type { IdCount } from '../../state/rows';
import { CountField } from '../../things/CountField';
import { ThingCell, thingCells } from '../../things/ThingCell';
import type { WarlordTaskItem } from './data/WarlordDataManage';
import { PASS_PACKAGE } from './WarlordUI';

/** One tier: its tally on silk, what it opens, the gift that comes with it, and its price. */
function offer(
  picture: keyof typeof OFFERS,
  name: string,
  color: 'mist' | 'goldLight',
  gift: DisplayNode,
  buy: Button,
): DisplayNode {
  const words = [title(name, { size: 68, color }), note('解锁每一级的高级奖励', { size: 30, color: 'paper' }), gift];
  const size = OFFERS[picture];
  return area(
    size,
    new Image(`image/pass/${picture}.png`),
    column({ gap: 14, width: size.width }, ...words).at({ left: 0, top: size.height * 0.445 }),
    buy.at({ centerX: 0, bottom: 28 }),
  );
}

const GIFT = { size: 30, color: 'paper' } as const;

export class WarlordBuyUI extends Component {
  readonly closeBtn = closeButton();
  readonly baseGetTxt = label('获赠', GIFT);
  readonly advGetTxt = label('获赠', GIFT);
  readonly baseInfoBtn = new ThingCell({ size: 96, name: false, tap: false }).at({ name: 'baseInfoBtn' });
  readonly advInfoBtn = new ThingCell({ size: 96, name: false, tap: false }).at({ name: 'advInfoBtn' });
  readonly buyBaseBtn = button('', { width: 440, height: 100 });
  readonly buyAdvBtn = primaryButton('', { width: 440, height: 112 });
  readonly returnTxt = label('返回', GIFT);
  readonly returnYB = rich('', GIFT);
  readonly returnExp = rich('', GIFT);

  constructor() {
    super();
    const back = column({ gap: 2, align: 'start' }, this.returnYB, this.returnExp);
    const base = row({ gap: 16 }, this.baseGetTxt, this.baseInfoBtn);
    const adv = row({ gap: 16 }, this.advGetTxt, this.advInfoBtn);
    this.compose(
      darkPanel(
        { padding: [14, 38, 34, 38], gap: 12 },
        title('升级战令', { size: 62 }),
        row(
          { gap: 30, align: 'end' },
          offer('offer1', '高级战令', 'mist', base, this.buyBaseBtn),
          offer(
            'offer2',
            '豪华战令',
            'goldLight',
            row({ gap: 40 }, adv, row({ gap: 16 }, this.returnTxt, back)),
            this.buyAdvBtn,
          ),
        ),
        this.closeBtn,
      ),
    );
  }

  /** Shows the first thing of each gift. A tap on it calls `tell`. */
  showGifts(gifts: readonly (readonly IdCount[] | undefined)[], tell: (id: number) => void): void {
    for (const [index, cell] of [this.baseInfoBtn, this.advInfoBtn].entries()) {
      const gift = gifts[index]?.[0];
      cell.parent!.visible = !!gift;
      cell.show(gift ? { itemID: gift.id, type: 'item', count: gift.count } : null);
      if (gift) cell.onClick(this, () => tell(gift.id));
    }
  }
}

/** Size of the golden tally on silk, with both levels written below it. */
const SILK = { width: 400, height: 600 };
/** Size of the rewards: two rows of six, with their names. */
const REWARDS = { width: 1008, height: 320, size: 110, columns: 6, rows: 2, rowGap: 8 };

/** Pale frames in which the rewards will lie. */
function shelf(): DisplayNode[] {
  const { width, height, size, columns, rows, rowGap } = REWARDS;
  return Array.from({ length: columns * rows }, (_, index) =>
    new ThingCell({ size, tap: false }).show(null).at({
      left: ((index % columns) * width) / columns,
      top: (Math.floor(index / columns) * (height + rowGap)) / rows,
      alpha: 0.3,
      mouseEnabled: false,
    }),
  );
}

export class WarlordBuyLevelUI extends Component {
  readonly closeBtn = closeButton();
  readonly nowLevel = rich('', { size: 32, color: 'paper' });
  readonly nextLevel = rich('', { size: 40, color: 'goldLight' });
  readonly nowExp = rich('', { size: 28, color: 'paper' });
  readonly nextExp = rich('', { size: 28, color: 'paper' });
  readonly unlockRewards = label('解锁等级', { size: 34, color: 'seal' });
  readonly list = list(thingCells({ size: REWARDS.size, color: 'ink' }), {
    columns: REWARDS.columns,
    rows: REWARDS.rows,
    gap: 0,
    rowGap: REWARDS.rowGap,
  });
  readonly yuanbaoTitle = label('消耗元宝:', { size: 32 });
  readonly yuanbaoCount = label('0', { size: 32, color: 'seal' });
  readonly count = new CountField('input', 0);
  readonly confirmBtn = primaryButton('', { width: 300 });

  constructor() {
    super();
    const silk = area(
      SILK,
      new Image('image/pass/offer2.png').at({ left: (SILK.width - OFFERS.offer2.width) / 2, top: -14 }),
      column({ gap: 14, width: SILK.width }, this.nowLevel, this.nowExp, this.nextLevel, this.nextExp).at({
        left: 0,
        top: 344,
      }),
    );
    silk.clip = true;
    this.compose(
      frame(
        '购买经验',
        { padding: [86, 40, 8, 8] },
        row(
          { gap: 36 },
          silk,
          column(
            { gap: 20, width: REWARDS.width },
            this.unlockRewards,
            area(REWARDS, ...shelf(), this.list.at({ left: 0, top: 0 })),
            this.count,
            row({ gap: 40 }, row({ gap: 12 }, this.yuanbaoTitle, this.yuanbaoCount), this.confirmBtn),
          ),
        ),
        rim(),
        this.closeBtn,
      ),
    );
  }
}

const TASK = { width: 560, height: 134, medal: 96 };
const PIP = { width: 22, height: 14, gap: 5 };

/** Marks for the times that a task can be done in a day; each time that it was done has another colour. */
class Pips extends DisplayNode {
  show(done: number, all: number): void {
    const list = this.graphics.clear();
    const room = TASK.width - TASK.medal - 60;
    const width = Math.min(PIP.width, room / Math.max(all, 1) - PIP.gap);
    for (let index = 0; index < all; index++) {
      const isDone = index < done;
      const [fill, edge] = isDone ? [theme.color.jade, theme.color.ink] : [theme.color.paper, theme.color.paperLine];
      list.drawRoundRect(index * (width + PIP.gap), 0, width, PIP.height, 5, fill, edge, 2);
    }
  }
}

/** A task of the day: what it asks, how often it was done, and what it has brought. */
export class WarlordTaskRow extends ComponentButton {
  readonly words = label({ size: 33, fit: 290 }).at({ name: 'title' });
  readonly times = label({ size: 28, color: 'inkSoft' });
  readonly exp = label({ size: 34, color: 'jade' });
  private readonly medal = new Image().at({ width: TASK.medal, height: TASK.medal });
  private readonly pips = new Pips();

  constructor() {
    super(TASK);
    const left = TASK.medal + 36;
    this.compose(
      ground('row'),
      this.medal.at({ left: 18, centerY: 0 }),
      this.words.at({ left, top: 18 }),
      this.exp.at({ right: 22, top: 16 }),
      this.pips.at({ left, top: 86 }),
      this.times.at({ right: 22, top: 74 }),
    );
  }

  /** Shows a task. It is pale once it has brought all that it can. */
  show(index: number, { receiveTimes, receiveTimesMax, receiveExp, receiveExpMax }: WarlordTaskItem): void {
    this.medal.skin = `image/activities/medals/season${index + 1}.png`;
    this.pips.show(receiveTimes, receiveTimesMax);
    this.alpha = receiveExp < receiveExpMax ? 1 : 0.6;
  }
}

const TASKS = { width: TASK.width * 2 + 12, height: TASK.height * 4 + 3 * 12 };

export class WarlordTaskUI extends Component {
  readonly closeBtn = closeButton();
  readonly sumExpTitle = label({ size: 32, color: 'paper' });
  readonly currentExp = rich('', { size: 60, color: 'goldLight' });
  readonly expPg = progress('gold', { width: 660, height: 34 });
  readonly list = list(WarlordTaskRow, { columns: 2, ...TASKS, gap: 12, scroll: 'hidden' });

  constructor() {
    super();
    this.expPg.title.visible = false;
    const gained = column({ gap: 0 }, note('今日已得', { color: 'paperLine' }), this.currentExp);
    const today = column({ gap: 14, align: 'start' }, this.sumExpTitle, this.expPg);
    this.compose(
      frame(
        '任务进度',
        { gap: 20, padding: [104, 30, 32, 30] },
        lacquerBand(TASKS.width, 132, row({ gap: 48 }, gained, today).at({ centerX: 0, centerY: 0 })),
        this.list,
        this.closeBtn,
      ),
    );
  }
}

export const TIPS_PACKAGE = 'warlordtipsview';

export class WarlordTipsUI extends Component {
  readonly words = rich('', { size: 34, color: 'paper' }).at({ name: 'title' });

  constructor() {
    super({ width: 576, height: 80 });
    this.mouseEnabled = false;
    this.compose(new Image('image/pass/toast.png'), this.words.at({ centerX: 0, centerY: 0 }));
  }
}

definePackage(PASS_PACKAGE, {
  WarlordBuyView: WarlordBuyUI,
  WarlordBuyLevelView: WarlordBuyLevelUI,
  WarlordTaskView: WarlordTaskUI,
});
definePackage(TIPS_PACKAGE, { WarlordTipsView: WarlordTipsUI });
