/** Shows how a hero can rise in his class, and asks before he is reset. */
import { toast } from '../../../../app/popups/toast';
import { loadPassiveSkillIcon, loadSkillIcon, loadSystem } from '../../../../app/resources/addresses';
import { playChoice } from '../../../../app/sound/playChoice';
import { colorOf, fillList } from '../../../../engine/index';
import type { List } from '../../../../engine/widgets/List';
import type { AdvanceCost, GrowthLine } from '../../../../party/heroes/HeroClasses';
import { BattlerCodes } from '../../../../state/battlerCodes';
import { Functions } from '../../../../state/Functions';
import { formulaIds } from '../../../../state/formulaIds';
import { GameDataManager } from '../../../../state/GameDataManager';
import { LEADER } from '../../../../state/ids';
import type { ClassRow } from '../../../../state/rows';
import { ConfirmPanel } from '../../../../things/ConfirmPanel';
import { openDetails } from '../../../../things/openDetails';
import type { UI_Hero_infoUI } from '../../page/UI_Hero_infoUI';
import type { Hero } from '../../roster/HeroMainData';
import type { SkillShown } from '../../skills/SkillInfoController';
import { type GainCell, gainOf } from '../GainCell';
import { ownsToken } from '../totals';
import { AdvancePanel, type ClassSkill, type CostCell, showLarge } from './AdvancePanel';
import type { ActorAdvanceData, HeroInfoAdvanceController } from './HeroInfoAdvanceController';

const NUMERALS = ['', '一', '二', '三', '四', '五'];
const text = (index: number, usual: string) => Functions.getMultilingualString(77, index, usual);
const badgePicture = (name: string) => `image/UI_Public_PList.Dir/${name}.png`;

/** First UI texts for the numbers of stars. Each place on the page has its own ones, and its own word for "star". */
const TITLE = 0;
const TRANSFER = 9;
const ROW = 15;
const COMPARED = 22;

const STARS_AFTER = { [TITLE]: 8, [TRANSFER]: 15, [ROW]: 21, [COMPARED]: 28 };

const labelOf = ({ name, classlevel }: ClassRow, place: keyof typeof STARS_AFTER) =>
  name + text(place + classlevel, NUMERALS[classlevel] ?? '') + text(STARS_AFTER[place]!, '星');

/** Name of a class with its star. */
export const classTitle = (row: ClassRow) => labelOf(row, TITLE);

const classIntroduction = ({ grade, classtype, note }: ClassRow, word: number) =>
  `${grade}${text(word, '阶')}${classtype}, ${note}`;

/** Picture of the weapon that stands for a class: the finest one of the first kind that the class names. */
function weaponOf({ traits }: ClassRow): string {
  const kind = traits.find(({ code }) => code === BattlerCodes.TRAIT_EQUIP_WTYPE)?.dataId;
  const weapons = (GameDataManager.$dataWeapons ?? []).filter((row) => row?.wtypeId === kind);
  const finest = weapons.sort((a, b) => b!.quality - a!.quality)[0];
  return finest ? Functions.getLargeImage(finest.id, 'weapon') : '';
}

export class HeroInfoAdvance {
  private readonly panel = new AdvancePanel();
  private readonly confirm = new ConfirmPanel();
  private data!: ActorAdvanceData;

  constructor(
    private readonly _controller: HeroInfoAdvanceController,
    private readonly _parent: UI_Hero_infoUI,
    private readonly hero: Hero,
  ) {
    const { image_LevelUp, image_transfer, image_tipspanel, image_bg_evolve } = this.panel;
    image_LevelUp.Button_Reset.onClick(this, this.showResetTips);
    image_LevelUp.Button_up.onClick(null, () => _controller.levelUp(this.data._nextClasses));
    image_transfer.Button_Reset_zhuanzhi.onClick(this, this.showResetTips);
    image_tipspanel.Button_zhuanzhiclose_tips.onClick(null, () => this.panel.turnTo(image_transfer));
    image_bg_evolve.Button_zhuanzhiclose_1.onClick(null, () => this.panel.turnTo(image_transfer));
  }

  destroy(): void {
    this.panel.destroy();
    this.confirm.destroy();
  }

  displayHeroAdvance(data: ActorAdvanceData): void {
    this.data = data;
    this._parent.open(this.panel);
    if (this.hero.canTransfer()) this.displayTransfer();
    else this.displayLevelUp();
  }

  // ---------------------------------------------------------------- the next star

  private displayLevelUp(): void {
    const page = this.panel.image_LevelUp;
    const { _currClass: now, _nextClasses, _attrGrowthArray, _skillOldArray, _skillNewArray, _consume } = this.data;
    const next = _nextClasses[0];
    const isMapMode = Functions.isRPG();
    this.panel.turnTo(page);
    page.text_lv.text = labelOf(now, TITLE);
    page.Text_levelLimited.visible = !!next;
    if (next) page.Text_levelLimited.text = text(6, '等级限制：') + next.levellLimit + text(7, '级');
    page.text_introduce.text = isMapMode ? classIntroduction(now, 9) : now.note;
    if (!isMapMode) {
      page.text_2.text = '升星技能变更';
      page.Button_up.label = '升职';
    }
    const growth = _attrGrowthArray[0] ?? [];
    page.scene.show(this.hero.battlerImgName(), next ? gainOf(growth.map(([, was, then]) => [was, then])) : '');
    this.showGrowth(page.list_advance, growth);
    const newSkills = _skillNewArray[0] ?? [];
    const hasSkills = _skillOldArray.length + newSkills.length > 0;
    this.showSkills(page.List_skill, _skillOldArray, now.id);
    this.showSkills(page.List_skill_1, newSkills, next?.id ?? 0, _skillOldArray);
    page.Text_sameSkills.visible = !!next && !hasSkills;
    this.showCosts(page.List_Upmaterial_bottom, next ? _consume : []);
    page.Text_already.visible = !next;
    page.Button_up.visible = !!next;
    page.skill_arrow.visible = !!next;
  }

