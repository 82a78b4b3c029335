/** Carries out a challenge on the ladder, with the losses of both sides. */
import type { DrillFlag, LadderEntry, LadderFight } from '../../../../src/net/routes/drill';
import { MOST_LEGIONS } from '../../../../src/state/sharedRules';
import type { Player } from '../../../Realm';
import { demand } from '../../../refuse';
import { addToday } from '../../days';
import { flagRecord } from '../records';
import { army, loseSoldiers, type OwnLegion } from '../soldiers/army';
import { fight } from './fight';
import {
  challenges,
  defenderAt,
  defenders,
  fighterOf,
  hasSoldiers,
  isPlayer,
  ladderEntry,
  ladderOf,
  nameAndFace,
  rivalFighters,
  seen,
} from './ladder';
import { takeRank } from './season';

/** The player's legions that a request names, in the same order. */
export function legionsOf(player: Player, ids: readonly number[]): OwnLegion[] {
  demand(ids.length <= MOST_LEGIONS && new Set(ids).size === ids.length, '阵容有误');
  const legions = ids.flatMap((id) => army(player).legions.find((legion) => legion.id === id) ?? []);
  demand(legions.length === ids.length && legions.every(hasSoldiers), '军团已无可战之兵');
  return legions;
}

/** Part of a legion's lost health that stands for fallen soldiers. The others were only driven back. */
const FALLEN = 0.2;
/** Part of the fallen who die. The others can be healed. */
const DEAD = 0.3;

type Pairs = LadderFight['fightData'];

/** Takes the fallen from the legions. A legion without an opponent loses nobody. */
function bookLosses(player: Player, legions: readonly OwnLegion[], pairs: Pairs, side: 'attack' | 'defense') {
  const losses = { hurtNum: 0, deathNum: 0 };
  for (const [index, legion] of legions.entries()) {
    const last = pairs[index]?.fightrecord.at(-1)?.[`${side}AttrFight`];
    if (!last) continue;
    for (const { kind, count } of legion.soldiers) {
      const fallen = Math.ceil(count * (1 - last.hpNow / last.maxHp) * FALLEN);
      const dead = Math.floor(fallen * DEAD);
      loseSoldiers(player, legion, kind, { dead, hurt: fallen - dead });
      losses.hurtNum += fallen - dead;
      losses.deathNum += dead;
    }
  }
  return losses;
}

interface WornFlags {
  changed: DrillFlag[];
  gone: { selfID: number }[];
}

/** Counts the fight for flags that last for a number of fights, and removes those that are worn out. */
function wearFlags(player: Player, legions: readonly OwnLegion[]): WornFlags {
  const ownArmy = army(player);
  const worn: WornFlags = { changed: [], gone: [] };
  for (const legion of legions) {
    const flag = ownArmy.flags.find(({ id }) => id === legion.flag);
    if (flag?.fights === undefined) continue;
    flag.fights -= 1;
    if (flag.fights > 0) {
      worn.changed.push(flagRecord(player, flag));
      continue;
    }
    ownArmy.flags.splice(ownArmy.flags.indexOf(flag), 1);
    legion.flag = 0;
    worn.gone.push({ selfID: flag.id });
  }
  return worn;
}

const RECORDS = 20;

/** Fights and books everything: losses, flags and ranks. A player who was attacked gets a record of the fight. */
export function challengeRank(player: Player, rank: number, legions: readonly OwnLegion[]) {
  const enemy: LadderEntry = ladderEntry(player, rank);
  const holder = defenderAt(player, rank);
  const theirs = isPlayer(holder) ? defenders(holder) : [];
  const attack = { ...nameAndFace(player), legionList: legions.map(seen) };
  const defence = { nickname: enemy.nickname, userIcon: enemy.userIcon, legionList: theirs.map(seen) };

  const { pairs, isWon } = fight(
    player.realm,
    legions.map((legion) => fighterOf(player, legion)),
    isPlayer(holder) ? theirs.map((legion) => fighterOf(holder, legion)) : rivalFighters(player, holder),
  );
  addToday(player, 'ladderFights');
  const losses = bookLosses(player, legions, pairs, 'attack');
  const flags = wearFlags(player, legions);
  if (isPlayer(holder)) {
    bookLosses(holder, theirs, pairs, 'defense');
    wearFlags(holder, theirs);
    const { records } = ladderOf(holder);
    records.unshift({ isWin: !isWon, attackData: attack, defenseData: defence });
    records.splice(RECORDS);
  }
  if (isWon) {
    takeRank(player, rank);
    ladderOf(player).offered = [];
  }
  const result: LadderFight = {
    ...challenges(player),
    ...losses,
    fightWIn: isWon,
    enemyRankData: enemy,
    fightData: pairs,
  };
  return { result, flags };
}
