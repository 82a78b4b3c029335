/** Creates the lists of commands with which a battle carries out and shows actions and the starts of rounds. */
import { withParts } from '../../../engine/base/withParts';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { Script } from '../Script';
import { Script80_50_BattleActorAction } from '../units/Script80_50_BattleActorAction';
import { ActionLists } from './ActionLists';
import { GearChanges } from './GearChanges';
import { RoundStarts } from './RoundStarts';
import { StateChanges } from './StateChanges';

class List {
  /** The current list. A new array is created for each list, because the runner may still use the old one. */
  cur_list: Script[] = [];

  add(...commands: readonly Script[]): void {
    this.cur_list.push(...commands);
  }
  /** Makes a unit take a pose, with a pause before and after it. */
  pose(
    { actor_id }: HistoryActor,
    state: number,
    before = 0,
    after = 0,
    ...changes: [] | [money: number] | [hp: number, mp: number]
  ): void {
    this.add(new Script80_50_BattleActorAction(actor_id, state, before, after, ...changes));
  }
}

export class ScriptGenerater extends withParts(List, ActionLists, StateChanges, GearChanges, RoundStarts) {}
