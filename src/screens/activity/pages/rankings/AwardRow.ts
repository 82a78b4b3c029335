/** Row for a range of ranks, with its rewards and the extra rewards beside them. */
import { area, Box, ground, Layout, label, theme } from '../../../../engine/index';
import { rewardStrip } from '../../layouts/RewardRow';

export const AWARD = { width: 1160, height: 126 };
const STUB = 190;
const ICON = 104;
const GAP = 12;
const FOLD = 672;

export const rankRewards = (size: number, count: number) =>
  rewardStrip(
    { frame: 'image_award_bg', picture: 'image_item', count: 'Text_award_number', sign: 'image_debri' },
    count * (size + GAP) - GAP,
    GAP,
    size,
  );

export class AwardRow extends Layout {
  readonly Text_ranking_award = label({ size: 36, color: 'goldLight', fit: STUB - 20 });
  readonly image_title_bg_award = new Box().at({ left: 3, top: 3, width: STUB, height: AWARD.height - 6 });
  readonly List_award_consumeRanking_1 = rankRewards(ICON, 4);
  readonly Text_bonus = label('额外奖励', { size: 28, color: 'seal' });
  readonly List_award_consumeRanking_2 = rankRewards(ICON, 3);
  readonly image_box_bg_consumeRanking_award: ReturnType<typeof area>;

  constructor() {
    super(AWARD);
    const fold = new Box().at({ left: FOLD, top: 14, width: 2, height: AWARD.height - 28 });
    fold.fill = theme.color.paperLine;
    this.image_title_bg_award.fill = theme.color.lacquerLight;
    this.image_title_bg_award.addChild(this.Text_ranking_award.at({ centerX: 0, centerY: 0 }));
    this.image_box_bg_consumeRanking_award = area(
      AWARD,
      ground('row'),
      this.image_title_bg_award,
      this.List_award_consumeRanking_1.at({ left: STUB + 24, centerY: 0 }),
      fold,
      this.Text_bonus.at({ left: FOLD + 16, centerY: 0 }),
      this.List_award_consumeRanking_2.at({ left: FOLD + 144, centerY: 0 }),
    );
    this.compose(this.image_box_bg_consumeRanking_award);
  }
}
