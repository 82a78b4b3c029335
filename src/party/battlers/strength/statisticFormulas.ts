/** The formulas of the statistics, and the names that their texts see. */
import { BattleType } from '../../../state/battleTypes';
import { Functions } from '../../../state/Functions';
import { formulaIds } from '../../../state/formulaIds';
import { ObjectManager } from '../../../state/ObjectManager';
import { STATISTICS } from '../../../state/statistics';
import { battle } from '../../battle';
import type { Game_Battler } from '../Game_Battler';

/** Battles whose enemies the server takes from a table. */
const STAGED: readonly number[] = [
  BattleType.FARM,
  BattleType.STORY,
  BattleType.PUBLIC_FARM,
  BattleType.GENERAL,
  BattleType.PLAYER,
  BattleType.ARENA,
  BattleType.BOSS,
];

const isStaged = () => STAGED.includes(battle().getBattleType()) && battle().getEnemyTroopId() !== 0;

/** True when the player can be attacked where he stands. */
function hasEncounters(): boolean {
  const { $gameMap, $gamePlayer } = ObjectManager;
  return !!$gameMap?.encounterList().some((one) => one.weight > 0 && $gamePlayer.meetsEncounterConditions(one));
}

/** Enemies have formulas of their own wherever the player can be attacked, or where the server has staged them. */
export function formulaOf(battler: Game_Battler, paramId: number): string | number {
  const ofEnemies = battler.isEnemy() && (isStaged() || hasEncounters());
  return Functions.getFormula(formulaIds[ofEnemies ? 'enemyStatistics' : 'heroStatistics'] + paramId);
}

/** The names that the texts of the statistics see; a name is worked out only when a text reads it. */
export function formulaNames(battler: Game_Battler): Readonly<Record<string, unknown>> {
  const names = {
    get growth() {
      return battler.growth;
    },
    get growthUP() {
      return battler.growthUP;
    },
    get actorData() {
      return battler.actorData;
    },
    get classData() {
      return battler.classData;
    },
    get level() {
      return battler.level;
    },
    get plusAttribute() {
      return battler.plusAttribute;
    },
    get plusAttributeRate() {
      return battler.plusAttributeRate;
    },
    get battletype() {
      return battle().getBattleType();
    },
    get enemyTroopId() {
      return battle().getEnemyTroopId();
    },
    get TroopId() {
      return isStaged() ? 1 : (ObjectManager.$gamePlayer?.makeEncounterTroopId() ?? 0);
    },
    baseValue: 0,
  };
  for (const name of STATISTICS) {
    Object.defineProperty(names, name, { get: () => battler.actorData?.[name], enumerable: true });
  }
  return names;
}
