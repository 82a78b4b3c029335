/** Gives a hero a weapon and armour: heroes of computer players, and new heroes of a player. */
import { BattlerCodes } from '../../../src/state/battlerCodes';
import type { ClassRow, EquipRow, HeroRecord, Table } from '../../../src/state/rows';
import type { Player } from '../../Realm';
import { newPiece, removePiece } from '../goods/gear';
import type { GearKind } from '../tables';

const LEVELS_OF_A_GRADE = 5;

/** The best piece that a class may wear in a slot. */
function bestPiece(table: Table<EquipRow>, { traits }: ClassRow, trait: number, slot: number, grade: number) {
  const fits = (row: EquipRow | null): row is EquipRow =>
    !!row &&
    row.etypeId === slot &&
    row.newequip === 1 &&
    row.quality < 6 &&
    row.basiclevel <= grade &&
    traits.some(({ code, dataId }) => code === trait && dataId === (row.wtypeId ?? row.atypeId));
  return table.filter(fits).sort((a, b) => b.basiclevel - a.basiclevel)[0];
}

/** Chooses gear that fits the hero's level, but not above the grade `highest`. */
export function dress(player: Player, hero: HeroRecord, highest = Number.POSITIVE_INFINITY): void {
  const { $dataClasses, $dataWeapons, $dataArmors } = player.realm.tables;
  const grade = Math.min(Math.ceil(hero.lv / LEVELS_OF_A_GRADE), highest);
  const wear = (kind: GearKind, row: EquipRow | undefined) => {
    if (row) hero.equips[row.etypeId - 1] = removePiece(player, newPiece(player, kind, row.id).selfID);
  };
  const job = $dataClasses[hero.classID]!;
  wear('weapon', bestPiece($dataWeapons, job, BattlerCodes.TRAIT_EQUIP_WTYPE, 1, grade));
  wear('armor', bestPiece($dataArmors, job, BattlerCodes.TRAIT_EQUIP_ATYPE, 2, grade));
}
