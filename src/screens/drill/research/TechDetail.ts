/** Below the tree: the chosen technology with what it brings and costs, and the research that runs. */
import { loadItem } from '../../../app/resources/addresses';
import {
  area,
  Box,
  button,
  Component,
  Image,
  itemFrame,
  label,
  list,
  primaryButton,
  progress,
  rich,
  row,
  theme,
  title,
} from '../../../engine/index';
import type { ItemRow } from '../../../state/rows';
import { Fact } from '../../../things/Fact';

const SIZE = { width: 1544, height: 188 };
const ABOUT = 384;
const COST = { width: 318, height: 96 };
const RUNNING = 396;
const QUICKEN = { width: 108, height: 84 };
const COSTS = 2;

/** One item that the next level costs. */
export class StudyCost extends Component {
  readonly picture = new Image();
  readonly frame = itemFrame({ icon: this.picture, size: 84 }).at({ name: 'item', left: 0, centerY: 0, solid: true });
  readonly amount = new Fact({ words: 'none', size: 44, fit: 210 }).at({ name: 'title', left: 98, centerY: 0 });

  constructor() {
    super(COST);
    this.frame.handCursor = true;
    this.compose(this.frame, this.amount);
  }

  show({ quality, imageid }: ItemRow): void {
    this.frame.quality = quality;
    this.picture.skin = loadItem(imageid);
  }
}

function line(): Box {
  const box = new Box().at({ width: 2, height: 136 });
  box.fill = theme.color.paperLine;
  return box;
}

export class TechDetail extends Component {
  readonly studyName = title({ size: 62, color: 'ink', fit: ABOUT - 178 });
  readonly studyCount = label({ size: 24, color: 'seal', fit: 164 });
  readonly studyDesc = rich('', { size: 24, color: 'inkSoft', width: ABOUT, leading: 0 });
  /** Text that stands only once, above all costs. */
  readonly costWords = label({ size: 26, color: 'inkSoft' });
  readonly studyCostList = list(StudyCost, { columns: COSTS, gap: 12, scroll: 'hidden', sideways: true });
  readonly studyCountDown = rich('', { size: 24, fit: RUNNING - QUICKEN.width, leading: 12 });
  readonly studyTimeProgress = progress('green', { width: RUNNING, height: 36 });
  readonly quickenBtn = button('加速', QUICKEN);
  readonly studyBtn = primaryButton('', { width: RUNNING, height: 84 });

  constructor() {
    super(SIZE);
    this.compose(
      row({ gap: 14, height: 66 }, this.studyName, this.studyCount).at({ left: 36, top: 8 }),
      this.studyDesc.at({ left: 36, top: 74 }),
      line().at({ left: 434, top: 26 }),
      this.costWords.at({ left: 456, top: 22 }),
      this.studyCostList.at({ left: 456, top: 64 }),
      line().at({ left: 1110, top: 26 }),
      area(
        { width: RUNNING, height: SIZE.height },
        this.studyCountDown.at({ left: 0, top: 30 }),
        this.quickenBtn.at({ right: 0, top: 18 }),
        this.studyTimeProgress.at({ left: 0, top: 124 }),
        this.studyBtn.at({ left: 0, top: 82 }),
      ).at({ left: 1128, top: 0 }),
    );
  }
}
