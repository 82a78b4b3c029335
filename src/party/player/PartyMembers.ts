/** The player's heroes, those of them who fight, and guests that a story adds for one battle. */
import { TextManager } from '../../app/windows/TextManager';
import { DataController } from '../../state/DataController';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { HeroRecord } from '../../state/rows';
import type { Game_Battler } from '../battlers/Game_Battler';
import type { Game_Actor } from '../heroes/Game_Actor';
import type { Game_Party } from './Game_Party';

/** Maximum number of heroes on the map: the leader and his followers. */
const MOST_MEMBERS = 11;

export interface ChangedHero {
  hero: Game_Actor;
  before: Pick<Game_Actor, '_level' | '_equips'>;
  lent: Game_Actor['_equips'];
}

const isKnown = (id: number) => !!GameDataManager.getActorsData(id);

export const PartyMembers = {
  // ---------------------------------------------------------------- members

  allMember(): Game_Actor[] {
    return this._actors.flatMap((id) => this.getActorById(id) ?? []);
  },
  battleMembers(): Game_Actor[] {
    return this._battleMembers;
  },
  maxBattleMembers(): number {
    return MOST_MEMBERS;
  },
  size(): number {
    return this.members().length;
  },
  isEmpty(): boolean {
    return this.size() === 0;
  },
  getActorById(actorId: number): Game_Actor | null {
    return DataController.getActor(actorId);
  },
  actorByID(actorId: number): Game_Actor | undefined {
    return this.members().find((hero) => hero.actorId() === actorId);
  },
  containActor(actorId: number): boolean {
    return this._actors.includes(actorId);
  },
  /** The player's own hero. */
  boss(): Game_Actor | undefined {
    return this.allMembers().find((hero) => hero.actorId() === LEADER);
  },
  leader(): Game_Actor | undefined {
    return this.battleMembers()[0];
  },
  name(): string {
    const leader = this.leader()?.name ?? '';
    return this.battleMembers().length > 1 ? TextManager.partyName.replace('%1', leader) : leader;
  },
  /** The highest level of all heroes; -Infinity if there are none. */
  highestLevel(): number {
    return Math.max(...this.members().map(({ level }) => level));
  },
  /** Heroes who are neither on a farm nor in training. */
  spareMembers(): Game_Actor[] {
    const trained: number[] = GameDataManager.$gameTrainData?.getAllOccupiedActorId() ?? [];
    return this.allMembers().filter((hero) => !hero.isFarmer() && !trained.includes(hero.actorId()));
  },
  isNormalMember(actorId: number): boolean {
    return this.spareMembers().some((hero) => hero.actorId() === actorId);
  },
  farmerMembers(): Game_Actor[] {
    return this.allMembers().filter((hero) => hero.isFarmer());
  },

  addActor(actorId: number, classId = 0): void {
    if (this.containActor(actorId) || !isKnown(actorId)) return;
    DataController.getActor(actorId, classId);
    this._actors.push(actorId);
    this.setBattleMembers();
    ObjectManager.$gamePlayer.refresh();
    ObjectManager.$gameMap.requestRefresh();
  },
  addActorsFromServer(records: readonly Pick<HeroRecord, 'actorID' | 'classID'>[]): void {
    for (const { actorID, classID } of records) this.addActor(actorID, classID);
  },
  restoreActorsFormServer(records: readonly Pick<HeroRecord, 'actorID' | 'classID'>[]): void {
    this._actors = [];
    this.addActorsFromServer(records);
  },
  setupStartingMembers(): void {
    this._actors = GameDataManager.$dataSystem.partyMembers.filter(isKnown);
  },

  setFarmerWithActorid(actorId: number, farmType: number): void {
    this.allMembers()
      .find((hero) => hero.actorId() === actorId)
      ?.setFarmer(farmType);
  },
  revokeFarmerWithActorid(actorId: number): void {
    this.farmerMembers()
      .find((hero) => hero.actorId() === actorId)
      ?.revokeFarmer();
  },
  /** Sets a hero's new class and the pictures for it. */
  setBattlerNameWithActorid(actorId: number, classId: number): void {
    const hero = this.allMembers().find((member) => member.actorId() === actorId);
    hero?.setClassId(classId);
    hero?.initImages();
  },

  // ---------------------------------------------------------------- guests of a story's battle

  addTempActors(actorId: number, hero: Game_Actor): void {
    if (!this.containActor(actorId)) this._actorNotInParty.push(actorId);
    this._tempactor.push(hero);
  },
  allTempMembers(): Game_Actor[] {
    return this._tempactor;
  },
  /** Remembers a hero that a story has changed. `before` contains his original level and equipment. */
  addChangedHero(hero: Game_Actor, before: ChangedHero['before']): void {
    this._changedHeroes.push({ hero, before, lent: hero._equips });
  },
  clearTempActors(): void {
    // If the server has sent new data for a hero since, his own values are already restored.
    for (const { hero, before, lent } of this._changedHeroes.reverse()) {
      if (hero._equips !== lent) continue;
      Object.assign(hero, before);
      hero.initSkills();
      hero.recoverAll();
    }
    this._changedHeroes = [];
    this._tempactor = [];
    // A guest who has joined the player in the meantime stays.
    for (const actorId of this._actorNotInParty)
      if (!this.containActor(actorId)) ObjectManager.$gameActors.delActors(actorId);
    this._actorNotInParty = [];
  },
  addBackUpActorLevel(actorId: number, level: number): void {
    this._bkdata[actorId] = level;
  },

  // ---------------------------------------------------------------- use of items

  canUse(item: unknown): boolean {
    return this.members().some((hero: Game_Battler) => hero.canUse(item));
  },
} satisfies ThisType<Game_Party>;
