/** Notice for one place on the list of tasks: it offers a task, rests after the last one, or opens at a later level. */
import {
  area,
  Box,
  ComponentButton,
  caption,
  Image,
  label,
  mix,
  row,
  shownOn,
  slip,
  theme,
  title,
} from '../../../engine/index';
import { CLIPS, NOTICE } from '../../../plans/drill/hunt';
import { ThingCell } from '../../../things/ThingCell';
import type { TaskReward } from '../data/tables/Mission03SoldierCfg';

const REWARDS = 3;
const [LATER, THERE] = [0, 1];
const [OFFERS, RESTS] = [0, 1];
const { lacquer, gold, ink, inkSoft, paperLine } = theme.color;
const MIDDLE = { centerX: 0 };
/** Room between the slip's frame and the things that lie on it. */
const EDGE = 10;

const shade = (color: string, alpha: number) => {
  const box = new Box().at({ left: EDGE, right: EDGE, top: EDGE, bottom: EDGE, alpha });
  box.fill = color;
  return box;
};

export class TaskNotice extends ComponentButton {
  readonly words = title({ size: 60, color: 'ink', fit: NOTICE.width - 40 }).at({ name: 'title' });
  readonly soldierTypeTitle = label({ size: 27, color: 'inkSoft' });
  readonly soldierType = label({ size: 27, fit: 184 });
  readonly items = Array.from({ length: REWARDS }, (_, slot) =>
    new ThingCell({ size: 92, name: false, tap: false }).at({ name: `item${slot}` }),
  );
  readonly countDown = label({ size: 29, color: 'goldLight' });
  readonly taskRefreshTxt = caption({ size: 28 });
  readonly taskRefreshCDTxt = label({ size: 38, color: 'goldLight' });
  readonly unLockCondition = title({ size: 50, color: 'lacquer' });

  private readonly time = area(
    { width: NOTICE.width - 2 * EDGE, height: 64 },
    this.countDown.at({ ...MIDDLE, centerY: 0 }),
    this.taskRefreshCDTxt.at({ ...MIDDLE, centerY: 0 }),
  );
  private readonly offer = area(
    NOTICE,
    row({ gap: 12 }, this.soldierTypeTitle, this.soldierType).at({ ...MIDDLE, top: 100 }),
    row({ gap: 9 }, ...this.items).at({ ...MIDDLE, top: 154 }),
  );
  private readonly rest = area(
    NOTICE,
    new Image('image/drill/resting.png').at({ ...MIDDLE, top: 106 }),
    this.taskRefreshTxt.at({ ...MIDDLE, top: 228 }),
  );
  private readonly weary = shade(inkSoft, 0.1);
  private readonly open = area(
    NOTICE,
    this.weary,
    this.words.at({ ...MIDDLE, top: 26 }),
    this.offer,
    this.rest,
    this.time,
  );
  private readonly later = area(
    NOTICE,
    shade(mix(inkSoft, paperLine, 0.4), 0.75),
    new Image('image/drill/padlock.png').at({ ...MIDDLE, top: 78 }),
    this.unLockCondition.at({ ...MIDDLE, top: 222 }),
  );
  readonly isLock = this.controller('isLock', 2, shownOn(LATER, this.later), shownOn(THERE, this.open));
  readonly isCooling = this.controller(
    'isCooling',
    2,
    shownOn(OFFERS, this.offer, this.countDown),
    shownOn(RESTS, this.rest, this.weary, this.taskRefreshCDTxt),
  );

  constructor() {
    super(NOTICE);
    this.time
      .at({ left: EDGE, bottom: EDGE })
      .graphics.drawRect(0, 0, this.time.width, 64, lacquer)
      .drawRect(0, 0, this.time.width, 2, gold);
    this.compose(
      slip(NOTICE).at({ left: 0, top: 0 }),
      this.open.at({ left: 0, top: 0 }),
      this.later.at({ left: 0, top: 0 }),
      ...CLIPS.map((clip) => new Image('image/drill/clip.png').at({ left: clip - 9, top: -26 })),
    );
    this.graphics.drawRoundRect(0, 8, NOTICE.width, NOTICE.height, 10, `${ink}55`);
  }

  /** Shows as many rewards as there are slots. */
  showRewards(rewards: readonly TaskReward[]): void {
    for (const [slot, cell] of this.items.entries()) {
      const reward = rewards[slot];
      cell.visible = !!reward;
      if (reward) cell.show({ itemID: reward.itemCfg.id, type: 'item', count: reward.itemCount });
    }
  }
}
