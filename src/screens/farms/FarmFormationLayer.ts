/** Lets the player choose who fights for a farm, while its event waits. It shows nothing of its own. */

import { BaseLayer } from '../../app/screens/BaseLayer';
import { registerScreen } from '../../app/screens/ScreenManager';
import { holdForPage } from '../../map/interpreter/holdEvent';
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';

export class FarmFormationLayer extends BaseLayer {
  /** The kind of farm that was asked for last. */
  isInFarm = 0;
  /** The rest is for the scripts alone. */
  farmisClose = true;
  farmformationSaveAndClose = false;
  farmformationClose = false;

  setIsInFarm(farmType: number): void {
    if (farmType !== 0) this.farmisClose = true;
    this.isInFarm = farmType;
    services.FormationsData.setFarmType(farmType);
    const chosen = () => this.setFarmFormationBattle(farmType);
    services.FormationController.getInstance().showTempFormation(farmType, chosen, false);
    holdForPage();
  }

  /** The event goes on, to its battle. */
  setFarmFormationBattle(_farmType: number): void {
    ObjectManager.$gameMap.setMapTaskExcute(false);
  }

  getIsInFarm(): number {
    return this.isInFarm;
  }
  getfarmisClose(): boolean {
    return this.farmisClose;
  }
  setfarmisClose(flag: boolean): void {
    this.farmisClose = flag;
  }
  setfarmformationSaveAndClose(flag: boolean): void {
    this.farmformationSaveAndClose = flag;
  }
  setfarmformationClose(flag: boolean): void {
    this.farmformationClose = flag;
  }
}

registerScreen('FarmFormationLayer', FarmFormationLayer);
