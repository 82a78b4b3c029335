/** A flag in the player's list. */
import { loadItem } from '../../../app/resources/addresses';
import { registerItem, UIExtensionConst } from '../../../app/screens/UIExtensionController';
import { ComponentButton, Image, itemFrame, label } from '../../../engine/index';
import { FlagCfg } from '../../../state/readers/FlagCfg';
import type { FlagItemData } from '../data/legions/FlagItemData';

export class ManoeuvreFlagItem extends ComponentButton {
  private readonly picture = new Image();
  readonly item = itemFrame({ icon: this.picture, size: 150 }).at({ name: 'item' });
  private readonly words = label({ size: 26, align: 'center', fit: 180 });

  constructor() {
    super({ width: 182, height: 200 });
    this.compose(this.item.at({ centerX: 0, top: 4 }), this.words.at({ centerX: 0, top: 160 }));
  }

  initItem(_index: number, flag: FlagItemData): void {
    const row = FlagCfg.getInstance().getItemCfgById(flag.flagID);
    this.picture.skin = row ? loadItem(row.imageid) : '';
    this.item.quality = flag.quality;
    this.words.text = row?.name ?? '';
  }

  protected override selectionChanged(selected: boolean): void {
    this.item.selected = selected;
  }
}

registerItem(UIExtensionConst.UI_MANOEUVREVIEW_FLAGITEM, ManoeuvreFlagItem);
