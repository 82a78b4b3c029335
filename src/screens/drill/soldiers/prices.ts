/** Prices of soldiers, as a text with the pictures of the items. */
import { ItemsCfg } from '../../../app/readers/ItemsCfg';
import { loadItem } from '../../../app/resources/addresses';
import { StringUtil } from '../../../app/util/StringUtil';
import type { SoldierRow } from '../../../state/rows';

export interface Price {
  itemID: number;
  count: number;
}

const ICON = 45;

/** The price of soldiers. `amountOf` computes the amount to pay from the base amount for one soldier. */
export const pricesOf = ({ itemid, count }: SoldierRow['itemcost'], amountOf: (base: number) => number): Price[] =>
  itemid.map((itemID, index) => ({ itemID, count: amountOf(count[index]!) }));

const priceMarkup = ({ itemID, count }: Price): string => {
  const picture = loadItem(ItemsCfg.getInstance().getItemById(itemID)?.imageid ?? itemID);
  return `<img src='${picture}' width='${ICON}' height='${ICON}'/>${StringUtil.getNumberFourByWan(count)}`;
};

export const priceText = (prices: readonly Price[]): string => prices.map(priceMarkup).join(',');
