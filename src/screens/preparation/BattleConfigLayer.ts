/** Lets the player choose who goes into a tactics battle, within the rules of its stage. */

import { toast } from '../../app/popups/toast';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { playChoice } from '../../app/sound/playChoice';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import type { PressEvent } from '../../engine/input/PressEvent';
import { experienceOf } from '../../party/heroes/heroText';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import type { GKInfoAttr } from '../../tactics/data/records';
import { SRPGApp } from '../../tactics/SRPGApp';
import { inListOrder } from '../hero/listOrder';
import { HeroInfoData } from '../hero/page/HeroInfoData';
import type { Hero, HeroMainData } from '../hero/roster/HeroMainData';
import type { BattleConfigController } from './BattleConfigController';
import { BattleConfigUI, type SortieCell } from './BattleConfigUI';
import { changeGear } from './changeGear';
import { SORTING } from './SortMenu';

const unitOf = (hero: Hero) => SRPGApp.history.actors[hero._actorId - 1];

function stepsOf(hero: Hero): number {
  const unit = unitOf(hero);
  return unit ? unit.GetGoodsAddSpeed() + unit.GetBaseSpeed() : 0;
}

const faceOf = (id: number) => {
  const unit = SRPGApp.history.actors[id - 1];
  return unit ? SRPGApp.getGameAssetsPath(`img/faces/${unit.face_id + 1}.png`) : '';
};

const pictureOf = (id: number) => SRPGApp.history.actors[id - 1]?.history_image_fight_id;

/** Values by which the heroes can be sorted, in the order of the menu. */
const VALUES: readonly ((hero: Hero) => number)[] = [
  (hero) => hero._level,
  (hero) => hero.mhp,
  (hero) => hero.mmp,
  (hero) => hero.atk,
  (hero) => hero.ints,
  (hero) => hero.def,
  (hero) => hero.burst,
  stepsOf,
];

export class BattleConfigLayer extends BaseLayer {
  private readonly ui = this.addChild(new BattleConfigUI());
  private readonly gear = new HeroInfoData();
  private _actorlistData: Hero[] = [];
  private _mustactorList: readonly number[] = [];
  private _mustNoActorList: readonly number[] = [];
  /** Ids of the chosen heroes, in the order in which they will stand. */
  fightHero: number[] = [];
  private fightPeopleNum = 0;
  /** Index of the hero in the details in the list. It stays the same when the list is sorted anew. */
  private actorSelectid = 0;
  private soltType = 0;

  constructor(private readonly _controller: BattleConfigController) {
    super();
    const { places, sorting, details, actorlist, fight, Button_closed } = this.ui;
    Button_closed.onClick(null, () => _controller.giveUp());
    fight.onClick(this, this.begin);
    for (const { plus } of places.places) plus.onClick(null, () => this.pick(this.others[0]!._actorId));
    sorting.Button_sequence.onClick(this, this.toggleMenu);
    sorting.options.forEach((option, key) => {
      option.onClick(this, this.chooseSorting, key);
    });
    details.attributeButton.onClick(this, this.showPage);
    details.slots.forEach((slot, index) => {
      slot.onClick(null, () => changeGear(this, index));
    });
    actorlist.renderHandler = (cell, index) => this.onRender(cell, index);
    actorlist.clickHandler = (index) => this.onSelect(index);
  }

  /** The hero in the details. */
  get shown(): Hero | undefined {
    return this._actorlistData[this.actorSelectid] ?? this._actorlistData[0];
  }

  reload(): void {
    this._controller.reload();
  }

  // -------------------------------------------------------------- the choice

  setItemsData({ _heroData }: HeroMainData): void {
    this._actorlistData = [..._heroData];
    this.sortType(this.soltType);
  }

  tellWar({ name, describe }: Pick<GKInfoAttr, 'name' | 'describe'>): void {
    const [aim, risk = ''] = describe.split('\n') as [string, string?];
    this.ui.places.tell(name, aim, risk);
  }
  setMustActor(limit: number, must: readonly number[], mustNot: readonly number[]): void {
    this.fightPeopleNum = limit;
    this._mustactorList = must;
    this._mustNoActorList = mustNot;
    this.fightHero = [...must];
    this.updateshowPeopleText();
  }
  /** Adds the first heroes in the list, as it is sorted. */
  addBest(): void {
    this.add(this.others.map(({ _actorId }) => _actorId));
  }
  /** Adds those of the heroes who can go, as long as places are free. */
  add(heroes: readonly number[]): void {
    const free = heroes.filter((id) => this.others.some(({ _actorId }) => _actorId === id));
    this.fightHero.push(...free.slice(0, Math.max(0, this.fightPeopleNum - this.fightHero.length)));
    this.updateshowPeopleText();
  }
  updateshowPeopleText(): void {
    const { fightHero, fightPeopleNum } = this;
    this.ui.showPeopleText.text = `${fightHero.length}/${fightPeopleNum}`;
    this.ui.places.show(fightHero.map(pictureOf), fightPeopleNum, this.others.length);
    this.ui.actorlist.refresh();
  }

