/** A battler's place in the formation, what that gives, and whom it attacks from there. */
import { GameDataManager } from '../../state/GameDataManager';
import type { FormationTypeRow } from '../../state/rows';
import type { Game_Battler } from './Game_Battler';
import { eight, STATISTICS } from './statistics';

/** Depths of the other side by the class's habit; the first one has none. */
const ORDERS: Readonly<Record<number, readonly number[]>> = { 0: [], 2: [1, 0, 2], 3: [2, 1, 0] };
const FRONT_FIRST = [0, 1, 2];

export const BattlerFormation = {
  /** Its number among the open cells of a formation type, -1 when it stands in none of them. */
  getInPosIndex(formation: readonly (readonly number[])[], formationtype: number, heroId?: number): number {
    const open = GameDataManager.$gameFormations[formationtype]?.formation ?? [];
    const cells = open.flatMap((line, i) => line.flatMap((cell, j) => (cell ? [formation[i]?.[j]] : [])));
    return cells.indexOf(heroId ?? this._actorId);
  },
  setMapPosition(index: number): void {
    this._mapPosition = index;
  },
  mapPosition(): number {
    return this._mapPosition;
  },

  addFormationBuff(buff?: FormationTypeRow['buff'][number] | null): void {
    this.resetFormationBuff();
    if (buff) this._formationBuff = STATISTICS.map((name) => (name === 'hp' || name === 'mp' ? 0 : buff[name] || 0));
  },
  resetFormationBuff(): void {
    this._formationBuff = eight();
  },
  formationBuff(paramId: number): number {
    return Number(this._formationBuff[paramId]);
  },

  attackOrder(): readonly number[] {
    return ORDERS[this.currentClass()?.object ?? 1] ?? FRONT_FIRST;
  },
} satisfies ThisType<Game_Battler>;
