/** What the game remembers about the next formation battle and the one that runs. */
import { service, services } from '../services';
import { BattleState } from './BattleState';

type Formation = readonly (readonly number[])[];

const NOBODY: Formation = [
  [0, 0, 0],
  [0, 0, 0],
  [0, 0, 0],
];

export class BattleManager extends BattleState {
  private static inBattle = false;
  private static inInterLude = false;
  private static automaticWalk = false;
  private static tempLevel = 0;
  private static battleType = 0;
  private static enemyTroopId = 0;
  private static formation: Formation | null = null;

  /** From the question to the server on; no event of the map starts meanwhile. */
  static getIsInBattle(): boolean {
    return BattleManager.inBattle;
  }
  static setIsInBattle(flag: boolean): void {
    BattleManager.inBattle = flag;
  }

  /** Clouds cover the stage. */
  static getInInterLude(): boolean {
    return BattleManager.inInterLude;
  }
  static setInInterLude(flag: boolean): void {
    BattleManager.inInterLude = flag;
  }

  /** The hero looks for enemies by himself. */
  static isAutomaticWalk(): boolean {
    return BattleManager.automaticWalk;
  }
  static setAutomaticWalk(flag: boolean): void {
    BattleManager.automaticWalk = flag;
  }

  /** Level of the next battle's enemies; 0 for the map's own. */
  static getTempLevel(): number {
    return BattleManager.tempLevel;
  }
  static setTempLevel(level: number): void {
    BattleManager.tempLevel = level || 0;
  }

  static getBattleType(): number {
    return BattleManager.battleType;
  }
  static setBattleType(type: number): void {
    BattleManager.battleType = type;
  }
  static getEnemyTroopId(): number {
    return BattleManager.enemyTroopId;
  }
  static setEnemyTroopId(id: number): void {
    BattleManager.enemyTroopId = id;
  }

  /** Hero ids by cell: those chosen for this battle, else the player's current formation. */
  static heroFormation(): number[][] {
    const current = BattleManager.formation ?? service('FormationsData')?.getCurrentFormation()?.formation ?? NOBODY;
    return (current as Formation).map((line) => [...line]);
  }
  static setHeroFormation(formation?: Formation | null): void {
    BattleManager.formation = formation ?? null;
  }
}

// Without a declared type: the course of the battle itself joins this class with the battle's own modules.
Object.assign(services, { BattleManager });
