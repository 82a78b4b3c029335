/**
 * Opens the formation screen in two ways: for the player's own line-up, which the server keeps, and for a single battle
 * or a garrison, whose line-up goes to the caller.
 */

import { toast } from '../../app/popups/toast';
import { showScreen } from '../../app/screens/openScreens';
import { playClose } from '../../app/sound/playChoice';
import { emptyLayout, FormationsData } from '../../battle/formation/FormationsData';
import { letGoAfterPage } from '../../map/holdEvent';
import { trackCoins } from '../../net/analytics/trackCoins';
import { setMoney } from '../../net/bookPurse';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { keepShares } from '../../party/player/keepShares';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER, USUAL_FORMATION } from '../../state/ids';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { BondRecord } from '../../state/rows';
import { LONGEST_NAME } from '../../state/sharedRules';
import { FilterFormationLayer } from './FilterFormationLayer';
import { type Confirmed, FormationLayer, type FormationOwner, type Grid } from './FormationLayer';

const UNLOCK_REASON = '解锁阵型';
/** Values by which the sort menu orders heroes. The first entry stands for the usual order of heroes. */
const SORTED_BY = [null, 'mhp', 'mmp', 'atk', 'def', 'ints', 'intsdef', 'burst', 'fortune'] as const;

const text = (index: number, usual: string) => Functions.getMultilingualString(37, index, usual);
const heroesIn = (grid: Grid): Game_Actor[] =>
  grid
    .flat()
    .flatMap((id) => (id && GameDataManager.getActorsData(id) && ObjectManager.$gameParty.getActorById(id)) || []);

type Picked = (formation: Grid, type: number) => void;

export class FormationController implements FormationOwner {
  static readonly getInstance = perLogin(() => new FormationController());
  private _formationLayer: FormationLayer | null = null;

  isVisible(): boolean {
    return !!this._formationLayer?.isVisible();
  }

  // -------------------------------------------------------------- the player's own line-up

  showFormationLayer(): void {
    FormationsData.setAllowEmpty(false);
    // A closed choice of guards for a farm must not keep the leader out of the player's own line-up.
    if (!FormationsData.isTmp()) FormationsData.forgetFarm();
    if (!this._formationLayer) {
      const heroes = GameDataManager.isManZuRuQin
        ? [...GameDataManager.manZuRuQinActors]
        : ObjectManager.$gameParty.spareMembers();
      this.createLayer(heroes, (...chosen) => void this.formationLayerCallBack(...chosen));
    }
    // An open screen first takes its heroes off the field.
    this._formationLayer?.clearFormationView();
    this.setDefaultForamtion();
    this.present();
  }

  private createLayer(heroes: Game_Actor[], confirmed: Confirmed): FormationLayer {
    const layer = new FormationLayer(this, heroes, confirmed);
    this._formationLayer = layer;
    layer.filter = new FilterFormationLayer(
      layer.getNode(),
      (members, type) => this.setFilterType(members, type),
      heroes,
    );
    return layer;
  }
  private present(): void {
    const layer = this._formationLayer!;
    layer.setTeamFormationData(FormationsData.sortFormations());
    layer.setTeamEvent({
      unlock: (id) => void this.unlockFormation(id),
      save: (...team) => void this.saveFormation(...team),
      use: (...team) => this.useFormation(...team),
      rename: (...team) => void this.changeName(...team),
    });
    showScreen(layer, () => this.removeFormationLayer());
    layer.showFormationView();
  }
  setDefaultForamtion(): void {
    const { formation, formationType, formationID, formationName } = FormationsData.getCurrentFormation();
    this._formationLayer?.setFormationData(formation, formationType, formationID, formationName);
  }

  async formationLayerCallBack(formation: Grid, type: number, id: number, name: string): Promise<void> {
    const before = FormationsData.getCurrentFormation().formation;
    const reply = await services.HttpManager.uploaduserformation(id, formation, type, name);
    if (reply.state !== 0) return toast(reply.data);
    this.clearOldFormationActorsBuff(before);
    FormationsData.setFormation(formation, type, id, name);
    this.removeFormationLayer();
    this.lineUp(null);
    ObjectManager.$gamePlayer.refresh();
  }
  /** Puts heroes in line: for one battle by their ids in the cells, or, with null, as in the player's own line-up. */
  private lineUp(formation: Grid | null): void {
    keepShares(() => {
      services.BattleManager.setHeroFormation(formation);
      ObjectManager.$gameParty.setBattleMembers();
    });
  }

  // -------------------------------------------------------------- a line-up for one occasion

  showTempFormation(
    farmType: number,
    callback: Picked,
    useDefault: boolean,
    allowEmpty = false,
    leftOut: readonly number[] | null = null,
  ): void {
    FormationsData.setFarmType(farmType);
    if (this._formationLayer) return;
    const offered = this.candidates(farmType, leftOut);
    const free = offered.map(({ _actorId }) => _actorId);
    const layer = this.createLayer(offered, (formation, type) => {
      FormationsData.setTmpFormation(type, formation, farmType);
      this.lineUp(formation);
      this.removeFormationLayer();
      FormationsData.setTmp(true);
      callback(formation, type);
    });
    if (useDefault) {
      const { formation, formationType, formationID, formationName } = FormationsData.getCurrentFormation();
      const team = formation.map((line) => line.map((id) => (free.includes(id) ? id : 0)));
      layer.setFormationData(team, formationType, formationID, formationName);
    } else {
      const name = FormationsData.getTempFormationData(USUAL_FORMATION)?.formationName ?? '';
      layer.setFormationData(emptyLayout(), USUAL_FORMATION, 0, name);
    }
    FormationsData.setAllowEmpty(allowEmpty);
    this.present();
  }

