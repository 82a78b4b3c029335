/** An enemy in battle: what it chooses to do, how it falls, and what it would leave behind. */
import { SoundManager } from '../../app/sound/SoundManager';
import { exposeAll } from '../../engine/expr';
import { randomBelow } from '../../engine/random';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { ActorRow, EnemyRow, EquipRow, ItemRow } from '../../state/rows';
import { EnemyRecord } from './EnemyRecord';

type Pattern = EnemyRow['actions'][number];

/** Patterns this far below the best one are never chosen. */
const RATING_SPAN = 3;

const COLLAPSES = [
  ['collapse', SoundManager.playEnemyCollapse],
  ['bossCollapse', SoundManager.playBossCollapse1],
  ['instantCollapse', () => {}],
] as const;

/** Slots in the order in which what remains of them is drawn. */
const DROPS = ['weapon', 'armor', 'book', 'horse', 'accessory', 'assistant'] as const;

const happens = (percent: number) => randomBelow(100) < percent;

export class Game_Enemy extends EnemyRecord {
  // ---------------------------------------------------------------- the choice of actions

  override makeActions(): void {
    super.makeActions();
    if (this.numActions()) {
      const actions = this.enemy().actions.filter((action) => this.isActionValid(action));
      if (actions.length) this.selectAllActions(actions);
    }
    this.setActionState(this.numActions() ? 'undecided' : 'waiting');
  }
  selectAllActions(actionList: readonly Pattern[]): void {
    const ratingZero = Math.max(...actionList.map(({ rating }) => rating)) - RATING_SPAN;
    const candidates = actionList.filter(({ rating }) => rating > ratingZero);
    for (const action of this._actions) action.setEnemyAction(this.selectAction(candidates, ratingZero)?.skillId ?? -1);
  }
  /** By chance, the better the more often. */
  selectAction(actionList: readonly Pattern[], ratingZero: number): Pattern | null {
    let drawn = randomBelow(actionList.reduce((sum, { rating }) => sum + rating - ratingZero, 0));
    const chosen = actionList.find(({ rating }) => {
      drawn -= rating - ratingZero;
      return drawn < 0;
    });
    return chosen ?? null;
  }
  isActionValid(action: Pattern): boolean {
    return this.meetsCondition(action) && this.canUse(GameDataManager.$dataSkills[action.skillId]);
  }

  meetsCondition({ conditionType, conditionParam1: first, conditionParam2: second }: Pattern): boolean {
    const tests: Readonly<Record<number, () => boolean>> = {
      1: () => this.meetsTurnCondition(first, second),
      2: () => this.meetsHpCondition(first, second),
      3: () => this.meetsMpCondition(first, second),
      4: () => this.meetsStateCondition(first),
      5: () => this.meetsPartyLevelCondition(first),
      6: () => this.meetsSwitchCondition(first),
    };
    return tests[conditionType]?.() ?? true;
  }
  meetsTurnCondition(first: number, every: number): boolean {
    const turn = this.turnCount();
    return every === 0 ? turn === first : turn > 0 && turn >= first && turn % every === first % every;
  }
  meetsHpCondition(least: number, most: number): boolean {
    return this.hpRate() >= least && this.hpRate() <= most;
  }
  meetsMpCondition(least: number, most: number): boolean {
    return this.mpRate() >= least && this.mpRate() <= most;
  }
  meetsStateCondition(stateId: number): boolean {
    return this.isStateAffected(stateId);
  }
  meetsPartyLevelCondition(level: number): boolean {
    return ObjectManager.$gameParty.highestLevel() >= level;
  }
  meetsSwitchCondition(switchId: number): boolean {
    return GameDataManager.getGameSwitches().value(switchId);
  }

  /** Becomes another enemy; level, skills and equipment stay. */
  transform(enemyId: number): void {
    const name = this.originalName();
    this._actorId = enemyId;
    this._enemy = null;
    if (name !== this.originalName()) {
      this._letter = '';
      this._plural = false;
    }
    this.refresh();
    if (this.numActions()) this.makeActions();
    this.refreshSVActorName();
  }

  // ---------------------------------------------------------------- what the view is asked to show

  override performDamage(): void {
    super.performDamage();
    this.requestMotion('damage');
    SoundManager.playEnemyDamage();
  }
  override performCollapse(): void {
    super.performCollapse();
    const collapse = COLLAPSES[this.collapseType()];
    if (!collapse) return;
    const [effect, playSound] = collapse;
    this.requestEffect(effect);
    playSound();
  }

  // ---------------------------------------------------------------- what it leaves behind

  exp(): number {
    return this.enemy().exp * this._level;
  }
  gold(): number {
    return this.enemy().gold * this._level;
  }
  /** Drawn anew each time. */
  food(): number {
    const { food, foodprobability } = this.enemy();
    return happens(foodprobability) ? food * this._level : 0;
  }
  makeDropItems(): ItemRow[] {
    return [];
  }
  /** The hero whose shards it drops. */
  makeSoulItem(): ActorRow[] {
    const { soul, soulprobability } = this.enemy();
    const hero = happens(soulprobability) && GameDataManager.getActorsData(soul);
    return hero ? [hero] : [];
  }
  makeEquipFragments(): EquipRow[] {
    return this.drawnGear(this.enemy().goodpieceprobability);
  }
  makeEquipSuits(): EquipRow[] {
    return this.drawnGear(this.enemy().goodfullprobability);
  }
  private drawnGear(percent: number): EquipRow[] {
    const { $dataWeapons, $dataArmors } = GameDataManager;
    return DROPS.flatMap((slot) => {
      const table = slot === 'weapon' ? $dataWeapons : $dataArmors;
      return happens(percent) ? (table[this.enemy()[slot]] ?? []) : [];
    });
  }
  dropItemRate(): number {
    return ObjectManager.$gameParty.hasDropItemDouble() ? 2 : 1;
  }
  itemObject(kind: number, dataId: number): ItemRow | EquipRow | ActorRow | null {
    const { $dataItems, $dataWeapons, $dataArmors, $dataActors } = GameDataManager;
    return [null, $dataItems, $dataWeapons, $dataArmors, $dataActors][kind]?.[dataId] ?? null;
  }
}

exposeAll(Game_Enemy);

declare module '../../services' {
  interface Services {
    Game_Enemy: typeof Game_Enemy;
  }
}
services.Game_Enemy = Game_Enemy;
