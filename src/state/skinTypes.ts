/** Skins belong to one hero or to all heroes of a class. The table row of a hero has a list for each type. */
import type { SkinEntry, SkinRow } from './rows';

export const SkinType = { OWN: 1, CAREER: 2 } as const;

export const skinsOf = (row: SkinRow | null | undefined, type: number | null): SkinEntry[] | undefined =>
  type === SkinType.CAREER ? row?.careerSkin : row?.personelSkin;
