/** The two camps of a battle: the player's side with its friends, and the enemies. */
import { Const } from './Const';
import { SRPGApp } from './SRPGApp';
import type { HistoryActor } from './unit/HistoryActor';

type OnASide = Pick<HistoryActor, 'relation'>;

export const isOnField = ({ hide }: HistoryActor): boolean => hide !== 1;

/** True for a unit that has not acted yet and is neither confused nor unconscious. */
export const canAct = (unit: HistoryActor): boolean =>
  isOnField(unit) && !unit.action_finished && !unit.state_puzzle && !unit.state_obfuscation;

export const isOwn = ({ relation }: OnASide): boolean => relation === Const.ACTOR_RELATION_OWN;
export const isEnemy = ({ relation }: OnASide): boolean => relation === Const.ACTOR_RELATION_ENEMY;
export const isOpposed = (first: OnASide, second: OnASide): boolean => isEnemy(first) !== isEnemy(second);

const playersCamp = (): HistoryActor[] => [...SRPGApp.history.battleOwn, ...SRPGApp.history.battleFriend];

/** All units of the unit's own camp, itself included. The player's units come before friends. */
export const alliesOf = (unit: OnASide): HistoryActor[] =>
  isEnemy(unit) ? SRPGApp.history.battleEnemy : playersCamp();
export const opponentsOf = (unit: OnASide): HistoryActor[] =>
  isEnemy(unit) ? playersCamp() : SRPGApp.history.battleEnemy;
