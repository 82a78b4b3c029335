/** What the screens of the bag hand to each other. */
import type { ActorRow, EffectRow, EquipStats, ItemRow } from '../../../state/rows';

/** Choices of the filter by state, in both bags. */
export const whereabouts = { ALL: 0, WORN: 1, IN_BAG: 2 } as const;

/** A copy of one piece as it was when it was asked for. Only a worn one knows its hero. */
export interface EquipsItemData extends EquipStats {
  selfID: number;
  lv: number;
  itemtype: 'weapon' | 'armor';
  palyerName?: string;
  palyerid?: number;
}

export interface PropItemData extends ItemRow {
  count: number;
}

export interface SoulItemData extends ActorRow {
  count: number;
}

/** One of a piece's own effects. */
export interface OwnEffect {
  data: EffectRow;
  isFix: boolean;
  /** Its line in rich text. */
  entry: string;
  value: number;
}

/** What a piece could be recast into. */
export interface RecastCandidate {
  effect: EffectRow;
  /** Hundredths for a rate, else the number itself. */
  value: number;
  effectValue: number;
}
