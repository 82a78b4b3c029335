/**
 * The sides of a battle: which unit stands where, which acts next, and how many are left. Searches go through the
 * player's units, then friends, then enemies.
 */
import { Common } from '../../app/util/Common';
import { Const } from '../Const';
import { canAct, isEnemy, isOnField } from '../camps';
import type { HistoryActor } from '../unit/HistoryActor';
import type { SRPGHistory } from './SRPGHistory';

type Unit = HistoryActor;

const standsAt = (x: number, y: number) => (unit: Unit) => isOnField(unit) && unit.x === x && unit.y === y;

const indexIn = (side: readonly Unit[], actorId: number) =>
  side.findIndex((unit) => unit.actor_id === actorId && isOnField(unit));

/** Returns the first match. It creates no new list, because the computer's decisions call it thousands of times. */
function firstIn(test: (unit: Unit) => boolean, ...sides: readonly Unit[][]): Unit | null {
  for (const side of sides) {
    const match = side.find(test);
    if (match) return match;
  }
  return null;
}

/** The next unit of a side that can act. The search starts after the current unit, which is checked last. */
function nextIn(side: readonly Unit[], current: number): Unit | null {
  const order = [...side.slice(current + 1), ...side.slice(0, current + 1)];
  return order.find(canAct) ?? null;
}

type Rectangle = [region: number, x1: number, y1: number, x2: number, y2: number];

const countIn = (side: readonly Unit[], [region, x1, y1, x2, y2]: Rectangle) =>
  side.filter((unit) => isOnField(unit) && (!region || (unit.x >= x1 && unit.x <= x2 && unit.y >= y1 && unit.y <= y2)))
    .length;

export const Sides = {
  getHistoryActor(actorId: number): Unit {
    return this.actors[actorId]!;
  },
  /** Finds a unit by its id. During a battle or a story only the units taking part are searched. */
  FindActor(actorId: number): Unit | null {
    Common.log(' 可获取战场中任一人物actors FindActor ', actorId);
    if (this.game_state === Const.GAME_STATE_BATTLE) return this.FindBattleActor(actorId);
    if (this.game_state === Const.GAME_STATE_REDE) return this.FindRedeActor(actorId);
    return this.actors[actorId] ?? null;
  },
  FindBattleActor(actorId: number): Unit | null {
    Common.log(' 可获取战场中任一人物对象 FindBattleActor ', actorId);
    return firstIn(({ actor_id }) => actor_id === actorId, this.battleOwn, this.battleFriend, this.battleEnemy);
  },
  FindRedeActor(actorId: number): Unit | null {
    if (this.game_state !== Const.GAME_STATE_REDE) return null;
    return this.RedeActor.slice(0, this.RedeActorNum).find((unit) => unit?.actor_id === actorId) ?? null;
  },

  /** Index of a unit in the player's side. In a story it is the index in the army. */
  getActorOwnIndex(actorId: number): number {
    if (this.game_state === Const.GAME_STATE_REDE) return this.ownArmy.slice(0, this.ownArmyNum).indexOf(actorId);
    return indexIn(this.battleOwn, actorId);
  },
  getActorFriendIndex(actorId: number): number {
    return indexIn(this.battleFriend, actorId);
  },
  getActorEnemyIndex(actorId: number): number {
    return indexIn(this.battleEnemy, actorId);
  },

  FindActorPosition(x: number, y: number): Unit | null {
    return firstIn(standsAt(x, y), this.battleOwn, this.battleFriend, this.battleEnemy);
  },
  /** The unit on a tile if it belongs to the same camp. The player's units and friends are one camp. */
  FindOwnActorPosition(unit: Unit, x: number, y: number): Unit | null {
    const camp = isEnemy(unit) ? [this.battleEnemy] : [this.battleOwn, this.battleFriend];
    return firstIn(standsAt(x, y), ...camp);
  },
  FindOppoActorPosition(unit: Unit, x: number, y: number): Unit | null {
    const camp = isEnemy(unit) ? [this.battleOwn, this.battleFriend] : [this.battleEnemy];
    return firstIn(standsAt(x, y), ...camp);
  },

  getNextActiveOwn(): Unit | null {
    return nextIn(this.battleOwn, this.cur_actor ? this.getActorOwnIndex(this.cur_actor.actor_id) : -1);
  },
  getNextActiveFriend(): Unit | null {
    return nextIn(this.battleFriend, this.cur_actor ? this.getActorFriendIndex(this.cur_actor.actor_id) : -1);
  },
  getNextActiveEnemy(): Unit | null {
    return nextIn(this.battleEnemy, this.cur_actor ? this.getActorEnemyIndex(this.cur_actor.actor_id) : -1);
  },
  /** A defeated unit that has not left the field yet. */
  getNextDeadActor(): Unit | null {
    const hasFallen = (unit: Unit) => isOnField(unit) && unit.GetCurHp() <= 0;
    return firstIn(hasFallen, this.battleOwn, this.battleFriend, this.battleEnemy);
  },

  getActiveOwnNum(): number {
    return this.battleOwn.filter(canAct).length;
  },
  getBattleOwnNum(): number {
    return this.battleOwn.filter(isOnField).length;
  },
  getBattleEnemyNum(): number {
    return this.battleEnemy.filter((unit) => isOnField(unit) && !unit.isAssistArmy).length;
  },
  getBattleAssistNum(): number {
    return this.battleEnemy.filter((unit) => isOnField(unit) && unit.isAssistArmy).length;
  },
  // Count units. If `region` is given, only those inside the rectangle or on its edge count.
  getBattleOwnNumRect(...region: Rectangle): number {
    return countIn(this.battleOwn, region);
  },
  getBattleFriendNumRect(...region: Rectangle): number {
    return countIn(this.battleFriend, region);
  },
  getBattleEnemyNumRect(...region: Rectangle): number {
    return countIn(
      this.battleEnemy.filter(({ isAssistArmy }) => isAssistArmy === 0),
      region,
    );
  },
  getBattleAssistNumRect(...region: Rectangle): number {
    return countIn(
      this.battleEnemy.filter(({ isAssistArmy }) => isAssistArmy === 1),
      region,
    );
  },
} satisfies ThisType<SRPGHistory>;
