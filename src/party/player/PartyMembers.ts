/** Which heroes the player owns, which of them fight, and whom a story brings along for one battle. */
import { TextManager } from '../../app/windows/TextManager';
import { service, services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { FormationTypeRow, HeroRecord } from '../../state/rows';
import { battle } from '../battle';
import type { Game_Battler } from '../battlers/Game_Battler';
import type { Game_Actor } from '../heroes/Game_Actor';
import { PartyGear } from './PartyGear';

const LEADER = 1;

const isKnown = (id: number) => !!GameDataManager.getActorsData(id);

export abstract class PartyMembers extends PartyGear {
  _tempactor: Game_Actor[] = [];
  /** Ids of those whom the player does not own. */
  _actorNotInParty: number[] = [];
  _battleMembers: Game_Actor[] = [];
  /** Levels from before a story's battle, by hero. */
  _bkdata: Record<number, number> = {};

  // ---------------------------------------------------------------- members

  allMember(): Game_Actor[] {
    return this._actors.flatMap((id) => this.getActorById(id) ?? []);
  }
  override allMembers(): Game_Actor[] {
    return [...this.allMember(), ...this._tempactor];
  }
  override members(): Game_Actor[] {
    return this.inBattle() ? this.battleMembers() : this.allMembers();
  }
  battleMembers(): Game_Actor[] {
    return this._battleMembers;
  }
  override fighters(): Game_Actor[] {
    return this.battleMembers();
  }
  size(): number {
    return this.members().length;
  }
  isEmpty(): boolean {
    return this.size() === 0;
  }
  getActorById(actorId: number): Game_Actor | null {
    return services.DataController.getActor(actorId);
  }
  actorByID(actorId: number): Game_Actor | undefined {
    return this.members().find((hero) => hero.actorId() === actorId);
  }
  containActor(actorId: number): boolean {
    return this._actors.includes(actorId);
  }
  /** The player's own hero. */
  boss(): Game_Actor | undefined {
    return this.allMembers().find((hero) => hero.actorId() === LEADER);
  }
  leader(): Game_Actor | undefined {
    return this.battleMembers()[0];
  }
  name(): string {
    const leader = this.leader()?.name ?? '';
    return this.battleMembers().length > 1 ? TextManager.partyName.replace('%1', leader) : leader;
  }
  /** Below every level when there is nobody. */
  highestLevel(): number {
    return Math.max(...this.members().map(({ level }) => level));
  }
  /** Neither on a farm nor in training. */
  spareMembers(): Game_Actor[] {
    const trained: number[] = GameDataManager.$gameTrainData?.getAllOccupiedActorId() ?? [];
    return this.allMembers().filter((hero) => !hero.isFarmer() && !trained.includes(hero.actorId()));
  }
  isNormalMember(actorId: number): boolean {
    return this.spareMembers().some((hero) => hero.actorId() === actorId);
  }
  farmerMembers(): Game_Actor[] {
    return this.allMembers().filter((hero) => hero.isFarmer());
  }

  addActor(actorId: number, classId = 0): void {
    if (this.containActor(actorId) || !isKnown(actorId)) return;
    services.DataController.getActor(actorId, classId);
    this._actors.push(actorId);
    this.setBattleMembers();
    ObjectManager.$gamePlayer.refresh();
    ObjectManager.$gameMap.requestRefresh();
  }
  addActorsFromServer(records: readonly Pick<HeroRecord, 'actorID' | 'classID'>[]): void {
    for (const { actorID, classID } of records) this.addActor(actorID, classID);
  }
  restoreActorsFormServer(records: readonly Pick<HeroRecord, 'actorID' | 'classID'>[]): void {
    this._actors = [];
    this.addActorsFromServer(records);
  }
  setupStartingMembers(): void {
    this._actors = GameDataManager.$dataSystem.partyMembers.filter(isKnown);
  }

  setFarmerWithActorid(actorId: number, farmType: number): void {
    this.allMembers()
      .find((hero) => hero.actorId() === actorId)
      ?.setFarmer(farmType);
  }
  revokeFarmerWithActorid(actorId: number): void {
    this.farmerMembers()
      .find((hero) => hero.actorId() === actorId)
      ?.revokeFarmer();
  }
  /** After a change of class. */
  setBattlerNameWithActorid(actorId: number, classId: number): void {
    const hero = this.allMembers().find((member) => member.actorId() === actorId);
    hero?.setClassId(classId);
    hero?.initImages();
  }

  // ---------------------------------------------------------------- guests of a story's battle

  addTempActors(actorId: number, hero: Game_Actor): void {
    if (!this.containActor(actorId)) this._actorNotInParty.push(actorId);
    this._tempactor.push(hero);
  }
  allTempMembers(): Game_Actor[] {
    return this._tempactor;
  }
  clearTempActors(): void {
    this._tempactor = [];
    for (const actorId of this._actorNotInParty) ObjectManager.$gameActors.delActors(actorId);
    this._actorNotInParty = [];
  }
  addBackUpActorLevel(actorId: number, level: number): void {
    this._bkdata[actorId] = level;
  }

  // ---------------------------------------------------------------- the line-up

  /** In the order of the party, not of the cells. A story's guests fight alone. */
  override setBattleMembers(): void {
    const ids = battle().heroFormation().flat();
    const guests = !!ObjectManager.$gameMap?.getIsTempFormation();
    const heroes = guests ? this._tempactor : this.allMembers().filter((hero) => !hero.isFarmer());
    this._battleMembers = heroes.flatMap((hero) => ids.filter((id) => id === hero.actorId()).map(() => hero));
  }

  /** For the formation in which the heroes stand now. */
  updatePartyFormationBuff(): void {
    for (const hero of this.battleMembers()) hero.resetFormationBuff();
    const current = service('FormationsData')?.getCurrentFormation();
    for (const actorId of current?.formation.flat() ?? []) this.updateActorFormationBuff(actorId);
  }
  updateActorFormationBuff(actorId: number): void {
    if (!(actorId > 0)) return;
    const formations = service('FormationsData');
    const chosen = formations.isTmp();
    const type = chosen ? formations.getTmpFormationType() : formations.getCurrentFormation().formationType;
    const row: FormationTypeRow | undefined = GameDataManager.$gameFormations[type];
    if (!row && !chosen) console.log('阵型加成失败2');
    if (row && Functions.isRPG()) this.getActorById(actorId)?.addFormationBuff(row.buff[0]);
  }

  override getAllMembersAddition(paramId: number): number {
    return this.battleMembers().reduce((sum, hero) => sum + hero.allMembersTraitAddition(paramId), 0);
  }
  calcPartyCE(): void {
    for (const hero of this.battleMembers()) hero.getActorCE(true);
  }

  /** Nobody at all has not lost outside of battle. */
  override isAllDead(): boolean {
    return super.isAllDead() && (this.inBattle() || !this.isEmpty());
  }
  reviveBattleMembers(): void {
    for (const hero of this.allMembers()) if (hero.isDead()) hero.setHp(1);
  }
  restoreFullHp(): void {
    for (const hero of this.members()) hero.gainHp(hero.mhp);
  }
  restoreFullMp(): void {
    for (const hero of this.members()) hero.gainMp(hero.mmp);
  }
  canUse(item: unknown): boolean {
    return this.members().some((hero: Game_Battler) => hero.canUse(item));
  }
}
