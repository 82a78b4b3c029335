/** A battler's position in the formation, the bonuses for it, and the opponents that it attacks from there. */
import { GameDataManager } from '../../state/GameDataManager';
import { USUAL_FORMATION } from '../../state/ids';
import type { FormationTypeRow } from '../../state/rows';
import { eightZeros, STATISTICS } from '../../state/statistics';
import type { Game_Battler } from './Game_Battler';

/** Order in which a class attacks the columns of the other side, by `object` of its row. 0 means no order. */
const ORDERS: Readonly<Record<number, readonly number[]>> = { 0: [], 2: [1, 0, 2], 3: [2, 1, 0] };
const FRONT_FIRST = [0, 1, 2];

export type Cell = readonly [row: number, column: number];

const ALL_OPEN = [
  [1, 1, 1],
  [1, 1, 1],
  [1, 1, 1],
];

/** The cells that a formation type allows. For unknown types, those of the default formation. */
export function openCells(formationType: number): Cell[] {
  const { $gameFormations } = GameDataManager;
  const rows = ($gameFormations[formationType] ?? $gameFormations[USUAL_FORMATION])?.formation ?? ALL_OPEN;
  return rows.flatMap((row, i) => row.flatMap((cell, j): Cell[] => (cell ? [[i, j]] : [])));
}

export const BattlerFormation = {
  /** Number of a hero's cell among the allowed ones of a formation type; -1 if he is on none of them. */
  getInPosIndex(formation: readonly (readonly number[])[], formationtype: number, heroId?: number): number {
    const id = heroId ?? this._actorId;
    return openCells(formationtype).findIndex(([row, column]) => formation[row]?.[column] === id);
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
    this._formationBuff = eightZeros();
  },
  formationBuff(paramId: number): number {
    return Number(this._formationBuff[paramId]);
  },

  attackOrder(): readonly number[] {
    return ORDERS[this.currentClass()?.object ?? 1] ?? FRONT_FIRST;
  },
} satisfies ThisType<Game_Battler>;
