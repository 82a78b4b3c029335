/** Sends heroes to all fields of the manor at one press, each in the line-up that the player has stored for it. */
import { toast } from '../../app/popups/toast';
import { ScreenManager } from '../../app/screens/ScreenManager';
import type { ManorSpot } from '../../net/routes/farms';
import { services } from '../../services';
import { MINE_CART } from '../../state/farmTypes';
import { perLogin } from '../../state/login';
import { beginWork, endPicking } from '../farms/garrison';
import { FastPlantLayer, type PlantedField } from './FastPlantLayer';
import { getCurFarmInfoByJson } from './manorTables';

/** Number and name of the page in the statistics. */
const PAGE = [66, '一键种植'] as const;

export class FastPlantController {
  static readonly getInstance = perLogin(() => new FastPlantController());
  private _fastPlantLayer: FastPlantLayer | null = null;
  private _allCanFarm: PlantedField[] = [];

  showOneKey(): void {
    void this.getManorFarm();
  }
  async getManorFarm(): Promise<void> {
    const reply = await services.HttpManager.getUserManorData();
    if (reply.state !== 0) return toast(reply.data);
    this._allCanFarm = reply.data.farmlandData
      .filter(({ type }) => type && type !== MINE_CART)
      .flatMap((spot) => this.addFarmId(spot) ?? [])
      .sort((a, b) => a.id - b.id);
    this._fastPlantLayer ??= new FastPlantLayer(
      () => this.closeLayer(),
      () => this.okButtonCallBack(),
      (...field) => this.setFormationType(...field),
    );
    this._fastPlantLayer.setData(this._allCanFarm);
    services.TADataManager.trackPage(1, ...PAGE);
  }
  /** Adds the number of the field in its table; undefined for a place that is no field. */
  addFarmId(farm: ManorSpot): PlantedField | undefined {
    const row = getCurFarmInfoByJson(farm.mapID, farm.eventID);
    return row && Object.assign(farm, { id: row.id });
  }

  /** Lets the player store a line-up for a field. Busy heroes may be chosen, too, but each for one field only. */
  setFormationType(mapID: number, eventID: number, type: number, index: number): void {
    const elsewhere = this._fastPlantLayer?.getAllFormationActors(index, true) ?? [];
    const picked = (formation: number[][], formationType: number) => {
      services.HttpManager.setformationtype(mapID, eventID, formation, formationType, (reply) => {
        endPicking();
        if (reply.state !== 0) return toast(reply.data);
        const farm = this.addFarmId(reply.data);
        if (farm) this._fastPlantLayer?.refreshFormation(farm, index);
      });
    };
    services.FormationController.getInstance().showTempFormation(type, picked, false, true, elsewhere);
  }

  okButtonCallBack(): void {
    services.TADataManager.trackButtonJump('一键种植按钮', '一键种植', '主界面');
    services.HttpManager.protectallfarmland((reply) => {
      if (reply.state !== 0) return toast(reply.data);
      beginWork(reply.data.plantFarmlandArray);
      // Some of these heroes may have walked with the player until now.
      endPicking();
      ScreenManager.getScreen('ManorFormationLayer').refreshFieldImage();
      this.closeLayer();
    });
  }

  closeLayer(): void {
    if (!this._fastPlantLayer) return;
    this._fastPlantLayer.destroy();
    this._fastPlantLayer = null;
    this._allCanFarm = [];
    services.TADataManager.trackPage(0, ...PAGE);
  }
}

declare module '../../services' {
  interface Services {
    FastPlantController: typeof FastPlantController;
  }
}
services.FastPlantController = FastPlantController;
