/** Base of the rows in the activity window. The background shows the row's state, and a strip lists the rewards. */
import { area, Box, type DisplayNode, ground, Image, Layout, list } from '../../../engine/index';
import type { List } from '../../../engine/widgets/List';
import { Functions } from '../../../state/Functions';
import { CLAIMED, READY } from '../../../state/rewardStates';
import type { RewardObject } from '../../../state/rows';
import { fillThings, type ThingCell, thingCells } from '../../../things/ThingCell';

const ICON = 112;
/** Width of a row; the list's scroll bar stands beside it. */
const WIDTH = 1196;

/** Names of the pictures in a reward's frame. */
type RewardNames = NonNullable<Parameters<typeof thingCells>[0]>['names'];

/** Strip of rewards, which can be dragged when they don't all fit. */
export const rewardStrip = (names: RewardNames, width: number, gap: number, size = ICON): List<ThingCell> =>
  list(thingCells({ size, name: false, glow: true, names }), { width, height: size, gap, scroll: 'off' });

/** Fills a strip with the things of a reward. With `onlyShards`, only a hero's shards carry the sign for parts. */
export function fillRewards(strip: List<ThingCell>, reward: RewardObject, { onlyShards = false } = {}): void {
  const all = Functions.getRewardItems(reward);
  const entries = onlyShards
    ? all.map((entry) => (entry.type === 'soul' ? entry : { ...entry, fragmentImage: '' }))
    : all;
  strip.repeatX = entries.length;
  Functions.setSlideList(strip, entries);
  fillThings(strip, entries);
}

const STEPS = 6;
/** Picture of what a row asks for. It grows with the row's place in the list, `share`, from 0 to 1. */
export const wishPicture = (activityType: string, share: number): string =>
  `image/activities/wishes/${activityType}${1 + Math.round(share * (STEPS - 1))}.png`;

const PALE = 0.6;

export abstract class RewardRow extends Layout {
  private readonly golden = new Box().at({ left: 2, right: 2, top: 2, bottom: 2, visible: false });
  protected readonly back: DisplayNode;

  constructor(height: number, width = WIDTH) {
    super({ width, height });
    this.golden.fill = '#f8e6a6';
    const hills = new Image('image/activities/hills.png').at({ right: 290, bottom: 2, width: 360, height: 113 });
    this.back = area({ width, height }, ground('row'), this.golden, hills);
  }

  protected abstract readonly rewards: DisplayNode;

  /** Colours the row: golden when its rewards can be claimed. Once they are claimed, they turn pale. */
  set state(state: number) {
    this.golden.visible = state === READY;
    this.rewards.alpha = state === CLAIMED ? PALE : 1;
  }
}
