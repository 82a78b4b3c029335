/** Hidden things on the maps. Each can be found once. */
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
  cliffCave: find('栈道石穴', at.hanzhong, items([itemIds.dragonCoin, 3], [itemIds.strengthenStone, 30])),
  bronzeBird: find('铜雀遗珠', at.ye, items([itemIds.silverOrder, 5], [itemIds.gradeScroll, 1])),
  fishTrap: find('檀溪鱼篓', at.xiangyang, items([itemIds.expFruit, 3], [itemIds.strengthenStone, 10])),
  ricePot: find('稻下陶瓮', at.jiangling, { addGold: 8000, ...items([itemIds.expFruit, 3]) }),
  tarBarrel: find('船台木桶', at.chaisang, { addGold: 10_000, ...items([itemIds.strengthenStone, 15]) }),
  royalArrow: find('猎场金箭', at.xuchang, items([itemIds.silverOrder, 3], [itemIds.strengthenStone, 15])),
  pandaHoard: find('竹下窝藏', at.chengdu, { addGold: 12_000, ...items([itemIds.fruitBox, 1]) }),
  lampCase: find('塔下灯匣', at.jianye, items([itemIds.silverOrder, 5], [itemIds.dragonCoin, 2])),
  caravanPurse: find('驼队遗囊', at.changan, { addGold: 20_000, ...items([itemIds.strengthenStone, 20]) }),
  palaceWell: find('殿前古井', at.luoyang, { addyuanbao: 100, ...items([itemIds.goldOrder, 1]) }),
} satisfies Record<string, Find>;

export type FindName = keyof typeof finds;
