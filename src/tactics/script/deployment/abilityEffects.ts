/** Applies effects for which the table names an ability and the amount of the change. */
import { leadingNumber } from '../../../engine/base/num';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';

const [HEALTH, MANA] = [1, 2];

type Read = 'GetCurPower' | 'GetCurDefence' | 'GetCurIntellegence' | 'GetCurExplosion' | 'GetCurFortune';
type Write = 'SetCurpower' | 'SetCurDefence' | 'SetCurIntellegence' | 'SetCurExplosion' | 'SetCurFortune';
type Change = (value: number) => number;

const changeCurrent =
  (read: Read, write: Write) =>
  (unit: HistoryActor, change: Change): void =>
    unit[write](change(unit[read]()));

/** Abilities by their number in the table. */
const ABILITIES: Readonly<Record<number, (unit: HistoryActor, change: Change) => void>> = {
  0: (unit, change) => {
    unit.SetBaseHp(change(unit.GetBaseHp()));
    unit.resetHpOrMpBySpecial(HEALTH, true);
  },
  1: (unit, change) => {
    unit.SetBaseMp(change(unit.GetBaseMp()));
    unit.resetHpOrMpBySpecial(MANA, true);
  },
  2: changeCurrent('GetCurPower', 'SetCurpower'),
  3: changeCurrent('GetCurDefence', 'SetCurDefence'),
  4: changeCurrent('GetCurIntellegence', 'SetCurIntellegence'),
  6: changeCurrent('GetCurExplosion', 'SetCurExplosion'),
  7: changeCurrent('GetCurFortune', 'SetCurFortune'),
};

/** Changes by type of effect. Percentages are applied before absolute amounts. */
const CHANGES: readonly (readonly [type: number, change: (amount: number) => Change])[] = [
  [1021, (amount) => (value) => value * (1 + amount)],
  [1109, (amount) => (value) => value + amount],
];

export function changeAbilities(unit: HistoryActor): void {
  for (const [type, change] of CHANGES) {
    for (const seid of unit.getSeidArrFromType(type)) {
      const trait = SRPGApp.trData.Init_seid[seid]?.traits[0];
      if (trait) ABILITIES[trait.dataId]?.(unit, change(leadingNumber(trait.value)));
    }
  }
}
