/** Shows a hero's old and new values after a success, in the place of the tab. */
import { area, column, type DisplayNode, divider, Image, Layout, label, row } from '../../../engine/index';
import { ease, tween } from '../../../engine/time/tween';
import { PAGE } from '../page/UI_Hero_infoUI';
import { Octagon } from './Octagon';

export interface Gained {
  /** The hero's old class, grade or quality as a node. */
  from: DisplayNode;
  /** The new one. */
  to: DisplayNode;
  values: readonly (readonly [name: string, before: number, after: number])[];
}

export interface Risen extends Gained {
  /** Words on the ribbon, like "升阶成功". */
  words: string;
  /** True lets a star fall onto the hero's card. */
  star?: boolean;
}

const LINE = { width: 318, height: 78 };
const TOP = 220;
/** The hero's new rank falls onto the page: its first scale, and the time. */
const LANDS = { from: 2.2, ms: 380 };

const written = (value: number) => String(Math.round(value * 100) / 100);

function line([name, before, after]: Gained['values'][number]): DisplayNode {
  const arrow = new Image('image/UI_Public2_PList.Dir/updates_arrow.png').at({ width: 24, height: 17 });
  return area(
    LINE,
    label(name.replace(/成长|[:：]/g, ''), { size: 32, color: 'inkSoft', fit: 104 }).at({ left: 0, centerY: 0 }),
    label(written(before), { size: 25, color: 'inkSoft' }).at({ right: 158, centerY: 0 }),
    arrow.at({ right: 126, centerY: 0 }),
    label(written(after), { size: 36, color: 'jade', fit: 118 }).at({ right: 0, centerY: 0 }),
    divider().at({ left: 0, right: 0, bottom: 0 }),
  );
}

export class RisePanel extends Layout {
  private readonly octagon = new Octagon();

  constructor({ from, to, values }: Gained) {
    super(PAGE);
    const [left, right] = [0, 1].map((side) => values.filter((_, index) => index % 2 === side).map(line));
    const arrow = new Image('image/UI_Public2_PList.Dir/updates_arrow.png').at({ width: 92, height: 58 });
    const now = area({ width: to.width, height: to.height }, to.at({ anchorX: 0.5, anchorY: 0.5 }));
    to.place(to.width / 2, to.height / 2);
    this.compose(
      row({ gap: 40, width: PAGE.width, height: TOP, justify: 'center' }, from, arrow, now).at({ left: 0, top: 24 }),
      column({ gap: 6 }, ...left!).at({ left: 4, top: TOP + 60 }),
      column({ gap: 6 }, ...right!).at({ right: 4, top: TOP + 60 }),
      this.octagon.at({ centerX: 0, top: TOP + 96 }),
    );
    to.scale(LANDS.from).alpha = 0;
    tween(to, { scaleX: 1, scaleY: 1, alpha: 1 }, LANDS.ms, ease.backOut, { delay: 120 });
    this.octagon.show(values.map(([, before, after]) => [before, after]));
  }
}
