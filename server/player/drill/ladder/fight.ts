/**
 * The fight between two line-ups. Legions meet in pairs: first the generals fight, then the soldiers. Kinds of
 * soldiers, generals and flags decide; luck matters only between equals.
 */
import { random } from '../../../../src/engine/base/random';
import type { ArmBonus, LadderFight } from '../../../../src/net/routes/drill';
import { flagBonus, flagTraits } from '../../../../src/state/drill/flagBonus';
import * as drill from '../../../../world/tables/features/drill/index';
import type { Realm } from '../../../Realm';
import type { OwnFlag, Troop } from '../soldiers/army';

/** A legion as it goes into the fight. */
export interface FightingLegion {
  /** The general's combat power, 0 when there is none. */
  general: number;
  soldiers: readonly Troop[];
  /** Bonuses from research, in the order of the arms. */
  learned?: readonly ArmBonus[];
  flag?: OwnFlag;
}

type Pair = LadderFight['fightData'][number];

/** The soldiers of one kind in a legion. */
interface Rank {
  arm: drill.Arm;
  edge: drill.Edge;
  /** Part of the legion's soldiers that are of this kind. */
  share: number;
  /** Damage that they do together in a round. */
  force: number;
  /** Part of the wounded who go on fighting. */
  discipline: number;
}

interface Host {
  ranks: readonly Rank[];
  maxHp: number;
  hpNow: number;
}

const ROUNDS = 20;
/** Damage that one point of force does in a round. */
const HARM = 0.45;
/** Additional damage to an arm that this one beats, as a part of the usual damage. */
const ADVANTAGE = 0.5;
/** A legion with less than this part of its health runs away. */
const RUNS = 0.1;
/**
 * Part of its health that a legion loses when its general loses the duel. It grows with the generals' difference in
 * strength.
 */
const SHOCK = { least: 0.05, more: 0.25 };
/** Soldiers with this much organisation get half of the flag's bonus; better organised ones get more. */
const HALF_ORGANISED = 8;
/** The range of luck in a blow or a duel. */
const LUCK = 0.4;

const UNLEARNED: ArmBonus = { forceup: 0, moraleup: 0, organizingup: 0 };

const randomShare = () => (random() - 0.5) * LUCK;
const sum = <T>(list: readonly T[], value: (one: T) => number) => list.reduce((total, one) => total + value(one), 0);

function makeHost({ tables }: Realm, { soldiers, learned = [], flag }: FightingLegion): Host {
  const present = soldiers.filter(({ count }) => count > 0);
  const total = sum(present, ({ count }) => count);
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
      share: count / total,
      force: count * (force + forceup) * grown(flagTraits.force),
      discipline,
    };
  });
  return { ranks, maxHp: Math.round(health), hpNow: Math.round(health) };
}

/** Damage that the attacker does to the defender in a round. */
function harmOfRound(attacker: Host, defender: Host, isFirst: boolean): number {
  const remaining = attacker.hpNow / attacker.maxHp;
  const harm = sum(attacker.ranks, ({ arm, edge, force, discipline }) => {
    const { opening = 0, steady = 0, last = 0, against: [rival, more] = [0, 0] } = edge;
    const better = sum(defender.ranks, (rank) => {
      const gain = (drill.arms[arm].beats.includes(rank.arm) ? ADVANTAGE : 0) + (rank.arm === rival ? more : 0);
      return gain * rank.share;
    });
    const skill = steady + (isFirst ? opening : 0) + last * (1 - remaining);
    return force * (remaining + (1 - remaining) * discipline) * (1 + skill + better);
  });
  const blocked = isFirst ? sum(defender.ranks, ({ edge, share }) => (edge.shield ?? 0) * share) : 0;
  return harm * HARM * (1 - blocked) * (1 + randomShare());
}

function hurt(host: Host, harm: number): void {
  const remaining = host.hpNow - Math.round(harm);
  host.hpNow = remaining < host.maxHp * RUNS ? 0 : remaining;
}

/** Lets the generals fight. The loser's legion loses health. A legion without a general always loses the duel. */
function duel(attack: Host, defence: Host, attackerPower: number, defenderPower: number): void {
  if (!attackerPower && !defenderPower) return;
  const ahead = (attackerPower - defenderPower) / (attackerPower + defenderPower);
  const loser = ahead + (attackerPower && defenderPower ? randomShare() : 0) > 0 ? defence : attack;
  hurt(loser, loser.maxHp * (SHOCK.least + SHOCK.more * Math.abs(ahead)));
}

/** Lets two legions fight. The attacker wins only if he beats the defender by the last round. */
function fightOut(realm: Realm, attacker: FightingLegion, defender: FightingLegion): Pair {
  const [attack, defence] = [makeHost(realm, attacker), makeHost(realm, defender)];
  const snapshot = () => ({
    attackAttrFight: { maxHp: attack.maxHp, hpNow: attack.hpNow },
    defenseAttrFight: { maxHp: defence.maxHp, hpNow: defence.hpNow },
  });
  duel(attack, defence, attacker.general, defender.general);
  const afterDuel = snapshot();
  for (let round = 1; round <= ROUNDS && attack.hpNow && defence.hpNow; round++) {
    const [given, taken] = [harmOfRound(attack, defence, round === 1), harmOfRound(defence, attack, round === 1)];
    hurt(defence, given);
    hurt(attack, taken);
  }
  return { isWin: !defence.hpNow && attack.hpNow > 0, fightrecord: [afterDuel, snapshot()] };
}

/** Lets the legions fight in pairs, in their order. A side with fewer legions loses the pairs that it can't fill. */
export function fight(realm: Realm, attack: readonly FightingLegion[], defence: readonly FightingLegion[]) {
  const pairs = Array.from({ length: Math.max(attack.length, defence.length) }, (_, index): Pair => {
    const [mine, theirs] = [attack[index], defence[index]];
    return mine && theirs ? fightOut(realm, mine, theirs) : { isWin: !!mine, fightrecord: [] };
  });
  return { pairs, isWon: pairs.filter(({ isWin }) => isWin).length > pairs.length / 2 };
}
