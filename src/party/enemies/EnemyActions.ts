/** Selects an enemy's action: one of the patterns in its table row whose condition is met. */
import { randomBelow } from '../../engine/base/random';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EnemyRow } from '../../state/rows';
import type { Game_Enemy } from './Game_Enemy';

type Pattern = EnemyRow['actions'][number];

/** Patterns with a rating this far below the best one are never chosen. */
const RATING_SPAN = 3;

export const EnemyActions = {
  selectAllActions(actionList: readonly Pattern[]): void {
    const ratingZero = Math.max(...actionList.map(({ rating }) => rating)) - RATING_SPAN;
    const candidates = actionList.filter(({ rating }) => rating > ratingZero);
    for (const action of this._actions) action.setEnemyAction(this.selectAction(candidates, ratingZero)?.skillId ?? -1);
  },
  /** Selects a random pattern. The higher its rating, the more likely it is. */
  selectAction(actionList: readonly Pattern[], ratingZero: number): Pattern | null {
    let remaining = randomBelow(actionList.reduce((sum, { rating }) => sum + rating - ratingZero, 0));
    const chosen = actionList.find(({ rating }) => {
      remaining -= rating - ratingZero;
      return remaining < 0;
    });
    return chosen ?? null;
  },
  isActionValid(action: Pattern): boolean {
    return this.meetsCondition(action) && this.canUse(GameDataManager.$dataSkills[action.skillId]);
  },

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
  },
  meetsTurnCondition(first: number, every: number): boolean {
    const turn = this.turnCount();
    return every === 0 ? turn === first : turn > 0 && turn >= first && turn % every === first % every;
  },
  meetsHpCondition(minimum: number, maximum: number): boolean {
    return this.hpRate() >= minimum && this.hpRate() <= maximum;
  },
  meetsMpCondition(minimum: number, maximum: number): boolean {
    return this.mpRate() >= minimum && this.mpRate() <= maximum;
  },
  meetsStateCondition(stateId: number): boolean {
    return this.isStateAffected(stateId);
  },
  meetsPartyLevelCondition(level: number): boolean {
    return ObjectManager.$gameParty.highestLevel() >= level;
  },
  meetsSwitchCondition(switchId: number): boolean {
    return GameDataManager.gameSwitches.value(switchId);
  },
} satisfies ThisType<Game_Enemy>;
