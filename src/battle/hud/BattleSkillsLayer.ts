/** The skills of the hero whose turn it is, with what they cost him. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { loadSkillIcon } from '../../app/resources/addresses';
import { REG } from '../../engine/base/registry';
import { number } from '../../engine/expr';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { Functions } from '../../state/Functions';
import type { SkillRow } from '../../state/rows';
import { defaultEnemyTargets } from '../flow/resolution';
import { currentActor } from '../flow/turns';
import { PickerLayer } from './PickerLayer';

const MANA = 'image/UI_Public_PList.Dir/Public_icon_mp.png';

const costOf = ({ mpCost, mpCostPercent = 0 }: SkillRow) =>
  mpCost && !mpCostPercent ? String(mpCost) : `${Math.trunc(mpCostPercent)}%`;

/** By the skill's scope. */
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
const [HURTS, HEALS] = [1, 3];
const WORDS: Readonly<Record<number, string>> = { [HURTS]: '伤害', [HEALS]: '治疗' };

/** What the hero would do to whom he sees first, or give back to himself. */
function effectOf(hero: Game_Battler | undefined | null, { scope, damage }: SkillRow): string {
  const target = damage.type === HURTS ? defaultEnemyTargets(hero)[0] : hero;
  const amount = WORDS[damage.type] && target ? Math.round(number(damage.formula, { a: hero, b: target })) : 0;
  return `${REACH[scope] ?? ''}${amount > 0 ? ` ${WORDS[damage.type]}约${amount}` : ''}`;
}

export class BattleSkillsLayer extends PickerLayer {
  private skills: readonly SkillRow[] = [];
  private hero: Game_Battler | null = null;

  constructor(pick: (skill: SkillRow | null) => void) {
    super(
      '策 略',
      (index) => {
        const skill = this.skills[index]!;
        if (this.hero && Functions.getMpCost(this.hero, skill) > this.hero.mp) {
          TipsLayer.getInstance().displayTips('法力不足');
        } else pick(skill);
      },
      () => pick(null),
    );
  }

  override setActorData(hero?: Game_Battler | null): void {
    this.hero = hero ?? null;
    super.setActorData(hero);
  }

  setSkillsData(skills: readonly SkillRow[]): void {
    this.skills = skills;
    this.fill(
      skills.map((skill) => ({
        name: skill.name,
        note: skill.note,
        image: loadSkillIcon(skill.imgid),
        value: costOf(skill),
        icon: MANA,
        effect: effectOf(currentActor(), skill),
      })),
    );
  }
}

REG('ui.UI_Public_skillUI', BattleSkillsLayer);
