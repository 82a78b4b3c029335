/**
 * Selects a battler's skill and its targets: enemies compare all skills that they know, heroes use the one chosen for
 * them.
 */
import { randomBelow } from '../../engine/base/random';
import { DamageType } from '../../state/effectCodes';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ATTACK_SKILL } from '../../state/ids';
import type { SkillRow } from '../../state/rows';
import { BY_CHANCE, COLUMNS, FOR_OPPONENTS, opponentsReachedBy, ROWS, Scope } from '../../state/scopes';
import { battle } from '../battle';
import type { Game_Battler } from '../battlers/Game_Battler';
import { formulaValue } from '../battlers/strength/traitValues';
import type { Game_Action } from './Game_Action';

/** Share of its mana below which a friend is given some. */
const LOW_MANA = 0.2;

export interface Choice {
  targets: Game_Battler[];
  skillID: number;
}
interface Estimate extends Choice {
  value: number;
  mpCost: number;
  /** Number of opponents that would probably fall. */
  deadNum: number;
}
interface Hit {
  target: Game_Battler;
  /** Expected damage, limited by the target's health. */
  attackValue: number;
  isDead: boolean;
}

const totalValue = (hits: readonly Hit[]) => hits.reduce((total, { attackValue }) => total + attackValue, 0);
const targetsOf = (hits: readonly Hit[]) => hits.map(({ target }) => target);
const isAlive = (battler: Game_Battler) => battler.isAlive();

/** The first item with the highest value. `worth` returns numbers that are compared one after another. */
function best<Item>(items: readonly Item[], worth: (item: Item) => readonly number[]): Item | undefined {
  const ranks = items.map((item) => ({ item, worth: worth(item) }));
  ranks.sort((a, b) => b.worth.map((value, index) => value - a.worth[index]!).find((difference) => difference) ?? 0);
  return ranks[0]?.item;
}
const byGain = ({ value, mpCost }: Estimate) => [value - mpCost];

