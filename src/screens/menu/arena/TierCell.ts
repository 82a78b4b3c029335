/** A range of ranks and what it earns, in the arena and in the fight against a boss. */
import { loadItem } from '../../../app/resources/addresses';
import { type DisplayNode, darkPanel, Image, Layout, label, list, title } from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import type { RewardTier } from '../../../state/rows';
import { fillThings, things } from '../../../things/ThingCell';
import { slip } from '../plates';

const HEIGHT = 118;
const GAP = 12;
const MEDALS = 3;
const THING = 98;
const THINGS = { left: 400, gap: 22 };

const NAMES = {
  frame: 'Image_icon_bg2',
  picture: 'image_item',
  count: 'Text_number_0',
  sign: 'Image_debris',
};

export class TierCell extends Layout {
  readonly Text_ranking_1 = title({ size: 44, color: 'lacquerLight', fit: 250 });
  readonly List_item: ReturnType<typeof rewards>;
  private readonly medal = new Image().at({ width: 92, height: 92 });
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
  list(things({ size: THING, name: false, glow: true, names: NAMES }), {
    columns,
    rows: 1,
    gap: THINGS.gap,
    sideways: true,
    scroll: 'arrows',
  });

/** Tiers below each other, five of them in view. */
export const tierList = (width: number, scroll: 'bar' | 'hidden') =>
  list(() => new TierCell(width), {
    width,
    height: 5 * (HEIGHT + GAP) - GAP,
    rowGap: GAP,
    scroll,
    empty: '暂无奖励',
  });

/** What the player's own rank earns. */
export const ownThings = (names = NAMES) =>
  list(things({ name: false, glow: true, names }), {
    columns: 3,
    rows: 1,
    gap: 20,
    sideways: true,
    scroll: 'arrows',
  });

/** In place of both while the player has no rank. */
export const noRank = () => label('尚未上榜', { size: 40, color: 'paperLine' });

/** The strip below the tiers: the player's rank, and what it earns. */
export const ownReward = (width: number, height: number, rank: DisplayNode, earned: DisplayNode, none: DisplayNode) =>
  darkPanel(
    { width, height, padding: 0 },
    rank.at({ left: 40, centerY: 0 }),
    earned.at({ left: THINGS.left, top: (height - 0.8 * 132) / 2, scaleX: 0.8, scaleY: 0.8 }),
    none.at({ left: 40, centerY: 0 }),
  );
