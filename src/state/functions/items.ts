/** Lists of rewards for the screens, and look-ups of items by their type. */
import type { DisplayNode } from '../../engine/display/DisplayNode';
import type { List } from '../../engine/widgets/List';
import { services } from '../../services';
import { GameDataManager } from '../GameDataManager';
import { itemIds } from '../ids';
import { ObjectManager } from '../ObjectManager';
import { FlagCfg } from '../readers/FlagCfg';
import type { ActorRow, IdCount, ItemRow, RewardEntry, RewardObject } from '../rows';
import {
  experienceSign,
  loadBust,
  loadFace,
  loadItem,
  loadLargeItem,
  qualityFrame,
  shardSign,
} from '../store/pictures';
import { getMultilingualString } from './config';

type Id = number | string;
type Thing = Pick<ItemRow, 'id' | 'name' | 'imageid' | 'quality'>;

/** Currencies are shown as rows of the item table. */
const CURRENCIES: readonly (readonly [item: number, amount: (reward: RewardObject) => number | undefined])[] = [
  [itemIds.yuanbao, ({ addyuanbao }) => addyuanbao],
  [itemIds.coins, ({ addGold, gold }) => addGold || gold],
  [itemIds.food, ({ addFood, food }) => addFood || food],
];

const LIKING_SIGN = 'image/UI_Public2_PList.Dir/use_hp.png';

function entryOf(row: Thing | undefined, type: string, count: number, overrides?: Partial<RewardEntry>): RewardEntry[] {
  if (!row) return [];
  const { id, name, imageid, quality } = row;
  const appearance = { image: loadItem(imageid), name, headBGImage: qualityFrame(quality), quality };
  return [{ itemID: id, type, count, ...appearance, ...overrides }];
}

/** Entry for something that belongs to a hero, such as shards: his portrait with a small icon. */
function heroEntry(id: number, type: string, count: number, icon?: string, suffix = ''): RewardEntry[] {
  const hero = services.DataController.getActor(id);
  if (!hero) return [];
  const quality = hero.getQuality();
  return [
    {
      itemID: id,
      type,
      count,
      image: hero.FaceName(),
      name: hero.name + suffix,
      headBGImage: qualityFrame(quality),
      quality,
      fragmentImage: icon ?? shardSign(quality),
    },
  ];
}

function flagEntry({ id, count, flagData }: NonNullable<RewardObject['flag']>[number]): RewardEntry[] {
  const flag = FlagCfg.getInstance().getItemCfgById(id);
  if (!flag) return [];
  const quality = Number(flag.effects.qualityrange) as Thing['quality'];
  return entryOf({ ...flag, quality }, 'flag', count, { flagData });
}

/** Look-ups by type. The name of a type can be singular or plural. */
const THINGS: Readonly<Record<string, (id: Id) => Thing | undefined>> = {
  item: GameDataManager.getItemData,
  armor: GameDataManager.getArmorsData,
  weapon: GameDataManager.getWeaponsData,
};
const HEROES = ['soul', 'actor', 'milk', 'exp'];

function thingOf(id: Id, type: string): Thing | ActorRow | undefined {
  const kind = type.replace(/s$/, '');
  return HEROES.includes(kind) ? GameDataManager.getActorsData(id) : THINGS[kind]?.(id);
}

/** Icon of a hero's shards, by the number of stars. */
const SHARD_SIGNS = [2, 1, 2, 3, 3, 4, 4, 5];

/** Lists the contents of a reward in a fixed order. Equal items are not combined, and numbers can be negative. */
export function getRewardItems(reward?: RewardObject | null): RewardEntry[] {
  if (!reward) return [];
  const { getItemData, getWeaponsData, getArmorsData } = GameDataManager;
  const pieces = (list: IdCount[] | undefined, row: (id: Id) => Thing | undefined, type: string) =>
    list?.flatMap(({ id, count }) => entryOf(row(id), type, count)) ?? [];
  const gear = (list: RewardObject['weapons'], row: (id: Id) => Thing | undefined, type: string) =>
    list?.flatMap(({ id, count, selfID }) => entryOf(row(id), type, count, { selfID })) ?? [];
  return [
    ...CURRENCIES.flatMap(([id, amount]) => {
      const count = amount(reward);
      return count ? entryOf(getItemData(id), 'item', count) : [];
    }),
    ...gear(reward.weapons, getWeaponsData, 'weapon'),
    ...gear(reward.armors, getArmorsData, 'armor'),
    ...pieces(reward.weaponpiece, getWeaponsData, 'weaponpiece'),
    ...pieces(reward.armorpiece, getArmorsData, 'armorpiece'),
    ...(reward.items ?? []).flatMap(({ id, itemID, count }) => entryOf(getItemData((id || itemID)!), 'item', count)),
    ...(reward.addItems ?? []).flatMap(({ itemID, count }) => entryOf(getItemData(itemID), 'item', count)),
    ...(reward.souls ?? []).flatMap(({ id, count }) => heroEntry(id, 'soul', count)),
    ...(reward.milks ?? []).flatMap(({ a, delta }) =>
      heroEntry(a, 'milk', delta, LIKING_SIGN, getMultilingualString(59, 1, '好感度')),
    ),
    ...(reward.exp ?? []).flatMap(({ id, count }) =>
      heroEntry(id, 'exp', count, experienceSign, getMultilingualString(59, 2, '经验')),
    ),
    ...(reward.flag ?? []).flatMap(flagEntry),
  ];
}

export const getItemName = (itemID: Id, type: string): string => thingOf(itemID, type)?.name ?? '';

export function getItemImage(itemID: Id, type: string): string {
  const thing = thingOf(itemID, type);
  if (!thing) return '';
  return 'faceName' in thing ? loadFace(thing.faceName) : loadItem(thing.imageid);
}

/** The large version of the same picture. */
export function getLargeImage(itemID: Id, type: string): string {
  const thing = thingOf(itemID, type);
  if (!thing) return '';
  return 'faceName' in thing ? loadBust(thing.faceName) : loadLargeItem(thing.imageid);
}

export function getDebriImage(soulId: Id): string {
  return shardSign(GameDataManager.getActorsData(soulId)?.quality ?? 0);
}

export function getFragmentImage(starNum: number): string {
  return shardSign(SHARD_SIGNS[Math.min(Math.max(starNum, 0), SHARD_SIGNS.length - 1)]!);
}

/** Data of an item in tactics mode, where items of different types can have the same number. */
export function getGoodsData(itemID: number, type: number) {
  return getGoodsDataByID(itemID + type * 10_000);
}
export function getGoodsDataByID(itemID: number) {
  return services.SRPGApp?.trData?.goodWithId(itemID);
}

export function getItemRemain(itemID: number, itemType: string): number | undefined {
  return ObjectManager.$gameParty.numItemsUseType(itemID, itemType);
}

/** Fills a horizontal list, which can be dragged if it has more cells than fit. It shows no scroll bar. */
export function setSlideList<Cell extends DisplayNode>(list: List<Cell>, listArray: readonly unknown[]): void {
  if ((list.cellWidth + list.spaceX) * listArray.length > list.layoutWidth) list.hScroll = 'hidden';
}