export const ActionChoice = {
  /** Living members of the subject's side, and below of the other side. */
  aliveMembers(subject: Game_Battler): Game_Battler[] {
    return subject.friendsUnit().aliveMembers();
  },
  aliveTargets(subject: Game_Battler): Game_Battler[] {
    return subject.opponentsUnit().aliveMembers();
  },

  // ---------------------------------------------------------------- enemies

  bestAttackMode(): Choice {
    const battler = this.subject()!;
    const skills = [...battler.skills(), GameDataManager.$dataSkills[ATTACK_SKILL]!];
    if (this.needAddHP(battler, skills)) return this.bestSkillAddHP(battler, skills);
    if (this.canKillTarget(battler, skills)) return this.bestSkillKillTargets(battler, skills);
    if (this.needAddMP(battler, skills)) return this.bestSkillAddMP(battler, skills);
    return this.bestSkillHurtMax(battler, skills);
  },

  needAddHP(battler: Game_Battler, skills: readonly SkillRow[]): boolean {
    return this.skillAddHP(battler, skills).some((skill) => this.skillEffectHPValue(battler, skill).value > 0);
  },
  skillAddHP(battler: Game_Battler, skills: readonly SkillRow[]): SkillRow[] {
    return affordable(battler, skills, [DamageType.HEALS]);
  },
  /** Value of a healing skill. It counts only if a friend can take the whole amount. */
  skillEffectHPValue(battler: Game_Battler, skill: SkillRow): Estimate {
    const friends = battler.friendsUnit().members().filter(isAlive);
    const gains = friends.map((target) => ({ target, value: amountOf(battler, target, skill) }));
    const usefulGains = gains.filter(({ target, value }) => target.mhp - target.hp >= value);
    if (skill.scope === Scope.ONE_FRIEND) {
      const choice = best(usefulGains, ({ value }) => [value]);
      return estimate(battler, skill, choice && choice.value > 0 ? { ...choice, targets: [choice.target] } : {});
    }
    if (skill.scope !== Scope.ALL_FRIENDS) return estimate(battler, skill);
    const total = (list: typeof gains) => list.reduce((subtotal, { value }) => subtotal + value, 0);
    return estimate(battler, skill, { value: total(usefulGains) ? total(gains) : 0, targets: friends });
  },
  bestSkillAddHP(battler: Game_Battler, skills: readonly SkillRow[]): Choice {
    return best(
      this.skillAddHP(battler, skills).map((skill) => this.skillEffectHPValue(battler, skill)),
      byGain,
    )!;
  },

  needAddMP(battler: Game_Battler, skills: readonly SkillRow[]): boolean {
    const isLow = ({ mp, mmp }: Game_Battler) => mp < mmp * LOW_MANA;
    return this.skillAddMP(battler, skills).length > 0 && this.aliveMembers(battler).some(isLow);
  },
  skillAddMP(battler: Game_Battler, skills: readonly SkillRow[]): SkillRow[] {
    return affordable(battler, skills, [DamageType.RESTORES_MANA]);
  },
  skillEffectMPValue(battler: Game_Battler, skill: SkillRow): Estimate {
    const friends = this.aliveMembers(battler);
    const gains = friends.map((target) => ({
      target,
      value: Math.min(amountOf(battler, target, skill), target.mmp - target.mp),
    }));
    if (skill.scope === Scope.ONE_FRIEND) {
      const choice = best(
        gains.filter(({ target }) => target.mp < target.mmp * LOW_MANA),
        ({ value }) => [value],
      );
      return estimate(battler, skill, choice && choice.value > 0 ? { ...choice, targets: [choice.target] } : {});
    }
    if (skill.scope !== Scope.ALL_FRIENDS) return estimate(battler, skill);
    return estimate(battler, skill, { value: gains.reduce((all, { value }) => all + value, 0), targets: friends });
  },
  bestSkillAddMP(battler: Game_Battler, skills: readonly SkillRow[]): Choice {
    return best(
      this.skillAddMP(battler, skills).map((skill) => this.skillEffectMPValue(battler, skill)),
      byGain,
    )!;
  },

  // ---------------------------------------------------------------- attacks

  subjectAttackSkills(battler: Game_Battler, skills: readonly SkillRow[]): SkillRow[] {
    return affordable(battler, skills, [1, 2, 3, 4, 5, 6]);
  },
  canKillTarget(battler: Game_Battler, skills: readonly SkillRow[]): boolean {
    return this.subjectAttackSkills(battler, skills).some(
      (skill) => this.skillEffectKillTargets(battler, skill).deadNum > 0,
    );
  },
  bestSkillKillTargets(battler: Game_Battler, skills: readonly SkillRow[]): Choice {
    return best(
      this.subjectAttackSkills(battler, skills).map((skill) => this.skillEffectKillTargets(battler, skill)),
      ({ deadNum, value, mpCost }) => [deadNum, value, -mpCost],
    )!;
  },
  bestSkillHurtMax(battler: Game_Battler, skills: readonly SkillRow[]): Choice {
    const choice = best(
      this.subjectAttackSkills(battler, skills).map((skill) => this.skillEffectHurt(battler, skill)),
      byGain,
    );
    return choice ?? { targets: [], skillID: ATTACK_SKILL };
  },

  skillEffectKillTargets(battler: Game_Battler, skill: SkillRow): Estimate {
    const hits = this.skillEffectInfo(battler, skill);
    const fatalHits = hits.filter(({ isDead }) => isDead);
    const reachedHits = reachedBy(skill, hits);
    if (!reachedHits) {
      return estimate(battler, skill, {
        ...aimedValue(this, battler, skill, fatalHits),
        deadNum: Math.min(fatalHits.length, 1),
      });
    }
    return estimate(battler, skill, {
      value: totalValue(reachedHits),
      deadNum: reachedHits.filter(({ isDead }) => isDead).length,
      // Random targets are chosen when the skill is used.
      targets: skill.scope === Scope.ALL ? targetsOf(reachedHits) : [],
    });
  },
  skillEffectHurt(battler: Game_Battler, skill: SkillRow): Estimate {
    const hits = this.skillEffectInfo(battler, skill);
    const reachedHits = reachedBy(skill, hits);
    const choice = reachedHits
      ? { value: totalValue(reachedHits), targets: targetsOf(reachedHits) }
      : aimedValue(this, battler, skill, hits);
    return estimate(battler, skill, choice);
  },

  /** Expected hits of a skill: first those that bring the target down, then by damage. */
  skillEffectInfo(battler: Game_Battler, skill: SkillRow): Hit[] {
    const bonus = this.addSpellOutPut(battler, skill);
    const hits = candidates(this, battler, skill).map((target): Hit => {
      const expected = amountOf(battler, target, skill) * bonus;
      const amount = expected < 0 ? 1 : expected;
      return { target, attackValue: Math.min(target.hp, amount), isDead: target.hp <= amount };
    });
    return hits.sort((a, b) => Number(b.isDead) - Number(a.isDead) || b.attackValue - a.attackValue);
  },

  /** The preferred one of two targets: by the columns in the order of `attackOrder`, then by distance in rows. */
  bestTarget(battler: Game_Battler, first: Game_Battler, second: Game_Battler): Game_Battler {
    const targets = [first, second];
    for (const depth of battler.attackOrder()) {
      const column = battler.isActor() ? depth : 2 - depth;
      const inColumn = targets.filter(({ _matrixX }) => _matrixX === column);
      const nearest = best(inColumn, ({ _matrixY }) => [-Math.abs(_matrixY - battler._matrixY), -_matrixY]);
      if (nearest) return nearest;
    }
    return first;
  },

  // ---------------------------------------------------------------- heroes

  new_bestAttackMode(): Choice {
    const hero = this.subject()!;
    const chosenSkill = GameDataManager.$dataSkills[hero.getEscrowSkillId()];
    const skill =
      chosenSkill && hero.meetsSkillConditions(chosenSkill) ? chosenSkill : GameDataManager.$dataSkills[ATTACK_SKILL]!;
    const isAttack = FOR_OPPONENTS.includes(skill.scope);
    const targets = isAttack ? this.new_skillEffectHurt(hero, skill) : this.skillForFriends(hero, skill);
    return { targets, skillID: skill.id };
  },

  /** Expected hits of a hero's skill, the weakest target first. */
  new_skillEffectInfo(hero: Game_Battler, skill: SkillRow): Hit[] {
    const hits = candidates(this, hero, skill).map((target): Hit => {
      const amount = amountOf(hero, target, skill);
      return { target, attackValue: Math.min(target.hp, amount), isDead: target.hp <= amount };
    });
    return hits.sort((a, b) => a.target.hp - b.target.hp || a.target.mp - b.target.mp || a.attackValue - b.attackValue);
  },
  new_skillEffectHurt(hero: Game_Battler, skill: SkillRow): Game_Battler[] {
    if (ROWS.includes(skill.scope)) return aimedValue(this, hero, skill, this.skillEffectInfo(hero, skill)).targets;
    const hits = this.new_skillEffectInfo(hero, skill);
    if (COLUMNS.includes(skill.scope)) return aimedValue(this, hero, skill, hits).targets;
    const targets = targetsOf(hits);
    if (skill.scope === Scope.ALL) return targets;
    const choice = targets.splice(0, 1);
    while (choice.length < opponentsReachedBy(skill.scope) && targets.length) {
      choice.push(...targets.splice(randomBelow(targets.length), 1));
    }
    return choice;
  },

  skillForFriends(hero: Game_Battler, { scope, damage }: SkillRow): Game_Battler[] {
    const living = this.aliveMembers(hero);
    if (damage.type === DamageType.HEALS) living.sort((a, b) => a.hp - b.hp);
    if (damage.type === DamageType.RESTORES_MANA) living.sort((a, b) => a.mp - b.mp);
    const fallen = hero.friendsUnit().deadMembers();
    const targetsByScope: Readonly<Record<number, () => Game_Battler[]>> = {
      [Scope.ONE_FRIEND]: () => living.slice(0, 1),
      [Scope.ALL_FRIENDS]: () => living,
      [Scope.USER]: () => [hero],
      [Scope.ONE_FALLEN]: () => fallen.splice(randomBelow(fallen.length), 1),
      [Scope.ALL_FALLEN]: () => fallen,
    };
    return targetsByScope[scope]?.() ?? [];
  },
} satisfies ThisType<Game_Action>;

