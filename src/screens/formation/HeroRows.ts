/** Heroes to choose from in rows: free places where there are few, and a sign that the list goes on. */
import { area, grid, Image, Layout, label, list, theme } from '../../engine/index';
import { FreeHero } from './FreeHero';

const GAP = 8;
const FADING = 44;
const { paper } = theme.color;

interface Options {
  columns: number;
  /** Rows that are seen, and what is seen of the next one. */
  rows: number;
  more?: number;
  gap: number;
  /** How many heroes there is room for, where the rows hold more. */
  places?: number;
  /** What it says while nobody is in it. */
  empty: string;
  /** Ends the names of what is in a cell. */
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
    // Between two rows of free places.
    this.list.placeholder.centerY = Math.floor(rows / 2) * (height + GAP) - 30 - size.height / 2;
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
    // The one below a hero would be seen at his edge.
    this.free.forEach((place, index) => {
      place.visible = hasRoom && index >= heroes.length;
    });
    this.fading.visible = !hasRoom;
  }
}
