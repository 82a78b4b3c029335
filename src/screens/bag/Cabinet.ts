/** The shelves on which the bag keeps its things: empty places stand behind a list, whose things cover those that they take. */
import { area, DisplayNode, Image, type List } from '../../engine/index';
import { type BagCell, NICHE } from './BagCell';

export const CABINET = { width: 1004, columns: 6 };
const EDGE = { x: 14, y: 8 };

export class Cabinet extends DisplayNode {
  private readonly frame = new Image('image/things/cabinet.png').at({ left: 0, top: 0, width: CABINET.width });
  private readonly room = area(
    { width: NICHE.width * CABINET.columns, height: 0 },
    new Image('image/things/shelves.png'),
  );

  constructor(private readonly things: List<BagCell>) {
    super();
    this.setSize(CABINET.width, 0);
    this.frame.sizeGrid = [16, 16, 16, 16];
    this.addChildren(
      this.frame,
      this.room.at({ left: EDGE.x, top: EDGE.y, clip: true }),
      things.at({ left: EDGE.x, top: EDGE.y }),
    );
  }

  /** Stands between two heights of its page. */
  stand(top: number, bottom: number): this {
    const height = bottom - top;
    this.at({ top, height });
    this.frame.height = height;
    this.room.height = height - 2 * EDGE.y;
    this.things.setSize(CABINET.width - 2 * EDGE.x, height - 2 * EDGE.y);
    return this;
  }
}
