/** Wounded soldiers of one kind who wait for a bed. A tap chooses how many of them get one. */
import { ViewConst } from '../../../../app/bus/ViewConst';
import { ViewController } from '../../../../app/screens/ViewController';
import type { SoliderTraningItemData } from '../../data/SoliderTraningItemData';
import { SoliderCfg } from '../../data/tables/SoliderCfg';
import { KindCard } from '../KindCard';

export class ManoeuvreSoldierWaitMedicalItem extends KindCard {
  private _data: SoliderTraningItemData | null = null;

  initItem(_index: number, wounded: SoliderTraningItemData): void {
    this._data = wounded;
    this.show(wounded.soliderID, wounded.quality, wounded.soliderInHurt);
  }

  itemClick(): void {
    ViewController.getInstance().openView(ViewConst.Popup.MANOEUVRECHANGEMEDICALSOLDIERVIEW, {
      soldierData: this._data,
      soldierCfg: SoliderCfg.getInstance().getSoldierCfgById(this._data!.soliderID),
    });
  }
}
