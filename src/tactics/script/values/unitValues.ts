/** Values of units that scripts can copy to variables and write back, by number. */
import { Const } from '../../Const';
import { ruleVariables } from '../../data/ruleVariables';
import { SRPGApp } from '../../SRPGApp';
import { GearSlot } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { HistoryGood } from '../../unit/HistoryGood';
import { changePiece } from '../goods/gear';
import { ATTRIBUTES } from '../units/strength/attributes';
import { jobRenewsAbilities, variable } from '../variables';

export interface UnitValue {
  read(unit: HistoryActor): number;
  write(unit: HistoryActor, value: number): void;
}

/**
 * Values of the rule `SET_R_IMAGE_ID` with which numbers of pictures are written unchanged. Otherwise they start at 1.
 */
const EXACT_PICTURES = [1, 3];

type Plain = { [Name in keyof HistoryActor]: HistoryActor[Name] extends number ? Name : never }[keyof HistoryActor];

const field = (name: Plain): UnitValue => ({
  read: (unit) => unit[name],
  write: (unit, value) => {
    unit[name] = value as never;
  },
});
const picture = (name: 'image_id' | 'face_id'): UnitValue => ({
  read: (unit) => unit[name] + 1,
  write: (unit, value) => {
    unit[name] = EXACT_PICTURES.includes(SRPGApp.modConst.SET_R_IMAGE_ID) ? value : value - 1;
    SRPGApp.history.LoadBattleActorImage(unit.actor_id);
  },
});
const attribute = (index: number, withGoods?: (unit: HistoryActor) => number): UnitValue => {
  const [getter, setter] = ATTRIBUTES[index]!;
  return {
    read: (unit) => (withGoods && variable(ruleVariables.readsWithGear) ? withGoods(unit) : unit[getter]()),
    write: (unit, value) => unit[setter](value),
  };
};

const job: UnitValue = {
  read: (unit) => unit.occupation_id,
  write: (unit, value) => {
    if (!SRPGApp.trData.occupations[value]) return;
    unit.takeJob(value);
    if (jobRenewsAbilities()) unit.InitFiveBaseAbility();
  },
};

const pieceKind = (slot: number): UnitValue => ({
  read: (unit) => unit.mEquips[slot]!.GetGoodID(),
  write: (unit, id) =>
    changePiece(unit, slot, (piece) => piece.init(id, slot === GearSlot.ASSISTING ? 1 : piece.GetGoodLevel())),
});
const resetPiece = (piece: HistoryGood) => piece.init(piece.GetGoodID(), piece.GetGoodLevel());
const experience = (slot: number): UnitValue => ({
  read: (unit) => unit.mEquips[slot]!.GetGoodExp(),
  write: (unit, value) => unit.mEquips[slot]!.SetGoodExp(value),
});
/** Reads and writes the weapon's level including the additional levels from effects. */
const weaponLevel: UnitValue = {
  read: (unit) => unit.weapon.GetGoodLevel(),
  write: (unit, value) => {
    unit.weapon.SetGoodLevel(value);
    changePiece(unit, GearSlot.WEAPON, resetPiece);
  },
};
/** Writes the coat's level without the additional levels from effects. */
const coatLevel: UnitValue = {
  read: (unit) => unit.coat.GetGoodLevel(),
  write: (unit, value) =>
    changePiece(unit, GearSlot.COAT, (piece) => {
      piece.SetGoodLevel(value);
      resetPiece(piece);
    }),
};

export const UNIT_VALUES: Readonly<Record<number, UnitValue>> = {
  0: picture('image_id'),
  1: picture('face_id'),
  2: attribute(0, (unit) => unit.GetCurPower() + unit.GetGoodsAddPower()),
  3: attribute(1, (unit) => unit.GetCurDefence() + unit.GetGoodsAddDefence()),
  4: attribute(2, (unit) => unit.GetCurIntellegence() + unit.GetGoodsAddIntellegence()),
  5: attribute(3, (unit) => unit.GetCurExplosion() + unit.GetGoodsAddExplosion()),
  6: attribute(4, (unit) => unit.GetCurFortune() + unit.GetGoodsAddFortune()),
  7: attribute(5, (unit) => unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP)),
  8: attribute(6, (unit) => unit.getTotalHpOrMp(Const.ACTOR_ABILITY_MPUP)),
  9: attribute(10),
  10: attribute(11),
  11: attribute(12),
  12: attribute(13),
  13: attribute(14),
  14: field('battleTimes'),
  15: field('retreatTimes'),
  16: field('relation'),
  17: job,
  18: attribute(9),
  19: field('exp'),
  20: pieceKind(GearSlot.WEAPON),
  21: weaponLevel,
  22: experience(GearSlot.WEAPON),
  23: pieceKind(GearSlot.COAT),
  24: coatLevel,
  25: experience(GearSlot.COAT),
  26: pieceKind(GearSlot.ASSISTING),
  29: field('y'),
  30: field('x'),
  31: field('action_finished'),
  32: field('direction'),
  33: attribute(7),
  34: attribute(8),
  35: field('state_power'),
  36: field('state_defence'),
  37: field('state_intellegence'),
  38: field('state_explosion'),
  39: field('state_fortune'),
  40: field('state_speed'),
};
