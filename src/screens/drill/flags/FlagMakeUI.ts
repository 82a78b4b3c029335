/**
 * Layout of the flag workshop: six grades above the furnace, chances at the left, yield at the right, the batch below.
 */
import { definePackage } from '../../../engine/component/packages';
import {
  backdrop,
  button,
  Component,
  checkBox,
  closeButton,
  column,
  darkPanel,
  header,
  Image,
  label,
  list,
  note,
  onPage,
  paper,
  primaryButton,
  qualityInk,
  type RichText,
  rich,
  row,
  setOn,
  shownOn,
  title,
} from '../../../engine/index';
import { Fact } from '../../../things/Fact';
import { Counter } from '../frame/Counter';
import { helpButton, roundButton } from '../frame/parts';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { ManoeuvreFlagMakeItem } from './ManoeuvreFlagMakeItem';
import { FlagSamples, gradeList } from './samples';

const SIDE = { width: 432, height: 636 };
/** Left edges of the six pennants, three on each side of the great flag. */
const PENNANTS = [489, 599, 709, 1113, 1223, 1333];

/** A grade, with its chance below. Its pennant is dark until the batch has reached it. */
class Grade extends Component {
  readonly percentTxt = label({ size: 30, color: 'goldLight' });
  readonly qualityTxt = label({ size: 25, color: 'mist' });
  readonly action;

  constructor(quality: number) {
    super({ width: 100, height: 268 });
    const pennant = new Image(`image/drill/grade${quality}.png`);
    pennant.states = 2;
    this.percentTxt.name = `percentTxt${quality}`;
    this.qualityTxt.name = `qualityTxt${quality}`;
    this.action = this.controller(
      `action${quality}`,
      2,
      setOn(0, pennant, { state: 0 }),
      setOn(1, pennant, { state: 1 }),
    );
    this.compose(
      pennant.at({ centerX: 0, top: 0 }),
      new Image('image/drill/gradePlate.png').at({ left: 0, bottom: 0 }),
      column({ gap: 0, width: 100 }, this.percentTxt, this.qualityTxt).at({ left: 0, bottom: 4 }),
    );
  }
}

/** Room for the batch. Eight flags fit. */
const BATCH = { width: 1336, height: 206 };

/** The flags that the batch would bring now: a line for each grade. */
class Yield extends Component {
  readonly words: RichText = rich('', { size: 29, width: 364, leading: 30 }).at({ name: 'title' });

  constructor() {
    super({ width: 364, height: 560 });
    this.compose(this.words);
  }
}

export class ManoeuvreFlagMakeUI extends Component {
  readonly heading = title({ size: 68 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly explainBtn = helpButton();
  readonly yuanbao = new Counter(1, { width: 258, canBuy: true });
  readonly coins = new Counter(2, { width: 318, canBuy: true });
  readonly orders = new Counter(3, { width: 150 });

  readonly makeCount = new Fact({ words: 'beside', size: 40, color: 'seal', fit: 130 });
  readonly newFlagPercent = new Fact({ words: 'beside', size: 40, color: 'seal', fit: 130 });
  readonly qualityPercent = new Fact({ words: 'beside', size: 40, color: 'seal', fit: 130 });
  readonly costFlag = new Fact({ words: 'beside', size: 40, color: 'seal', fit: 130 });
  readonly makeFreeTitle = title({ size: 52, color: 'seal' });
  readonly spared = [2, 3, 4].map((quality, index) => {
    const freeTxt = label({ size: 32, color: qualityInk(quality) }).at({ name: `freeTxt${index + 1}` });
    return { freeTxt, freeBtn: checkBox().at({ name: `freeBtn${index + 1}` }) };
  });

  readonly grades = [1, 2, 3, 4, 5, 6].map((quality) => new Grade(quality));
  readonly flagLoader = new Image();
  readonly flagCount = label({ size: 30, color: 'goldLight' });
  readonly bagBtn = roundButton('flagChest');
  readonly tipsCom = new Yield();
  readonly list = list(ManoeuvreFlagMakeItem, { ...BATCH, sideways: true, gap: -4, scroll: 'hidden' });
  readonly startBtn = primaryButton('', { width: 432, height: 108 });
  readonly endBtn = button('', { width: 432, height: 108 });
  private readonly idle = [
    note('残破旗帜投入炉中，便能炼出新旗。\n不满意就继续炼，品级与数量都会越来越高。', {
      size: 30,
      width: 350,
      align: 'center',
      leading: 14,
    }),
    gradeList(352),
    new FlagSamples(BATCH),
  ] as const;
  /** Shows an explanation of the flags, or the chances of a running batch. */
  readonly isMaking = this.controller(
    'isMaking',
    2,
    shownOn(0, ...this.idle),
    shownOn(1, this.makeCount, this.newFlagPercent, this.qualityPercent, this.costFlag),
  );

  constructor() {
    super();
    const chances = column(
      { gap: 12, align: 'start', height: 250 },
      this.makeCount,
      this.newFlagPercent,
      this.qualityPercent,
      this.costFlag,
    );
    this.compose(
      backdrop('camp'),
      new Image('image/drill/furnace.png').at(onPage(480, 108)),
      ...this.grades.map((grade, index) => grade.at(onPage(PENNANTS[index]!, 186))),
      this.flagLoader.at({ ...onPage(560, 588), width: 130, height: 130 }),
      darkPanel({ width: 132, height: 48, padding: 0, justify: 'center' }, this.flagCount).at(onPage(556, 730)),
      this.bagBtn.at(onPage(1212, 536)),
      paper(
        { ...SIDE, padding: [40, 40, 20, 40], gap: 22, align: 'start' },
        chances,
        this.makeFreeTitle,
        ...this.spared.map(({ freeBtn, freeTxt }) => row({ gap: 20 }, freeBtn, freeTxt)),
      ).at(onPage(48, 144)),
      paper({ ...SIDE, padding: [36, 36, 20, 40] }, this.tipsCom).at(onPage(1440, 144)),
      darkPanel({ width: 1368, height: 240, padding: 16 }, this.list).at(onPage(48, 804)),
      this.idle[0].at(onPage(88, 200)),
      this.idle[1].at(onPage(1484, 190)),
      this.idle[2].at(onPage(64, 820)),
      this.startBtn.at(onPage(1440, 804)),
      this.endBtn.at(onPage(1440, 936)),
      header(
        this.heading,
        this.yuanbao.at({ right: 914, top: 24 }),
        this.coins.at({ right: 568, top: 24 }),
        this.orders.at({ right: 366, top: 24 }),
        this.explainBtn.at({ right: 210, top: 18 }),
        this.closeBtn,
      ),
    );
  }
}

definePackage(DRILL_PACKAGE, { ManoeuvreFlagMakeView: ManoeuvreFlagMakeUI, flagmakeItem: ManoeuvreFlagMakeItem });
