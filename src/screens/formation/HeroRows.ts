/**
 * Rows of heroes to choose from, with free places where there are few heroes, and a fading end where there are many.
 */
import { area, grid, Image, Layout, label, list, theme } from '../../engine/index';
import { FreeHero } from './FreeHero';

const GAP = 8;
const FADING = 44;
const { paper } = theme.color;

interface Options {
  columns: number;
  /** Rows that show, and the pixels that show of the next one. */
  rows: number;
  more?: number;
  gap: number;
  /** Number of free places, if it is smaller than the room in the rows. */
  places?: number;
  /** Text for an empty list. */
  empty: string;
  /** Ending for the names of a cell's controls. */
  suffix?: string;
}

export class HeroRows extends Layout {
  readonly list;
  private readonly free: Image[];
  private readonly fading;

  constructor(name: string, { columns, rows, more = 0, gap, places = columns * rows, empty, suffix = '' }: Options) {
    const { width, height } = FreeHero.SIZE;
    const size = { width: columns * (width + gap) - gap, height: rows * (height + GAP) - GAP + more };
    super(size);
    this.list = list(() => new FreeHero(suffix), { ...size, columns, gap, rowGap: GAP, scroll: 'hidden' });
    this.list.name = name;
    this.list.placeholder = label(empty, { size: 34, color: 'inkSoft' });
    // The text stands below the last row of free places.
    this.list.placeholder.centerY = rows * (height + GAP) - 30 - size.height / 2;
    this.free = Array.from({ length: places }, () => new Image('image/formation/vacant.png'));
    this.fading = area({ ...size, height: FADING });
    this.fading.graphics.drawGradient(0, 0, size.width, FADING, [`${paper}00`, paper]);
    this.compose(
      grid(
        { columns, gap: 0 },
        ...this.free.map((place) => area({ width: width + gap, height: height + GAP }, place)),
      ).at({
        left: 0,
        top: 0,
      }),
      this.list.at({ left: 0, top: 0 }),
      this.fading.at({ left: 0, bottom: 0, mouseEnabled: false }),
    );
  }

  show(heroes: readonly unknown[]): void {
    this.list.array = heroes;
    const hasRoom = heroes.length <= this.free.length;
    // A free place below a hero would show at his edges, so it is hidden.
    this.free.forEach((place, index) => {
      place.visible = hasRoom && index >= heroes.length;
    });
    this.fading.visible = !hasRoom;
  }
}
