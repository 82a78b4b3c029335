/** The enemies of a battle, from a troop of the tables or from another player's heroes, with their names and events. */

import { exposeAll } from '../../engine/expr';
import { service, services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type {
  ActorRow,
  BondRecord,
  EnemySide,
  EquipRow,
  HeroRecord,
  ItemRow,
  SpecialEffectRow,
  TroopPage,
  TroopRow,
} from '../../state/rows';
import { battle } from '../battle';
import { effectsOf } from '../battlers/BattlerBonds';
import { Game_Unit } from '../Game_Unit';
import { Game_Enemy } from './Game_Enemy';

const LETTERS = ['甲', '乙', '丙', '丁', '戊', '己', '庚', '辛', '壬', '癸'];

/** Filled from the last place to the first. */
const PLACES = [5, 4, 3, 2, 1] as const;

/** Whose events run where the enemies come from the server. */
const TROOP_OF_PLAYERS = 1;
const ONCE_A_TURN = 1;

/** Turns a, a + b, a + 2b ...; only turn a when b is 0. */
function isTurn(turn: number, a: number, b: number): boolean {
  return b === 0 ? turn === a : turn >= 1 && turn >= a && turn % b === a % b;
}

export class Game_Troop extends Game_Unit {
  readonly _interpreter = new (service('Game_Interpreter'))();
  _troopId = 0;
  /** Events that must not run again, by page. */
  _eventFlags: Record<number, boolean> = {};
  _enemies: Game_Enemy[] = [];
  _turnCount = 0;
  /** Letters given to enemies of each name. */
  _namesCount: Record<string, number> = {};
  troopFormationID = 0;

  isEventRunning(): boolean {
    return this._interpreter.isRunning();
  }
  updateInterpreter(): void {
    this._interpreter.update();
  }
  turnCount(): number {
    return this._turnCount;
  }
  override members(): Game_Enemy[] {
    return this._enemies;
  }
  override allMembers(): Game_Enemy[] {
    return this._enemies;
  }
  override fighters(): Game_Enemy[] {
    return this._enemies;
  }
  troop(): TroopRow | undefined {
    return GameDataManager.$dataTroops[this._troopId] ?? undefined;
  }

  clear(): void {
    this._interpreter.clear();
    this._troopId = 0;
    this._eventFlags = {};
    this._enemies = [];
    this._turnCount = 0;
    this._namesCount = {};
  }

  // ---------------------------------------------------------------- who it is made of

  setup(troopId: number): void {
    this.clear();
    this._troopId = troopId;
    const row = this.troop();
    for (const place of PLACES) {
      const enemyId = row?.[`enemyId${place}`];
      if (!row || !enemyId) continue;
      const enemy = new Game_Enemy(enemyId, 0, 0, row.qianghua[place - 1]);
      enemy.setTraits();
      enemy.setMapPosition(place - 1);
      this._enemies.push(enemy);
    }
    this.makeUniqueNames();
  }

  /** Heroes whom no enemy portrays stay away. */
  setupUseServerData(data: EnemySide, seidData?: readonly BondRecord[] | null): void {
    this.clear();
    this.troopFormationID = data.heroformationtype;
    const portrayed = data.enemies.flatMap((record) => {
      const hero = GameDataManager.getActorsData(record.actorID);
      if (!hero?.enemyId) return [];
      const enemy = new Game_Enemy(hero.enemyId, 0, 0);
      this.dress(enemy, record);
      enemy.setupEnemyUseServerData(data);
      if (seidData?.length) enemy.setSeidFromServer(record.actorID, seidData);
      this._enemies.push(enemy);
      return [{ enemy, hero }];
    });
    for (const { enemy, hero } of portrayed) this.bind(enemy, hero);
    this.makeUniqueNames();
  }
  /** In the skin of the hero, whose id need not be that of the enemy. */
  private dress(enemy: Game_Enemy, { actorID, dressedSkin, dressedSkinType }: HeroRecord): void {
    if (!Functions.getConfigValue('skinkaiqi')) return;
    service('HeroSkinController')?.getInstance().startGameEnemySkin(enemy, dressedSkin, dressedSkinType, actorID);
  }
  /** Bonds with those who stand beside it. */
  private bind(enemy: Game_Enemy, hero: ActorRow): void {
    const bonds = effectsOf(hero.seid).filter(isWholeBond);
    const traits = bonds.flatMap((bond) =>
      enemy.isSkillMemberIsSatisfy(bond).satisfy.flatMap(({ satisfyTrait }) => satisfyTrait ?? []),
    );
    enemy.addTraits(traits);
  }

  /** Several of one name are told apart by letters, also those who come later. */
  makeUniqueNames(): void {
    for (const enemy of this._enemies) {
      if (!enemy.isAlive() || !enemy.isLetterEmpty()) continue;
      const name = enemy.originalName();
      const count = this._namesCount[name] ?? 0;
      enemy.setLetter(LETTERS[count % LETTERS.length]!);
      this._namesCount[name] = count + 1;
    }
    for (const enemy of this._enemies) if (this._namesCount[enemy.originalName()]! >= 2) enemy.setPlural(true);
  }
  letterTable(): string[] {
    return LETTERS;
  }
  enemyNames(): string[] {
    return [...new Set((this.aliveMembers() as Game_Enemy[]).map((enemy) => enemy.originalName()))];
  }

  override getAllMembersAddition(paramId: number): number {
    const living = this._enemies.filter((enemy) => enemy.isAlive());
    return living.reduce((sum, enemy) => sum + enemy.allMembersTraitAddition(paramId), 0);
  }

  // ---------------------------------------------------------------- its events

  private pages(): readonly TroopPage[] {
    return (this.troop() ?? GameDataManager.$dataTroops[TROOP_OF_PLAYERS])?.pages ?? [];
  }

  /** All that the page asks for; a page that asks for nothing never runs. */
  meetsConditions({ conditions: c }: TroopPage): boolean {
    const isWeak = (battler: { hpRate(): number } | null | undefined, percent: number) =>
      !!battler && battler.hpRate() * 100 <= percent;
    const asked: readonly (readonly [asks: boolean, holds: () => boolean])[] = [
      [c.turnEnding, () => battle().isTurnEnd()],
      [c.turnValid, () => isTurn(this._turnCount, c.turnA, c.turnB)],
      [c.enemyValid, () => isWeak(this._enemies[c.enemyIndex], c.enemyHp)],
      [c.actorValid, () => isWeak(services.DataController.getActor(c.actorId), c.actorHp)],
      [c.switchValid, () => GameDataManager.getGameSwitches().value(c.switchId)],
    ];
    const tests = asked.filter(([asks]) => asks);
    return tests.length > 0 && tests.every(([, holds]) => holds());
  }

  setupBattleEvent(): void {
    if (this._interpreter.isRunning() || this._interpreter.setupReservedCommonEvent()) return;
    const pages = this.pages();
    const next = pages.findIndex((page, index) => !this._eventFlags[index] && this.meetsConditions(page));
    const page = pages[next];
    if (!page) return;
    this._interpreter.setup(page.list, 0, true);
    if (page.span <= ONCE_A_TURN) this._eventFlags[next] = true;
  }

  increaseTurn(): void {
    this.pages().forEach((page, index) => {
      if (page.span === ONCE_A_TURN) this._eventFlags[index] = false;
    });
    this._turnCount += 1;
  }

  // ---------------------------------------------------------------- what the fallen leave behind

  private fallen<Loot>(left: (enemy: Game_Enemy) => Loot[]): Loot[] {
    return this._enemies.filter((enemy) => enemy.isDead()).flatMap(left);
  }
  private total(amount: (enemy: Game_Enemy) => number): number {
    return this.fallen((enemy) => [amount(enemy)]).reduce((sum, value) => sum + value, 0);
  }
  expTotal(): number {
    return this.total((enemy) => enemy.exp());
  }
  goldTotal(): number {
    return this.total((enemy) => enemy.gold()) * this.goldRate();
  }
  foodTotal(): number {
    return this.total((enemy) => enemy.food());
  }
  goldRate(): number {
    return ObjectManager.$gameParty.hasGoldDouble() ? 2 : 1;
  }
  makeDropItems(): ItemRow[] {
    return this.fallen((enemy) => enemy.makeDropItems());
  }
  makeSoulItems(): ActorRow[] {
    return this.fallen((enemy) => enemy.makeSoulItem());
  }
  makeEquipFragments(): EquipRow[] {
    return this.fallen((enemy) => enemy.makeEquipFragments());
  }
  makeEquipSuits(): EquipRow[] {
    return this.fallen((enemy) => enemy.makeEquipSuits());
  }
}

/** Every trait of it names heroes. */
function isWholeBond({ traits }: SpecialEffectRow): boolean {
  return traits.length > 0 && traits.every(({ friend, enemy }) => friend || enemy);
}

exposeAll(Game_Troop);

declare module '../../services' {
  interface Services {
    Game_Troop: typeof Game_Troop;
  }
}
services.Game_Troop = Game_Troop;
