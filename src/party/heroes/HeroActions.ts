/** Actions of a hero in battle: the possible ones, and the automatic choice. */
import type { SkillRow, Usable } from '../../state/rows';
import { Game_Action } from '../actions/Game_Action';
import type { Game_Actor } from './Game_Actor';

export const HeroActions = {
  usableSkills(): SkillRow[] {
    return this.skills().filter((skill) => this.canUse(skill));
  },
  hasSkill(skillId: number): boolean {
    return this.skills().some(({ id }) => id === skillId);
  },
  forgetSkill(skillId: number): void {
    this._skills = this._skills.filter((id) => id !== skillId);
  },
  setLastBattleSkill(skill: SkillRow): void {
    this._lastBattleSkill.setObject(skill);
  },
  testEscape({ effects }: Usable): boolean {
    return effects.some(({ code }) => code === Game_Action.EFFECT_SPECIAL);
  },

  inputtingAction(): Game_Action | undefined {
    return this.action(this._actionInputIndex);
  },

  makeActionList(): Game_Action[] {
    return [this.attackSkill(), ...this.usableSkills()].map(({ id }) => {
      const action = new Game_Action(this);
      action.setSkill(id);
      return action;
    });
  },
  /** Selects the best action. Actions without any value are ignored. */
  makeAutoBattleActions(): void {
    for (let index = 0; index < this.numActions(); index++) {
      let best = Number.MIN_VALUE;
      for (const action of this.makeActionList()) {
        const value = action.evaluate();
        if (value <= best) continue;
        best = value;
        this.setAction(index, action);
      }
    }
    this.setActionState('waiting');
  },
  makeConfusionActions(): void {
    for (const action of this._actions) action.setConfusion();
    this.setActionState('waiting');
  },
} satisfies ThisType<Game_Actor>;
