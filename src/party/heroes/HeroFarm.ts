/** Work of a hero on a farm. Meanwhile he can't be in the formation. */
import { services } from '../../services';
import { currentGrid } from '../../state/functions/heroes';
import { LEADER } from '../../state/ids';
import type { FormationRecord } from '../../state/rows';
import { openCells } from '../battlers/BattlerFormation';
import type { Game_Actor } from './Game_Actor';

const showBadge = () => services.MainMenuController?.getInstance().showHeroRedPoint();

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
    const current = services.FormationsData?.getCurrentFormation();
    if (current) this.resetFormation(current);
  },
  /** Puts the leader into a formation that has become empty, on the same cell as the server does. */
  resetFormation({ formation, formationType }: FormationRecord): void {
    if (formation.flat().some(Boolean)) return;
    const [cell] = openCells(formationType);
    if (cell) formation[cell[0]]![cell[1]] = LEADER;
  },
} satisfies ThisType<Game_Actor>;
