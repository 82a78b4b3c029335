/** List entry for a player in the ranking of the ladder. */
import { ComponentButton, column, ground, headFrame, Image, label, row, space } from '../../../engine/index';
import { Fact } from '../../../things/Fact';
import type { RankItemData } from '../data/LadderData';
import { MatchgiftCfg } from '../data/tables/MatchgiftCfg';
import { showRankedPlayer } from '../frame/rankedPlayer';

const SIZE = { width: 980, height: 112 };
/** Number of badges. Ranks with the same season's reward have the same badge. */
const BADGES = 7;
const SEASON = 1;
const badgeOf = (rank: number): string => {
  const band = MatchgiftCfg.getInstance()
    .getAllCfgByType(SEASON)
    .findIndex(({ range }) => rank <= range[1]!);
  return band >= 0 && band < BADGES ? `image/drill/rank${band}.png` : '';
};

export class ManoeuvreBattleDBRankItem extends ComponentButton {
  readonly playerHead = new Image();
  readonly playerName = label({ size: 32 });
  readonly rank = new Fact({ words: 'beside', size: 34, color: 'seal' });
  readonly fightTitle = label({ size: 26, color: 'inkSoft' });
  readonly fightNum = label({ size: 34 });
  private readonly medal = new Image();
  _index = Number.NaN;
  _data: RankItemData | null = null;

  constructor() {
    super(SIZE);
    this.handCursor = false;
    this.compose(
      ground('row'),
      row(
        { ...SIZE, gap: 24, padding: [0, 36, 0, 120] },
        headFrame({ icon: this.playerHead, quality: 0, size: 92 }),
        column({ gap: 4, align: 'start' }, this.playerName, this.rank),
        space(),
        column({ gap: 2, align: 'end' }, this.fightTitle, this.fightNum),
      ),
      this.medal.at({ left: 18, centerY: 0, width: 84, height: 84 }),
    );
  }

  initItem(index: number, data: RankItemData): void {
    this._index = index;
    this._data = data;
    showRankedPlayer(this, data);
    this.medal.skin = badgeOf(data.rankNum);
  }

  /** A tap on the entry does nothing. */
  itemClick(): void {}

  override dispose(): void {
    this._index = Number.NaN;
    super.dispose();
  }
}
