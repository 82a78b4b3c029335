/** Effects of a suit whose pieces are worn together. */
import { GameDataManager } from '../../state/GameDataManager';
import { SuiteffectCfg } from '../../state/readers/SuiteffectCfg';
import type { EffectRow, EquipStats, SuitRow } from '../../state/rows';

/** The number before the closing "&"; 0 for none. */
export const suitIdOf = ({ suitid }: { suitid?: string }): number => Number.parseInt(suitid || '0', 10);

/** True for a piece whose suit has been opened. */
export const hasSuitEffect = (piece: EquipStats): boolean => suitIdOf(piece) > 0 && piece.suitEffect === 1;

/** An effect with its values. Where the table leaves one open, the highest of its range counts. */
function withValues(effect: EffectRow): EffectRow {
  return { ...effect, traits: effect.traits.map((trait) => ({ ...trait, value: trait.value || trait.valuemax || 0 })) };
}

/**
 * Effects by list of ids. Each list is read once for a table, since heroes ask whenever they count their statistics.
 */
let known: { table: typeof GameDataManager.$dataFixEffectMap; effects: Map<string, EffectRow[]> } | null = null;

function fixedEffects(ids: string): EffectRow[] {
  const table = GameDataManager.$dataFixEffectMap;
  if (known?.table !== table) known = { table, effects: new Map() };
  const found = known.effects.get(ids);
  if (found) return found;
  const effects = ids.split('&').flatMap((id) => {
    const effect = id && table?.get(Number(id));
    return effect ? [withValues(effect)] : [];
  });
  known.effects.set(ids, effects);
  return effects;
}

export function suitEffects(worn: readonly (EquipStats | null)[]): EffectRow[] {
  const suits = new Map<number, { row: SuitRow; pieces: number }>();
  for (const piece of worn) {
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
