/** Opens the details of an item when its picture is tapped. */
import { ViewConst } from '../app/bus/ViewConst';
import type { FlagRecord } from '../app/popups/flagTexts';
import { ViewController } from '../app/screens/ViewController';
import { services } from '../services';
import { ObjectManager } from '../state/ObjectManager';
import { type Thing, tableKind } from './thing';

export function openDetails({ itemID, type, selfID, flagData }: Thing): void {
  if (type === 'flag') {
    const flag = flagData as FlagRecord | undefined;
    const viewData = flag && { flagStateData: flag, itemId: flag.selfID, itemType: type };
    if (viewData) ViewController.getInstance().openView(ViewConst.Popup.COMMONINFOVIEW, viewData);
    return;
  }
  const kind = tableKind(type);
  const ownedPiece = selfID ? ObjectManager.$gameParty.getEquipData(selfID, kind) : null;
  services.EquipItemLayer.getInstance().setItem(itemID, kind, false, ownedPiece);
}
