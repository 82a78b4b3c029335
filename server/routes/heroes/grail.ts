/** The magic weapons: choosing one, raising its skills with energy, and bringing them to the next stage. */
import { rowsOf } from '../../../world/tables/build';
import type { Answers } from '../../answers';
import { Ledger } from '../../player/goods/Ledger';
import {
  canBreak,
  highestLevel,
  isUnlocked,
  levelOf,
  magicWeapons,
  skillOf,
  strengthenLeader,
  type WeaponKind,
  weaponSkills,
  weaponStates,
} from '../../player/heroes/grail';
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';

const kindOf = (type: number): WeaponKind => (type === 1 || type === 2 ? type : refuse('没有这件神器'));

function find(player: Player, type: number, id: number) {
  const kind = kindOf(type);
  const row = weaponSkills(player.realm, kind).find((skill) => skill.id === id) ?? refuse('没有这项技能');
  const weapon = magicWeapons(player).weapons[kind];
  demand(isUnlocked(weapon, row), '请先解锁前置技能');
  return { weapon, row, skill: skillOf(weapon, id) };
}

const costOfNext = ({ realm }: Player, present: number): number =>
  rowsOf(realm.tables.$grailcost).find(({ level }) => level === present + 1)?.levelupcost ?? refuse('神器已满级');

export const answers: Answers = {
  'grail/getGrailData': (player) => ({ data: { grailData: weaponStates(player) } }),

  'grail/grailSet': (player, { grailType }) => {
    magicWeapons(player).used = kindOf(grailType);
    return { data: { actorData: [strengthenLeader(player)], grailData: weaponStates(player) } };
  },

  'grail/grailLevelUp': (player, { grailType, grailID }) => {
    const { weapon, row, skill } = find(player, grailType, grailID);
    demand(levelOf(skill) < highestLevel(row, skill.stage), '此技能需要突破');
    const cost = costOfNext(player, weapon.level);
    demand(weapon.energy >= cost, '神器升级能量不足');
    weapon.energy -= cost;
    weapon.level += 1;
    const levels = [...skill.levels];
    levels[skill.stage - 1] = levelOf(skill) + 1;
    weapon.skills[grailID] = { ...skill, levels };
    return { actorData: [strengthenLeader(player)], data: { grailData: weaponStates(player) } };
  },

  'grail/grailBreakThrough': (player, { grailType, grailID }) => {
    const { weapon, row, skill } = find(player, grailType, grailID);
    demand(canBreak(weapon, row), '此技能尚不能突破');
    const { breakthroughcost, goldcost } =
      rowsOf(player.realm.tables.$grailbreakthroughcost).find(({ level }) => level === weapon.breaks + 1) ??
      refuse('神器不能再突破');
    const ledger = new Ledger(player);
    breakthroughcost.itemid.forEach((item, index) => ledger.item(item, -breakthroughcost.count[index]!));
    ledger.money('gold', -goldcost);
    weapon.breaks += 1;
    weapon.skills[grailID] = { stage: skill.stage + 1, levels: [...skill.levels, 0] };
    return {
      actorData: [strengthenLeader(player)],
      changeItems: ledger.allTotals,
      data: { grailData: weaponStates(player), ...ledger.moneyTotals },
    };
  },

  'grail/grailPowerGet': (player, { grailType, itemList }) => {
    const kind = kindOf(grailType);
    const { itemcost } =
      rowsOf(player.realm.tables.$grailpoint).find(({ grailtype }) => grailtype === kind) ?? refuse('此神器不能充能');
    const weapon = magicWeapons(player).weapons[kind];
    // At the highest level, energy would be of no use any more.
    costOfNext(player, weapon.level);
    const ledger = new Ledger(player);
    for (const { itemID, number } of itemList) {
      const index = itemcost.itemid.indexOf(itemID);
      demand(index >= 0 && Number.isInteger(number) && number > 0, '此道具不能充能');
      const energy = Math.floor((number / itemcost.count[index]!) * itemcost.getgrailpoint[index]!);
      demand(energy > 0, '数量不足以化为能量');
      ledger.item(itemID, -number);
      weapon.energy += energy;
    }
    return { changeItems: ledger.itemTotals, data: { grailData: weaponStates(player) } };
  },
};
