/**
 * All products that are sold for money. A feature adds its own once, beside its other rules:
 *
 *     registerProduct({
 *       productID: 'chengzhang', price: 68, message: '成长礼包',   // for the client's order (`PayItem`)
 *       check: (player) => demand(!fund(player).isBought, '已经购买'),  // refuses players who can't buy it
 *       credit: (player) => { fund(player).isBought = true; },        // runs once for each paid order
 *       reward: { addyuanbao: 680 },                                  // is given to the player and shown to him
 *     });
 *
 * `reward` may also be a function of the player, which runs before `credit`. `orders.ts` does the rest: the order
 * itself, VIP experience, and the deed 'recharge' with the yuan that were paid (`deeds.ts`).
 */
import type { PayItem, RewardObject } from '../../../src/state/rows';
import type { Player } from '../../Realm';

export interface Product extends PayItem {
  check?: (player: Player) => void;
  credit?: (player: Player) => void;
  reward?: RewardObject | ((player: Player) => RewardObject | undefined);
}

const products = new Map<string, Product>();

export function registerProduct(product: Product): void {
  if (products.has(product.productID)) throw new Error(`"${product.productID}" is sold twice`);
  products.set(product.productID, product);
}

export const productOf = (productID: string): Product | undefined => products.get(productID);

/** An additional reward for every purchase while an activity runs. `ordered` is the time of the order. */
type Bonus = (player: Player, yuan: number, ordered: number) => RewardObject | null;
export const purchaseBonuses: Bonus[] = [];
