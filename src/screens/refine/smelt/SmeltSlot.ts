/** Slot for a piece of equipment. An empty one shows a mould. */
import { ComponentButton, Image, shownOn } from '../../../engine/index';
import { ThingCell } from '../../../things/ThingCell';
import type { EquipsItemData } from '../../bag/queries/types';

const SIZE = 136;
const PLACES = 8;
/** Shapes of moulds that ask for a piece. Behind them in the picture follows one that doesn't. */
const SHAPES = 4;

/** Shows a piece, with the number of its strengthenings. */
export const fillPieceCell = (
  cell: ThingCell,
  { id: itemID, itemtype: type, quality, lv }: EquipsItemData,
): ThingCell => cell.show({ itemID, type, quality }, { count: lv > 1 ? String(lv - 1) : '' });

export class SmeltSlot extends ComponentButton {
  readonly item: ThingCell;
  private readonly mould = new Image('image/forge/slot.png');
  readonly isAdd;

  constructor(place: number, size = SIZE, asks = false) {
    super({ width: size, height: size });
    this.item = new ThingCell({ size, name: false, tap: false });
    this.mould.states = SHAPES + 1;
    this.mould.state = asks ? place % SHAPES : SHAPES;
    this.mould.setSize(size, size);
    this.isAdd = this.controller('isAdd', 2, shownOn(0, this.mould), shownOn(1, this.item));
    this.compose(this.mould, this.item);
  }

  show(piece?: EquipsItemData): void {
    this.isAdd.selectedIndex = piece ? 1 : 0;
    if (piece) fillPieceCell(this.item, piece);
  }
}

/** The eight places of the furnace, with the names `equip1` to `equip8`. */
export const smeltSlots = (size?: number, asks?: boolean) =>
  Array.from({ length: PLACES }, (_, index) => new SmeltSlot(index, size, asks).at({ name: `equip${index + 1}` }));
