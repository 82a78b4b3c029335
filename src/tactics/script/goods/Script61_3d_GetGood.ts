/** Gives goods to the player. In a battle a unit can hand them over, with a message. */
import { services } from '../../../services';
import { Const } from '../../Const';
import type { GoodAttr } from '../../data/GoodAttr';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { HistoryGood } from '../../unit/HistoryGood';
import { codes } from '../codes';
import { ACTING, CAMP } from '../groups';
import { Script } from '../Script';
import { changeStock, goodAt, indexOfGood, piecesMeant } from './stock';

/** Ids that represent the acting unit, or its target if the acting unit is an enemy. */
const IN_ACTION: readonly number[] = [CAMP, ACTING];

/** The unit that finds the goods. If an enemy is acting, it is his opponent. */
function giverInAction(): HistoryActor | null {
  const { cur_actor } = SRPGApp.history;
  if (cur_actor?.relation !== Const.ACTOR_RELATION_ENEMY) return cur_actor;
  const ai = services.BattleControler.sBattleCtrl?.ai;
  if (ai?.curActor?.relation !== Const.ACTOR_RELATION_ENEMY) return ai?.curActor ?? null;
  return ai.mostGain?.gains[0]?.oppo_actor ?? null;
}

export class Script61_3d_GetGood extends Script {
  good_id = 0;
  good_level = 0;
  show_action = 0;
  actor_id = 0;

  constructor() {
    super(codes.CMD_GET_GOOD);
  }

  override HandleScript(): number {
    const goodIndex = indexOfGood(this.good_id);
    const good = goodAt(goodIndex);
    if (!good) return 0;
    if (this.frame === 0) {
      this.give(good, goodIndex);
      const giver = this.show_action ? this.giver() : null;
      this.need_frame = giver?.setState(Const.ACTOR_STATE_GOOD_GIVE) ?? 0;
    }
    if (this.need_frame === this.frame + 1) this.tell(good);
    return this.wait();
  }
  override HandleRScript(): number {
    const goodIndex = indexOfGood(this.good_id);
    const good = goodAt(goodIndex);
    if (!good) return 0;
    if (this.frame === 0) this.give(good, goodIndex);
    this.need_frame = 1;
    return this.wait();
  }

  private give(good: GoodAttr, goodIndex: number): void {
    const count = piecesMeant();
    if (good.is_consume) return changeStock(goodIndex, count);
    for (let piece = 0; piece < count; piece++) {
      const owned = new HistoryGood();
      owned.init(good.good_id, this.good_level);
      SRPGApp.history.goods.push(owned);
    }
  }
  private giver(): HistoryActor | null {
    const { history } = SRPGApp;
    if (IN_ACTION.includes(this.actor_id)) return giverInAction();
    return history.FindBattleActor(this.actor_id) ?? history.cur_actor;
  }
  private tell({ good_name }: GoodAttr): void {
    const count = piecesMeant();
    const words = SRPGApp.LL('dedaos').replace('%s', good_name) + (count > 1 ? count : '');
    const speaker = SRPGApp.history.cur_actor ?? this.giver();
    if (speaker) services.BattleControler.sBattleCtrl?.scr?.showInfo(words, 0, speaker.actor_id);
  }
}
