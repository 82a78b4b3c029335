/** The place for words about a tapped tile. They stand on the battle's own bar, so it shows nothing itself. */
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
