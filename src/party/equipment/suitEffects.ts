/** Effects of a suit: pieces of equipment that belong together. */
import { GameDataManager } from '../../state/GameDataManager';
import { SuiteffectCfg } from '../../state/readers/SuiteffectCfg';
import type { EffectRow, EquipStats, SuitRow } from '../../state/rows';

/** Id of the suit, which is followed by "&"; 0 for none. */
export const suitIdOf = ({ suitid }: { suitid?: string }): number => Number.parseInt(suitid || '0', 10);

/** True for a piece whose suit effect was unlocked. */
export const hasSuitEffect = (piece: EquipStats): boolean => suitIdOf(piece) > 0 && piece.suitEffect === 1;

/** An effect with its values. Missing values are replaced by the maximum of their range. */
function withValues(effect: EffectRow): EffectRow {
  return { ...effect, traits: effect.traits.map((trait) => ({ ...trait, value: trait.value || trait.valuemax || 0 })) };
}

/**
 * Effects by their list of ids. They are cached for the current table, since heroes need them whenever their attributes
 * are calculated.
 */
let effectCache: { table: typeof GameDataManager.$dataFixEffectMap; effects: Map<string, EffectRow[]> } | null = null;

function fixedEffects(ids: string): EffectRow[] {
  const table = GameDataManager.$dataFixEffectMap;
  if (effectCache?.table !== table) effectCache = { table, effects: new Map() };
  const cached = effectCache.effects.get(ids);
  if (cached) return cached;
  const effects = ids.split('&').flatMap((id) => {
    const effect = id && table?.get(Number(id));
    return effect ? [withValues(effect)] : [];
  });
  effectCache.effects.set(ids, effects);
  return effects;
}

export function suitEffects(equips: readonly (EquipStats | null)[]): EffectRow[] {
  const suits = new Map<number, { row: SuitRow; pieces: number }>();
  for (const piece of equips) {
    if (!piece || !hasSuitEffect(piece)) continue;
    for (const row of SuiteffectCfg.getInstance().getSuitEffectCfgForId(suitIdOf(piece))) {
      const suit = suits.get(row.seid);
      suits.set(row.seid, { row: suit?.row ?? row, pieces: (suit?.pieces ?? 0) + 1 });
    }
  }
  return [...suits.values()].flatMap(({ row, pieces }) =>
    row.traits
      .filter(({ seid_num }) => seid_num <= pieces)
      .flatMap(({ effect_seid }) => fixedEffects(String(effect_seid))),
  );
}
