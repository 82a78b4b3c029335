/** The screen on which heroes are put on the field: tap a hero, then a cell. The caller gets the result. */
import { toast } from '../../app/popups/toast';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { playChoice } from '../../app/sound/playChoice';
import { emptyLayout, FormationsData } from '../../battle/formation/FormationsData';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { USUAL_FORMATION } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { BondRecord, FormationRecord, UnlockRow } from '../../state/rows';
import type { FilterFormationLayer } from './FilterFormationLayer';
import type { FreeHero } from './FreeHero';
import { FettersPanel } from './teams/FettersPanel';
import { type TeamEvents, TeamsPanel } from './teams/TeamsPanel';
import { UI_BuZhenUI } from './UI_BuZhenUI';

export type Grid = number[][];
export type Confirmed = (formation: Grid, type: number, id: number, name: string) => void;

/** Operations of the controller that the screen calls. */
export interface FormationOwner {
  sortMembers(members: Game_Actor[], type: number): Game_Actor[];
  removeFormationLayer(): void;
  getAllActorFetters(callback: (active: BondRecord[]) => void): void;
}

const text = (index: number, usual: string) => Functions.getMultilingualString(74, index, usual);
const heroOf = (id: number): Game_Actor | null =>
  (id && GameDataManager.getActorsData(id) && ObjectManager.$gameParty.getActorById(id)) || null;

