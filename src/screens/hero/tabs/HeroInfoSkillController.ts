/** The tab of skills. A tap shows the details of one; a tick marks the one that the hero uses by himself. */
import { toast } from '../../../app/popups/toast';
import { loadPassiveSkillIcon, loadSkillIcon } from '../../../app/resources/addresses';
import { playChoice } from '../../../app/sound/playChoice';
import { fillList } from '../../../engine/index';
import type { PressEvent } from '../../../engine/input/PressEvent';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import type { HeroShown } from '../page/HeroInfoController';
import type { UI_Hero_infoUI } from '../page/UI_Hero_infoUI';
import { SkillInfoController, type SkillShown } from '../skills/SkillInfoController';
import { type SkillCell, SkillPanel } from './SkillPanel';

const typePicture = (name: string) => `image/UI_Public_PList.Dir/${name}.png`;

export class HeroInfoSkill {
  private readonly panel = new SkillPanel();
  private _activeSkills: readonly SkillShown[] = [];
  private _escrowSkillId = 1;

  constructor(
    private readonly _controller: HeroInfoSkillController,
    private readonly _parent: UI_Hero_infoUI,
  ) {}

  destroy(): void {
    this.panel.destroy();
  }

  displayHeroSkill(hero: HeroShown): void {
    const { list_skill, list_skill_1 } = this.panel;
    this._escrowSkillId = hero.getEscrowSkillId();
    this._activeSkills = hero.getActiveSkill() as SkillShown[];
    const canChoose = hero.isActor() && Functions.isRPG();
    const passive = hero.getPassiveSkill() as SkillShown[];
    fillList(list_skill, this._activeSkills, (cell, skill) => this.renderList(cell, skill, hero, canChoose));
    fillList(list_skill_1, passive, (cell, skill) => this.renderList(cell, skill, hero, false));
    this.panel.active.fitTo(this._activeSkills.length);
    this.panel.passive.fitTo(passive.length);
    this._parent.open(this.panel);
  }
  hideHeroSkill(): void {
    this.panel.visible = false;
  }

  private renderList(cell: SkillCell, skill: SkillShown, hero: HeroShown, canChoose: boolean): void {
    const isActive = !!skill.imgid;
    cell.image_skill.skin = isActive ? loadSkillIcon(String(skill.imgid)) : loadPassiveSkillIcon(String(skill.img));
    cell.image_skill.gray = isActive && !Functions.isRPG() && !hasLearned(hero, skill);
    cell.image_skill_type.skin = typePicture(isActive ? 'skill_type01' : 'skill_type03');
    cell.Text_name.text = (isActive ? skill.name : skill.sename) ?? '';
    cell.image_skill.onClick(null, () => this._controller.seeSkillDetail(skill));
    cell.CheckBox_selected.visible = canChoose;
    cell.CheckBox_selected.selected = skill.id === this._escrowSkillId;
    cell.CheckBox_selected.onClick(this, (event: PressEvent) => this.selectEscrowSkill(cell, skill.id!, event));
  }

  /** Asks the server for another skill. One is always chosen, so the tick moves only when the server has agreed. */
  private selectEscrowSkill(cell: SkillCell, id: number, event: PressEvent): void {
    event.stopPropagation();
    cell.CheckBox_selected.selected = id === this._escrowSkillId;
    if (id !== this._escrowSkillId) this._controller.setEscrowSkillId(id);
  }
  setEscrow(id: number): void {
    this._escrowSkillId = id;
    this.panel.list_skill.refresh();
  }
}

/** Tells whether the hero's level is high enough for a skill of his class. Only the tactics mode asks for that. */
function hasLearned(hero: HeroShown, skill: SkillShown): boolean {
  const lesson = GameDataManager.getClassesData(hero._classId)?.learnings?.find(({ skillId }) => skillId === skill.id);
  return !lesson || hero._level >= lesson.level;
}

export class HeroInfoSkillController {
  static readonly getInstance = perLogin(() => new HeroInfoSkillController());
  private _parent!: UI_Hero_infoUI;
  private _actorData!: HeroShown;
  private _heroInfoSkill: HeroInfoSkill | null = null;

  init(parent: UI_Hero_infoUI, actorData: HeroShown): void {
    this._parent = parent;
    this._actorData = actorData;
  }
  showSkill(): void {
    playChoice();
    this._heroInfoSkill ??= new HeroInfoSkill(this, this._parent);
    this._heroInfoSkill.displayHeroSkill(this._actorData);
  }
  hideSkill(): void {
    this._heroInfoSkill?.hideHeroSkill();
  }
  remove(): void {
    this._heroInfoSkill?.destroy();
    this._heroInfoSkill = null;
  }
  isVisible(): boolean {
    return !!this._heroInfoSkill;
  }

  seeSkillDetail(skill: SkillShown): void {
    SkillInfoController.showSkillInfo(skill, this._actorData._classId, this._actorData);
  }

  setEscrowSkillId(skillId: number): void {
    const hero = this._actorData;
    services.HttpManager.setEscrowSkillId(hero._actorId, skillId, (reply) => {
      if (reply.state !== 0) {
        toast(reply.data);
        return;
      }
      // A late reply may find the skills of another hero here.
      if (hero === this._actorData) this._heroInfoSkill?.setEscrow(skillId);
      ObjectManager.$gameActors.refreshActorsSkill([reply.data]);
    });
  }
}

declare module '../../../services' {
  interface Services {
    HeroInfoSkillController: typeof HeroInfoSkillController;
  }
}
services.HeroInfoSkillController = HeroInfoSkillController;
