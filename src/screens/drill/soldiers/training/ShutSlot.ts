/** A slot that another level of the training grounds will open. The drill master waits on the last one. */
import { area, darkPanel, Image, label } from '../../../../engine/index';
import { MASTER, SHEET, TOOL } from '../../../../plans/drill/yard';
import { Slot } from './Slot';

const PLATE = { width: SHEET.width, height: 160 };
const GROUND = SHEET.top + SHEET.height - PLATE.height - 8;
const NEAR = 1.3;

export class ShutSlot extends Slot {
  /** `hasMaster` puts the drill master on this slot. */
  constructor(index: number, hasMaster: boolean) {
    super();
    this.standAt(index);
    this.tools.at({ left: hasMaster ? 20 : 80, top: GROUND - (TOOL.height - TOOL.ground) * NEAR }).scale(NEAR);
    this.compose(
      new Image(hasMaster ? 'image/drill/drillmaster.png' : '').at({
        right: 10,
        top: GROUND - MASTER.height + MASTER.ground,
      }),
      area(
        PLATE,
        darkPanel(PLATE).at({ left: 0, top: 0 }),
        new Image('image/drill/padlock.png').at({ left: 44, centerY: 0 }),
        label('提升操练场后开放', { size: 36, color: 'goldLight', fit: 350 }).at({ left: 150, centerY: 0 }),
      ).at({ left: SHEET.left, top: GROUND + 8 }),
    );
  }
}
