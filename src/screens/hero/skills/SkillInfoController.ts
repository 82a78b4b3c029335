/** Shows all details of one skill: effect, cost, targets, and the level at which it is learned. */
import { loadEffectArea, loadHitArea, loadPassiveSkillIcon, loadSkillIcon } from '../../../app/resources/addresses';
import { showScreen } from '../../../app/screens/openScreens';
import { playChoice, playClose } from '../../../app/sound/playChoice';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import type { SkillRow } from '../../../state/rows';
import type { HeroShown } from '../page/HeroInfoController';
import { LONGEST, UI_Hero_SkillUI } from './UI_Hero_SkillUI';

/** A row of the skill table, or a passive effect, which has its own name field. */
export type SkillShown = Partial<SkillRow> & { sename?: string; img?: string | number; Info?: string };

const SCOPES = [
  '',
  '敌方单体',
  '敌方全体',
  '随机1个敌人',
  '随机2个敌人',
  '随机3个敌人',
  '随机4个敌人',
  '我方单体',
  '我方全体',
  '我方单体(无法战斗)',
  '我方全体(无法战斗)',
  '使用者',
  '指定一列',
  '随机一列',
  '指定横排',
  '随机横排',
];
/** Id of the plain attack, which all heroes know from the first level on. */
const STRIKE = 1;
const text = (index: number, usual: string) => Functions.getMultilingualString(102, index, usual);

/** The skill's cost: points of mana, or a share of the hero's whole mana. */
function costOf(skill: SkillShown, hero?: HeroShown | null): string {
  if (skill.mpCost && !skill.mpCostPercent) return String(Functions.getMpCost(hero, skill));
  return `${Math.trunc(skill.mpCostPercent ?? 0)}%`;
}

function learnedAt({ id }: SkillShown, classID?: number | null): string {
  if (id === STRIKE) return `1${text(16, '级')}`;
  const lesson = GameDataManager.getClassesData(classID ?? 0)?.learnings?.findLast(({ skillId }) => skillId === id);
  return lesson ? lesson.level + text(16, '级') : text(17, '无');
}

export class SkillInfoLayer extends UI_Hero_SkillUI {
  constructor(close: () => void) {
    super();
    this.Button_close.onClick(null, close);
  }

  showSkillInfoLayer(skill: SkillShown, classID?: number | null, hero?: HeroShown | null): void {
    const isActive = !!skill.message1;
    this.Image_info.visible = isActive;
    this.Panel_passive.visible = !isActive;
    this.image_skill_bg.skin = `image/heroes/${isActive ? 'active' : 'passive'}.jpg`;
    this.Text_name.text = (isActive ? skill.name : skill.sename) ?? '';
    this.image_skill_bg_1.skin = isActive
      ? loadSkillIcon(String(skill.imgid))
      : loadPassiveSkillIcon(String(skill.img));
    this.Text_Passive.text = skill.Info ?? '';
    this.Panel_passive.height = Math.min(this.Text_Passive.height, LONGEST.passive);
    if (!isActive) return;
    const isMapMode = Functions.isRPG();
    this.Text_Active.text = skill.description ?? '';
    this.Panel_active.height = Math.min(this.Text_Active.height, LONGEST.active);
    this.Text_effect_1.text = String((isMapMode ? skill.note : skill.eff_txt) ?? '');
    this.Text_power_1.text = costOf(skill, hero);
    this.Text_target_1.text = text(skill.scope ?? 0, SCOPES[skill.scope ?? 0] ?? '');
    this.Text_leavel_1.text = learnedAt(skill, classID);
    this.Text_target_1.visible = isMapMode;
    this.areas.visible = !isMapMode;
    if (isMapMode) return;
    this.hitArea1.skin = loadHitArea(String(skill.atkid));
    this.effectArea.skin = loadEffectArea(String(skill.mpid));
    // In the tactics mode the range stands at the end.
    this.Image_info.addChild(this.target);
  }
}

export class SkillInfoController {
  private static _skillInfoLayer: SkillInfoLayer | null = null;

  static showSkillInfo(skill: SkillShown, classID?: number | null, actorData?: HeroShown | null): void {
    playChoice();
    SkillInfoController._skillInfoLayer ??= new SkillInfoLayer(SkillInfoController.removeSkillInfo);
    showScreen(SkillInfoController._skillInfoLayer, SkillInfoController.removeSkillInfo);
    SkillInfoController._skillInfoLayer.showSkillInfoLayer(skill, classID, actorData);
  }

  static removeSkillInfo(this: void): void {
    if (!SkillInfoController._skillInfoLayer) return;
    playClose();
    SkillInfoController._skillInfoLayer.destroy();
    SkillInfoController._skillInfoLayer = null;
  }
}

declare module '../../../services' {
  interface Services {
    SkillInfoController: typeof SkillInfoController;
  }
}
services.SkillInfoController = SkillInfoController;