  // ---------------------------------------------------------------- another class

  private displayTransfer(): void {
    const page = this.panel.image_transfer;
    const { _currClass, _nextClasses } = this.data;
    this.panel.turnTo(page);
    page.text_currentClass.text = labelOf(_currClass, TRANSFER);
    fillList(page.List_classbtn, _nextClasses, (cell, row, index) => {
      cell.show(labelOf(row, ROW), weaponOf(row));
      cell.Button_classbtn.onClick(this, this.clickZhuanTips, index);
      cell.Button_zhuanzhi.label = text(22, '转职');
      cell.Button_zhuanzhi.onClick(this, this.clickEvole, index);
    });
  }

  private clickZhuanTips(index: number): void {
    const page = this.panel.image_tipspanel;
    const { _currClass: now, _nextClasses, _attrGrowthArray, _skillOldArray, _skillNewArray } = this.data;
    const next = _nextClasses[index]!;
    this.panel.turnTo(page);
    page.Text_title_tips.text = labelOf(now, COMPARED);
    page.Text_title_tips1.text = labelOf(next, COMPARED);
    page.text_introduce_tips.text = classIntroduction(now, 29);
    this.showGrowth(page.list_power, _attrGrowthArray[index] ?? []);
    this.showSkills(page.List_skill_tips, _skillOldArray, now.id);
    this.showSkills(page.List_skill_tips_1, _skillNewArray[index] ?? [], next.id, _skillOldArray);
  }

  private clickEvole(index: number): void {
    const page = this.panel.image_bg_evolve;
    const next = this.data._nextClasses[index]!;
    this.panel.turnTo(page);
    page.show(...[this.data._currClass, next].map((row) => [labelOf(row, COMPARED), weaponOf(row)] as const));
    page.Text_LevelLimited.text = text(30, '不低于') + next.levellLimit;
    page.Text_LevelLimited.color = colorOf(this.hero._level < next.levellLimit ? 'seal' : 'ink');
    this.showCosts(page.List_Upmaterials, this.data._consume);
    page.Button_zhuanzhi_1.onClick(null, () => this._controller.clickTransfer(next));
  }

  // ---------------------------------------------------------------- lists

  private showGrowth(list: List<GainCell>, lines: readonly GrowthLine[]): void {
    fillList(list, lines, (cell, [label, now, next]) => cell.show(label, String(now), next ? String(next) : ''));
  }

  /** Lists the skills of a class. Skills that are not among the `known` ones are marked as new. */
  private showSkills(
    list: List<ClassSkill>,
    skills: readonly SkillShown[],
    classId: number,
    known: readonly SkillShown[] = skills,
  ): void {
    showLarge(list, skills.length);
    fillList(list, skills, (cell, skill) => {
      cell.call(skill.name ?? skill.sename ?? '', !known.includes(skill));
      cell.image_skill.skin = skill.imgid
        ? loadSkillIcon(String(skill.imgid))
        : loadPassiveSkillIcon(String(skill.img));
      cell.image_skilltype.skin = badgePicture(skill.imgid ? 'skill_type01' : 'skill_type03');
      cell.image_skill.onClick(null, () => this._controller.seeSkillDetail(skill, classId));
    });
  }

  private showCosts(list: List<CostCell>, costs: readonly AdvanceCost[]): void {
    const quality = Number(GameDataManager.getActorsData(this.hero._actorId)?.quality ?? 0);
    fillList(list, costs, (cell, { type, id, hasCount = 0, count, image = '' }) => {
      const isSoul = type === 'soul';
      cell.frame.quality = quality;
      cell.frame.picture.skin = isSoul ? this.hero.FaceName() : image;
      cell.image_heroFragment.visible = isSoul;
      cell.image_heroFragment.skin = isSoul ? loadSystem(`icon_hero_debris0${this.hero.getQuality()}`) : '';
      cell.Text_number_fragment.text = `${hasCount}/${count}`;
      cell.Text_number_fragment.set({ color: hasCount < count ? '#a9322a' : '#3f7d5b' });
      // A tap shows where the player can get the item.
      cell.frame.onClick(null, () => openDetails({ itemID: isSoul ? this.hero._actorId : Number(id), type }));
    });
  }

  // ---------------------------------------------------------------- reset

  private showResetTips(): void {
    playChoice();
    if (this.hero._actorId === LEADER) {
      toast(text(31, '没有职业可以升'));
      return;
    }
    const byToken = ownsToken(formulaIds.classResetToken);
    const price = byToken ? 1 : this.data._resetCost;
    const currency = byToken ? text(34, '职业重置令') : text(35, '元宝');
    this.confirm.ask(text(33, '是否花费') + price + currency + text(36, '重置职业'), () =>
      this._controller.resetClass(price, byToken ? 1 : 0),
    );
  }
  closeResetTips(): void {
    this.confirm.dismiss();
  }
}
