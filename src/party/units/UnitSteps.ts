/** Steps of a battle that all members of a side take together. */
import { getItem } from '../../engine/host/storage';
import { services } from '../../services';
import { BattleType } from '../../state/battleTypes';
import { ObjectManager } from '../../state/ObjectManager';
import { battle } from '../battle';
import type { Game_Battler } from '../battlers/Game_Battler';
import type { Game_Unit } from './Game_Unit';

/** Speed by the stored text. Other texts leave it unchanged. */
const SPEEDS: Readonly<Record<string, number>> = { '': 1, 1: 1, 2: 2, 3: 3 };

export const UnitSteps = {
  onBattleStart(): void {
    this._inBattle = true;
    // Some members may not take part in the fight.
    const members = this.members();
    const isBoss = battle().getBattleType() === BattleType.BOSS;
    battle().setManzuAttr(true);
    for (const member of members) {
      member.onBattleStart();
      member.resetHp();
      member.resetMp();
      if (isBoss && member.isEnemy()) {
        member.setHp(Math.ceil(services.PveController.getInstance().getBossRealTimeHP() / members.length));
      }
    }
    if (members.length) battle().setSpeedType(SPEEDS[getItem('speedType') ?? '']);
    this.setBattleMembers();
  },
  /** Does nothing here. Overridden by the side that has more members than fighters. */
  setBattleMembers(): void {},
  onBattleEnd(partyInBattle = false): void {
    this._inBattle = false;
    const members: Game_Battler[] = partyInBattle ? ObjectManager.$gameParty.battleMembers() : this.members();
    for (const member of members) member.onBattleEnd();
  },
  onTurnStart(): void {
    for (const member of this.members()) {
      member.onTurnStart();
      member.refresh();
    }
  },
  makeActions(): void {
    for (const member of this.members()) member.makeActions();
  },
  clearActions(): void {
    for (const member of this.members()) member.clearActions();
  },
  clearResults(): void {
    for (const member of this.members()) member.clearResult();
  },
  requestMotionRefresh(): void {
    for (const member of this.members()) member.requestMotionRefresh();
  },
  updateTick(): void {
    for (const member of this.members()) member.updateTick();
  },
  refreshMembers(): void {
    for (const member of this.allMembers()) member?.refresh();
  },
  select(activeMember: Game_Battler | null): void {
    for (const member of this.members()) {
      if (member === activeMember) member.select();
      else member.deselect();
    }
  },
} satisfies ThisType<Game_Unit>;
