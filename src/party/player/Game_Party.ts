/** The player's side: what single heroes do for all of them, the steps on the map, and the points where both sides stand. */
import { exposeAll } from '../../engine/expr';
import { stageSize } from '../../engine/stageSize';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { PartyMembers } from './PartyMembers';

interface Point {
  x: number;
  y: number;
}

/** Measures of the battle grids on a stage of this width; a wider stage enlarges them. */
const DESIGN = 960;
const GRID = 320;
const GAP = 10;
/** Each row stands so much further out than the one above. */
const SLANT = 30;
const CELLS = [0, 1, 2];

/** The leader and the followers behind him on the map. */
const MOST_MEMBERS = 11;

const PREEMPTIVE = { faster: 0.05, slower: 0.03, raised: 4 };
const SURPRISE = { faster: 0.03, slower: 0.05 };

export class Game_Party extends PartyMembers {
  static readonly ABILITY_ENCOUNTER_HALF = 0;
  static readonly ABILITY_ENCOUNTER_NONE = 1;
  static readonly ABILITY_CANCEL_SURPRISE = 2;
  static readonly ABILITY_RAISE_PREEMPTIVE = 3;
  static readonly ABILITY_GOLD_DOUBLE = 4;
  static readonly ABILITY_DROP_ITEM_DOUBLE = 5;

  _steps = 0;
  /** By column and row. */
  _actorCoordinates: Point[][] = [];
  _enemyCoordinates: Point[][] = [];

  constructor() {
    super();
    this.getActorCoor();
  }

  maxBattleMembers(): number {
    return MOST_MEMBERS;
  }

  // ---------------------------------------------------------------- abilities

  partyAbility(abilityId: number): boolean {
    return this.battleMembers().some((hero) => hero.partyAbility(abilityId));
  }
  hasEncounterHalf(): boolean {
    return this.partyAbility(Game_Party.ABILITY_ENCOUNTER_HALF);
  }
  hasEncounterNone(): boolean {
    return this.partyAbility(Game_Party.ABILITY_ENCOUNTER_NONE);
  }
  hasCancelSurprise(): boolean {
    return this.partyAbility(Game_Party.ABILITY_CANCEL_SURPRISE);
  }
  hasRaisePreemptive(): boolean {
    return this.partyAbility(Game_Party.ABILITY_RAISE_PREEMPTIVE);
  }
  hasGoldDouble(): boolean {
    return this.partyAbility(Game_Party.ABILITY_GOLD_DOUBLE);
  }
  hasDropItemDouble(): boolean {
    return this.partyAbility(Game_Party.ABILITY_DROP_ITEM_DOUBLE);
  }
  /** Factor of the steps between encounters; null for the usual ones. */
  partyEncounterTrait(): number | null {
    return (
      this.battleMembers()
        .map((hero) => hero.EncounterTrait())
        .find(Boolean) ?? null
    );
  }

  private isFasterThan(troopAgi: number): boolean {
    return this.agility(true) >= troopAgi;
  }
  /** Chance to strike first. */
  ratePreemptive(troopAgi: number): number {
    const rate = this.isFasterThan(troopAgi) ? PREEMPTIVE.faster : PREEMPTIVE.slower;
    return this.hasRaisePreemptive() ? rate * PREEMPTIVE.raised : rate;
  }
  /** Chance to be struck first. */
  rateSurprise(troopAgi: number): number {
    if (this.hasCancelSurprise()) return 0;
    return this.isFasterThan(troopAgi) ? SURPRISE.faster : SURPRISE.slower;
  }

  // ---------------------------------------------------------------- steps of all members

  removeBattleStates(): void {
    for (const hero of this.members()) hero.removeBattleStates();
  }
  performVictory(): void {
    for (const hero of this.members()) hero.performVictory();
  }
  performEscape(): void {
    for (const hero of this.members()) hero.performEscape();
  }
  onPlayerWalk(): void {
    for (const hero of this.members()) hero.onPlayerWalk();
  }
  steps(): number {
    return this._steps;
  }
  increaseSteps(): void {
    this._steps += 1;
  }

  // ---------------------------------------------------------------- where battlers stand

  getActorCoor(): void {
    const { width, height } = stageSize;
    const scale = Math.max(width / DESIGN, 1);
    const cell = (GRID * scale) / CELLS.length;
    GameDataManager.ACTOR_SPRITE_WIDTH = GameDataManager.ACTOR_SPRITE_HEIGHT = Math.floor(cell);
    const grid = (left: number, slant: number): Point[][] =>
      CELLS.map((column) =>
        CELLS.map((row) => ({ x: left + column * cell + row * slant, y: height / 2 + (row - 1) * cell })),
      );
    this._actorCoordinates = grid(width / 2 - (GAP + GRID) * scale, -SLANT);
    this._enemyCoordinates = grid(width / 2 + GAP * scale, SLANT);
  }
  getactorCoordinates(): Point[][] {
    return this._actorCoordinates;
  }
  getenemyCoordinates(): Point[][] {
    return this._enemyCoordinates;
  }
}

exposeAll(Game_Party);

declare module '../../services' {
  interface Services {
    Game_Party: typeof Game_Party;
  }
}
services.Game_Party = Game_Party;
