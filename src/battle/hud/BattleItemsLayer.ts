/** The list of items that can be used in this battle. */
import { loadItem } from '../../app/resources/addresses';
import { StringUtil } from '../../app/util/StringUtil';
import { REG } from '../../engine/base/registry';
import { caption, column, fillList, ground, Image, itemFrame, Layout, label, list, row } from '../../engine/index';
import { EffectCode } from '../../state/effectCodes';
import type { ItemRow } from '../../state/rows';
import { isGift } from '../flow/gifts';
import { HEALTH_ICON, MANA_ICON, PickerLayer } from './PickerLayer';

const ICONS: Readonly<Record<number, string>> = {
  [EffectCode.HEALTH]: HEALTH_ICON,
  [EffectCode.MANA]: MANA_ICON,
};
const AFFECTION = 'image/UI_Public2_PList.Dir/use_hp.png';
const COLUMNS = 5;
const GAP = 12;
const CELL = { width: 288, height: 312 };
const WIDTH = COLUMNS * (CELL.width + GAP) - GAP;

interface ItemEntry {
  itemData: ItemRow;
  count: number;
}

function effectOf(item: ItemRow): string {
  if (isGift(item)) return String(item.likingUp);
  const [effect] = item.effects;
  if (effect?.code !== EffectCode.HEALTH && effect?.code !== EffectCode.MANA) return '';
  if (effect.value1) return `+${Number((effect.value1 * 100).toFixed(2))}%`;
  return effect.value2 ? `+${effect.value2}` : '';
}

class ItemCell extends Layout {
  private readonly Text_name_hero = label({ size: 28, fit: CELL.width - 20 });
  private readonly Image_equip = new Image();
  private readonly Image_equip_bg1 = itemFrame({ icon: this.Image_equip, size: 128 });
  private readonly Text_name_equip = caption({ width: CELL.width - 20, align: 'center' });
  private readonly Text_value = label({ size: 26, color: 'jade' });
  private readonly image_icon = new Image().setSize(30, 30);
  private readonly effect = row({ gap: 6 }, this.image_icon, this.Text_value);

  constructor() {
    super(CELL);
    this.compose(
      ground('row'),
      column({ gap: 6 }, this.Text_name_hero, this.Image_equip_bg1, this.effect, this.Text_name_equip).at({
        centerX: 0,
        top: 12,
      }),
    );
  }

  show({ itemData: item, count }: ItemEntry): void {
    const icon = isGift(item) ? AFFECTION : (ICONS[item.effects[0]?.code ?? 0] ?? '');
    this.Text_name_hero.text = item.name;
    this.Text_name_equip.text = item.note;
    this.Image_equip.skin = loadItem(item.imageid);
    this.Image_equip_bg1.quality = item.quality;
    this.Image_equip_bg1.count.text = StringUtil.getNumberFourByWan(count);
    this.Text_value.text = effectOf(item);
    this.image_icon.skin = icon;
    // Without a number, its line belongs to the note.
    this.effect.visible = icon !== '';
  }
}

export class BattleItemsLayer extends PickerLayer {
  private readonly List_1: ReturnType<typeof list<ItemCell>>;

  constructor(pick: (item: ItemRow | null) => void) {
    const things = list(ItemCell, { columns: COLUMNS, rows: 2, gap: GAP, fit: true, scroll: 'hidden' });
    super('道 具', 'things', WIDTH, things, () => pick(null));
    this.List_1 = things;
    things.clickHandler = (index) => {
      const entry = this.List_1.array[index] as ItemEntry | undefined;
      if (entry) pick(entry.itemData);
    };
  }

  setItemsData(items: readonly ItemEntry[]): void {
    fillList(this.List_1, items, (cell, entry) => cell.show(entry));
    this.isEmpty = !items.length;
  }
}

REG('ui.UI_Public_equipUI', BattleItemsLayer);
