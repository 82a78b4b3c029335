/** Lets the player choose who fights for a farm, while the farm's event waits. The choice has a screen of its own. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { registerScreen } from '../../app/screens/ScreenManager';
import { holdForPage, letGoAfterPage } from '../../map/holdEvent';
import { services } from '../../services';

export class FarmFormationLayer extends BaseLayer {
  /** Kind of the farm that was asked for last. */
  isInFarm = 0;
  /** These flags only serve the scripts of the maps. */
  farmisClose = true;
  farmformationSaveAndClose = false;
  farmformationClose = false;

  setIsInFarm(farmType: number): void {
    if (farmType !== 0) this.farmisClose = true;
    this.isInFarm = farmType;
    const chosen = () => this.setFarmFormationBattle(farmType);
    services.FormationController.getInstance().showTempFormation(farmType, chosen, false);
    holdForPage();
  }

  /** Lets the event go on to its battle. */
  setFarmFormationBattle(_farmType: number): void {
    letGoAfterPage();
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
