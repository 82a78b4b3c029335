/**
 * Land that heroes can hold: fields, fruit trees and small mines of
 * the towns, and the great mines that players fight over.
 */
import type { EventRecord } from '../../../src/state/rows';
import { farmPlans, plotSheet } from '../../offers/lands/farms';
import { troopId } from '../../tables/battle/troops';
import type { Spot } from '../land/Land';
import { asks, fightsTroop, holds, type Story, script, story, tells, when } from './commands';
import { type EventPlan, event, page } from './events';
import { inTactics } from './modes';

/** Beginning of an event's note. It tells the server which kind of land can be held there. */
const NOTE = 'farm';
export const kindHeldAt = ({ note }: Pick<EventRecord, 'note'>): number =>
  note.startsWith(NOTE) ? Number(note.slice(NOTE.length)) : 0;

export const FARM = "ScreenManager.getScreen('FarmInfoLayer')";
const FIGHTERS = "ScreenManager.getScreen('FarmFormationLayer')";

/** Directions in the sheet of a holding. Each one shows another stage of its growth. */
export const Growth = { begun: 4, half: 6, nearly: 8, ripe: 2 } as const;

/** A page with the picture of a holding. The picture never turns, and its leaves move slowly. */
export const plotPage = (plot: string | number, does: Story, more: Partial<Parameters<typeof page>[0]> = {}) =>
  page({ sheet: plotSheet(plot), directionFix: true, moveSpeed: 1, does, ...more });

/** A holding of a town. Ruffians sit there until the player's heroes drive them away and stay. */
export function holding(place: number, at: Spot, kind: number): EventPlan {
  const { name, hours } = farmPlans[kind]!;
  const view = `${name}，收成正好。\n几个泼皮守着，说是等东家来取。`;
  const fight = fightsTroop(troopId(place, 'patrol'), { lost: tells('泼皮们叉着腰：“就这？”\n……回去养养伤，再来。') });
  const taking = asks(tells(`${view}\n派去的武将要守${hours}个小时。提前收取，就只有攒下的那些。`), {
    派人占下: story(script(`${FIGHTERS}.setIsInFarm(${kind})`), fight),
    改日再来: [],
  });
  const ownHolding = when(holds('$gameFarms.isFarmming() > 0'), script(`${FARM}.displayScreen(${kind})`), taking);
  return { ...event(name, at, plotPage(kind, when(inTactics, tells(view), ownHolding))), note: NOTE + kind };
}

/** A great mine. It belongs to the player who has taken it last, and his name stands over it. */
export function publicMine(at: Spot, kind: number): EventPlan {
  const { name } = farmPlans[kind]!;
  const asksServer = story(script(`${FARM}.iquery()`), script(`${FARM}.displayScreen(${kind})`));
  const does = when(inTactics, tells(`${name}，矿口还封着。`), asksServer);
  return { ...event(name, at, plotPage(kind, does)), note: NOTE + kind };
}
