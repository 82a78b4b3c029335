/** Pictures and names of entries by their kind, the order of heroes and equipment, and the dragging of long texts. */
import { stage } from '../../engine/display/stage';
import type { PressEvent } from '../../engine/input/PressEvent';
import { pointer } from '../../engine/input/pointer';
import type { Text } from '../../engine/text/Text';
import { Functions } from '../../state/Functions';
import { groupsBy } from '../../state/functions/ordering';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { loadFace, loadItem } from '../resources/addresses';

/** Part of a table row that lists show. */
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

/** Defaults of the item types' names. */
export const ITEM_TYPES = ['普通物品', '重要物品', '隐藏物品A', '隐藏物品B', '果树幼苗'];

export class UtilsFunction {
  static _prevX = 0;
  static _prevY = 0;

  /** Does nothing. The start of the game calls it. */
  static init(): void {}

  /** The table row of an entry: kinds may stand in the plural. */
  static getItemData(id: number, kind: string): NamedRow | undefined {
    return TABLES[kind.replace(/s$/, '')]?.()?.[id] ?? undefined;
  }

  static getItemName(id: number, kind: string): string {
    return UtilsFunction.getItemData(id, kind)!.name;
  }

  static getItemImage(id: number, kind: string): string {
    return imageOf(UtilsFunction.getItemData(id, kind));
  }

  /** Food and gold are rows of the item table here. */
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
    const found = GameDataManager.getDataClasses(classId);
    if (!found) console.log('class is null');
    return found?.name;
  }

  /** The bracketed type of an item or piece of equipment; an empty text when it has none. */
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

  /** True in the visible part of the map and one tile beyond it. */
  static isEventOnScreen(event: { x: number; y: number }): boolean {
    const player = ObjectManager.getGame_Player();
    const near = (distance: number, center: number, scrolled: number) =>
      distance <= 2 * center - scrolled + 1 && -distance <= scrolled + 1;
    return (
      near(event.x - player.x, player.centerX(), player.scrolledX()) &&
      near(event.y - player.y, player.centerY(), player.scrolledY())
    );
  }

  /** The heroes' orders of `Functions`, for lists with empty places. */
  static bucketSort(ids: readonly number[]): number[] {
    return Functions.BucketSort(ids.filter(Boolean));
  }
  static sortByMilk(ids: readonly number[]): number[] {
    return Functions.sortByMilk(ids.filter(Boolean));
  }
  static sortByQuilty(ids: readonly number[]): number[] {
    return Functions.sortByQuilty(ids.filter(Boolean));
  }

  /** Equipment by slot type; within one, the best star, id and level first. */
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

  /** The press handler of a long text: from here the pointer drags it until it is released, wherever that is. */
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
    // The release of a text that was dragged must not close what the text stands on.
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
