/** Effects of a skin on its bearer: a hero, or an enemy that portrays one. */
import { GameDataManager } from '../../state/GameDataManager';
import type { EffectRow, SkinEntry } from '../../state/rows';

const OWN_SKIN = 1;

export function skinOf(hero: number, skin: number | null, type: number | null): SkinEntry | undefined {
  if (!skin || !type) return undefined;
  const row = GameDataManager.$pifu?.find((skins) => skins?.actorId === hero);
  const skins = type === OWN_SKIN ? row?.personelSkin : row?.careerSkin;
  return skins?.findLast(({ id }) => id === skin);
}

export const skinEffects = (skin?: SkinEntry): EffectRow[] =>
  (skin?.skinSeid ?? []).flatMap((id) => GameDataManager.$dataFixEffectMap.get(Number(id)) ?? []);
