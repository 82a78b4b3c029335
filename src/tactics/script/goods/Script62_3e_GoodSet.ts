/** Sets a unit's weapon, coat and accessory: the default piece for its job, none, or a piece from the table. */

import { GoodAttr } from '../../data/GoodAttr';
import { SRPGApp } from '../../SRPGApp';
import { GearSlot } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { HistoryGood } from '../../unit/HistoryGood';
import { Script } from '../Script';
import { changePiece } from './gear';
import { goodAt } from './stock';

/** Codes in scripts: below 1 the default piece, 1 no piece, and from 2 on a piece from the table. */
const [NOTHING, FIRST] = [1, 2];
const USUAL = [GoodAttr.GOOD_TYPE_WEAPON, GoodAttr.GOOD_TYPE_COAT, GoodAttr.GOOD_TYPE_ASSIST];

export class Script62_3e_GoodSet extends Script {
  actor_id = 0;
  weapon_id = 0;
  weapon_level = 0;
  coat_id = 0;
  coat_level = 0;
  assist_good_id = 0;
  /** True if plain goods of the highest step always have their maximum level. */
  protected readonly isCapped: boolean = true;

  constructor(code = 0x3e) {
    super(code);
  }

  override HandleScript(): number {
    const unit = SRPGApp.history.actors[this.actor_id];
    if (!unit) return 0;
    const { NEW_WEAPON_NUM: weapons, NEW_COAT_NUM: coats } = SRPGApp.modConst;
    this.wear(unit, GearSlot.WEAPON, this.weapon_id, 0, this.weapon_level);
    this.wear(unit, GearSlot.COAT, this.coat_id, weapons, this.coat_level);
    this.wear(unit, GearSlot.ASSISTING, this.assist_good_id, weapons + coats, 1);
    unit.UpdataGoodEffect();
    return 0;
  }

  private wear(unit: HistoryActor, slot: number, code: number, first: number, level: number): void {
    if (code < NOTHING) return unit.SetDefaultGood(USUAL[slot]!);
    const good = code === NOTHING ? undefined : goodAt(code - FIRST + first);
    changePiece(unit, slot, (piece: HistoryGood) => {
      if (good) piece.init(good.good_id, level > 0 ? level : this.usualLevel(good, unit.GetActorLv()));
      else piece.init();
    });
  }
  /** Level of a piece for a unit of this level. The fraction matters for the power of the piece. */
  private usualLevel(good: GoodAttr, level: number): number {
    const rules = SRPGApp.modConst;
    if (!good.isGeneral())
      return Math.min(level / rules.NEW_SPECIAL_EQUIPMENT_DEFAULT_LEVEL + 1, rules.NEW_MAX_SPECIAL_GOOD_LEVEL);
    if (this.isCapped && level / rules.NEW_EQUIPMENT_CLASS > rules.NEW_MAX_GOOD_STEP) return rules.NEW_MAX_GOOD_LEVEL;
    return (level % rules.NEW_EQUIPMENT_CLASS) / rules.NEW_GENERAL_EQUIPMENT_DEFAULT_LEVEL + 1;
  }
}
