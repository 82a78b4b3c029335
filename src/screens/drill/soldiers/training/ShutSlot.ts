/** A slot that another level of the training grounds will open. */
import { Component, Image, label } from '../../../../engine/index';
import { SLOT } from './yard';

export class ShutSlot extends Component {
  constructor() {
    super({ width: SLOT.width, height: SLOT.height });
    this.compose(
      new Image('image/drill/padlock.png').at({ centerX: 0, top: 530 }),
      label('提升操练场后开放', { size: 32, color: 'inkSoft' }).at({ centerX: 0, top: 690 }),
    );
  }
}
