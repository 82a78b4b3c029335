/** The tab with the fragments of which equipment is put together. */
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import type { EquipRow } from '../../../state/rows';
import { openDetails } from '../../../things/openDetails';
import type { Thing } from '../../../things/thing';
import type { UI_EquipUI } from '../layout/UI_EquipUI';
import { GoodsTab, type Told } from './GoodsTab';

interface FragmentEntry {
  piece: EquipRow;
  type: 'weapon' | 'armor';
  count: number;
}

const text = (index: number, usual: string) => Functions.getMultilingualString(89, index, usual);

class PlayerEquipFragmentsLayer extends GoodsTab<FragmentEntry> {
  protected override thingOf({ piece, type, count }: FragmentEntry): Thing {
    return { itemID: piece.id, type: `${type}piece`, count };
  }
  protected override tell({ piece, count }: FragmentEntry): Told {
    return {
      name: piece.name + text(3, '碎片'),
      caption: text(4, '数量'),
      value: `${count}/${piece.piece}`,
      about: text(5, '合成装备') + piece.name + text(6, '的材料'),
    };
  }
  protected override explain({ piece, type }: FragmentEntry): void {
    openDetails({ itemID: piece.id, type });
  }
  protected override offer(entry: FragmentEntry | undefined): void {
    this.panel.details.Buttton_info_2.visible = !!entry;
    this.panel.details.Button_UseItem.visible = false;
  }
}

export class PlayerEquipFragmentsController {
  static readonly getInstance = perLogin(() => new PlayerEquipFragmentsController());
  private parent: UI_EquipUI | null = null;
  private layer: PlayerEquipFragmentsLayer | null = null;

  init(parent: UI_EquipUI): void {
    this.parent = parent;
  }
  showPlayerEquipFragmentsLayer(): void {
    if (!this.parent) return;
    this.layer ??= new PlayerEquipFragmentsLayer(this.parent);
    const { getWeaponsData, getArmorsData, $playerInfo } = GameDataManager;
    const entries = ($playerInfo.equipfragmentitems ?? []).flatMap(({ itemid, itemtype: type, count }) => {
      const row = { weapon: getWeaponsData, armor: getArmorsData }[type];
      const piece = row?.(Number(itemid));
      return piece ? { piece, type, count } : [];
    });
    this.layer.setEntries(entries);
  }
  hidePlayerEquipFragmentsLayer(): void {
    this.layer?.hide();
    this.layer = null;
  }
  removePlayerEquipFragmentsLayer(): void {
    this.hidePlayerEquipFragmentsLayer();
    this.parent = null;
  }
}