  /** Heroes who could still be chosen, in the order of the list. */
  private get others(): Hero[] {
    return this._actorlistData.filter(
      ({ _actorId: id }) => !this.fightHero.includes(id) && !this._mustNoActorList.includes(id),
    );
  }

  private pick(id: number): void {
    playChoice();
    if (this._mustNoActorList.includes(id)) toast('此武将不允许出战！');
    else if (this._mustactorList.includes(id)) toast('此武将为本关必出战武将！');
    else if (this.fightHero.includes(id)) this.fightHero = this.fightHero.filter((picked) => picked !== id);
    else if (this.fightHero.length < this.fightPeopleNum) this.fightHero.push(id);
    else toast('出战武将数量已达到最大数目！');
    // A tap switches the box by itself, so it has to be drawn again even after a refusal.
    this.updateshowPeopleText();
  }

  private begin(): void {
    playChoice();
    if (!this.fightHero.length) toast('请选择出战武将！');
    else this._controller.begin(this.fightHero);
  }

  // -------------------------------------------------------------- the list

  sortType(key: number): void {
    const value = VALUES[key]!;
    this.soltType = key;
    this._actorlistData.sort((a, b) => value(b) - value(a));
    this.ui.actorlist.array = this._actorlistData;
    this.updateActorInfo(this.shown);
  }
  private toggleMenu(): void {
    const { sorting } = this.ui;
    playChoice();
    sorting.isOpen = !sorting.isOpen;
    sorting.options.forEach((option, key) => {
      option.selected = key === this.soltType;
    });
  }
  private chooseSorting(key: number): void {
    this.toggleMenu();
    this.sortType(key);
    this.ui.sorting.Text_all.text = SORTING[key]!;
  }

  private onRender(cell: SortieCell, index: number): void {
    const hero = this._actorlistData[index]!;
    cell.words.text = hero.name;
    cell.Text_lv.text = `LV.${hero._level}`;
    cell.image_bg_checked.visible = hero === this.shown;
    cell.image_bg_going.visible = this.fightHero.includes(hero._actorId);
    cell.hero.show(unitOf(hero)?.history_image_fight_id);
    cell.CheckBox_selected.selected = this.fightHero.includes(hero._actorId);
    cell.CheckBox_selected.onClick(null, (event: PressEvent) => {
      event.stopPropagation();
      this.pick(hero._actorId);
    });
  }
  private onSelect(index: number): void {
    playChoice();
    this.actorSelectid = index;
    this.updateActorInfo(this.shown);
    this.ui.actorlist.clearSelection();
    this.ui.actorlist.refresh();
  }

  // -------------------------------------------------------------- details of a hero

  updateActorInfo(hero: Hero | undefined): void {
    const { details } = this.ui;
    details.visible = !!hero;
    if (!hero) return;
    const { words, share } = experienceOf(hero);
    const grade = hero.getGradeLV();
    details.Image_equipIcon.skin = faceOf(hero._actorId);
    details.exp.value = share;
    details.exp.title.text = words;
    const texts = {
      Text_name_1: SRPGApp.trData.actors[hero._actorId - 1]?.actor_name ?? hero.name,
      Text_attr: hero._level,
      job: UtilsFunction.getArmType(hero._classId) ?? '',
      grade: grade ? `+${grade}` : '0',
      Text_HP: hero.mhp,
      Text_MP: hero.mmp,
      Text_attack: hero.atk,
      Text_def: hero.def,
      Text_spirit: hero.ints,
      Text_agile: hero.burst,
      Text_Crit: hero.fortune,
      Text_speed: stepsOf(hero),
    } as const;
    for (const name of Object.keys(texts) as (keyof typeof texts)[]) details[name].text = String(texts[name]);
    details.slots.forEach((slot, index) => {
      const level = this.gear.getHeroEquipLevel(hero, index);
      slot.picture.skin = this.gear.getHeroEquipImage(hero, index);
      slot.quality = this.gear.getEquipData(hero, index)?.quality ?? 0;
      Functions.setQualitySKbyQuality(slot, slot.quality);
      slot.count.text = level > 1 ? `+${level - 1}` : '';
    });
  }

  /** Opens the page of the shown hero, from which the player can turn to the others. */
  private showPage(): void {
    const hero = this.shown;
    if (!hero) return;
    const page = services.HeroInfoController.getInstance();
    this._controller.forgetGear();
    page.setLeftHeroData(inListOrder(this._actorlistData));
    page.showActorInfo(hero, false, false, false);
    page.setCallBack(() => this.reload());
  }
}
