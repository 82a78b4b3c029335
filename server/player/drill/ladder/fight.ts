/**
 * A fight between two line-ups. Their legions meet in pairs, each time first the generals and then the soldiers. Kinds,
 * generals and flags decide; chance only where both sides are nearly alike.
 */
import { random } from '../../../../src/engine/base/random';
import type { ArmBonus, LadderFight } from '../../../../src/net/routes/drill';
import { flagBonus, flagTraits } from '../../../../src/state/drill/flagBonus';
import * as drill from '../../../../world/tables/features/drill/index';
import type { Realm } from '../../../Realm';
import type { OwnFlag, Troop } from '../soldiers/army';

/** A legion on its way into a fight. */
export interface Fighter {
  /** Combat power of its general, 0 without one. */
  general: number;
  soldiers: readonly Troop[];
  /** What research has brought the arms, in their order. */
  learned?: readonly ArmBonus[];
  flag?: OwnFlag;
}

type Pair = LadderFight['fightData'][number];

/** Soldiers of one kind. */
interface Rank {
  arm: drill.Arm;
  edge: drill.Edge;
  /** Their part of the legion. */
  share: number;
  /** Harm that all of them do in a round. */
  force: number;
  /** The part of those who were hit that fights on. */
  discipline: number;
}

interface Host {
  ranks: readonly Rank[];
  maxHp: number;
  hpNow: number;
}

const ROUNDS = 20;
/** Health that a point of force takes in a round. */
const HARM = 0.45;
/** More harm to an arm that one gets the better of. */
const ADVANTAGE = 0.5;
/** Whoever has less of his health left runs. */
const RUNS = 0.1;
/** Part of the health that a lost duel costs: the least, and so much more the farther the generals are apart. */
const SHOCK = { least: 0.05, more: 0.25 };
/** Soldiers with so much organisation make use of half of what their flag brings. */
const HALF_ORGANISED = 8;
/** How far chance turns a blow or a duel. */
const LUCK = 0.4;

const UNLEARNED: ArmBonus = { forceup: 0, moraleup: 0, organizingup: 0 };

const luck = () => (random() - 0.5) * LUCK;
const sum = <T>(list: readonly T[], value: (one: T) => number) => list.reduce((total, one) => total + value(one), 0);

function muster({ tables }: Realm, { soldiers, learned = [], flag }: Fighter): Host {
  const present = soldiers.filter(({ count }) => count > 0);
  const all = sum(present, ({ count }) => count);
  const banner = { randomeffect: flag?.effects };
  let health = 0;
  const ranks = present.map(({ kind, count }): Rank => {
    const { typeId: arm, force, morale, organizing, discipline } = tables.$solider[kind]!;
    const { forceup, moraleup, organizingup } = learned[arm - 1] ?? UNLEARNED;
    const organised = organizing + organizingup;
    const used = organised / (organised + HALF_ORGANISED);
    const grown = (trait: number) => 1 + used * flagBonus(banner, arm, trait);
    health += count * (morale + moraleup) * grown(flagTraits.morale);
    return {
      arm,
      edge: drill.edgeOf(kind),
      share: count / all,
      force: count * (force + forceup) * grown(flagTraits.force),
      discipline,
    };
  });
  return { ranks, maxHp: Math.round(health), hpNow: Math.round(health) };
}

/** What one side does to the other in a round. */
function blow(from: Host, on: Host, isFirst: boolean): number {
  const left = from.hpNow / from.maxHp;
  const harm = sum(from.ranks, ({ arm, edge, force, discipline }) => {
    const { opening = 0, steady = 0, last = 0, against: [rival, more] = [0, 0] } = edge;
    const better = sum(on.ranks, (other) => {
      const gain = (drill.arms[arm].beats.includes(other.arm) ? ADVANTAGE : 0) + (other.arm === rival ? more : 0);
      return gain * other.share;
    });
    const skill = steady + (isFirst ? opening : 0) + last * (1 - left);
    return force * (left + (1 - left) * discipline) * (1 + skill + better);
  });
  const held = isFirst ? sum(on.ranks, ({ edge, share }) => (edge.shield ?? 0) * share) : 0;
  return harm * HARM * (1 - held) * (1 + luck());
}

function hurt(host: Host, harm: number): void {
  const left = host.hpNow - Math.round(harm);
  host.hpNow = left < host.maxHp * RUNS ? 0 : left;
}

/** The soldiers of whoever loses have seen it. A legion without a general has nobody to send. */
function duel(attack: Host, defence: Host, mine: number, theirs: number): void {
  if (!mine && !theirs) return;
  const ahead = (mine - theirs) / (mine + theirs);
  const loser = ahead + (mine && theirs ? luck() : 0) > 0 ? defence : attack;
  hurt(loser, loser.maxHp * (SHOCK.least + SHOCK.more * Math.abs(ahead)));
}

/** Two legions against each other. Both still standing after the last round is a draw, and the defender's. */
function meet(realm: Realm, attacker: Fighter, defender: Fighter): Pair {
  const [attack, defence] = [muster(realm, attacker), muster(realm, defender)];
  const seen = () => ({
    attackAttrFight: { maxHp: attack.maxHp, hpNow: attack.hpNow },
    defenseAttrFight: { maxHp: defence.maxHp, hpNow: defence.hpNow },
  });
  duel(attack, defence, attacker.general, defender.general);
  const afterDuel = seen();
  for (let round = 1; round <= ROUNDS && attack.hpNow && defence.hpNow; round++) {
    const [given, taken] = [blow(attack, defence, round === 1), blow(defence, attack, round === 1)];
    hurt(defence, given);
    hurt(attack, taken);
  }
  return { isWin: !defence.hpNow && attack.hpNow > 0, fightrecord: [afterDuel, seen()] };
}

/** Both sides put up their legions in order; whoever has nobody at a place loses it. */
export function fight(realm: Realm, attack: readonly Fighter[], defence: readonly Fighter[]) {
  const pairs = Array.from({ length: Math.max(attack.length, defence.length) }, (_, place): Pair => {
    const [mine, theirs] = [attack[place], defence[place]];
    return mine && theirs ? meet(realm, mine, theirs) : { isWin: !!mine, fightrecord: [] };
  });
  return { pairs, isWon: pairs.filter(({ isWin }) => isWin).length > pairs.length / 2 };
}
