/** What all rows of the activity window share: a ground that tells the row's state, a strip of rewards, and a seal at the end. */
import { area, Box, type Button, type DisplayNode, ground, Image, Layout, list, title } from '../../../engine/index';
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

const STEPS = 6;
/** What a row asks for: the picture grows with its place among all, from 0 to 1. */
export const wishPicture = (activityType: string, share: number): string =>
  `image/activities/wishes/${activityType}${1 + Math.round(share * (STEPS - 1))}.png`;

const STAMP = { width: 210, height: 92 };
const TILT = -5;
const PALE = 0.6;

/** Stands where the button was once a row is over, and says what the button said. */
class Stamp extends Layout {
  readonly words = title({ size: 46, color: 'seal', fit: STAMP.width - 50 });

  constructor() {
    super(STAMP);
    this.compose(new Image('image/activities/stamp.png').at(STAMP), this.words.at({ centerX: 0, centerY: 0 }));
    this.at({ rotation: TILT, visible: false });
  }
}

export abstract class RewardRow extends Layout {
  private readonly golden = new Box().at({ left: 2, right: 2, top: 2, bottom: 2, visible: false });
  protected readonly back: DisplayNode;
  protected readonly stamp = new Stamp();

  constructor(height: number, width = WIDTH) {
    super({ width, height });
    this.golden.fill = '#f8e6a6';
    const hills = new Image('image/activities/hills.png').at({ right: 290, bottom: 2, width: 360, height: 113 });
    this.back = area({ width, height }, ground('row'), this.golden, hills);
  }

  /** Its button, which carries its words already, and the rewards. */
  protected abstract readonly ends: readonly [button: Button, rewards: DisplayNode];

  /** What can be claimed is golden; what has been claimed is pale and carries a seal. */
  set state(state: number) {
    const [button, rewards] = this.ends;
    const isOver = state === CLAIMED;
    this.golden.visible = state === READY;
    rewards.alpha = isOver ? PALE : 1;
    button.visible = !isOver;
    this.stamp.visible = isOver;
    this.stamp.words.text = button.label.replaceAll(' ', '');
  }
}
