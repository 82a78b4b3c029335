/**
 * The workshop for flags. A batch of flags is drawn again and again until the player is content; flags that he marks
 * stay as they are. With each round, better flags, an additional flag and a better grade become more likely.
 */
import { isDrawn, randomOf } from '../../../src/engine/base/random';
import type { FlagMaking } from '../../../src/net/routes/drill';
import { FlagType } from '../../../src/state/drill/flagTypes';
import { rowsOf } from '../../../world/tables/build';
import { type Player, perPlayer } from '../../Realm';
import { demand } from '../../refuse';
import { drawEffects, newFlag } from './newFlag';
import type { OwnFlag } from './soldiers/army';

type Quality = OwnFlag['quality'];
const QUALITIES: readonly Quality[] = [1, 2, 3, 4, 5, 6];

const idle = (): FlagMaking => ({
  flagMakeTimes: 0,
  flagItem: [],
  flagLevel: 1,
  flagAllPer: [0, 0, 0, 0, 0, 0],
  flagNewPer: 0,
  flagBreakPer: 0,
  flagItemNeed: 0,
  flagItemNumNew: [],
});

const batches = perPlayer('flagMaking', () => ({ batch: idle() }));

export const batchOf = (player: Player): FlagMaking => batches(player).batch;

/** The chance of each grade in the first round, and how much it grows in each later one. */
const CHANCES: Readonly<Record<Quality, readonly [first: number, more: number]>> = {
  1: [40, -2],
  2: [30, -0.5],
  3: [18, 1],
  4: [8, 1],
  5: [3, 0.5],
  6: [1, 0.25],
};
const MOST_FLAGS = 8;
/** Number of rags that the player gets for a flag of the lowest grade. */
export const RAGS = 3;

/** The chance of each grade in percent: whole numbers that add up to a hundred. */
function chances(level: number, times: number): number[] {
  const weights = QUALITIES.map((quality) => {
    const [first, more] = CHANCES[quality];
    return quality <= level ? Math.max(first / 4, first + more * times) : 0;
  });
  const total = weights.reduce((sum, weight) => sum + weight);
  const parts = weights.map((weight) => Math.floor((weight / total) * 100));
  parts[0]! += 100 - parts.reduce((sum, part) => sum + part);
  return parts;
}

function draw(player: Player, chancesNow: readonly number[]): FlagMaking['flagItem'][number] {
  const { quality } = randomOf(QUALITIES.map((grade) => ({ quality: grade, weight: chancesNow[grade - 1]! })));
  const rows = rowsOf(player.realm.tables.$flag).filter(({ effects }) => Number(effects.qualityrange) === quality);
  const { id } = randomOf(rows.map((row) => ({ id: row.id, weight: 1 })));
  return { flagID: id, flagquality: quality, flagType: FlagType.FOR_EVER, randomeffect: drawEffects(quality) };
}

/**
 * Computes what the client shows before the next round: its chances, its cost, and the flags to be had by ending now.
 */
function foretell(batch: FlagMaking): void {
  const { flagMakeTimes: times, flagLevel, flagItem } = batch;
  batch.flagAllPer = chances(flagLevel, times);
  batch.flagNewPer = flagItem.length < MOST_FLAGS ? Math.min(70, 20 + times * 4) : 0;
  batch.flagBreakPer = flagLevel < QUALITIES.length ? Math.min(40, 6 + times * 2) : 0;
  batch.flagItemNeed = 4 + times * 2;
  batch.flagItemNumNew = QUALITIES.flatMap((quality) => {
    const itemNum = flagItem.filter(({ flagquality }) => flagquality === quality).length;
    return itemNum ? [{ quality, itemNum }] : [];
  });
}

export function beginBatch(player: Player, level: number, count: number): void {
  demand(!batchOf(player).flagMakeTimes, '炼制尚未结束');
  const first = chances(level, 1);
  const flagItem = Array.from({ length: count }, () => draw(player, first));
  batches(player).batch = { ...idle(), flagMakeTimes: 1, flagLevel: level, flagItem };
  foretell(batchOf(player));
}

export function drawAgain(player: Player, spared: readonly number[]): void {
  const batch = batchOf(player);
  if (isDrawn(batch.flagBreakPer)) batch.flagLevel += 1;
  const now = chances(batch.flagLevel, batch.flagMakeTimes);
  const extra = isDrawn(batch.flagNewPer) ? [draw(player, now)] : [];
  const flags = batch.flagItem.map((flag) => (spared.includes(flag.flagquality) ? flag : draw(player, now)));
  batch.flagItem = [...flags, ...extra];
  batch.flagMakeTimes += 1;
  foretell(batch);
}

/** Gives the flags of the batch to the player. Those of the lowest grade fall apart into rags. */
export function endBatch(player: Player): { rags: number; flags: OwnFlag[] } {
  const { flagItem } = batchOf(player);
  batches(player).batch = idle();
  const good = flagItem.filter(({ flagquality }) => flagquality > 1);
  return {
    rags: flagItem.length - good.length,
    flags: good.map(({ flagID, flagquality, randomeffect }) =>
      newFlag(player, flagID, flagquality as Quality, randomeffect),
    ),
  };
}
