/** Makes a flag. Better flags have more effects. */
import { randomBelow } from '../../../src/engine/base/random';
import { EVERY_ARM } from '../../../src/state/drill/flagBonus';
import * as drill from '../../../world/tables/features/drill/index';
import type { Player } from '../../Realm';
import { army, newId, type OwnFlag } from './soldiers/army';

/** Draws different effects. */
export function drawEffects(quality: number): OwnFlag['effects'] {
  const remaining = drill.flagEffectPlans.map((plan, index) => ({ id: index + 1, ...plan }));
  const drawn = Array.from(
    { length: drill.flagEffectCounts[quality]! },
    () => remaining.splice(randomBelow(remaining.length), 1)[0]!,
  );
  return drawn.map(({ id, code, step }) => ({
    id,
    traits: [{ code, value: step * quality, soldiertype: EVERY_ARM }],
  }));
}

/** Makes a flag and gives it to the player. `row` is the number of a row in `$flag`. */
export function newFlag(
  player: Player,
  row: number,
  quality: OwnFlag['quality'],
  effects = drawEffects(quality),
): OwnFlag {
  const flag: OwnFlag = { id: newId(player), row, quality, effects };
  army(player).flags.push(flag);
  return flag;
}
