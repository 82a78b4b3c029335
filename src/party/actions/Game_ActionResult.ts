/** Result of the last action for one battler. Gains are negative damage. */
import { GameDataManager } from '../../state/GameDataManager';
import type { StateRow } from '../../state/rows';

const statesOf = (ids: readonly number[]): StateRow[] => ids.map((id) => GameDataManager.$dataStates[id]!);

function push(list: number[], id: number): void {
  if (!list.includes(id)) list.push(id);
}

export class Game_ActionResult {
  used!: boolean;
  missed!: boolean;
  evaded!: boolean;
  physical!: boolean;
  drain!: boolean;
  critical!: boolean;
  success!: boolean;
  hpAffected!: boolean;
  hpDamage!: number;
  mpDamage!: number;
  tpDamage!: number;
  addedStates!: number[];
  removedStates!: number[];
  /** Ids of attributes. */
  addedBuffs!: number[];
  addedDebuffs!: number[];
  removedBuffs!: number[];

  constructor() {
    this.clear();
  }

  clear(): void {
    this.used = this.missed = this.evaded = this.physical = this.drain = false;
    this.critical = this.success = this.hpAffected = false;
    this.hpDamage = this.mpDamage = this.tpDamage = 0;
    this.addedStates = [];
    this.removedStates = [];
    this.addedBuffs = [];
    this.addedDebuffs = [];
    this.removedBuffs = [];
  }

  /** A copy of the current result with some changes. */
  copy(changes: Partial<Game_ActionResult>): Game_ActionResult {
    return Object.assign(new Game_ActionResult(), structuredClone({ ...this }), changes);
  }

  isHit(): boolean {
    return this.used && !this.missed && !this.evaded;
  }

  isStatusAffected(): boolean {
    const { addedStates, removedStates, addedBuffs, addedDebuffs, removedBuffs } = this;
    return [addedStates, removedStates, addedBuffs, addedDebuffs, removedBuffs].some((ids) => ids.length > 0);
  }

  addedStateObjects(): StateRow[] {
    return statesOf(this.addedStates);
  }
  removedStateObjects(): StateRow[] {
    return statesOf(this.removedStates);
  }

  pushAddedState(stateId: number): void {
    push(this.addedStates, stateId);
  }
  pushRemovedState(stateId: number): void {
    push(this.removedStates, stateId);
  }
  pushAddedBuff(paramId: number): void {
    push(this.addedBuffs, paramId);
  }
  pushAddedDebuff(paramId: number): void {
    push(this.addedDebuffs, paramId);
  }
  pushRemovedBuff(paramId: number): void {
    push(this.removedBuffs, paramId);
  }

  isStateAdded(stateId: number): boolean {
    return this.addedStates.includes(stateId);
  }
  isStateRemoved(stateId: number): boolean {
    return this.removedStates.includes(stateId);
  }
  isBuffAdded(paramId: number): boolean {
    return this.addedBuffs.includes(paramId);
  }
  isDebuffAdded(paramId: number): boolean {
    return this.addedDebuffs.includes(paramId);
  }
  isBuffRemoved(paramId: number): boolean {
    return this.removedBuffs.includes(paramId);
  }
}
