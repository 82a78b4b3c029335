/** Marks in an outcome: abilities that are raised or lowered, and ailments that begin or end. */
import { AILMENT_NAMES, ALL_ABILITIES, ALL_AILMENTS, EffectSlot, FIRST_ABILITY, FIRST_AILMENT } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { ActionSingleGain } from '../ActionSingleGain';

export type AbilityMark = (typeof ABILITIES)[number];
export type AilmentMark = (typeof AILMENTS)[number];
export type Mark = AbilityMark | AilmentMark | 'state_weaked';

/** Marks of abilities in the order of their codes, which begin at `FIRST_ABILITY`. */
export const ABILITIES = [
  'state_power',
  'state_intellegence',
  'state_defence',
  'state_explosion',
  'state_fortune',
  'state_speed',
] as const;
export const AILMENTS = AILMENT_NAMES.map((name) => `state_${name}` as const);

const isAbility = (mark: Mark): mark is AbilityMark => ABILITIES.includes(mark as AbilityMark);

/** Tells whether an effect protects a unit from a lowered ability or an ailment. */
export function isImmune({ good_effects }: HistoryActor, mark: Mark): boolean {
  if (mark === 'state_weaked') return false;
  const [code, codeForAll, codeOfMark] = isAbility(mark)
    ? [good_effects[EffectSlot.KEEPS_ABILITIES], ALL_ABILITIES, FIRST_ABILITY + ABILITIES.indexOf(mark)]
    : [good_effects[EffectSlot.KEEPS_HEALTHY], ALL_AILMENTS, FIRST_AILMENT + AILMENTS.indexOf(mark)];
  return code === codeForAll || code === codeOfMark;
}

/** Sets a mark that takes effect whenever the attack hits. */
export function inflict(gain: ActionSingleGain, mark: Mark): void {
  gain[mark] = -1;
  gain.state_probability = 100;
}

/** Marks for the types of buffs, in the order of their numbers in effects. */
const BY_KIND: readonly (readonly [mark: Mark, step: 1 | -1])[] = [
  ['state_power', 1],
  ['state_defence', 1],
  ['state_intellegence', 1],
  ['state_explosion', 1],
  ['state_fortune', 1],
  ['state_speed', 1],
  ['state_power', -1],
  ['state_defence', -1],
  ['state_intellegence', -1],
  ['state_explosion', -1],
  ['state_fortune', -1],
  ['state_speed', -1],
  ['state_puzzle', -1],
  ['state_poison', -1],
  ['state_palsy', -1],
  ['state_stun', -1],
  ['state_blind', -1],
  ['state_obfuscation', -1],
  ['state_weaked', -1],
];
export const markOfKind = (kind: number) => BY_KIND[kind];
