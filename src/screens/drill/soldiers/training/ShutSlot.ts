/** A slot that another level of the training grounds will open. */
import { Image, label } from '../../../../engine/index';
import { Slot } from './Slot';

export class ShutSlot extends Slot {
  constructor(index: number) {
    super();
    this.standAt(index);
    this.compose(
      new Image('image/drill/padlock.png').at({ centerX: 0, top: 540 }),
      label('提升操练场后开放', { size: 32, color: 'inkSoft' }).at({ centerX: 0, top: 694 }),
    );
  }
}
