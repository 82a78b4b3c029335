/** Registry of the classes that replace items of UI packages. */
import type { AnyClass } from '../../engine/base/registry';
import { setExtension } from '../../engine/component/packages';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { lasting } from '../../state/login';

export const UIExtensionConst = {
  UI_MANOEUVREVIEW_SOLDIERITEM: 'ui://ManoeuvreView/soldierItem',
  UI_MANOEUVREVIEW_BARRACKSITEM: 'ui://ManoeuvreView/barracksItem',
  UI_MANOEUVREVIEW_MEDICALITEM: 'ui://ManoeuvreView/medicalitem',
  UI_MANOEUVREVIEW_FLAGMAKEITEM: 'ui://ManoeuvreView/flagmakeItem',
  UI_MANOEUVREVIEW_FLAGITEM: 'ui://ManoeuvreView/flagitem',
  UI_MANOEUVREVIEW_LEGIONITEM: 'ui://ManoeuvreView/legionItem',
  UI_MANOEUVREVIEW_LEGIONSOLDIERITEM: 'ui://ManoeuvreView/legionSoldierItem',
  UI_MANOEUVREVIEW_LEGIONACTORITEM: 'ui://ManoeuvreView/legionActorItem',
  UI_MANOEUVREVIEW_LEGIONFLAGITEM: 'ui://ManoeuvreView/legionFlagItem',
  UI_MANOEUVREVIEW_LEGIONSPECIALITEM: 'ui://ManoeuvreView/legionSpecialItem',
  UI_MANOEUVREVIEW_DBITEM: 'ui://ManoeuvreView/dbItem',
  UI_MANOEUVREVIEW_DBRANKITEM: 'ui://ManoeuvreView/dbrankitem',
  UI_MANOEUVREVIEW_BATTLE_RANKRANKITEM: 'ui://ManoeuvreView/manoeuvre_battle_rankRankItem',
  UI_MANOEUVREVIEW_BATTLE_LINEUP_LEGIONITEM: 'ui://ManoeuvreView/manoeuvre_battle_lineup_legionItem',
  UI_MANOEUVREVIEW_BATTLE_BATTLELOGITEM: 'ui://ManoeuvreView/battleLogItem',
  UI_MANOEUVREVIEW_WAITMEDICALITEM: 'ui://ManoeuvreView/waitMedicalItem',
  UI_WARLORDVIEW_WARLORDVIEW_ITEM: 'ui://warlordview/warlordview_item',
  UI_WARLORDVIEW_WARLORDVIEW_REWARDITEM: 'ui://warlordview/warlordview_rewarditem',
} as const;

const items = new Map<string, AnyClass<DisplayNode>>();
let boundItems = false;

export function registerItem(address: string, item: AnyClass<DisplayNode>): void {
  items.set(address, item);
  if (boundItems) setExtension(address, item);
}

export class UIExtensionController {
  static readonly getInstance = lasting(() => new UIExtensionController());

  init(): void {
    boundItems = true;
    for (const [address, item] of items) setExtension(address, item);
  }
}
