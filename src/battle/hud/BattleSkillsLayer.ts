/** The list of skills of the hero whose turn it is, with their cost. */
import { REG } from '../../engine/base/registry';
import { number } from '../../engine/expr';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { DamageType } from '../../state/effectCodes';
import { Functions } from '../../state/Functions';
import type { SkillRow } from '../../state/rows';
import { FOR_FRIENDS, FOR_ONE, Scope } from '../../state/scopes';
import { defaultEnemyTargets } from '../flow/resolution';
import { currentActor } from '../flow/turns';
import { PickerLayer } from './PickerLayer';
import { SkillBook, type SkillEntry } from './SkillBook';

const costOf = ({ mpCost, mpCostPercent = 0 }: SkillRow) =>
  mpCost && !mpCostPercent ? String(mpCost) : `${Math.trunc(mpCostPercent)}%`;

/** Descriptions of a skill's targets, by its scope. */
const REACH: Readonly<Record<number, string>> = {
  [Scope.ONE]: '一名敌人',
  [Scope.ALL]: '全体敌人',
  [Scope.ONE_BY_CHANCE]: '随机一人',
  [Scope.TWO_BY_CHANCE]: '随机两人',
  [Scope.THREE_BY_CHANCE]: '随机三人',
  [Scope.FOUR_BY_CHANCE]: '随机四人',
  [Scope.ONE_FRIEND]: '一名同伴',
  [Scope.ALL_FRIENDS]: '全体同伴',
  [Scope.ONE_FALLEN]: '一名倒下的同伴',
  [Scope.ALL_FALLEN]: '倒下的同伴',
  [Scope.USER]: '自己',
  [Scope.COLUMN]: '一纵列敌人',
  [Scope.ANY_COLUMN]: '一纵列敌人',
  [Scope.ROW]: '一横排敌人',
  [Scope.ANY_ROW]: '一横排敌人',
};
const WORDS: Readonly<Record<number, string>> = { [DamageType.HEALTH]: '伤害', [DamageType.HEALS]: '治疗' };

const amountOf = (hero: Game_Battler, target: Game_Battler | undefined, { damage }: SkillRow): string => {
  const amount = WORDS[damage.type] && target ? Math.round(number(damage.formula, { a: hero, b: target })) : 0;
  return amount > 0 ? ` ${WORDS[damage.type]}约${amount}` : '';
};

/** A skill with its effect, calculated for the nearest enemies or for friends. */
function entryOf(hero: Game_Battler, skill: SkillRow): SkillEntry {
  const areFriends = FOR_FRIENDS.includes(skill.scope);
  const others = hero
    .friendsUnit()
    .aliveMembers()
    .filter((friend) => friend !== hero);
  const candidates = areFriends ? others : defaultEnemyTargets(hero);
  const target = skill.damage.type === DamageType.HEALTH ? defaultEnemyTargets(hero)[0] : hero;
  return {
    skill,
    cost: costOf(skill),
    effect: `${REACH[skill.scope] ?? ''}${amountOf(hero, target, skill)}`,
    targets: skill.scope === Scope.USER ? [] : candidates.slice(0, FOR_ONE.includes(skill.scope) ? 1 : 2),
    areFriends,
  };
}

export class BattleSkillsLayer extends PickerLayer {
  private readonly book: SkillBook;
  private hero: Game_Battler | null = null;

  constructor(private readonly pick: (skill: SkillRow | null) => void) {
    const book = new SkillBook();
    super('策 略', 'strategy', book.width, book, () => pick(null));
    this.book = book;
  }

  override setActorData(hero?: Game_Battler | null): void {
    this.hero = hero ?? null;
    super.setActorData(hero);
  }

  setSkillsData(skills: readonly SkillRow[]): void {
    const hero = currentActor();
    this.isEmpty = !skills.length || !hero;
    if (hero)
      this.book.show(
        skills.map((skill) => entryOf(hero, skill)),
        hero,
        (skill) => this.use(skill),
      );
  }

  private use(skill: SkillRow): void {
    if (!this.hero || Functions.getMpCost(this.hero, skill) <= this.hero.mp) this.pick(skill);
    else this.refuse('法力不足');
  }
}

REG('ui.UI_Public_skillUI', BattleSkillsLayer);
