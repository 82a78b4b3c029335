/** Skills of a battler: learnt ones, those that can be used in battle, and passive ones. */
import { toast } from '../../app/popups/toast';
import { services } from '../../services';
import { BattlerCodes } from '../../state/battlerCodes';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import type { SkillRow, SpecialEffectRow } from '../../state/rows';
import { isBond, shownEffectsOf } from './BattlerBonds';
import type { Game_Battler } from './Game_Battler';

const skillRow = (id: number): SkillRow[] => {
  const row = GameDataManager.$dataSkills[id];
  return row ? [row] : [];
};

const effectsWithoutBonds = (seid?: string) => shownEffectsOf(seid).filter((effect) => !isBond(effect));

export const BattlerSkills = {
  skills(): SkillRow[] {
    return [...new Set([...this._skills, ...this.addedSkills()])].flatMap(skillRow);
  },
  isLearnedSkill(skillId: number): boolean {
    return this._skills.includes(skillId);
  },
  learnSkill(skillId: number): void {
    if (!this.isLearnedSkill(skillId)) this._skills = [...this._skills, skillId].sort((a, b) => a - b);
  },
  initSkills(): void {
    this._skills = [];
    for (const { level, skillId } of this.currentClass()?.learnings ?? []) {
      if (level <= this._level) this.learnSkill(skillId);
    }
  },

  /** All skills that the class teaches, whatever the battler's level, and those from traits. */
  getActiveSkill(): SkillRow[] {
    const rpg = Functions.isRPG();
    const learnings = [...(GameDataManager.getClassesData(this._classId)?.learnings ?? [])];
    if (!rpg) learnings.sort((a, b) => a.level - b.level);
    const skills = [...(rpg ? [this.attackSkillId()] : []), ...learnings.map(({ skillId }) => skillId)].flatMap(
      skillRow,
    );
    for (const id of this.addedSkills()) if (!skills.some((skill) => skill.id === id)) skills.push(...skillRow(id));
    return skills;
  },

  /** Passive skills for the page of skills. Their effects come from the battler's traits. */
  getPassiveSkill(): SpecialEffectRow[] {
    const hero = GameDataManager.getActorsData(this._actorId);
    const representedHero = this.isEnemy() ? GameDataManager.getActorsData(this.enemy()?.actorid ?? 0) : undefined;
    const learnt = Functions.isRPG() ? [] : (hero?.seid_learn ?? '').split('|').map((pair) => pair.split('&'));
    const grail = this._actorId === LEADER ? (this._grailData?.skillAdd ?? []) : [];
    return [
      ...effectsWithoutBonds(representedHero?.seid),
      ...learnt.flatMap(([grade, effect]) => (Number(grade) <= (this._gradeLv ?? 0) ? shownEffectsOf(effect) : [])),
      ...shownEffectsOf(GameDataManager.getClassesData(this._classId)?.seid),
      ...this.equips().flatMap((piece) => shownEffectsOf(piece?.seid)),
      // Most enemy generals have the number of the hero whom they represent, and who is listed above.
      ...effectsWithoutBonds(hero === representedHero ? '' : hero?.seid),
      ...effectsWithoutBonds(grail.join('&')).filter(
        ({ traits }) => !traits.some(({ code }) => code === BattlerCodes.TRAIT_SKILL_ADD),
      ),
    ];
  },

  // ---------------------------------------------------------------- the skill for automatic battles

  /**
   * The skill that the player has chosen. Without a choice it is always the one with the highest id, even after a new
   * one is learnt.
   */
  getEscrowSkillId(): number {
    return this._escrowSkillId || this.getDefaultEscrowSkillId();
  },
  setEscrowSkillId(id: number): void {
    this._escrowSkillId = id;
  },
  getDefaultEscrowSkillId(): number {
    return Math.max(0, ...this.getActiveSkill().map(({ id }) => id));
  },
  /** Replaces a chosen skill that can no longer be used by the default one, if the server accepts it. */
  refreshEscrowSkillId(): void {
    if (this.getActiveSkill().some(({ id }) => id === this.getEscrowSkillId())) return;
    services.HttpManager.setEscrowSkillId(this.actorId(), this.getDefaultEscrowSkillId(), ({ state, data }) => {
      if (state === 0) this.setEscrowSkillId(this.getDefaultEscrowSkillId());
      else toast(data);
    });
  },
} satisfies ThisType<Game_Battler>;
