/** Empty view for the information about a tapped tile, which is shown in the HUD. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { UI_MapUser_InfoUI } from './UI_MapUser_InfoUI';

export class LandInfoView extends BaseLayer {
  readonly _node = new UI_MapUser_InfoUI();

  showInfo(iPointX: number, iPointY: number, _type = 0): void {
    console.log(`showInfo ${iPointX},${iPointY}`);
  }
  override onDestroy(): void {
    this._node.destroy();
  }
}
