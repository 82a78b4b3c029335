/** What lies hidden on the maps for whoever looks closely. Each thing can be found once. */
import type { RewardObject } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';

interface Find {
  name: string;
  map: number;
  reward: RewardObject;
}

const at = placeIds;
const find = (name: string, map: number, reward: RewardObject): Find => ({ name, map, reward });
const items = (...pairs: [number, number][]): RewardObject => ({ items: goods(...pairs) });

export const finds = {
  banditHoard: find('山贼藏金', at.orchard, { addGold: 1000, ...items([itemIds.strengthenStone, 5]) }),
  hermitGift: find('桃林隐者', at.orchard, items([itemIds.expFruit, 3], [itemIds.firstSeedling, 2])),
  orangeGrove: find('橘林藏瓮', at.changsha, items([itemIds.fruitBox, 1], [itemIds.expFruit, 5])),
  floodedCellar: find('水下酒窖', at.xiapi, { addGold: 20_000, ...items([itemIds.strengthenStone, 20]) }),
  cliffCave: find('栈道石穴', at.hanzhong, items([itemIds.dragonCoin, 3], [itemIds.composeStone, 20])),
  bronzeBird: find('铜雀遗珠', at.ye, items([itemIds.silverOrder, 5], [itemIds.gradeScroll, 1])),
  palaceWell: find('殿前古井', at.luoyang, { addyuanbao: 100, ...items([itemIds.goldOrder, 1]) }),
} satisfies Record<string, Find>;

export type FindName = keyof typeof finds;
