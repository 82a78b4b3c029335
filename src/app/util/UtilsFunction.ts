/** Pictures and names of table rows by kind, sort orders of heroes and equipment, and scrolling of long texts. */
import { stage } from '../../engine/display/stage';
import type { PressEvent } from '../../engine/input/PressEvent';
import { pointer } from '../../engine/input/pointer';
import type { Text } from '../../engine/text/Text';
import { Functions } from '../../state/Functions';
import { groupsBy } from '../../state/functions/ordering';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { loadFace, loadItem } from '../resources/addresses';

/** The columns of a table row that lists show. */
interface NamedRow {
  name: string;
  imageid?: number | string;
  faceName?: number | string;
}

export interface EquipEntry {
  equipData: { etypeId?: number; star?: number; id?: number; lv?: number };
  actorData?: unknown;
}

const TABLES: Record<string, () => readonly (NamedRow | null)[]> = {
  item: () => GameDataManager.$dataItems,
  armor: () => GameDataManager.$dataArmors,
  weapon: () => GameDataManager.$dataWeapons,
  soul: () => GameDataManager.$dataActors,
};

const QUALITY_WORDS = ['green', 'green', 'blue', 'purple', 'orange', 'golden', 'red'];
const CAMP_BADGES = ['yin', 'wei', 'shu', 'wu', 'qun'];
const HERO_PICTURES = 'image/NewUI_WuJiang_GQ_PList.Dir/WJ_';

/** Default names of the item types. */
export const ITEM_TYPES = ['普通物品', '重要物品', '隐藏物品A', '隐藏物品B', '果树幼苗'];

export class UtilsFunction {
  static _prevX = 0;
  static _prevY = 0;

  /** Does nothing, but is called at the start of the game. */
  static init(): void {}

  /** Table row for an id. `kind` can be singular or plural. */
  static getItemData(id: number, kind: string): NamedRow | undefined {
    return TABLES[kind.replace(/s$/, '')]?.()?.[id] ?? undefined;
  }

  static getItemName(id: number, kind: string): string {
    return UtilsFunction.getItemData(id, kind)!.name;
  }

  static getItemImage(id: number, kind: string): string {
    return imageOf(UtilsFunction.getItemData(id, kind));
  }

  /** Here, food and gold are rows of the item table. */
  static getItemInfo(id: number, kind: string): { name: string; imageName: string } {
    const currency = kind === 'food' || kind === 'gold';
    const row = UtilsFunction.getItemData(id, currency ? 'item' : kind);
    return { name: row?.name ?? '', imageName: imageOf(row) };
  }

  static getQualityCircleBg(quality: number): string {
    return `${HERO_PICTURES}head_${QUALITY_WORDS[quality] ?? 'green'}_gq.png`;
  }

  static getQulityImage(quality: number): string {
    return `${HERO_PICTURES}${QUALITY_WORDS[quality] ?? 'green'}_gq.png`;
  }

  static getCompImageName(camp: number): string {
    return `${HERO_PICTURES}${CAMP_BADGES[camp] ?? 'yin'}_gq.png`;
  }

  static getArmType(classId: number): string | undefined {
    const found = GameDataManager.getClassesData(classId);
    if (!found) console.log('class is null');
    return found?.name;
  }

  /** Type of an item or piece of equipment in brackets; "" when it has none. */
  static getEquipType(
    entry?: { itemtype?: string; itypeId?: number; wtypeId?: number; atypeId?: number } | null,
  ): string {
    const { weaponTypes = [], armorTypes = [] } = GameDataManager.$dataSystem ?? {};
    const itypeId = entry?.itypeId ?? 0;
    const names: Record<string, string | undefined> = {
      item: itypeId ? Functions.getMultilingualString(61, itypeId, ITEM_TYPES[itypeId - 1] ?? '') : '',
      weapon: entry?.wtypeId ? weaponTypes[entry.wtypeId] : '',
      armor: entry?.atypeId ? armorTypes[entry.atypeId] : '',
    };
    const name = names[entry?.itemtype ?? ''];
    return name ? `(${name})` : '';
  }

  /** True when the event is on the visible part of the map or at most one tile outside. */
  static isEventOnScreen(event: { x: number; y: number }): boolean {
    const player = ObjectManager.$gamePlayer;
    const isNear = (distance: number, center: number, scrolled: number) =>
      distance <= 2 * center - scrolled + 1 && -distance <= scrolled + 1;
    return (
      isNear(event.x - player.x, player.centerX(), player.scrolledX()) &&
      isNear(event.y - player.y, player.centerY(), player.scrolledY())
    );
  }

  /** The sort orders of `Functions`, for lists with empty entries. */
  static bucketSort(ids: readonly number[]): number[] {
    return Functions.BucketSort(ids.filter(Boolean));
  }
  static sortByMilk(ids: readonly number[]): number[] {
    return Functions.sortByMilk(ids.filter(Boolean));
  }
  static sortByQuilty(ids: readonly number[]): number[] {
    return Functions.sortByQuilty(ids.filter(Boolean));
  }

  /** Sorts equipment by slot. Within a slot, the best star, id and level come first. */
  static sortByEtype(entries: readonly EquipEntry[]): EquipEntry[] {
    return groupsBy(entries, ({ equipData }) => equipData.etypeId ?? 0).flatMap((group) =>
      UtilsFunction.sortByStar(group).reverse(),
    );
  }

  static sortByStar(entries: readonly EquipEntry[]): EquipEntry[] {
    return groupsBy(entries, ({ equipData }) => equipData.star ?? 0).flatMap(UtilsFunction.sortByItem);
  }

  static sortByItem(entries: readonly EquipEntry[]): EquipEntry[] {
    return groupsBy(entries, ({ equipData }) => equipData.id ?? 0).flatMap(UtilsFunction.sortByLevel);
  }

  static sortByLevel(entries: readonly EquipEntry[]): EquipEntry[] {
    return groupsBy(entries, ({ equipData }) => equipData.lv ?? 0).flat();
  }

  /** Starts scrolling a long text. The text follows the pointer until it is released anywhere. */
  static startScrollText(field: Text, event: PressEvent): void {
    remember(field, event);
    stage.on('mousemove', UtilsFunction, UtilsFunction.scrollText, field);
    stage.on('mouseup', UtilsFunction, UtilsFunction.finishScrollText);
  }

  static scrollText(field: Text, event: PressEvent): void {
    const { _prevX: x, _prevY: y } = UtilsFunction;
    remember(field, event);
    field.scrollX += x - UtilsFunction._prevX;
    field.scrollY += y - UtilsFunction._prevY;
    // A press that has scrolled the text is no click, which would close the panel of the text.
    if ((field.maxScrollX || field.maxScrollY) && pointer.dragOf(event)) pointer.grab(event, field);
  }

  static finishScrollText(): void {
    stage.off('mousemove', UtilsFunction, UtilsFunction.scrollText);
    stage.off('mouseup', UtilsFunction, UtilsFunction.finishScrollText);
  }
}

function remember(field: Text, event: PressEvent): void {
  const { x, y } = field.stageToLocal(event.stageX, event.stageY);
  UtilsFunction._prevX = x;
  UtilsFunction._prevY = y;
}

function imageOf(row?: NamedRow): string {
  if (!row) return '';
  return row.faceName === undefined ? loadItem(String(row.imageid)) : loadFace(row.faceName);
}
