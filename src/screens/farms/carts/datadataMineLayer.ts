/** The list of the working mine carts, counted down every second. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { fillList } from '../../../engine/index';
import type { Text } from '../../../engine/text/Text';
import { timer } from '../../../engine/time/frames';
import { SECOND } from '../../../engine/time/units';
import type { FarmYield } from '../../../net/routes/farms';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { MINE_CART } from '../../../state/farmTypes';
import { GameDataManager } from '../../../state/GameDataManager';
import { clockText } from '../clockText';
import { landIcon } from '../farmNames';
import { tenths } from '../farmTexts';
import type { CartRow } from '../layouts/CartsPanel';
import { UI_FastPlantUI } from '../layouts/UI_FastPlantUI';
import { takesMoreTime } from '../moreTime';
import type { MineController } from './MineController';

export class datadataMineLayer extends BaseLayer {
  private readonly _minelayer = this.addChild(new UI_FastPlantUI());
  private readonly panel = this._minelayer.Panel_carrier_detail;
  private _mines: readonly FarmYield[] = [];

  constructor(private readonly controller: MineController) {
    super();
    this._minelayer.showOnly(this.panel);
    this.panel.Button_close2.onClick(this, this.closeLayer);
    this.panel.Button_get_2.onClick(null, () => void controller.forceGainAllMine());
  }

  setData(data: readonly FarmYield[]): void {
    this._mines = data;
    this.panel.show(data, (row, mine, index) => this.renderMines(row, mine, index));
    timer.loop(SECOND, this, this.renderTimer);
  }

  private renderMines(row: CartRow, mine: FarmYield, index: number): void {
    const { mapid, eventID, formationType = 0, farmlandYieldValue, actors, addFarmTimeCount } = mine;
    const number = (services.ManorController?.getInstance().getManorMineID(eventID) ?? -1) + 1;
    row.image_cart.show(landIcon(MINE_CART));
    row.Text_carrier_info.text = Functions.getMultilingualString(87, 1, '矿车') + number;
    row.Text_currentzhen1.text = GameDataManager.$gameFormations[formationType]?.formationName ?? '';
    row.Text_outPutCount.text = tenths(farmlandYieldValue);
    row.Button_addTime.disabled = !takesMoreTime(addFarmTimeCount);
    row.Button_addTime.onClick(null, () => this.controller.addMineTime(mine, index));
    row.Button_Stop.onClick(null, () => void this.controller.gainOneMine(mapid, eventID));
    fillList(row.List_hero_zhuangyuan, actors, (cell, actor) => cell.showWorker(actor));
    this.renderTime(row, mine);
  }

  renderTimer(): void {
    this._mines.forEach((mine, index) => {
      const row = this.panel.List_Carrier.getCell(index);
      if (row) this.renderTime(row, mine);
    });
  }
  /** Shows the time that a cart still needs. A cart that was stopped meanwhile keeps its last time. */
  private renderTime(row: CartRow, { mapid, eventID }: FarmYield): void {
    const farm = GameDataManager.$gameFarms.getFarmById(mapid, eventID);
    if (farm) this.displayTime(Math.floor(farm.currentRemainTime! / SECOND), row.Text_time);
  }
  displayTime(time: number, text: Text): void {
    text.text = clockText(time);
  }

  setAddTimeDisable(index: number): void {
    const row = this.panel.List_Carrier.getCell(index);
    if (row) row.Button_addTime.disabled = true;
  }

  closeLayer(): void {
    this.controller.closeMineLayer();
  }
  override onDestroy(): void {
    timer.clear(this, this.renderTimer);
  }
}
