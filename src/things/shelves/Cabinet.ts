/** The shelves of the bag. Empty cells are drawn behind a list, whose items cover them. */
import { area, DisplayNode, Image, type List, note } from '../../engine/index';
import { BagCell, NICHE } from './BagCell';

const EDGE = { x: 14, y: 8 };
const SCROLL_BAR = 28;
const widthOf = (columns: number) => columns * NICHE.width + 2 * EDGE.x + SCROLL_BAR;
export const CABINET = { width: widthOf(6), columns: 6 };

/** Note for a list without items. */
export const bareShelves = () => note('架上空无一物', { size: 34, color: 'paper', outline: 4 });

export class Cabinet extends DisplayNode {
  private readonly frame = new Image('image/things/cabinet.png').at({ left: 0, top: 0 });
  private readonly room: DisplayNode;
  private readonly shelves: readonly Image[];

  constructor(
    private readonly things: List<BagCell>,
    columns = CABINET.columns,
    back = 'image/things/shelves.png',
  ) {
    super();
    this.setSize(widthOf(columns), 0);
    this.frame.width = this.width;
    this.shelves = Array.from({ length: Math.ceil(columns / CABINET.columns) }, (_, part) =>
      new Image(back).at({ left: part * CABINET.columns * NICHE.width, top: 0 }),
    );
    this.room = area({ width: NICHE.width * columns, height: 0 }, ...this.shelves);
    this.frame.sizeGrid = [16, 16, 16, 16];
    this.addChildren(
      this.frame,
      this.room.at({ left: EDGE.x, top: EDGE.y, clip: true }),
      things.at({ left: EDGE.x, top: EDGE.y }),
    );
  }

  /** Uses lower shelves, for items without names. */
  lower(): void {
    for (const part of this.shelves) part.skin = 'image/things/lowShelves.png';
    this.things.itemRender = () => new BagCell(true);
  }

  /** Places the cabinet between two vertical positions on its page. */
  stand(top: number, bottom: number): this {
    const height = bottom - top;
    this.at({ top, height });
    this.frame.height = height;
    this.room.height = height - 2 * EDGE.y;
    this.things.setSize(this.width - 2 * EDGE.x, height - 2 * EDGE.y);
    return this;
  }
}
