/** Effects of a skin for a hero, or for an enemy that represents one. */
import { GameDataManager } from '../../state/GameDataManager';
import type { EffectRow, SkinEntry } from '../../state/rows';
import { skinsOf } from '../../state/skinTypes';

export function skinOf(hero: number, skin: number | null, type: number | null): SkinEntry | undefined {
  if (!skin || !type) return undefined;
  const row = GameDataManager.$pifu?.find((skins) => skins?.actorId === hero);
  return skinsOf(row, type)?.findLast(({ id }) => id === skin);
}

export const skinEffects = (skin?: SkinEntry): EffectRow[] =>
  (skin?.skinSeid ?? []).flatMap((id) => GameDataManager.$dataFixEffectMap.get(Number(id)) ?? []);
