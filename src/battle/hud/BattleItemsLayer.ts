/** The things of the bag that help in this battle. */
import { loadItem } from '../../app/resources/addresses';
import { REG } from '../../engine/base/registry';
import type { ItemRow } from '../../state/rows';
import { isGift } from '../flow/gifts';
import { PickerLayer } from './PickerLayer';

const [HEALTH, MANA] = [11, 12];
const ICONS: Readonly<Record<number, string>> = {
  [HEALTH]: 'image/UI_Public_PList.Dir/Public_icon_hp.png',
  [MANA]: 'image/UI_Public_PList.Dir/Public_icon_mp.png',
};
const AFFECTION = 'image/UI_Public2_PList.Dir/use_hp.png';

interface ItemEntry {
  itemData: ItemRow;
  count: number;
}

function effectOf(item: ItemRow): string {
  if (isGift(item)) return String(item.likingUp);
  const [effect] = item.effects;
  if (effect?.code !== HEALTH && effect?.code !== MANA) return '';
  if (effect.value1) return `+${Number((effect.value1 * 100).toFixed(2))}%`;
  return effect.value2 ? `+${effect.value2}` : '';
}

export class BattleItemsLayer extends PickerLayer {
  private items: readonly ItemEntry[] = [];

  constructor(pick: (item: ItemRow | null) => void) {
    super(
      '道 具',
      (index) => pick(this.items[index]!.itemData),
      () => pick(null),
    );
  }

  setItemsData(items: readonly ItemEntry[]): void {
    this.items = items;
    this.fill(
      items.map(({ itemData: item, count }) => ({
        name: item.name,
        note: item.note,
        image: loadItem(item.imageid),
        quality: item.quality,
        count,
        value: effectOf(item),
        icon: isGift(item) ? AFFECTION : (ICONS[item.effects[0]?.code ?? 0] ?? ''),
      })),
    );
  }
}

REG('ui.UI_Public_equipUI', BattleItemsLayer);
