/** Row for a player in a ranking. */
import { area, ground, Layout, label } from '../../../../engine/index';

/** Columns of a row: middle of the rank, left edge of the name, and distance of the sum from the right edge. */
export const COLUMNS = { rank: 64, name: 170, total: 50 };
export const LINE = { width: 748, height: 54 };

export class RankRow extends Layout {
  readonly Text_myRanking_1 = label({ size: 32, color: 'inkSoft' });
  readonly Text_myRanking_name = label({ fit: 320 });
  readonly Text_myRanking_consume = label({ size: 32, color: 'seal' });
  private readonly mine = ground('row', 1);
  readonly image_box_bg_consumeRanking = area(
    LINE,
    ground('row'),
    this.mine,
    area({ width: 2 * COLUMNS.rank, height: LINE.height }, this.Text_myRanking_1.at({ centerX: 0, centerY: 0 })),
    this.Text_myRanking_name.at({ left: COLUMNS.name, centerY: 0 }),
    this.Text_myRanking_consume.at({ right: COLUMNS.total, centerY: 0 }),
  );

  constructor() {
    super(LINE);
    this.compose(this.image_box_bg_consumeRanking);
  }

  set isMine(isMine: boolean) {
    this.mine.visible = isMine;
  }
}
