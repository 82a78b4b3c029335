/** The enemies of a battle. */
import { withParts } from '../../engine/base/withParts';
import { exposeAll } from '../../engine/expr';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import type { TroopRow } from '../../state/rows';
import { Game_Unit } from '../units/Game_Unit';
import type { Game_Enemy } from './Game_Enemy';
import { TroopEvents } from './TroopEvents';
import { TroopMuster } from './TroopMuster';
import { TroopSpoils } from './TroopSpoils';

export class Game_Troop extends withParts(Game_Unit, TroopMuster, TroopEvents, TroopSpoils) {
  readonly _interpreter = new services.Game_Interpreter();
  _troopId = 0;
  /** True for pages that must not run again. */
  _eventFlags: Record<number, boolean> = {};
  _enemies: Game_Enemy[] = [];
  _turnCount = 0;
  /** Number of letters given out for each name. */
  _namesCount: Record<string, number> = {};
  troopFormationID = 0;

  override members(): Game_Enemy[] {
    return this._enemies;
  }
  override allMembers(): Game_Enemy[] {
    return this._enemies;
  }
  override fighters(): Game_Enemy[] {
    return this._enemies;
  }
  troop(): TroopRow | undefined {
    return GameDataManager.$dataTroops[this._troopId] ?? undefined;
  }

  clear(): void {
    this._interpreter.clear();
    this._troopId = 0;
    this._eventFlags = {};
    this._enemies = [];
    this._turnCount = 0;
    this._namesCount = {};
  }

  override getAllMembersAddition(paramId: number): number {
    const living = this._enemies.filter((enemy) => enemy.isAlive());
    return living.reduce((sum, enemy) => sum + enemy.allMembersTraitAddition(paramId), 0);
  }
}

exposeAll(Game_Troop);

declare module '../../services' {
  interface Services {
    Game_Troop: typeof Game_Troop;
  }
}
services.Game_Troop = Game_Troop;
