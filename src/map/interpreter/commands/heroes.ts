/** Commands that change heroes and enemies in the client. The records on the server stay as they are. */
import { services } from '../../../services';
import { DataController } from '../../../state/DataController';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import {
  type Commands,
  changeHp,
  inBattle,
  iterateActorEx,
  iterateBattler,
  iterateEnemyIndex,
  operateValue,
} from './command';

const GOODS_LINE = 605;

const hero = (id: number) => DataController.getActor(id);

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
  // Opens no shop, but skips the lines that list its goods.
  command302: (interpreter) => {
    if (!inBattle()) interpreter.takeLines(GOODS_LINE);
  },
  command311: (_, [byVariable, id, operation, type, operand, allowDeath]) => {
    const value = operateValue(operation, type, operand);
    iterateActorEx(byVariable, id, (target) => changeHp(target, value, allowDeath));
  },
  command312: (_, [byVariable, id, ...operand]) => {
    const value = operateValue(...(operand as [number, number, number]));
    iterateActorEx(byVariable, id, (target) => target.gainMp(value));
  },
  command313: (_, [byVariable, id, removes, stateId]) => {
    iterateActorEx(byVariable, id, (target) => changeState(target, removes, stateId));
  },
  command314: (_, [byVariable, id]) => {
    iterateActorEx(byVariable, id, (target) => target.recoverAll());
  },
  command315: (_, [byVariable, id, operation, type, operand, show]) => {
    const value = operateValue(operation, type, operand);
    iterateActorEx(byVariable, id, (target) => target.changeExp(target.currentExp() + value, show));
  },
  command316: (_, [byVariable, id, operation, type, operand, show]) => {
    const value = operateValue(operation, type, operand);
    iterateActorEx(byVariable, id, (target) => target.changeLevel(target.level + value, show));
  },
  command317: (_, [byVariable, id, statistic, ...operand]) => {
    const value = operateValue(...(operand as [number, number, number]));
    iterateActorEx(byVariable, id, (target) => target.addParam(statistic, value));
  },
  command318: (_, [byVariable, id, forgets, skillId]) => {
    iterateActorEx(byVariable, id, (target) => (forgets ? target.forgetSkill(skillId) : target.learnSkill(skillId)));
  },
  command319: (_, [id, equipType, itemId]) => hero(id)?.changeEquipById(equipType, itemId),
  command320: (_, [id, name]) => {
    const named = hero(id);
    if (named) named.name = name;
  },
  command321: (_, [id, classId, keepsExperience]) => {
    if (GameDataManager.$dataClasses[classId]) hero(id)?.changeClass(classId, keepsExperience);
  },
  command322: (_, [id, characterName, characterIndex, faceName, faceIndex, battlerName]) => {
    const changed = hero(id);
    if (changed) {
      changed.setCharacterImage(characterName, characterIndex);
      changed.setFaceImage(faceName, faceIndex);
      changed.setBattlerImage(battlerName);
    }
    ObjectManager.$gamePlayer.refresh();
  },
  command323: (_, [vehicleId, name, index]) => ObjectManager.$gameMap.vehicle(vehicleId)?.setImage(name, index),
  command324: (_, [id, nickname]) => hero(id)?.setNickname(nickname),
  command325: (_, [id, profile]) => hero(id)?.setProfile(profile),
  command326: (_, [byVariable, id, ...operand]) => {
    const value = operateValue(...(operand as [number, number, number]));
    iterateActorEx(byVariable, id, (target) => target.gainTp(value));
  },

  // -------------------------------------------------------------- enemies
  command331: (_, [index, operation, type, operand, allowDeath]) => {
    const value = operateValue(operation, type, operand);
    iterateEnemyIndex(index, (enemy) => changeHp(enemy, value, allowDeath));
  },
  command332: (_, [index, ...operand]) => {
    const value = operateValue(...(operand as [number, number, number]));
    iterateEnemyIndex(index, (enemy) => enemy.gainMp(value));
  },
  command333: (_, [index, removes, stateId]) => {
    iterateEnemyIndex(index, (enemy) => changeState(enemy, removes, stateId));
  },
  command334: (_, [index]) => {
    iterateEnemyIndex(index, (enemy) => enemy.recoverAll());
  },
  command335: (_, [index]) => {
    iterateEnemyIndex(index, (enemy) => {
      enemy.appear();
      ObjectManager.$gameTroop.makeUniqueNames();
    });
  },
  command336: (_, [index, enemyId]) => {
    iterateEnemyIndex(index, (enemy) => {
      enemy.transform(enemyId);
      ObjectManager.$gameTroop.makeUniqueNames();
    });
  },
  command337: (_, [index, animationId, affectsAll]) => {
    iterateEnemyIndex(affectsAll ? -1 : index, (enemy) => {
      if (enemy.isAlive()) enemy.startAnimation(animationId, false, 0);
    });
  },
  command339: (interpreter, [ofHero, battlerId, skillId, target]) => {
    iterateBattler(ofHero, battlerId, (battler) => {
      if (battler.isDeathStateAffected()) return;
      battler.forceAction(skillId, target);
      services.BattleManager.forceAction(battler);
      interpreter.setWaitMode('action');
    });
  },
  command340: () => services.BattleManager?.abort(),
  command342: (_, [index, ...operand]) => {
    const value = operateValue(...(operand as [number, number, number]));
    iterateEnemyIndex(index, (enemy) => enemy.gainTp(value));
  },
};
