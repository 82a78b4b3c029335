/** The skills of the hero whose turn it is, with what they cost him. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { loadSkillIcon } from '../../app/resources/addresses';
import { REG } from '../../engine/base/registry';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { Functions } from '../../state/Functions';
import type { SkillRow } from '../../state/rows';
import { PickerLayer } from './PickerLayer';

const MANA = 'image/UI_Public_PList.Dir/Public_icon_mp.png';

const costOf = ({ mpCost, mpCostPercent = 0 }: SkillRow) =>
  mpCost && !mpCostPercent ? String(mpCost) : `${Math.trunc(mpCostPercent)}%`;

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
      })),
    );
  }
}

REG('ui.UI_Public_skillUI', BattleSkillsLayer);
