/** The rewards of the arena: a tab for each day, its tiers, and what the player's own rank earns. */
import {
  area,
  closeButton,
  column,
  type DisplayNode,
  dimmed,
  frame,
  ground,
  Layout,
  label,
  list,
  row,
  slip,
  tab,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { things } from '../../things/ThingCell';

const ROW = { width: 1180, height: 196 };
const rewards = (columns: number) =>
  list(things({ color: 'ink', glow: true }), { columns, rows: 1, gap: 0, sideways: true, scroll: 'hidden' });

/** A range of ranks and what it earns. */
export class TierCell extends Layout {
  readonly Text_ranking_1 = label({ size: 32, color: 'seal', width: 240, align: 'center' });
  readonly List_item = rewards(4);

  constructor() {
    super(ROW);
    this.compose(
      ground('row'),
      this.Text_ranking_1.at({ left: 20, centerY: 0 }),
      this.List_item.at({ right: 20, centerY: 4 }),
    );
  }
}

/** The strip below the tiers: the player's rank, and what it earns. */
export const ownReward = (rank: DisplayNode, earned: DisplayNode) =>
  slip(
    { width: ROW.width, height: 190, padding: [24, 30], gap: 0 },
    row({ gap: 60 }, rank, area({ width: 460, height: 142 }, earned.at({ scaleX: 0.8, scaleY: 0.8 }))),
  );

const day = (name: string) => tab(name, 150);

export class UI_PvpRewardsUI extends Layout {
  readonly Button_1 = day('周一');
  readonly Button_2 = day('周二');
  readonly Button_3 = day('周三');
  readonly Button_4 = day('周四');
  readonly Button_5 = day('周五');
  readonly Button_6 = day('周六');
  readonly Button_7 = day('周日');
  readonly days = [
    this.Button_1,
    this.Button_2,
    this.Button_3,
    this.Button_4,
    this.Button_5,
    this.Button_6,
    this.Button_7,
  ];
  readonly List_award = list(TierCell, { rows: 2, height: 470, rowGap: 12 });
  readonly Text_myRanking_1 = label({ size: 34 });
  readonly List_item_mine = rewards(3);
  readonly Panel_mine = ownReward(this.Text_myRanking_1, this.List_item_mine);
  readonly Button_close_1 = closeButton();
  readonly image_award = frame(
    '奖励预览',
    { padding: [108, 44, 40, 44], gap: 16 },
    row({ gap: 10 }, ...this.days),
    this.List_award,
    this.Panel_mine,
    this.Button_close_1,
  );

  constructor() {
    super();
    this.compose(dimmed(), column(this.image_award));
  }
}

REG('ui.UI_PvpRewardsUI', UI_PvpRewardsUI);
