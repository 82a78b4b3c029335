/** Reports to the statistics how recasting has changed a piece. */
import { services } from '../../../services';
import type { EquipInstance } from '../../../state/rows';

export function reportRecast(piece: { id: number; name: string }, recast: EquipInstance): void {
  const { TADataManager } = services;
  TADataManager.trackDeal('armor_diamond', {
    equipID: piece.id,
    equipName: piece.name,
    equipAttr: [...TADataManager.dealEffect(recast.fixEffect, 0), ...TADataManager.dealEffect(recast.randomEffects, 1)],
  });
}
