/**
 * Chooses what a smith would put on each hero: only better pieces, and first those that bring most strength for their
 * price.
 */
import { number } from '../../../engine/expr';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { Functions } from '../../../state/Functions';
import type { EquipStats } from '../../../state/rows';
import { perStatistic } from '../../../state/statistics';
import { BagDataManage } from '../../bag/BagDataManage';

/** Something to wear: a ware with its price, or a piece that the player owns. */
export interface Candidate {
  piece: EquipStats;
  price: number;
  ware?: { labelIndex: number; id: number };
}

export interface Fitting {
  hero: Game_Actor;
  slot: number;
  /** Piece that the hero wears there now. */
  worn: EquipStats | null;
  candidate: Candidate;
}

/**
 * Factor for a piece of the kind that a hero wears already. Kinds of one grade differ little, so he should not change
 * for that.
 */
const USED_TO_IT = 1.05;

/** Bonuses of a piece. A ware gets its own when it is bought, as many as its row says. */
const fixedOf = ({ fixEffect, fixeffect }: EquipStats) => fixEffect?.map((effect) => effect?.seid) ?? fixeffect;
const drawnOf = ({ randomEffects, randomEffectCount }: EquipStats) => randomEffects?.length ?? randomEffectCount;

/** Tells whether the next piece has all that the player has put into this one, or was lucky to find on it. */
function keepsAll(worn: EquipStats, next: EquipStats): boolean {
  const fixed = fixedOf(next);
  return (
    (worn.lv ?? 1) <= (next.lv ?? 1) &&
    (!worn.specialEffectID || worn.specialEffectID === next.specialEffectID) &&
    (!worn.suitEffect || !!next.suitEffect) &&
    fixedOf(worn).every((seid) => fixed.includes(seid)) &&
    drawnOf(worn) <= drawnOf(next)
  );
}

/** Strength that a piece gives a hero. Of attack and magic attack only the hero's higher value counts. */
function strengthOf(piece: EquipStats, { atk, ints }: Game_Actor): number {
  const idle = atk < ints ? 'atk' : 'ints';
  const values = perStatistic('', (name) => (name === idle ? 0 : piece[name]));
  return number(Functions.getCEFormula(), values, 0);
}

const kindOf = ({ wtypeId, atypeId }: EquipStats) => wtypeId ?? atypeId;

interface Choice {
  candidate: Candidate;
  worth: number;
}

interface Slot extends Omit<Fitting, 'candidate'> {
  choices: readonly Choice[];
  /** The present choice. It has no candidate while the hero keeps what he wears. */
  now: Pick<Choice, 'worth'> & Partial<Choice>;
}

function slotOf(hero: Game_Actor, slot: number, worn: EquipStats | null, candidates: readonly Candidate[]): Slot {
  const worth = (piece: EquipStats) =>
    strengthOf(piece, hero) * (worn && kindOf(piece) === kindOf(worn) ? USED_TO_IT : 1);
  const isFor = ({ piece }: Candidate) =>
    piece.etypeId === slot + 1 && BagDataManage.getInstance().isBetter(piece, hero) && (!worn || keepsAll(worn, piece));
  const choices = candidates.filter(isFor).map((candidate) => ({ candidate, worth: worth(candidate.piece) }));
  return { hero, slot, worn, choices, now: { worth: worn ? worth(worn) : 0 } };
}

/** Chooses all pieces that would be better, or as many of them as the purse pays for. */
export function chooseOutfit(
  heroes: readonly Game_Actor[],
  bag: readonly EquipStats[],
  wares: readonly Candidate[],
  purse = Number.POSITIVE_INFINITY,
): Fitting[] {
  const candidates = [...bag.map((piece): Candidate => ({ piece, price: 0 })), ...wares];
  const slots = heroes.flatMap((hero) => hero.equips().map((worn, slot) => slotOf(hero, slot, worn, candidates)));
  let remaining = purse;
  /** Finds the change that brings most for its price. A piece from the bag can be given only once. */
  const next = () => {
    const takenPieces = new Set(
      slots.flatMap(({ now: { candidate } }) => (candidate && !candidate.ware ? candidate : [])),
    );
    const changes = slots.flatMap((slot) =>
      slot.choices.flatMap((choice) => {
        const cost = choice.candidate.price - (slot.now.candidate?.price ?? 0);
        const gain = choice.worth - slot.now.worth;
        const isOpen = gain > 0 && cost <= remaining && !takenPieces.has(choice.candidate);
        return isOpen ? [{ slot, choice, cost, gain, rate: cost > 0 ? gain / cost : Number.POSITIVE_INFINITY }] : [];
      }),
    );
    return changes.toSorted((one, other) => other.rate - one.rate || other.gain - one.gain)[0];
  };
  for (let change = next(); change; change = next()) {
    remaining -= change.cost;
    change.slot.now = change.choice;
  }
  return slots.flatMap(({ hero, slot, worn, now: { candidate } }) =>
    candidate ? [{ hero, slot, worn, candidate }] : [],
  );
}

export const totalPrice = (fittings: readonly Fitting[]): number =>
  fittings.reduce((sum, { candidate }) => sum + candidate.price, 0);