function affordable(battler: Game_Battler, skills: readonly SkillRow[], types: readonly number[]): SkillRow[] {
  return skills.filter(
    (skill) => types.includes(skill.damage.type) && battler.mp >= Functions.getMpCost(battler, skill),
  );
}

function estimate(battler: Game_Battler, skill: SkillRow, found: Partial<Estimate> = {}): Estimate {
  const mpCost = Functions.getMpCost(battler, skill);
  return { value: 0, deadNum: 0, targets: [], skillID: skill.id, mpCost, ...found };
}

/** Amount by which a skill would change the target's health or mana. */
function amountOf(a: Game_Battler, b: Game_Battler, skill: SkillRow): number {
  return formulaValue(skill.damage.formula, { a, b });
}

/** The hits of a skill without a chosen target; null for other skills. */
function reachedBy({ scope }: SkillRow, hits: readonly Hit[]): readonly Hit[] | null {
  if (scope === Scope.ALL) return hits;
  return BY_CHANCE.includes(scope) ? hits.slice(0, opponentsReachedBy(scope)) : null;
}

/** The hit with the most damage, or all targets in its line. */
function aimedValue(
  action: Game_Action,
  battler: Game_Battler,
  { scope }: SkillRow,
  hits: readonly Hit[],
): Pick<Estimate, 'value' | 'targets'> {
  const side = battler.opponentsUnit();
  const lineOf = (target: Game_Battler): Game_Battler[] => {
    if (COLUMNS.includes(scope)) return side.verticalMembers(target._matrixY).filter(isAlive);
    return ROWS.includes(scope) ? side.horizontalMembers(target._matrixX).filter(isAlive) : [target];
  };
  let value = 0;
  let targets: Game_Battler[] = [];
  for (const hit of hits) {
    const isEqual = hit.attackValue === value;
    const isPreferred = isEqual && (!targets[0] || action.bestTarget(battler, targets[0], hit.target) === hit.target);
    if (hit.attackValue <= value && !isPreferred) continue;
    value = hit.attackValue;
    targets = lineOf(hit.target);
  }
  return { value, targets };
}

function candidates(action: Game_Action, battler: Game_Battler, { scope }: SkillRow): Game_Battler[] {
  if (scope === Scope.ONE || COLUMNS.includes(scope) || ROWS.includes(scope))
    return battle().getDefaultTargets(battler);
  return scope === Scope.ALL || BY_CHANCE.includes(scope) ? action.aliveTargets(battler) : [];
}
