/** The player's side: his heroes and everything that they own. */
import { withParts } from '../../engine/base/withParts';
import type { Point } from '../../engine/display/NodePlace';
import { exposeAll } from '../../engine/expr';
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import type { BagEquipEntry, EquipStats, ItemRow } from '../../state/rows';
import { Game_Item } from '../actions/Game_Item';
import { battle } from '../battle';
import type { Game_Actor } from '../heroes/Game_Actor';
import { Game_Unit } from '../units/Game_Unit';
import { PartyAbilities } from './PartyAbilities';
import { PartyGear } from './PartyGear';
import { type HouseDeed, PartyGoods } from './PartyGoods';
import { type ChangedHero, PartyMembers } from './PartyMembers';
import { PartyPlaces } from './PartyPlaces';
import { PartySteps } from './PartySteps';

export class Game_Party extends withParts(
  Game_Unit,
  PartyMembers,
  PartyGoods,
  PartyGear,
  PartyAbilities,
  PartySteps,
  PartyPlaces,
) {
  /** Numbers of items by id. They can be negative after a loss. */
  _items: number[] = [];
  /** Table rows of the owned items, in the order in which they were obtained. */
  _itemsList = new Map<number, ItemRow>();
  _houseItems: HouseDeed[] = [];
  _lastItem = new Game_Item();
  _weapons: BagEquipEntry[] = [];
  _armors: BagEquipEntry[] = [];
  /** Attributes of each piece of equipment, by its entry. */
  _weaponsList = new Map<BagEquipEntry, EquipStats>();
  _armorsList = new Map<BagEquipEntry, EquipStats>();

  /** Ids of the player's heroes. */
  _actors: number[] = [];
  /** Guests in a story's battle and, below, the ids of those whom the player does not own. */
  _tempactor: Game_Actor[] = [];
  _actorNotInParty: number[] = [];
  /** Heroes that a story has changed for its battle, with their original state. */
  _changedHeroes: ChangedHero[] = [];
  _battleMembers: Game_Actor[] = [];
  /** Levels before a story's battle, by hero id. */
  _bkdata: Record<number, number> = {};

  _steps = 0;
  /** Points of the battle grid, by column and row. */
  _actorCoordinates: Point[][] = [];
  _enemyCoordinates: Point[][] = [];

  constructor() {
    super();
    this.getActorCoor();
  }

  override allMembers(): Game_Actor[] {
    return [...this.allMember(), ...this._tempactor];
  }
  override members(): Game_Actor[] {
    return this.inBattle() ? this.battleMembers() : this.allMembers();
  }
  override fighters(): Game_Actor[] {
    return this.battleMembers();
  }
  /**
   * Selects the fighters, in the order of the party, not of their cells. If a story has brought guests, only they
   * fight.
   */
  override setBattleMembers(): void {
    const ids = battle().heroFormation().flat();
    const hasGuests = !!ObjectManager.$gameMap?.getIsTempFormation();
    const heroes = hasGuests ? this._tempactor : this.allMembers().filter((hero) => !hero.isFarmer());
    this._battleMembers = heroes.flatMap((hero) => ids.filter((id) => id === hero.actorId()).map(() => hero));
  }
  override getAllMembersAddition(paramId: number): number {
    return this.battleMembers().reduce((sum, hero) => sum + hero.allMembersTraitAddition(paramId), 0);
  }
  /** True if all fighters have fallen. Outside of battle, an empty party does not count as defeated. */
  override isAllDead(): boolean {
    return super.isAllDead() && (this.inBattle() || !this.isEmpty());
  }
}

exposeAll(Game_Party);

declare module '../../services' {
  interface Services {
    Game_Party: typeof Game_Party;
  }
}
services.Game_Party = Game_Party;
