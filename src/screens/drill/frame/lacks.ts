/** For whoever presses without the means: what is missing of a price, and which building of the camp makes it. */
import { ItemsCfg } from '../../../app/readers/ItemsCfg';
import { ownedOf } from '../../../things/thing';
import { SoldierbuildingCfg } from '../data/tables/SoldierbuildingCfg';

interface Price {
  itemID: number;
  count: number;
}

/** Empty when there is enough of everything. */
export function lacksOf(prices: readonly Price[]): string {
  const lacks = prices.flatMap(({ itemID, count }) => {
    const missing = Math.ceil(count) - ownedOf({ itemID, type: 'item' });
    if (missing <= 0) return [];
    const maker = SoldierbuildingCfg.getInstance()
      .getSoldierbuildingCfg()
      .find(({ Mainresourcesid }) => Mainresourcesid === itemID);
    const name = ItemsCfg.getInstance().getItemById(itemID)?.name ?? '';
    return `${name}${missing}${maker ? `（可到营寨的${maker.name}领取）` : ''}`;
  });
  return lacks.length ? `还缺${lacks.join('、')}` : '';
}
