/** Formulas of the attributes, and the variables for them. */
import { BattleType } from '../../../state/battleTypes';
import { Functions } from '../../../state/Functions';
import { formulaIds } from '../../../state/formulaIds';
import { ObjectManager } from '../../../state/ObjectManager';
import { STATISTICS } from '../../../state/statistics';
import { battle } from '../../battle';
import type { Game_Battler } from '../Game_Battler';

/** Battles in which the server determines the enemies by a table. */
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

/** True if random encounters are possible at the player's position. */
function hasEncounters(): boolean {
  const { $gameMap, $gamePlayer } = ObjectManager;
  return !!$gameMap
    ?.encounterList()
    .some((encounter) => encounter.weight > 0 && $gamePlayer.meetsEncounterConditions(encounter));
}

/** Enemies have their own formulas in battles of these types, and wherever random encounters are possible. */
export function formulaOf(battler: Game_Battler, paramId: number): string | number {
  const ofEnemies = battler.isEnemy() && (isStaged() || hasEncounters());
  return Functions.getFormula(formulaIds[ofEnemies ? 'enemyStatistics' : 'heroStatistics'] + paramId);
}

/** Variables for the formulas of attributes. Each is calculated only when a formula reads it. */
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
