/** Changes that affect all heroes: walking, victories, recovery, and the bonuses of the formation. */
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import type { FormationTypeRow } from '../../state/rows';
import { battle } from '../battle';
import type { Game_Party } from './Game_Party';

export const PartySteps = {
  removeBattleStates(): void {
    for (const hero of this.members()) hero.removeBattleStates();
  },
  performVictory(): void {
    for (const hero of this.members()) hero.performVictory();
  },
  performEscape(): void {
    for (const hero of this.members()) hero.performEscape();
  },
  onPlayerWalk(): void {
    for (const hero of this.members()) hero.onPlayerWalk();
  },
  steps(): number {
    return this._steps;
  },
  increaseSteps(): void {
    this._steps += 1;
  },

  calcPartyCE(): void {
    for (const hero of this.battleMembers()) hero.getActorCE(true);
  },
  /**
   * Revives fallen heroes. Also restores heroes without health who don't count as fallen, because new data of the
   * server may have arrived in between.
   */
  reviveBattleMembers(): void {
    for (const hero of this.allMembers()) if (hero.hp === 0) hero.setHp(1);
    battle().deathNumRefresh();
  },
  restoreFullHp(): void {
    for (const hero of this.members()) hero.gainHp(hero.mhp);
  },
  restoreFullMp(): void {
    for (const hero of this.members()) hero.gainMp(hero.mmp);
  },
  /** Updates the bonuses of the current formation. */
  updatePartyFormationBuff(): void {
    for (const hero of this.battleMembers()) hero.resetFormationBuff();
    const current = services.FormationsData?.getCurrentFormation();
    for (const actorId of current?.formation.flat() ?? []) this.updateActorFormationBuff(actorId);
  },
  updateActorFormationBuff(actorId: number): void {
    if (!(actorId > 0)) return;
    const formations = services.FormationsData;
    const isTemporary = formations.isTmp();
    const type = isTemporary ? formations.getTmpFormationType() : formations.getCurrentFormation().formationType;
    const row: FormationTypeRow | undefined = GameDataManager.$gameFormations[type];
    if (!row && !isTemporary) console.log('阵型加成失败2');
    if (row && Functions.isRPG()) this.getActorById(actorId)?.addFormationBuff(row.buff[0]);
  },
} satisfies ThisType<Game_Party>;
