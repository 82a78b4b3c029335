/** Types that the screens of the bag share. */
import type { ActorRow, EffectRow, EquipStats, ItemRow } from '../../../state/rows';

/** Choices of the filter by state, in both bags. */
export const whereabouts = { ALL: 0, WORN: 1, IN_BAG: 2 } as const;

/** Copy of a piece, as it was when a screen asked for it. Only a worn piece names its hero. */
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

/** An effect of the piece itself, not of its suit. */
export interface OwnEffect {
  data: EffectRow;
  isFix: boolean;
  /** The effect as a line of rich text. */
  entry: string;
  value: number;
}

/** An effect that recasting could bring. */
export interface RecastCandidate {
  effect: EffectRow;
  /** Value as it is shown: percent for a rate, otherwise the number itself. */
  value: number;
  effectValue: number;
}
