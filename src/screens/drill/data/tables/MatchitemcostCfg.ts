/** Prices of further attempts on the ladder and of other opponents: each purchase of a day has its own. */
import { ItemsCfg } from '../../../../app/readers/ItemsCfg';
import { loadItem } from '../../../../app/resources/addresses';
import { services } from '../../../../services';
import { GameDataManager } from '../../../../state/GameDataManager';
import type { ItemRow, LadderItemCostRow } from '../../../../state/rows';
import { DrillTable } from './DrillTable';

export interface PurchaseCost {
  itemCfg: ItemRow;
  img: string;
  count: number;
}

export class MatchitemcostCfg extends DrillTable<LadderItemCostRow> {
  constructor() {
    super(() => GameDataManager.$matchitemcost);
  }

  getNextChallengeCostItem(buyCount: number): PurchaseCost[] {
    return this.costs('buytime', 'buycost', buyCount);
  }
  getNextRefreashCostItem(refreshCount: number): PurchaseCost[] {
    return this.costs('refreshtime', 'refreshcost', refreshCount);
  }
  isMaxChallengeCount(): boolean {
    const { buyCount = 0 } = services.ManoeuvreDataBranchManage.getInstance().getPVPFightData() ?? {};
    return buyCount >= this.all().length;
  }

  /** Price of the next purchase. After the table's last price, that one stays. */
  private costs(time: 'buytime' | 'refreshtime', cost: 'buycost' | 'refreshcost', bought: number): PurchaseCost[] {
    const next = Math.min(bought, this.all().length - 1) + 1;
    return (this.find(time, next)?.[cost] ?? []).flatMap(({ itemid, costnumber }) => {
      const itemCfg = ItemsCfg.getInstance().getItemById(itemid);
      return itemCfg ? [{ itemCfg, img: loadItem(itemCfg.imageid), count: costnumber }] : [];
    });
  }
}
