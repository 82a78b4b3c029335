/** Takes goods away, the best piece first, whether it lies in store or somebody of the army wears it. */
import type { HistoryGood } from '../../campaign/HistoryGood';
import type { GoodAttr } from '../../data/GoodAttr';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Script } from '../Script';
import { setVariable } from '../values/variables';
import { changePiece } from './gear';
import { changeStock, goodAt, namesPieces, piecesMeant, placeOf } from './stock';

/** Variables that tell how good the last piece was. */
const [LEVEL, EXPERIENCE] = [4069, 4070];
const GENERAL = 2;

interface Piece {
  owned: HistoryGood;
  /** Who wears it, and where. */
  wearer?: HistoryActor;
  slot?: number;
}

/** In store, then on the army. */
function piecesOf(id: number): Piece[] {
  const { goods, ownArmy, ownArmyNum, actors } = SRPGApp.history;
  const worn = ownArmy.slice(0, ownArmyNum).flatMap((member) => {
    const wearer = actors[member]!;
    return [wearer.weapon, wearer.coat, wearer.assist_good].map((owned, slot) => ({ owned, wearer, slot }));
  });
  return [...goods.map((owned) => ({ owned })), ...worn].filter(({ owned }) => owned.GetGoodID() === id);
}

/** By level, then by experience; of equal ones the first. */
const better = (one: Piece, other: Piece): Piece => {
  const levels = other.owned.GetGoodLevel() - one.owned.GetGoodLevel();
  return (levels || other.owned.GetGoodExp() - one.owned.GetGoodExp()) > 0 ? other : one;
};

function takeAway({ owned, wearer, slot }: Piece): void {
  if (wearer) return changePiece(wearer, slot!, (piece) => piece.init());
  const { goods } = SRPGApp.history;
  goods.splice(goods.indexOf(owned), 1);
}

export class Script111_6f_GoodThrow extends Script {
  good_id = 0;

  constructor() {
    super(0x6f);
  }

  override HandleScript(): number {
    const place = placeOf(this.good_id);
    const good = goodAt(place);
    if (!good) return 0;
    if (good.is_consume && (namesPieces() || SRPGApp.modConst.BRAVOK_AI)) changeStock(place, -piecesMeant());
    else for (let left = piecesMeant(); left > 0 && this.takeOne(good); left--) {}
    return 0;
  }

  /** Assisting pieces are all alike, and the first one goes. */
  private takeOne(good: GoodAttr): boolean {
    const pieces = piecesOf(good.good_id);
    if (!pieces.length) return false;
    const isAlike = good.isAssist() || good.is_consume;
    const piece = isAlike ? pieces[0]! : pieces.reduce(better);
    const { modConst } = SRPGApp;
    const level = piece.owned.GetGoodLevel();
    setVariable(LEVEL, isAlike ? modConst.NEW_MAX_GOOD_LEVEL : level);
    setVariable(EXPERIENCE, isAlike ? modConst.getLevelExp(GENERAL, level) : piece.owned.GetGoodExp());
    takeAway(piece);
    return true;
  }
}
