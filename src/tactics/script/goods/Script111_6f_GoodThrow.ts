/** Takes goods away, the best piece first. It may lie in the store or be worn by the army. */

import type { GoodAttr } from '../../data/GoodAttr';
import { ruleVariables } from '../../data/ruleVariables';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { HistoryGood } from '../../unit/HistoryGood';
import { codes } from '../codes';
import { Script } from '../Script';
import { setVariable } from '../values/variables';
import { changePiece } from './gear';
import { changeStock, goodAt, namesPieces, piecesMeant, placeOf } from './stock';

const GENERAL = 2;

interface Piece {
  owned: HistoryGood;
  /** The unit that wears the piece, and the slot. */
  wearer?: HistoryActor;
  slot?: number;
}

/** Pieces of these goods: those in the store, then those that the army wears. */
function piecesOf(id: number): Piece[] {
  const { goods, ownArmy, ownArmyNum, actors } = SRPGApp.history;
  const worn = ownArmy.slice(0, ownArmyNum).flatMap((member) => {
    const wearer = actors[member]!;
    return [wearer.weapon, wearer.coat, wearer.assist_good].map((owned, slot) => ({ owned, wearer, slot }));
  });
  return [...goods.map((owned) => ({ owned })), ...worn].filter(({ owned }) => owned.GetGoodID() === id);
}

/** The piece with the higher level, or with more experience at the same level. The first of two equal ones. */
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
    super(codes.CMD_GOOD_THROW);
  }

  override HandleScript(): number {
    const place = placeOf(this.good_id);
    const good = goodAt(place);
    if (!good) return 0;
    if (good.is_consume && (namesPieces() || SRPGApp.modConst.BRAVOK_AI)) changeStock(place, -piecesMeant());
    else for (let left = piecesMeant(); left > 0 && this.takeOne(good); left--) {}
    return 0;
  }

  /** Takes one piece. Accessories don't differ, so the first one goes. Returns false when there is none. */
  private takeOne(good: GoodAttr): boolean {
    const pieces = piecesOf(good.good_id);
    if (!pieces.length) return false;
    const isAlike = good.isAssist() || good.is_consume;
    const piece = isAlike ? pieces[0]! : pieces.reduce(better);
    const { modConst } = SRPGApp;
    const level = piece.owned.GetGoodLevel();
    setVariable(ruleVariables.takenLevel, isAlike ? modConst.NEW_MAX_GOOD_LEVEL : level);
    setVariable(
      ruleVariables.takenExperience,
      isAlike ? modConst.getLevelExp(GENERAL, level) : piece.owned.GetGoodExp(),
    );
    takeAway(piece);
    return true;
  }
}
