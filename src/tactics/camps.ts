/** Who is on the field, and with whom: the own side and its friends are one camp, the enemies the other. */
import { Const } from './Const';
import { SRPGApp } from './SRPGApp';
import type { HistoryActor } from './unit/HistoryActor';

type OnASide = Pick<HistoryActor, 'relation'>;

export const isOnField = ({ hide }: HistoryActor): boolean => hide !== 1;

/** Still has its turn, and its senses. */
export const canAct = (unit: HistoryActor): boolean =>
  isOnField(unit) && !unit.action_finished && !unit.state_puzzle && !unit.state_obfuscation;

export const isOwn = ({ relation }: OnASide): boolean => relation === Const.ACTOR_RELATION_OWN;
export const isEnemy = ({ relation }: OnASide): boolean => relation === Const.ACTOR_RELATION_ENEMY;
export const isOpposed = (one: OnASide, other: OnASide): boolean => isEnemy(one) !== isEnemy(other);

/** The camp that the unit fights, or its own; own units come before friends. */
export function campOf(unit: OnASide, opposed: boolean): HistoryActor[] {
  const { battleOwn, battleFriend, battleEnemy } = SRPGApp.history;
  return isEnemy(unit) === opposed ? [...battleOwn, ...battleFriend] : battleEnemy;
}
