/** Adds to the effects of a piece of equipment the conditions that their table rows contain. */
import type { EffectRow, InstEffect, Trait } from '../../state/rows';

const CONDITIONS = ['user', 'friend', 'enemy'] as const satisfies (keyof Trait)[];

/** Changes the effects themselves, which the attributes of the piece share. */
export function readEffects<Effects extends readonly (InstEffect | null)[] | null | undefined>(
  effects: Effects,
  effectMap: ReadonlyMap<number, EffectRow> | null,
): Effects {
  for (const effect of effects ?? []) {
    const row = effectMap?.get(Number(effect?.seid));
    for (const trait of effect?.traits ?? []) {
      const tableTrait = row?.traits.find(({ code, dataId }) => code == trait.code && dataId == trait.dataId);
      for (const condition of CONDITIONS) {
        if (tableTrait?.[condition]) Object.assign(trait, { [condition]: tableTrait[condition] });
      }
    }
  }
  return effects;
}
