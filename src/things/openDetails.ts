/** Opens the details of a thing whose picture has been tapped. */
import { ViewConst } from '../app/bus/ViewConst';
import type { FlagRecord } from '../app/popups/flagTexts';
import { ViewController } from '../app/screens/ViewController';
import { services } from '../services';
import { ObjectManager } from '../state/ObjectManager';
import { type Thing, tableKind } from './thing';

export function openDetails({ itemID, type, selfID, flagData }: Thing): void {
  if (type === 'flag') {
    const flag = flagData as FlagRecord | undefined;
    const shown = flag && { flagStateData: flag, itemId: flag.selfID, itemType: type };
    if (shown) ViewController.getInstance().openView(ViewConst.Popup.COMMONINFOVIEW, shown);
    return;
  }
  const kind = tableKind(type);
  const own = selfID ? ObjectManager.getGame_Party().getEquipData(selfID, kind) : null;
  services.EquipItemLayer.getInstance().setItem(itemID, kind, false, own);
}
