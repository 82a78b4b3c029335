/** A place for a piece of equipment; while it is empty, a dashed square asks for one. */
import { ComponentButton, Image, shownOn } from '../../../engine/index';
import { LOW_NICHE } from '../../../things/shelves/BagCell';
import { ThingCell } from '../../../things/ThingCell';
import type { EquipsItemData } from '../../bag/queries/types';

const SIZE = 136;
/** Of the dashed square. */
const [ASKING, FREE] = [0, 1];

export class SmeltSlot extends ComponentButton {
  readonly item: ThingCell;
  private readonly square = new Image('image/forge/slot.png');
  readonly isAdd;

  constructor(size = SIZE, asks = false) {
    super({ width: size, height: size });
    this.item = new ThingCell({ size, name: false, tap: false });
    this.square.states = 2;
    this.square.state = asks ? ASKING : FREE;
    this.square.setSize(size, size);
    this.isAdd = this.controller('isAdd', 2, shownOn(0, this.square), shownOn(1, this.item));
    this.compose(this.square, this.item);
  }

  show(piece?: EquipsItemData): void {
    this.isAdd.selectedIndex = piece ? 1 : 0;
    if (!piece) return;
    const { id: itemID, itemtype: type, quality, lv } = piece;
    this.item.show({ itemID, type, quality }, { count: lv > 1 ? String(lv - 1) : '' });
  }
}

/** As many as the furnace takes, known as `equip1` to `equip8`. */
export const smeltSlots = (size?: number, asks?: boolean) =>
  Array.from({ length: 8 }, (_, place) => new SmeltSlot(size, asks).at({ name: `equip${place + 1}` }));

/** A piece on the shelves, before it is chosen. */
export class ShelvedSlot extends ComponentButton {
  private readonly slot = new SmeltSlot(132).at({ mouseEnabled: false });

  constructor() {
    super(LOW_NICHE);
    this.compose(new Image('image/things/lowNiche.png'), this.slot.at({ centerX: 0, top: 5 }));
  }

  show(piece?: EquipsItemData): void {
    this.slot.show(piece);
  }
}
