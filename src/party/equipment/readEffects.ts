/** Gives the effects of one piece of equipment the conditions that the table ties to them. */
import type { EffectRow, InstEffect, Trait } from '../../state/rows';

const CONDITIONS = ['user', 'friend', 'enemy'] as const satisfies (keyof Trait)[];

/** Changes the effects themselves, which the statistics of the piece share. */
export function readEffects<Effects extends readonly (InstEffect | null)[] | null | undefined>(
  effects: Effects,
  effectMap: ReadonlyMap<number, EffectRow> | null,
): Effects {
  for (const effect of effects ?? []) {
    const row = effectMap?.get(Number(effect?.seid));
    for (const trait of effect?.traits ?? []) {
      const known = row?.traits.find(({ code, dataId }) => code == trait.code && dataId == trait.dataId);
      for (const condition of CONDITIONS) {
        if (known?.[condition]) Object.assign(trait, { [condition]: known[condition] });
      }
    }
  }
  return effects;
}
