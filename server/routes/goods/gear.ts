/** Puts gear on heroes and takes it off, and uses items in and out of battle. */
import type { BodyOf } from '../../../src/net/routes/index';
import { ALLOWS } from '../../../src/state/battlerCodes';
import { LEADER } from '../../../src/state/ids';
import type { EquipRow } from '../../../src/state/rows';
import type { Answers } from '../../answers';
import { gear, removePiece } from '../../player/goods/gear';
import { Ledger } from '../../player/goods/Ledger';
import { heroOf } from '../../player/heroes/heroes';
import { skillsOf } from '../../player/heroes/skills';
import { gearRow } from '../../player/tables';
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';

function mayWear(player: Player, classID: number, kind: 'weapon' | 'armor', row: EquipRow): boolean {
  const type = row.wtypeId ?? row.atypeId;
  return player.realm.tables.$dataClasses[classID]!.traits.some(
    ({ code, dataId }) => code === ALLOWS[kind] && dataId === type,
  );
}

/** Puts on a piece from the bag. Without a piece, it takes off the one in that place. */
export function wear(
  player: Player,
  { actorID, changeIndex, wearEquipID }: Pick<BodyOf<'game/changeEquip'>, 'actorID' | 'changeIndex' | 'wearEquipID'>,
): void {
  const hero = heroOf(player, actorID);
  demand(changeIndex in hero.equips, '没有这个装备栏');
  const worn = hero.equips[changeIndex];
  if (wearEquipID) {
    const piece = removePiece(player, wearEquipID);
    const row = gearRow(player.realm, piece.type, piece.itemID) ?? refuse('没有这件装备');
    demand(row.etypeId === changeIndex + 1, '装备部位不符');
    demand(mayWear(player, hero.classID, piece.type, row), '该职业不能使用这件装备');
    hero.equips[changeIndex] = piece;
  } else hero.equips[changeIndex] = null;
  if (worn) gear(player).bag[worn.selfID] = worn;
}

export const answers: Answers = {
  'game/changeEquip': (player, fields) => {
    wear(player, fields);
    return { data: {} };
  },
  'game/setEscrowSkillId': (player, { actorID, skillId }) => {
    const hero = heroOf(player, actorID);
    demand(skillsOf(player.realm, hero).includes(skillId), '武将尚未学会该技能');
    hero.escrowSkillId = skillId;
    return { data: { actorID, escrowSkillId: skillId } };
  },
  'game/consumeitem': (player, { itemID, count, enemyID }) => {
    demand(Number.isInteger(count) && count > 0, '数量有误');
    const ledger = new Ledger(player);
    ledger.item(itemID, -count);
    // An opponent in a battle stands for a hero, who gets the gift.
    const { $dataItems, $dataEnemies } = player.realm.tables;
    const hero = $dataEnemies[enemyID]?.actorid;
    const { likingUp } = $dataItems[itemID]!;
    if (hero && hero !== LEADER && likingUp) ledger.favour(hero, LEADER, likingUp * count);
    return { data: { milkActors: ledger.wonByFavour } };
  },
};
