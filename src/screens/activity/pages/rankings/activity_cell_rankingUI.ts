/**
 * The layout of a ranking with its two views. One lists the players, beside a painting and the player's own rank with
 * its reward. The other lists the rewards of all ranks.
 */
import { REG } from '../../../../engine/base/registry';
import {
  area,
  Box,
  darkPanel,
  fadeAtEnd,
  Image,
  Layout,
  label,
  list,
  note,
  slip,
  tab,
  theme,
  title,
} from '../../../../engine/index';
import { BANNER, PAGE } from '../../../../plans/activity';
import { bannerPicture } from '../../layouts/Banner';
import { AWARD, AwardRow, rankRewards } from './AwardRow';
import { COLUMNS, LINE, RankRow } from './RankRow';

const HALL = { width: PAGE.width, height: PAGE.height - BANNER.height };
const BEAM = 62;
const HEAD = 56;
/** Distance from the edge of a board to what is written on it. */
const EDGE = 12;
const GAP = 8;
/** Height of the rows in view. The last row is cut off, which tells that more follow. */
const ROWS = 454;
const BOARD = {
  width: LINE.width + 2 * EDGE + 8,
  height: 2 * EDGE + HEAD + 2 * GAP + ROWS,
};
const AWARDS = { width: AWARD.width + 2 * EDGE + 8, height: HALL.height - BEAM - 24 };
const SIDE = { width: 392, left: 828 };
const OWN = 258;

const tabLabel = (button: ReturnType<typeof tab>, name: string) => button.labelNode.at({ name });

export class activity_cell_rankingUI extends Layout {
  readonly Text_tips_consumeRanking_1 = title({ size: 60, outline: 5 });
  readonly Text_time_consumeRanking_1 = label({ size: 28, color: 'goldLight', outline: 3 });
  readonly Text_time_consumeRanking_2 = label();
  readonly Button_ranking = tab('排行榜', 190);
  readonly Text_ranking = tabLabel(this.Button_ranking, 'Text_ranking');
  readonly Button_award = tab('奖励预览', 190);
  readonly Text_award = tabLabel(this.Button_award, 'Text_award');
  readonly image_banner_consumeRanking = new Image();

  readonly Text_Ranking = label('排名', { color: 'goldLight' });
  readonly Text_RankName = label('玩家', { color: 'goldLight' });
  readonly Text_RankTotal = label({ color: 'goldLight' });
  readonly List_consumeRanking = list(RankRow, { width: LINE.width, height: ROWS, gap: GAP, scroll: 'hidden' });
  private readonly painting = new Image();
  readonly Text_myRanking = label({ size: 42, color: 'goldLight' });
  readonly Text_award_consumeRanking = label('可获得的奖励：', { size: 26, color: 'paper' });
  readonly List_award_consumeRanking = rankRewards(82, 4);
  readonly Button_consumeRanking_get = new Image();
  readonly ownRank = darkPanel({ width: SIDE.width, height: OWN, padding: 0 });
  readonly Text_tips_01 = note({ size: 28, color: 'paper', outline: 3 });
  readonly Panel_consumeRanking_1 = area(HALL);

  readonly List_consumeRanking_award = list(AwardRow, {
    width: AWARD.width,
    height: AWARDS.height - 2 * EDGE,
    gap: GAP,
    scroll: 'hidden',
  });
  readonly Panel_consumeRanking_award = area(
    HALL,
    slip({ ...AWARDS, padding: 0 }, area(AWARDS, this.List_consumeRanking_award.at({ centerX: 0, centerY: 0 }))).at({
      left: (HALL.width - AWARDS.width) / 2,
      top: BEAM + 4,
    }),
  );

  constructor(activityType: string) {
    super(PAGE);
    this.image_banner_consumeRanking.skin = bannerPicture(activityType);
    this.image_banner_consumeRanking.addChildren(
      this.Text_tips_consumeRanking_1.at({ left: 40, top: 6 }),
      this.Text_time_consumeRanking_1.at({ left: 44, top: 78 }),
      this.Text_time_consumeRanking_2,
      this.Button_ranking.at({ left: 26, bottom: 0 }),
      this.Button_award.at({ left: 226, bottom: 0 }),
    );
    this.painting.skin = `image/activities/rankings/${activityType}.png`;
    this.Text_award_consumeRanking.addChild(this.List_award_consumeRanking.at({ left: 0, top: 42 }));
    this.ownRank.addChildren(
      this.Text_myRanking.at({ left: 22, top: 26 }),
      this.Text_award_consumeRanking.at({ left: 22, top: 100 }),
      this.Button_consumeRanking_get,
    );
    this.Panel_consumeRanking_1.addChildren(
      this.board().at({ left: 26, top: BEAM + 6 }),
      this.painting.at({ left: SIDE.left, top: BEAM - 12, width: SIDE.width, height: 320 }),
      this.ownRank.at({ left: SIDE.left, bottom: 14 }),
      this.Text_tips_01.at({ left: 34, bottom: 14 }),
    );
    this.compose(
      new Image('image/activities/rankings/hall.jpg').at({ left: 0, top: BANNER.height, ...HALL }),
      this.image_banner_consumeRanking.at({ left: 0, top: 0, width: PAGE.width, height: BANNER.height }),
      this.Panel_consumeRanking_1.at({ left: 0, top: BANNER.height }),
      this.Panel_consumeRanking_award.at({ left: 0, top: BANNER.height }),
    );
  }

  private board() {
    const head = new Box().at({ left: EDGE, top: EDGE, width: LINE.width + 8, height: HEAD });
    head.fill = theme.color.lacquerLight;
    head.addChildren(
      area({ width: 2 * COLUMNS.rank, height: HEAD }, this.Text_Ranking.at({ centerX: 0, centerY: 0 })),
      this.Text_RankName.at({ left: COLUMNS.name, centerY: 0 }),
      this.Text_RankTotal.at({ right: COLUMNS.total, centerY: 0 }),
    );
    return slip(
      { ...BOARD, padding: 0 },
      area(
        BOARD,
        head,
        this.List_consumeRanking.at({ centerX: 0, top: EDGE + HEAD + GAP }),
        fadeAtEnd(this.List_consumeRanking, theme.color.paper, { width: LINE.width, height: 70 }).at({
          centerX: 0,
          top: EDGE + HEAD + GAP + ROWS - 70,
        }),
      ),
    );
  }
}

REG('ui.activity_cell_rankingUI', activity_cell_rankingUI);
