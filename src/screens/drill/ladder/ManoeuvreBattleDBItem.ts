/** List entry for an opponent: his soldiers, his name and rank, and the buttons to fight him or to have another one. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { ViewController } from '../../../app/screens/ViewController';
import {
  area,
  Button,
  ComponentButton,
  headFrame,
  Image,
  label,
  primaryButton,
  rich,
  row,
  slip,
} from '../../../engine/index';
import { GUARDS, OPPONENTS, TERRACE } from '../../../plans/drill/terraces';
import type { CampColor } from '../../../plans/drill/troops';
import type { RankItemData } from '../data/LadderData';
import { mainSoldierFace } from '../data/legions/LegionItemData';
import { seenLegions } from '../data/legions/seenLegions';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { showRankedPlayer } from '../frame/rankedPlayer';
import { isLadderOpen, offerAttempt, offerOpponent } from './offers';
import { TerraceGuard } from './TerraceGuard';

const CARD = { width: 250, height: 350 };
const BELOW_EDGE = 28;
const HEIGHT = GUARDS + BELOW_EDGE + CARD.height;
/** Colours of the soldiers, terrace by terrace, as those of the banners in the page's picture. */
const COLORS: readonly CampColor[] = ['wu', 'qun', 'shu', 'wei'];

export class ManoeuvreBattleDBItem extends ComponentButton {
  readonly playerHead = new Image();
  readonly playerName = label({ size: 32, fit: CARD.width - 24 });
  readonly rank = rich('', { size: 28, color: 'seal' });
  readonly fightTitle = label({ size: 26, color: 'inkSoft' });
  readonly fightNum = label({ size: 28 });
  readonly refreshBtn = new Button('image/drill/again.png', 3);
  readonly challengeBtn = primaryButton('挑战', { width: 132, height: 72 });
  _index = Number.NaN;
  _data: RankItemData | null = null;
  private readonly guard = new TerraceGuard();
  private readonly body = area(
    { width: TERRACE.width, height: HEIGHT },
    this.guard.at({ y: GUARDS }),
    slip(
      { ...CARD, gap: 2, padding: [20, 10, 12, 10] },
      headFrame({ icon: this.playerHead, quality: 0, size: 120 }),
      this.playerName,
      this.rank,
      row({ gap: 8 }, this.fightTitle, this.fightNum),
      row({ gap: 6, height: 82 }, this.refreshBtn, this.challengeBtn),
    ).at({ left: 14, bottom: 0 }),
  );

  constructor() {
    super({ width: TERRACE.width, height: HEIGHT + (OPPONENTS - 1) * TERRACE.rise });
    this.handCursor = false;
    this.compose(this.body);
  }

  initItem(index: number, data: RankItemData): void {
    this._index = index;
    this._data = data;
    showRankedPlayer(this, data);
    this.refreshBtn.onClick(this, this.onRefreshBtnClick);
    this.challengeBtn.onClick(this, this.onChallengeBtnClick);
    this.body.y = (OPPONENTS - 1 - index) * TERRACE.rise;
    const [first] = seenLegions(data.defenseLegion);
    this.guard.show(mainSoldierFace(first?.soliderData ?? {}), COLORS[index % COLORS.length]!);
  }

  /** The entry itself does nothing. Its buttons answer the taps. */
  itemClick(): void {}

  onRefreshBtnClick(): void {
    if (isLadderOpen()) offerOpponent(this._index + 1);
  }

  /** Opens the line-up. A player without attempts can buy one first; that starts no fight yet. */
  onChallengeBtnClick(): void {
    if (!isLadderOpen()) return;
    const { freeCount = 0 } = ManoeuvreDataBranchManage.getInstance().getPVPFightData() ?? {};
    if (freeCount <= 0) return offerAttempt();
    const parameters = { isAttack: true, rankData: this._data };
    ViewController.getInstance().openView(ViewConst.Common.MANOEUVREBATTLELINEUPVIEW, parameters);
  }

  override dispose(): void {
    this._index = Number.NaN;
    super.dispose();
  }
}
