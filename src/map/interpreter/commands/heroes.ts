/** What a story does to heroes and enemies. The server's own records of them stay as they are. */
import { service } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { type Commands, changeHp, designatedHeroes, enemies, heroes, inBattle, operateValue } from './command';

const GOODS_LINE = 605;

const hero = (id: number) => service('DataController').getActor(id);
const troop = () => ObjectManager.$gameTroop;

interface Battler {
  isDead(): boolean;
  addState(id: number): void;
  removeState(id: number): void;
  performCollapse(): void;
  clearResult(): void;
}

function changeState(battler: Battler, removes: number, stateId: number): void {
  const wasDead = battler.isDead();
  if (removes) battler.removeState(stateId);
  else battler.addState(stateId);
  if (battler.isDead() && !wasDead) battler.performCollapse();
  battler.clearResult();
}

export const heroCommands: Commands = {
  // No shop opens here; its goods are passed over.
  302: (run) => {
    if (!inBattle()) run.takeLines(GOODS_LINE);
  },
  311: (_, [byVariable, id, operation, type, operand, allowDeath]) => {
    const value = operateValue(operation, type, operand);
    for (const target of designatedHeroes(byVariable, id)) changeHp(target, value, allowDeath);
  },
  312: (_, [byVariable, id, ...operand]) => {
    const value = operateValue(...(operand as [number, number, number]));
    for (const target of designatedHeroes(byVariable, id)) target.gainMp(value);
  },
  313: (_, [byVariable, id, removes, stateId]) => {
    for (const target of designatedHeroes(byVariable, id)) changeState(target, removes, stateId);
  },
  314: (_, [byVariable, id]) => {
    for (const target of designatedHeroes(byVariable, id)) target.recoverAll();
  },
  315: (_, [byVariable, id, operation, type, operand, show]) => {
    const value = operateValue(operation, type, operand);
    for (const target of designatedHeroes(byVariable, id)) target.changeExp(target.currentExp() + value, show);
  },
  316: (_, [byVariable, id, operation, type, operand, show]) => {
    const value = operateValue(operation, type, operand);
    for (const target of designatedHeroes(byVariable, id)) target.changeLevel(target.level + value, show);
  },
  317: (_, [byVariable, id, statistic, ...operand]) => {
    const value = operateValue(...(operand as [number, number, number]));
    for (const target of designatedHeroes(byVariable, id)) target.addParam(statistic, value);
  },
  318: (_, [byVariable, id, forgets, skillId]) => {
    for (const target of designatedHeroes(byVariable, id)) {
      if (forgets) target.forgetSkill(skillId);
      else target.learnSkill(skillId);
    }
  },
  319: (_, [id, equipType, itemId]) => hero(id)?.changeEquipById(equipType, itemId),
  320: (_, [id, name]) => {
    const named = hero(id);
    if (named) named.name = name;
  },
  321: (_, [id, classId, keepsExperience]) => {
    if (GameDataManager.$dataClasses[classId]) hero(id)?.changeClass(classId, keepsExperience);
  },
  322: (_, [id, characterName, characterIndex, faceName, faceIndex, battlerName]) => {
    const changed = hero(id);
    if (changed) {
      changed.setCharacterImage(characterName, characterIndex);
      changed.setFaceImage(faceName, faceIndex);
      changed.setBattlerImage(battlerName);
    }
    ObjectManager.$gamePlayer.refresh();
  },
  323: (_, [vehicleId, name, index]) => ObjectManager.$gameMap.vehicle(vehicleId)?.setImage(name, index),
  324: (_, [id, nickname]) => hero(id)?.setNickname(nickname),
  325: (_, [id, profile]) => hero(id)?.setProfile(profile),
  326: (_, [byVariable, id, ...operand]) => {
    const value = operateValue(...(operand as [number, number, number]));
    for (const target of designatedHeroes(byVariable, id)) target.gainTp(value);
  },

  // -------------------------------------------------------------- enemies
  331: (_, [place, operation, type, operand, allowDeath]) => {
    const value = operateValue(operation, type, operand);
    for (const enemy of enemies(place)) changeHp(enemy, value, allowDeath);
  },
  332: (_, [place, ...operand]) => {
    const value = operateValue(...(operand as [number, number, number]));
    for (const enemy of enemies(place)) enemy.gainMp(value);
  },
  333: (_, [place, removes, stateId]) => {
    for (const enemy of enemies(place)) changeState(enemy, removes, stateId);
  },
  334: (_, [place]) => {
    for (const enemy of enemies(place)) enemy.recoverAll();
  },
  335: (_, [place]) => {
    for (const enemy of enemies(place)) {
      enemy.appear();
      troop().makeUniqueNames();
    }
  },
  336: (_, [place, enemyId]) => {
    for (const enemy of enemies(place)) {
      enemy.transform(enemyId);
      troop().makeUniqueNames();
    }
  },
  337: (_, [place, animationId, all]) => {
    for (const enemy of enemies(all ? -1 : place)) if (enemy.isAlive()) enemy.startAnimation(animationId, false, 0);
  },
  339: (run, [ofHero, who, skillId, target]) => {
    if (!inBattle()) return;
    for (const battler of ofHero ? heroes(who) : enemies(who)) {
      if (battler.isDeathStateAffected()) continue;
      battler.forceAction(skillId, target);
      service('BattleManager').forceAction(battler);
      run.setWaitMode('action');
    }
  },
  340: () => service('BattleManager')?.abort(),
  342: (_, [place, ...operand]) => {
    const value = operateValue(...(operand as [number, number, number]));
    for (const enemy of enemies(place)) enemy.gainTp(value);
  },
};
