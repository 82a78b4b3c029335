/** A kind of soldiers in the barracks. A tap tells more of them. */
import { ViewConst } from '../../../../app/bus/ViewConst';
import { ViewController } from '../../../../app/screens/ViewController';
import type { OwnedSoldiers } from '../../data/records';
import { KindCard } from '../KindCard';

export class ManoeuvreSoldierByItem extends KindCard {
  private _data: OwnedSoldiers | null = null;

  constructor() {
    super('soldierName', 'soldierLoader');
  }

  initItem(_index: number, entry: OwnedSoldiers): void {
    const { soliderID, quality, soliderNum } = entry.soldierTrainItemData;
    this._data = entry;
    this.show(soliderID, quality, soliderNum);
  }

  itemClickFun(): void {
    const id = this._data!.soldierTrainItemData.soliderID;
    ViewController.getInstance().openView(ViewConst.Common.MANOEUVRESOLDIERINFOVIEW, { id });
  }
}
