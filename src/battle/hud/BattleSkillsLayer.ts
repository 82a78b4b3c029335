/** Lists the skills of the hero who has the turn, with their price. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { REG } from '../../engine/base/registry';
import { number } from '../../engine/expr';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { Functions } from '../../state/Functions';
import type { SkillRow } from '../../state/rows';
import { defaultEnemyTargets } from '../flow/resolution';
import { currentActor } from '../flow/turns';
import { PickerLayer } from './PickerLayer';
import { SkillBook, type SkillEntry } from './SkillBook';

const costOf = ({ mpCost, mpCostPercent = 0 }: SkillRow) =>
  mpCost && !mpCostPercent ? String(mpCost) : `${Math.trunc(mpCostPercent)}%`;

/** Words for a skill's targets, by its scope. */
const REACH: Readonly<Record<number, string>> = {
  1: '一名敌人',
  2: '全体敌人',
  3: '随机一人',
  4: '随机两人',
  5: '随机三人',
  6: '随机四人',
  7: '一名同伴',
  8: '全体同伴',
  9: '一名倒下的同伴',
  10: '倒下的同伴',
  11: '自己',
  12: '一纵列敌人',
  13: '一纵列敌人',
  14: '一横排敌人',
  15: '一横排敌人',
};
const FOR_FRIENDS = [7, 8, 9, 10, 11];
const FOR_ONE = [1, 3, 7, 9];
const HIMSELF = 11;
const [HURTS, HEALS] = [1, 3];
const WORDS: Readonly<Record<number, string>> = { [HURTS]: '伤害', [HEALS]: '治疗' };

const amountOf = (hero: Game_Battler, target: Game_Battler | undefined, { damage }: SkillRow): string => {
  const amount = WORDS[damage.type] && target ? Math.round(number(damage.formula, { a: hero, b: target })) : 0;
  return amount > 0 ? ` ${WORDS[damage.type]}约${amount}` : '';
};

/** A skill with its effect on the enemies whom the hero sees first, or on his friends. */
function entryOf(hero: Game_Battler, skill: SkillRow): SkillEntry {
  const areFriends = FOR_FRIENDS.includes(skill.scope);
  const others = hero
    .friendsUnit()
    .aliveMembers()
    .filter((one) => one !== hero);
  const met = areFriends ? others : defaultEnemyTargets(hero);
  const target = skill.damage.type === HURTS ? defaultEnemyTargets(hero)[0] : hero;
  return {
    skill,
    cost: costOf(skill),
    effect: `${REACH[skill.scope] ?? ''}${amountOf(hero, target, skill)}`,
    targets: skill.scope === HIMSELF ? [] : met.slice(0, FOR_ONE.includes(skill.scope) ? 1 : 2),
    areFriends,
  };
}

export class BattleSkillsLayer extends PickerLayer {
  private readonly book: SkillBook;
  private hero: Game_Battler | null = null;

  constructor(private readonly pick: (skill: SkillRow | null) => void) {
    const book = new SkillBook();
    super('策 略', book.width, book, () => pick(null));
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
    else TipsLayer.getInstance().displayTips('法力不足');
  }
}

REG('ui.UI_Public_skillUI', BattleSkillsLayer);
