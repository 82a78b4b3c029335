/** The work of a hero on a farm, for which it leaves the formation. */

import { randomBelow } from '../../engine/base/random';
import { service } from '../../services';
import { currentGrid } from '../../state/functions/heroes';
import { LEADER } from '../../state/ids';
import type { FormationRecord } from '../../state/rows';
import { openCells } from '../battlers/BattlerFormation';
import type { Game_Actor } from './Game_Actor';

/** The leader alone stands in one of these. */
const FIRST_CELLS = 5;

const showBadge = () => service('MainMenuController')?.getInstance().showHeroRedPoint();

export const HeroFarm = {
  isFarmer(): boolean {
    return this._isFarmer !== 0;
  },
  setFarmer(value?: number): void {
    this._isFarmer = value || 0;
    if (value) this.removeFromFormation();
    showBadge();
  },
  revokeFarmer(): void {
    this._isFarmer = 0;
    showBadge();
  },

  removeFromFormation(): void {
    this.resetFormationBuff();
    for (const line of currentGrid()) {
      line.forEach((id, cell) => {
        if (id === this._actorId) line[cell] = 0;
      });
    }
    const current = service('FormationsData')?.getCurrentFormation();
    if (current) this.resetFormation(current);
  },
  /** The leader steps in where nobody is left. */
  resetFormation({ formation, formationType }: FormationRecord): void {
    if (formation.flat().some(Boolean)) return;
    const open = openCells(formationType);
    const cell = open[randomBelow(Math.min(open.length, FIRST_CELLS))];
    if (cell) formation[cell[0]]![cell[1]] = LEADER;
  },
} satisfies ThisType<Game_Actor>;
