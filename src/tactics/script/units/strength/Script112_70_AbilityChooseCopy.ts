/** Copies one ability or one piece of gear from one unit to another. */

import { SRPGApp } from '../../../SRPGApp';
import type { HistoryActor } from '../../../unit/HistoryActor';
import type { HistoryGood } from '../../../unit/HistoryGood';
import { codes } from '../../codes';
import { Script } from '../../Script';
import { ATTRIBUTES } from './attributes';

/** Codes of abilities: two for each current ability, then one for each base ability. */
const CURRENT = 17;
const CURRENT_END = 26;

const BASE = 33;
const BASE_END = 37;
const FIRST_BASE = 10;
/** Codes of gear: weapon, its level and its experience; then the same for the coat; then the accessory. */
const GEAR = 46;
const GEAR_END = 52;

const SLOTS = ['weapon', 'coat', 'assist_good'] as const;
const COPIES: readonly ((from: HistoryGood, to: HistoryGood) => void)[] = [
  (from, to) => to.setGood(from),
  (from, to) => to.SetGoodLevel(from.GetGoodLevel()),
  (from, to) => to.SetGoodExp(from.GetGoodExp()),
];

function attributeOf(code: number) {
  if (code >= CURRENT && code <= CURRENT_END) return ATTRIBUTES[Math.floor((code - CURRENT) / 2)];
  return code >= BASE && code <= BASE_END ? ATTRIBUTES[FIRST_BASE + code - BASE] : undefined;
}

function copyGear(gearIndex: number, from: HistoryActor, to: HistoryActor): void {
  const slot = SLOTS[Math.floor(gearIndex / COPIES.length)]!;
  COPIES[gearIndex % COPIES.length]!(from[slot], to[slot]);
}

export class Script112_70_AbilityChooseCopy extends Script {
  /** The unit to copy from, and the unit that changes. */
  actor_id1 = 0;
  actor_id2 = 0;
  copy_what = 0;

  constructor() {
    super(codes.CMD_ABILITY_CHOOSE_COPY);
  }

  override HandleScript(): number {
    const { [this.actor_id1]: from, [this.actor_id2]: to } = SRPGApp.history.actors;
    if (!from || !to) return 0;
    const attribute = attributeOf(this.copy_what);
    if (attribute) to[attribute[1]](from[attribute[0]]());
    else if (this.copy_what >= GEAR && this.copy_what <= GEAR_END) copyGear(this.copy_what - GEAR, from, to);
    return 0;
  }
}