export class FormationLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_BuZhenUI());
  private readonly teams = new TeamsPanel(() => [this.copyOfGrid(), this._formationType]).at({
    name: 'Panel_CreatTeam',
  });
  private readonly fetters = new FettersPanel().at({ name: 'Panel_Relation' });
  /** The sort menu of the hero list. */
  filter: FilterFormationLayer | null = null;
  private _formationData = emptyLayout();
  private _formationType = 1;
  private _formationID = 0;
  private _formationName = '';
  private _formationActorData: Game_Actor[] = [];
  /** Index in the list of the hero who takes the next cell, -1 for none. It stays the same when the list is sorted. */
  private _selectedItem = -1;
  private _filterType = 0;

  constructor(
    private readonly _controller: FormationOwner,
    /** Heroes who can still be placed. The sort menu sorts this same array. */
    private readonly _actorDataArray: Game_Actor[],
    private readonly _callBack: Confirmed,
  ) {
    super();
    const { ui } = this;
    ui.Button_buzheng_close.onClick(this, this.hideScreen);
    ui.Button_arrow_left.onClick(this, this.previousFormation);
    ui.Button_arrow_right.onClick(this, this.nextFormation);
    ui.Button_Accept.onClick(this, this.TouchAcceptButton);
    ui.Button_buzheng_team.onClick(null, () => this.setTeamLayerVisible(true));
    ui.Button_Relation.onClick(this, this.updateFettersList);
    ui.Button_buzheng_team.visible = ui.Button_Relation.visible = !GameDataManager.isManZuRuQin;
    ui.cells.forEach(({ open, body }, index) => {
      for (const part of [open, body]) part.onClick(this, this.clickFormationCell, Math.floor(index / 3), index % 3);
    });
    ui.ListView_parent.renderHandler = (cell, index) => this.onRender(cell, index);
    ui.ListView_parent.clickHandler = (index) => this.onSelect(index);
    this.addChildren(this.teams, this.fetters);
  }

  getNode(): UI_BuZhenUI {
    return this.ui;
  }
  isVisible(): boolean {
    return this.visible;
  }
  hideScreen(): void {
    this._controller.removeFormationLayer();
  }
  /** Copy of the hero ids by cell, for the code that closes the screen. */
  copyOfGrid(): Grid {
    return this._formationData.map((line) => [...line]);
  }

  // -------------------------------------------------------------- the field

  setFormationData(formation: Grid, type: number, id: number, name: string): void {
    this._formationData = formation.map((line) => [...line]);
    this._formationType = type < 1 ? USUAL_FORMATION : type;
    this._formationID = id;
    this._formationName = name;
    this.initFormationView();
    this._controller.sortMembers(this._actorDataArray, this._filterType);
    for (const heroId of this._formationData.flat()) {
      if (heroId && GameDataManager.getActorsData(heroId)) this.takeFromList(heroId);
    }
  }
  private initFormationView(): void {
    const open = this.typeRow()?.formation.flat() ?? [];
    this.ui.cells.forEach((cell, index) => {
      cell.open.visible = !!open[index];
      cell.show(null);
    });
  }
  private typeRow() {
    return FormationsData.getTempFormationData(this._formationType);
  }

  showFormationView(): void {
    const row = this.typeRow();
    this.visible = true;
    this.ui.Text_title.text = row?.formationName ?? '';
    this.ui.Label_ZhenExplain.text = row?.description ?? '';
    this.updateFormationView();
  }
  private updateFormationView(): void {
    let power = 0;
    const buff = Functions.isRPG() ? this.typeRow()?.buff?.[0] : null;
    this.ui.cells.forEach((cell, index) => {
      const hero = heroOf(this._formationData[Math.floor(index / 3)]![index % 3]!);
      hero?.addFormationBuff(buff);
      if (hero) power += hero.getActorCE(true);
      cell.show(hero);
    });
    this.listHeroes(this._actorDataArray);
    this.ui.Label_zhanLi.text = text(2, '战力：') + power;
  }

  /** Sends all heroes on the field back to the list. */
  clearFormationView(): void {
    for (const heroId of this._formationData.flat()) this.putBack(heroId);
  }

  /** Tells whether a hero stands in the list of those who can be placed. */
  offers(heroId: number): boolean {
    return this._actorDataArray.some(({ _actorId }) => _actorId === heroId);
  }
  private takeFromList(heroId: number): void {
    const index = this._actorDataArray.findIndex((hero) => hero._actorId === heroId);
    if (index >= 0) this._formationActorData.push(...this._actorDataArray.splice(index, 1));
  }
  /** Sends a hero back to the list, and takes the formation's bonus from him. */
  private putBack(heroId: number): void {
    const hero = heroOf(heroId);
    hero?.resetFormationBuff();
    hero?.getActorCE(true);
    const index = this._formationActorData.findIndex(({ _actorId }) => _actorId === heroId);
    if (index >= 0) this._actorDataArray.push(...this._formationActorData.splice(index, 1));
  }

  clickFormationCell(row: number, column: number): void {
    playChoice();
    const line = this._formationData[row]!;
    const chosen = this._actorDataArray[this._selectedItem];
    this._selectedItem = -1;
    this.putBack(line[column]!);
    line[column] = 0;
    if (chosen) {
      line[column] = chosen._actorId;
      this.takeFromList(chosen._actorId);
    }
    this._controller.sortMembers(this._actorDataArray, this._filterType);
    this.updateFormationView();
  }

  // -------------------------------------------------------------- the list of heroes

  private listHeroes(heroes: readonly Game_Actor[]): void {
    this.ui.heroes.show(heroes);
    this.showWhereToStand();
  }
  private onRender(cell: FreeHero, index: number): void {
    cell.show(this._actorDataArray[index]!, index === this._selectedItem);
  }
  private onSelect(index: number): void {
    playChoice();
    this._selectedItem = index;
    this.ui.ListView_parent.refresh();
    this.showWhereToStand();
  }
  private showWhereToStand(): void {
    const isChosen = !!this._actorDataArray[this._selectedItem];
    for (const cell of this.ui.cells) cell.awaits = isChosen;
  }
  setFilterData(members: Game_Actor[], type: number): void {
    this._filterType = type;
    this.listHeroes(members);
  }

  // -------------------------------------------------------------- kinds of formations

  previousFormation(): void {
    this.changeType(this._formationType - 1);
  }
  nextFormation(): void {
    this.changeType(this._formationType + 1);
  }
  /** Shows another kind of formation. Its field is empty, and all heroes are back in the list. */
  private changeType(type: number): void {
    playChoice();
    const last = GameDataManager.$gameFormations.length - 1;
    const next = type < 1 ? last : type > last ? 1 : type;
    this.clearFormationView();
    this.setFormationData(emptyLayout(), next, this._formationID, this._formationName);
    this.showFormationView();
  }

  TouchAcceptButton(): void {
    if (!this._formationData.flat().some(Boolean) && !FormationsData.getAllowEmpty()) {
      toast(text(1, '阵型不能为空'));
      return;
    }
    playChoice();
    // The result is a copy: the field may change before the server has answered.
    this._callBack(this.copyOfGrid(), this._formationType, this._formationID, this._formationName);
  }

  // -------------------------------------------------------------- saved teams and bonds

  setTeamFormationData(rows: readonly UnlockRow[]): void {
    this.teams.setData(rows);
  }
  setTeamEvent(events: TeamEvents): void {
    this.teams.events = events;
  }
  updateTeamFormationData(_index: number, id: number, formation: Grid, type: number, name: string): void {
    this.teams.update(id, { formation, formationType: type, formationName: name });
  }
  unlockTeamFormation(record: FormationRecord): void {
    this.teams.unlock(record);
  }
  setTeamLayerVisible(isVisible: boolean): void {
    this.teams.visible = isVisible;
  }
  updateFettersList(): void {
    this._controller.getAllActorFetters((active) =>
      this.fetters.open(this._formationData.flat().filter(Boolean), active),
    );
  }
}
