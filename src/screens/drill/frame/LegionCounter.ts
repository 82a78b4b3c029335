/** The number of legions and their limit, in the bar at the top. */
import { Component, label, theme } from '../../../engine/index';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';

const SIZE = { width: 192, height: 60 };

export class LegionCounter extends Component {
  readonly corpsNum = label({ size: 30, color: 'paper' });

  constructor() {
    super(SIZE);
    const { ink, gold } = theme.color;
    this.name = 'corpsGroup';
    this.graphics.drawRoundRect(0, 0, SIZE.width, SIZE.height, SIZE.height / 2, ink, gold, 2);
    this.compose(
      label('军团', { size: 28, color: 'gold' }).at({ left: 28, centerY: 0 }),
      this.corpsNum.at({ right: 28, centerY: 0 }),
    );
  }

  refresh(): void {
    const { length } = ManoeuvreDataBranchManage.getInstance().getLegionData();
    const limit = ManoeuvreDataManage.getInstance().getInteriorAddAttr()?.['legionlimit'] ?? 0;
    this.corpsNum.text = `${length}/${limit}`;
  }
}
