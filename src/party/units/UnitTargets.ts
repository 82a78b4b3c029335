/** Selects the targets of an action among the members of a side. */
import { random, randomBelow } from '../../engine/base/random';
import type { Game_Battler } from '../battlers/Game_Battler';
import type { Game_Unit } from './Game_Unit';

export const UnitTargets = {
  tgrSum(): number {
    return this.aliveMembers().reduce((sum, { tgr }) => sum + tgr, 0);
  },
  randomTarget(): Game_Battler | undefined {
    let chance = random() * this.tgrSum();
    return this.aliveMembers().find(({ tgr }) => {
      chance -= tgr;
      return chance <= 0;
    });
  },
  randomDeadTarget(): Game_Battler | undefined {
    const fallen = this.deadMembers();
    return fallen[randomBelow(fallen.length)];
  },
  smoothTargetWithDead(index: number): Game_Battler | undefined {
    const members = this.members();
    return members[Math.max(index, 0)] ?? members[0];
  },
  smoothTarget(index: number): Game_Battler | undefined {
    const member = this.members()[Math.max(index, 0)];
    return member?.isAlive() ? member : this.aliveMembers()[0];
  },
  smoothDeadTarget(index: number): Game_Battler | undefined {
    const member = this.members()[Math.max(index, 0)];
    return member?.isDead() ? member : this.deadMembers()[0];
  },
} satisfies ThisType<Game_Unit>;
