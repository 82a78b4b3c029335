/** A range of ranks and what it earns, in the arena and in the fight against a boss. */
import { loadItem } from '../../../app/resources/addresses';
import { type DisplayNode, darkPanel, Image, Layout, list, title } from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import type { RewardTier } from '../../../state/rows';
import { fillThings, things } from '../../things/ThingCell';
import { slip } from '../plates';

const HEIGHT = 150;
const GAP = 12;
const MEDALS = 3;
const THING = 118;
const THINGS = { left: 396, gap: 16 };

const names = (own = '') => ({
  frame: `Image_icon_bg2${own}`,
  picture: `image_item${own}`,
  count: `Text_number_0${own}`,
  sign: `Image_debris${own}`,
});

export class TierCell extends Layout {
  readonly Text_ranking_1 = title({ size: 46, color: 'lacquerLight', fit: 250 });
  readonly List_item: ReturnType<typeof rewards>;
  private readonly medal = new Image().at({ width: 106, height: 106 });
  private readonly back = slip();

  constructor(width: number) {
    super({ width, height: HEIGHT });
    const columns = Math.floor((width - THINGS.left) / (THING + THINGS.gap));
    this.List_item = rewards(columns);
    this.compose(
      this.back,
      this.medal.at({ left: 18, centerY: 0 }),
      this.Text_ranking_1.at({ left: 136, centerY: 0 }),
      this.List_item.at({ left: THINGS.left, centerY: 0 }),
    );
  }

  show(tier: RewardTier, own: boolean): void {
    const [best] = tier.range;
    this.back.state = own ? 1 : 0;
    this.medal.skin = best <= MEDALS ? loadItem(`icon_1_${best}`) : '';
    this.medal.visible = best <= MEDALS;
    this.Text_ranking_1.text = tier.title;
    fillThings(this.List_item, Functions.getRewardItems(tier));
  }
}

const rewards = (columns: number) =>
  list(things({ size: THING, name: false, glow: true, names: names() }), {
    columns,
    rows: 1,
    gap: THINGS.gap,
    sideways: true,
    scroll: 'hidden',
  });

/** Tiers below each other, so many of them in view. */
export const tierList = (width: number, rows: number) =>
  list(() => new TierCell(width), {
    width,
    height: rows * (HEIGHT + GAP) - GAP,
    rowGap: GAP,
    scroll: 'hidden',
    empty: '暂无奖励',
  });

/** What the player's own rank earns. */
export const ownThings = (suffix = '') =>
  list(things({ name: false, glow: true, names: names(suffix) }), {
    columns: 3,
    rows: 1,
    gap: 20,
    sideways: true,
    scroll: 'hidden',
  });

/** The strip below the tiers: the player's rank, and what it earns. */
export const ownReward = (width: number, height: number, rank: DisplayNode, earned: DisplayNode) =>
  darkPanel(
    { width, height, padding: 0 },
    rank.at({ left: 40, centerY: 0 }),
    earned.at({ left: THINGS.left, top: (height - 0.8 * 132) / 2, scaleX: 0.8, scaleY: 0.8 }),
  );
