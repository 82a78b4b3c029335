import { beforeEach, expect, it } from 'vitest';
import { goodsOf } from '../../../../world/offers/shopGoods';
import { gearIdByName } from '../../../../world/tables/equipment/gear';
import { shopIds } from '../../../../world/tables/features/shops';
import { heroId } from '../../../../world/tables/heroes/roster';
import { equipRecord, newGame, ownHeroes } from '../../../party/testing';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { EquipInstance } from '../../../state/rows';
import { type Candidate, chooseOutfit, totalPrice } from './chooseOutfit';

beforeEach(() => newGame());

let number = 0;
const piece = (type: EquipInstance['type'], name: string, own: Partial<EquipInstance> = {}) =>
  equipRecord(++number, { type, itemID: gearIdByName(name), ...own });
const armour = (name: string, own = {}) => piece('armor', name, own);
const weapon = (name: string, own = {}) => piece('weapon', name, own);

const ON_SALE = ['粗制刀', '青铜刀', '青铜剑', '青铜扇', '青铜杖', '粗制重铠', '青铜重铠', '葛布道袍'];
const wares = (): Candidate[] =>
  goodsOf(shopIds.smith, 0).flatMap(({ id, type, itemID, price }) => {
    const row = (type === 'weapon' ? GameDataManager.$dataWeapons : GameDataManager.$dataArmors)[itemID]!;
    const isOnSale = ON_SALE.includes(row.name);
    return isOnSale ? [{ piece: { ...row, itemtype: type as 'weapon' }, price, ware: { labelIndex: 0, id } }] : [];
  });

it('gives each what he may wear and gains most by, the own things first, and as much of it as the purse pays for', () => {
  const [guard, recruit, healer] = ownHeroes(...['周仓', '廖化', '蒋琬'].map(heroId));
  // The guard keeps the blade that has been strengthened, and the healer the fan with a bonus.
  guard!.resetEquips([weapon('粗制刀', { lv: 3 }), armour('粗制重铠')]);
  healer!.resetEquips([weapon('青铜扇', { randomEffects: [{ seid: 1, traits: [] }] }), armour('葛布道袍')]);
  ObjectManager.$gameParty.addEquipsFromServer([weapon('精铁剑'), armour('鹤氅道袍'), armour('老马')]);
  const chosen = (purse?: number) => {
    const fittings = chooseOutfit([guard!, recruit!, healer!], ObjectManager.$gameParty.equipItems(), wares(), purse);
    return [
      totalPrice(fittings),
      ...fittings.map(({ hero, candidate }) => `${hero.name} ${candidate.piece.name} ${candidate.price}`),
    ];
  };
  const own = ['周仓 老马 0', '廖化 精铁剑 0', '蒋琬 鹤氅道袍 0'];
  const [horse, sword, robe] = own;
  expect(chosen()).toEqual([1720, '周仓 青铜重铠 860', horse, sword, '廖化 青铜重铠 860', robe]);
  // With little money, the hero who wears nothing comes first.
  expect(chosen(1100)).toEqual([860, horse, sword, '廖化 青铜重铠 860', robe]);
  expect(chosen(300)).toEqual([200, horse, sword, '廖化 粗制重铠 200', robe]);
  expect(chosen(0)).toEqual([0, ...own]);
});
