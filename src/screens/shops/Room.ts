/** The left half of a shop: the keeper before his shelves, with the signboard above him. */
import { area, Image, Skeleton } from '../../engine/index';

export const ROOM = { width: 576, height: 864 };
/** The sheet beside it, on which the goods lie. */
export const SHEET = { width: 1030, height: 864, padding: [30, 36] } as const;

export class Room {
  readonly image_bg_left = new Image().at({ left: 0, top: 0, ...ROOM });
  readonly Skeleton = new Skeleton().at({ mouseEnabled: false });
  readonly image_name = new Image().at({ centerX: 0, top: -34 });
  readonly node = area(
    ROOM,
    this.image_bg_left,
    this.Skeleton.place(ROOM.width / 2, ROOM.height - 12),
    this.image_name,
  );

  show(walls: string, keeper: string, sign: string): void {
    this.image_bg_left.skin = walls;
    this.image_name.skin = sign;
    if (this.Skeleton.url === keeper) return;
    this.Skeleton.url = keeper;
    this.Skeleton.play(0, true);
  }
}
