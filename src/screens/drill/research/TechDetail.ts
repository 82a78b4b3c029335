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
  readable,
  rich,
  row,
  theme,
  title,
} from '../../../engine/index';
import type { ItemRow } from '../../../state/rows';

const SIZE = { width: 1544, height: 188 };
const ABOUT = 384;
const COST = { width: 318, height: 112 };
const RUNNING = 396;
const COSTS = 2;
const LETTER = readable(24);

/** One of the goods that the next research takes. */
export class StudyCost extends Component {
  readonly picture = new Image();
  readonly frame = itemFrame({ icon: this.picture, size: 84 }).at({ name: 'item', left: 0, centerY: 0, solid: true });
  /** The eight letters before the number fill the first line. */
  readonly words = rich('', { size: LETTER, color: 'inkSoft', width: 8 * LETTER + 2, leading: 10 }).at({
    name: 'title',
    left: 92,
    centerY: 0,
  });

  constructor() {
    super(COST);
    this.frame.handCursor = true;
    this.compose(this.frame, this.words);
  }

  show({ quality, imageid }: ItemRow): void {
    this.frame.quality = quality;
    this.picture.skin = loadItem(imageid);
  }
}

function line(): Box {
  const made = new Box().at({ width: 2, height: 136 });
  made.fill = theme.color.paperLine;
  return made;
}

export class TechDetail extends Component {
  readonly studyName = title({ size: 62, color: 'ink', fit: ABOUT - 178 });
  readonly studyCount = label({ size: 24, color: 'seal', fit: 164 });
  readonly studyDesc = rich('', { size: 24, color: 'inkSoft', width: ABOUT, leading: 0 });
  readonly studyCostList = list(StudyCost, { columns: COSTS, gap: 12, scroll: 'hidden', sideways: true });
  readonly studyCountDown = rich('', { size: 24, width: RUNNING, leading: 12 });
  readonly studyTimeProgress = progress('green', { width: RUNNING, height: 36 });
  readonly quickenBtn = button('加速', { width: 108, height: 84 });
  readonly studyBtn = primaryButton('', { width: RUNNING, height: 84 });

  constructor() {
    super(SIZE);
    this.compose(
      row({ gap: 14, height: 66 }, this.studyName, this.studyCount).at({ left: 36, top: 8 }),
      this.studyDesc.at({ left: 36, top: 74 }),
      line().at({ left: 434, top: 26 }),
      this.studyCostList.at({ left: 456, top: 38 }),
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
