/** Teams for the barbarian invasions. Heroes keep their wounds from one battle to the next. */
import type { HeroResult } from '../../../src/net/routes/records';
import type { InvasionRoster } from '../../../src/state/rows';
import { STATISTICS } from '../../../src/state/statistics';
import { type Player, perPlayer } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { heroOf } from '../heroes/heroes';
import { statistics } from '../heroes/strength';

export const rosters = perPlayer('invasions', () => ({ kept: [] as InvasionRoster[] }));

/** More health than any hero can have. The client understands it as full health. */
const UNHURT = 1_000_000;
/** Statistics that an event on the map can change: all but health and mana. */
export const CHANGEABLE = STATISTICS.length - 2;
const LONGEST_NAME = 40;
const MOST_ROSTERS = 20;

export const rosterOf = (player: Player, typeName: string): InvasionRoster =>
  rosters(player).kept.find((roster) => roster.typeName === typeName) ?? refuse('请先选择出战武将');

export function muster(player: Player, typeName: string, ids: readonly number[]): void {
  const ownRosters = rosters(player);
  demand(typeName.length <= LONGEST_NAME, '请求有误');
  const actors = ids.map((id) => ({ actorID: heroOf(player, id).actorID, hp: UNHURT, mp: UNHURT }));
  const others = ownRosters.kept.filter((roster) => roster.typeName !== typeName);
  const roster = { typeName, actors, attrChangeList: Array<number>(CHANGEABLE * 2).fill(0), attrChangeAll: 0 };
  ownRosters.kept = ids.length ? [...others.slice(1 - MOST_ROSTERS), roster] : others;
}

export function applyResults(player: Player, typeName: string, results: readonly HeroResult[]): void {
  for (const member of rosters(player).kept.find((roster) => roster.typeName === typeName)?.actors ?? []) {
    const result = results.find(({ actorID }) => actorID === member.actorID);
    if (result) Object.assign(member, { hp: Math.max(0, result.hp), mp: Math.max(0, result.mp) });
  }
}

/** Changes the health of all heroes. `parts` means that the numbers are parts of their full health. */
export function changeHealth(
  roster: InvasionRoster,
  player: Player,
  hp: number,
  mp: number,
  parts: boolean,
  mayDie: boolean,
) {
  for (const member of roster.actors) {
    const most = statistics(player, heroOf(player, member.actorID));
    const change = (now: number, full: number, by: number) => Math.min(now, full) + Math.round(parts ? by * full : by);
    if (hp) member.hp = Math.max(mayDie ? 0 : 1, change(member.hp, most.hp, hp));
    if (mp) member.mp = Math.max(0, change(member.mp, most.mp, mp));
  }
}
