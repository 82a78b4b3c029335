/** Cell for a range of ranks and its reward, in the arena and in the fight against a boss. */
import { loadItem } from '../../../app/resources/addresses';
import { area, type DisplayNode, darkPanel, Image, Layout, label, list, row, title } from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import type { RewardTier } from '../../../state/rows';
import { fillThings, thingCells } from '../../../things/ThingCell';
import { rowSheet } from '../plates';

const HEIGHT = 122;
const GAP = 8;
const MEDALS = 3;
/** Ranges that end above this rank are written without their end. */
const MANY = 1000;
/** Size of a thing, small enough for the light around a rare one to end before the next row. */
const THING = 96;
const OWN_THING = 106;
const THINGS = { left: 400, gap: 30 };

const NAMES = {
  frame: 'Image_icon_bg2',
  picture: 'image_item',
  count: 'Text_number_0',
  sign: 'Image_debris',
};

export class TierCell extends Layout {
  readonly Text_ranking_1 = title({ size: 44, color: 'lacquerLight', fit: 236 });
  readonly List_item: ReturnType<typeof rewards>;
  private readonly medals = row({ gap: -12 }, ...Array.from({ length: MEDALS }, () => new Image()));
  private readonly ranks = label({ size: 32, color: 'inkSoft', fit: 126 });
  private readonly back = rowSheet();

  constructor(width: number) {
    super({ width, height: HEIGHT });
    const columns = Math.floor((width - THINGS.left) / (THING + THINGS.gap));
    this.List_item = rewards(columns);
    this.compose(
      this.back,
      area(
        { width: 136, height: HEIGHT },
        this.medals.at({ centerX: 0, centerY: 0 }),
        this.ranks.at({ centerX: 0, centerY: 0 }),
      ).at({ left: 4, top: 0 }),
      this.Text_ranking_1.at({ left: 148, centerY: 0 }),
      this.List_item.at({ left: THINGS.left, centerY: 0 }),
    );
  }

  show(tier: RewardTier, isOwn: boolean): void {
    const [best, last = best] = tier.range;
    this.back.state = isOwn ? 1 : 0;
    const size = last > best ? 76 : 92;
    for (const [index, medal] of (this.medals.children as Image[]).entries()) {
      medal.visible = best + index <= Math.min(last, MEDALS);
      if (medal.visible) medal.at({ width: size, height: size }).skin = loadItem(`icon_1_${best + index}`);
    }
    this.ranks.text = best > MEDALS ? (last < MANY ? `${best}–${last}` : `${best}+`) : '';
    this.Text_ranking_1.text = tier.title;
    fillThings(this.List_item, Functions.getRewardItems(tier));
  }
}

const rewards = (columns: number) =>
  list(thingCells({ size: THING, name: false, glow: true, names: NAMES }), {
    columns,
    rows: 1,
    gap: THINGS.gap,
    sideways: true,
    scroll: 'arrows',
  });

/** List of tiers, five of which are in view. */
export const tierList = (width: number, scroll: 'bar' | 'hidden') =>
  list(() => new TierCell(width), {
    width,
    height: 5 * (HEIGHT + GAP) - GAP,
    rowGap: GAP,
    scroll,
    empty: '暂无奖励',
  });

/** Things that the player's own rank earns. */
export const ownThings = (names = NAMES) =>
  list(thingCells({ size: OWN_THING, name: false, glow: true, names }), {
    columns: 3,
    rows: 1,
    gap: 20,
    sideways: true,
    scroll: 'arrows',
  });

/** Text in place of rank and rewards while the player has no rank. */
export const noRank = () => label('尚未上榜', { size: 40, color: 'paperLine' });

/** The strip below the tiers: the player's rank, and what it earns. */
export const ownReward = (width: number, height: number, rank: DisplayNode, earned: DisplayNode, none: DisplayNode) =>
  darkPanel(
    { width, height, padding: 0 },
    rank.at({ left: 40, centerY: 0 }),
    earned.at({ left: THINGS.left, top: (height - OWN_THING) / 2 }),
    none.at({ left: 40, centerY: 0 }),
  );
