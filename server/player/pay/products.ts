/**
 * Everything that is sold for money, in one table. A feature adds what it sells once, beside its own rules:
 *
 *     registerProduct({
 *       productID: 'chengzhang', price: 68, message: '成长礼包',   // what the client needs to order it (`PayItem`)
 *       check: (player) => demand(!fund(player).isBought, '已经购买'),  // who can't buy it now reads why
 *       credit: (player) => { fund(player).isBought = true; },        // runs once for each paid order
 *       reward: { addyuanbao: 680 },                                  // is given with it and listed to the player
 *     });
 *
 * A reward that depends on the player is a function of him, which is asked before the credit.
 * The order itself, VIP experience and the deed 'recharge' (yuan paid, see `deeds.ts`) are settled in `orders.ts`.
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

/** What comes with every purchase while something runs: by the yuan that were paid, and when it was ordered. */
type Bonus = (player: Player, yuan: number, ordered: number) => RewardObject | null;
export const bonuses: Bonus[] = [];
