/** Takes goods away, beginning with the best piece. It can be in the store or worn by a unit of the army. */

import type { GoodAttr } from '../../data/GoodAttr';
import { ruleVariables } from '../../data/ruleVariables';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { HistoryGood } from '../../unit/HistoryGood';
import { codes } from '../codes';
import { Script } from '../Script';
import { setVariable } from '../variables';
import { changePiece } from './gear';
import { changeStock, goodAt, indexOfGood, namesPieces, piecesMeant } from './stock';

const GENERAL = 2;

interface Piece {
  owned: HistoryGood;
  /** The unit that wears the piece, and the slot. */
  wearer?: HistoryActor;
  slot?: number;
}

/** Pieces of this type: first those in the store, then those worn by the army. */
function piecesOf(id: number): Piece[] {
  const { goods, ownArmy, ownArmyNum, actors } = SRPGApp.history;
  const wornPieces = ownArmy.slice(0, ownArmyNum).flatMap((member) => {
    const wearer = actors[member]!;
    return [wearer.weapon, wearer.coat, wearer.assist_good].map((owned, slot) => ({ owned, wearer, slot }));
  });
  return [...goods.map((owned) => ({ owned })), ...wornPieces].filter(({ owned }) => owned.GetGoodID() === id);
}

/**
 * Returns the piece with the higher level. If the levels are equal, it is the one with more experience, otherwise the
 * first one.
 */
const better = (first: Piece, second: Piece): Piece => {
  const levels = second.owned.GetGoodLevel() - first.owned.GetGoodLevel();
  return (levels || second.owned.GetGoodExp() - first.owned.GetGoodExp()) > 0 ? second : first;
};

function removePiece({ owned, wearer, slot }: Piece): void {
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
    const goodIndex = indexOfGood(this.good_id);
    const good = goodAt(goodIndex);
    if (!good) return 0;
    if (good.is_consume && (namesPieces() || SRPGApp.modConst.BRAVOK_AI)) changeStock(goodIndex, -piecesMeant());
    else for (let remaining = piecesMeant(); remaining > 0 && this.takeOne(good); remaining--) {}
    return 0;
  }

  /** Takes one piece. Accessories are all the same, so the first one is taken. Returns false if there is none. */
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
    removePiece(piece);
    return true;
  }
}
