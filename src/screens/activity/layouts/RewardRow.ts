/** What all rows of the activity window share: a ground that tells the row's state, and a strip of rewards. */
import { area, Box, type DisplayNode, ground, Image, Layout, list, row, theme } from '../../../engine/index';
import type { Flow } from '../../../engine/layout/flow';
import type { Text } from '../../../engine/text/Text';
import type { List } from '../../../engine/widgets/List';
import { Functions } from '../../../state/Functions';
import { CLAIMED, READY } from '../../../state/rewardStates';
import type { RewardObject } from '../../../state/rows';
import { fillThings, type ThingCell, things } from '../../../things/ThingCell';

const ICON = 112;
/** The list's bar stands beside it. */
const WIDTH = 1196;

/** Names under which the pictures in a reward's frame are known. */
type RewardNames = NonNullable<Parameters<typeof things>[0]>['names'];

/** A strip that can be dragged when there are more rewards than have room. */
export const rewardStrip = (names: RewardNames, width: number, gap: number, size = ICON): List<ThingCell> =>
  list(things({ size, name: false, glow: true, names }), { width, height: size, gap, scroll: 'off' });

/** `onlyShards`: favour and experience come without the sign of a hero's shards. */
export function fillRewards(strip: List<ThingCell>, reward: RewardObject, { onlyShards = false } = {}): void {
  const all = Functions.getRewardItems(reward);
  const entries = onlyShards
    ? all.map((entry) => (entry.type === 'soul' ? entry : { ...entry, fragmentImage: '' }))
    : all;
  strip.repeatX = entries.length;
  Functions.setSlideList(strip, entries);
  fillThings(strip, entries);
}

/** The title of a row on its bar, which is as wide as its words. */
export const titleBar = (words: Text): Flow => {
  const bar = new Box().at({ left: 0, right: 0, top: 0, bottom: 0 });
  bar.fill = theme.color.lacquerLight;
  return row({ height: 44, padding: [0, 24] }, bar, words);
};

export class RewardRow extends Layout {
  private readonly golden = new Box().at({ left: 2, right: 2, top: 2, bottom: 2, visible: false });
  protected readonly back: DisplayNode;

  constructor(height: number, width = WIDTH) {
    super({ width, height });
    this.golden.fill = '#f7e7b4';
    const hills = new Image('image/activities/hills.png').at({ right: 290, bottom: 2, width: 360, height: 113 });
    this.back = area({ width, height }, ground('row'), this.golden, hills);
  }

  /** What can be claimed is golden, what has been claimed is pale. */
  set state(state: number) {
    this.golden.visible = state === READY;
    this.alpha = state === CLAIMED ? 0.6 : 1;
  }
}
