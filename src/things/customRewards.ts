/** Rewards for the pages of the ladder and the season pass: money first, then items, each with its picture. */
import { ActorsCfg } from '../app/readers/ActorsCfg';
import { ArmorsCfg, WeaponsCfg } from '../app/readers/EquipCfg';
import { ItemsCfg } from '../app/readers/ItemsCfg';
import { loadFace, loadItem } from '../app/resources/addresses';
import { itemIds } from '../state/ids';
import { FlagCfg } from '../state/readers/FlagCfg';
import type { Bundle, IdCount } from '../state/rows';
import type { Thing } from './thing';

export interface CustomRewardItem {
  id: number;
  type: 'yuanbao' | 'gold' | 'food' | 'item' | 'armor' | 'weapon' | 'flag' | 'soul';
  count: number;
  quality: number;
  img: string;
}

/** A reward, which can also contain flags. */
export type RewardBundle = Bundle & { flag?: readonly IdCount[] };

const MONEY = [
  ['yuanbao', itemIds.yuanbao],
  ['gold', itemIds.coins],
  ['food', itemIds.food],
] as const;

const THINGS = [
  ['items', 'item'],
  ['armors', 'armor'],
  ['weapons', 'weapon'],
  ['flag', 'flag'],
  ['souls', 'soul'],
] as const;

type Looks = Pick<CustomRewardItem, 'quality' | 'img'>;

const looksFromRow = (row?: { quality: number; imageid: number | string }): Looks | undefined =>
  row && { quality: row.quality, img: loadItem(row.imageid) };
const itemLooks = (id: number) => looksFromRow(ItemsCfg.getInstance().getItemById(id));

const LOOKS: Record<(typeof THINGS)[number][1], (id: number) => Looks | undefined> = {
  item: itemLooks,
  armor: (id) => looksFromRow(ArmorsCfg.getInstance().getArmorsItemCfgById(id)),
  weapon: (id) => looksFromRow(WeaponsCfg.getInstance().getWeaponsItemCfgById(id)),
  flag: (id) => {
    const row = FlagCfg.getInstance().getItemCfgById(id);
    return row && looksFromRow({ ...row, quality: Number(row.effects.qualityrange) });
  },
  soul: (id) => {
    const hero = ActorsCfg.getInstance().getActorsItemCfgById(id);
    return hero && { quality: hero.quality, img: loadFace(hero.faceName) };
  },
};

/** The parts of a reward. Items that are missing in the tables are left out. */
export function customRewards(bundle: RewardBundle): CustomRewardItem[] {
  const money = MONEY.flatMap(([type, id]): CustomRewardItem[] => {
    const count = bundle[type] ?? 0;
    const looks = count > 0 && itemLooks(id);
    return looks ? [{ id, type, count, ...looks }] : [];
  });
  const things = THINGS.flatMap(([list, type]) =>
    (bundle[list] ?? []).flatMap(({ id, count }): CustomRewardItem[] => {
      const looks = LOOKS[type](id);
      return looks ? [{ id, type, count, ...looks }] : [];
    }),
  );
  return [...money, ...things];
}

/** True for money. Its details are not shown on a tap. */
export const isMoney = ({ type }: CustomRewardItem): boolean => MONEY.some(([money]) => money === type);

/** Converts a reward for a `ThingCell`. */
export const asThing = (reward: CustomRewardItem): Thing => ({
  itemID: reward.id,
  type: isMoney(reward) ? 'item' : reward.type,
  count: reward.count,
  quality: reward.quality,
  image: reward.img,
});
