/** What the worn pieces of a suit bring together. */
import { GameDataManager } from '../../state/GameDataManager';
import { SuiteffectCfg } from '../../state/readers/SuiteffectCfg';
import type { EffectRow, EquipStats, SuitRow } from '../../state/rows';

/** The number before the closing "&"; 0 for none. */
export const suitIdOf = ({ suitid }: { suitid?: string }): number => Number.parseInt(suitid || '0', 10);

/** Only pieces whose suit has been opened count. */
export const hasSuitEffect = (piece: EquipStats): boolean => suitIdOf(piece) > 0 && piece.suitEffect === 1;

/** Values that the table leaves open are the highest of their range. */
function withValues(effect: EffectRow): EffectRow {
  return { ...effect, traits: effect.traits.map((trait) => ({ ...trait, value: trait.value || trait.valuemax || 0 })) };
}

const fixedEffects = (ids: string): EffectRow[] =>
  ids.split('&').flatMap((id) => {
    const effect = id && GameDataManager.$dataFixEffectMap?.get(Number(id));
    return effect ? [withValues(effect)] : [];
  });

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
