/** Takes over a piece of equipment that the server has changed, and updates all that depends on it. */
import { statsOf } from '../../../party/actions/Game_Item';
import { readEffects } from '../../../party/equipment/readEffects';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { EquipInstance, EquipStats } from '../../../state/rows';

export function applyEquip(changed: EquipInstance): void {
  const party = ObjectManager.$gameParty;
  const isMeant = (piece: EquipStats | null) => piece?.selfID === changed.selfID;
  const inBag = party.getEquipBySelfId(changed.selfID);
  const owner = inBag ? undefined : party.allMembers().find((hero) => hero.equips().some(isMeant));
  const piece = inBag ?? owner?.equips().find(isMeant);
  if (!piece) return;
  readEffects(changed.fixEffect, GameDataManager.$dataFixEffectMap);
  readEffects(changed.randomEffects, GameDataManager.$dataRandomEffectMap);
  // The values are worked out from the piece's table row again, so that no effect counts twice.
  Object.assign(piece, statsOf(piece.itemtype!, piece.id, { ...changed, itemtype: piece.itemtype }));
  if (!owner) return;
  owner.resetHp();
  owner.resetMp();
  // The hero may have more health or mana than his new limits allow, and both count for his combat power.
  owner.refresh();
  owner.getActorCE(true);
  ObjectManager.$gameActors.mirrorActor(owner._actorId);
  services.PlayerInfoController?.getInstance().setRefreshCe();
}
