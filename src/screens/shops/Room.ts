/** The room at the left of a shop, with its keeper. Both stand on the lower edge of the stage. */
import { stageSize } from '../../engine/display/stageSize';
import { Image, onPage, Skeleton } from '../../engine/index';

/** Size of the room. `beyond` is the part at its left that only wider screens show; higher screens show more above. */
const ROOM = { width: 818, height: 1602, beyond: 240 };
const KEEPER = 295;

export class Room {
  readonly image_bg_left = new Image().at({
    left: onPage(-ROOM.beyond, 0).left,
    bottom: 0,
    width: ROOM.width,
    height: ROOM.height,
  });
  readonly Skeleton = new Skeleton()
    .at({ name: 'Skeleton', mouseEnabled: false })
    .place(onPage(KEEPER, 0).left, stageSize.height);

  show(walls: string, keeper: string): void {
    this.image_bg_left.skin = walls;
    if (this.Skeleton.url === keeper) return;
    this.Skeleton.url = keeper;
    this.Skeleton.play(0, true);
  }
}
