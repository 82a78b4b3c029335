/** The computer's choice of an action, which depends on the unit's behaviour. */
import { isOnField, isOwn } from '../../camps';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import { Way } from '../../unit/ways';
import { ActionGain } from '../ActionGain';
import type { BattleAI } from '../BattleAI';
import { mostHp } from '../questions';

type Choice = (engine: BattleAI, unit: HistoryActor) => void;

/**
 * Compares the best actions from all tiles. With `withoutAction`, tiles without a possible action are also considered.
 */
function tryAll(engine: BattleAI, withoutAction: boolean, isWanted?: (action: ActionGain) => boolean): void {
  for (const index of (Sprite_SBattlerMove.moveList ?? []).keys()) {
    const action = engine.GeneratePointMostGain(index);
    if (isWanted?.(action)) {
      engine.mostGain = action;
      return;
    }
    if (withoutAction || action.moveIndex !== -1) engine.UpdateMostGain(engine.mostGain!, action, index);
  }
}
function tryHere(engine: BattleAI): void {
  const action = engine.GeneratePointMostGain(0);
  if (action.moveIndex !== -1) engine.UpdateMostGain(engine.mostGain!, action, 0);
}
/** Chooses a walk without an action. If there is no path, the unit stays where it is. */
function walk(engine: BattleAI, index: number): void {
  const point = Sprite_SBattlerMove.moveList?.[index]?.point;
  if (point) Object.assign(engine.mostGain!, { moveIndex: index, point: { ...point }, gains: [] });
}
const hasNothing = ({ mostGain }: BattleAI) => mostGain!.moveIndex === -1;
/** The unit that this one attacks or follows. It may have left the field. */
const wantedBy = ({ oppo_actor_id }: HistoryActor) => {
  const { battleOwn, battleFriend, battleEnemy } = SRPGApp.history;
  return [battleOwn, battleFriend, battleEnemy].flat().find(({ actor_id }) => actor_id === oppo_actor_id) ?? null;
};

const goForNearest: Choice = (engine) => {
  tryAll(engine, true);
  if (hasNothing(engine) || engine.mostGain!.BuffSkill) engine.GenerateMostNearNoPos();
};
/**
 * Makes the unit hold its position permanently. The player's units keep their behaviour, because he may still move
 * them.
 */
const stay: Choice = (engine, unit) => {
  if (!isOwn(unit)) unit.ai_type = Way.HOLDS;
  tryHere(engine);
};

const BY_WAY: Readonly<Record<number, Choice>> = {
  [Way.WAITS]: (engine) => tryAll(engine, false),
  [Way.ATTACKS]: goForNearest,
  [Way.HOLDS]: tryHere,
  [Way.HUNTS]: (engine, unit) => {
    const goal = wantedBy(unit);
    if (!goal || !isOnField(goal)) {
      unit.oppo_actor_id = 0;
      unit.ai_type = Way.ATTACKS;
      return goForNearest(engine, unit);
    }
    tryAll(engine, false, ({ moveIndex, gains }) => moveIndex !== -1 && gains[0]?.oppo_actor === goal);
    if (hasNothing(engine)) walk(engine, engine.GenerateMostNearPos(goal.x, goal.y));
  },
  [Way.SEEKS]: (engine, unit) => {
    tryAll(engine, true);
    if (hasNothing(engine)) walk(engine, engine.GenerateMostNearPos(unit.dest_x, unit.dest_y));
  },
  [Way.FOLLOWS]: (engine, unit) => {
    const goal = wantedBy(unit);
    if (!goal) return stay(engine, unit);
    const index = engine.GenerateMostNearPos(goal.x, goal.y);
    if (index < 0) return;
    engine.UpdateMostGain(engine.mostGain!, engine.GeneratePointMostGain(index), index);
    if (hasNothing(engine)) walk(engine, index);
  },
  [Way.MARCHES]: (engine, unit) => {
    const index = engine.GenerateMostNearPos(unit.dest_x, unit.dest_y);
    walk(engine, index);
    if (unit.x === unit.dest_x && unit.y === unit.dest_y) stay(engine, unit);
    else if (index >= 0 && unit.GetCurHp() < mostHp(unit)) {
      const help = engine.GeneratePointMostGainOnlyAddHp(index);
      if (help.moveIndex !== -1) engine.UpdateMostGain(engine.mostGain!, help, index);
    }
  },
};

export const ActionChoice = {
  /**
   * Chooses the action of the unit for which the move list was generated, and stores it in `mostGain`. Its index is -1
   * if there is none.
   */
  GenerateMostGain(): void {
    const unit = this.curActor!;
    this.mostGain = Object.assign(new ActionGain(), { moveIndex: -1 });
    this.castableNow = null;
    BY_WAY[unit.ai_type]?.(this as BattleAI, unit);
    this.castableNow = null;
    this.mostGainCacheReset();
  },
} satisfies ThisType<BattleAI>;