  private candidates(farmType: number, leftOut: readonly number[] | null): Game_Actor[] {
    if (leftOut) {
      return ObjectManager.$gameParty
        .allMembers()
        .filter(({ _actorId }) => _actorId !== LEADER && !leftOut.includes(_actorId));
    }
    const fallen = this.fallen();
    return ObjectManager.$gameParty
      .spareMembers()
      .filter(({ _actorId }) => !fallen?.includes(_actorId) && (!farmType || _actorId !== LEADER));
  }
  /** Heroes who have already fought the world boss; null when the line-up is not for him. */
  private fallen(): readonly number[] | null {
    const boss = services.PveController.getInstance();
    return boss.getIsPVEBattle() ? boss.getFallenActors() : null;
  }

  removeFormationLayer(): void {
    if (this._formationLayer) {
      playClose();
      this.clearOldFormationActorsBuff(this._formationLayer.copyOfGrid());
      this._formationLayer.destroy();
      this._formationLayer = null;
    }
    const boss = services.PveController.getInstance();
    if (boss.getIsPVEBattle()) boss.setIsPVEBattle(false);
    letGoAfterPage();
    const { formation, formationType } = FormationsData.getCurrentFormation();
    this.setNewFormationActorsBuff(formation, formationType);
    services.PlayerInfoController?.getInstance().setRefreshCe();
  }

  // -------------------------------------------------------------- bonuses of a formation

  clearOldFormationActorsBuff(formation: Grid): void {
    for (const hero of heroesIn(formation)) {
      hero.resetFormationBuff();
      hero.getActorCE(true);
    }
  }
  setNewFormationActorsBuff(formation: Grid, type: number): void {
    const row = GameDataManager.$gameFormations.find((candidate) => candidate?.formationId === type);
    for (const hero of heroesIn(formation)) {
      if (Functions.isRPG()) hero.addFormationBuff(row?.buff?.[0]);
      hero.getActorCE(true);
    }
  }

  // -------------------------------------------------------------- saved teams

  async unlockFormation(id: number): Promise<void> {
    const player = GameDataManager.$playerInfo!;
    // The reply's totals are booked before this code sees them.
    const before = { gold: player.gold, yuanbao: player.yuanbao };
    const reply = await services.HttpManager.buyformation(id);
    if (reply.state !== 0) return toast(reply.data);
    // The reply tells only the currency that was paid with. The other one may have changed meanwhile.
    const { formationData, gold = player.gold, yuanbao = player.yuanbao } = reply.data;
    FormationsData.addFormation(formationData);
    trackCoins('铜币', before.gold, gold, UNLOCK_REASON);
    trackCoins('元宝', before.yuanbao, yuanbao, UNLOCK_REASON);
    setMoney({ gold, yuanbao });
    this._formationLayer?.unlockTeamFormation(formationData);
    toast(text(1, '解锁阵型成功'));
  }

  async saveFormation(index: number, formation: Grid, type: number, id: number, name: string): Promise<boolean> {
    const reply = await services.HttpManager.uploaduserformation(id, formation, type, name);
    if (reply.state !== 0) {
      toast(reply.data);
      return false;
    }
    FormationsData.updateFormation(id, formation, type, name);
    this._formationLayer?.updateTeamFormationData(index, id, formation, type, name);
    return true;
  }

  async changeName(index: number, formation: Grid, type: number, id: number, name: string): Promise<void> {
    if (name.length > LONGEST_NAME) return toast(text(2, '名字太长了!'));
    if (!name) return toast(text(3, '不能没有名字!'));
    if (await this.saveFormation(index, formation, type, id, name)) toast(text(4, '成功修改名字'));
  }

  /** Puts a saved team on the field, without heroes whom the screen doesn't offer: the server would refuse them. */
  useFormation(formation: Grid, type: number, _id: number, name: string): void {
    const layer = this._formationLayer;
    if (!layer) return;
    layer.clearFormationView();
    layer.setFormationData(
      formation.map((line) => line.map((id) => (layer.offers(id) ? id : 0))),
      type,
      0,
      name,
    );
    layer.showFormationView();
    layer.setTeamLayerVisible(false);
  }

  // -------------------------------------------------------------- heroes and bonds

  sortMembers(members: Game_Actor[], type: number): Game_Actor[] {
    const statistic = SORTED_BY[type];
    if (type === 0) Functions.sortActorData(members);
    else if (statistic) members.sort((a, b) => b[statistic] - a[statistic]);
    return members;
  }
  setFilterType(members: Game_Actor[], type: number): void {
    this._formationLayer?.setFilterData(this.sortMembers(members, type), type);
  }

  async getAllActorFetters(callback: (active: BondRecord[]) => void): Promise<void> {
    const reply = await services.HttpManager.getskilldata(GameDataManager.$playerInfo!.uid);
    callback(reply.state === 0 ? reply.data : []);
  }
}

declare module '../../services' {
  interface Services {
    FormationController: typeof FormationController;
  }
}
services.FormationController = FormationController;
