/** All values of a hero in one figure: the old ones inside, and around them the new ones, which grow. */
import { DisplayNode, mix, theme } from '../../../engine/index';
import { ease, tween } from '../../../engine/time/tween';

const RADIUS = 128;
/** Share by which the largest gain reaches further. Small gains are drawn larger than they are. */
const MOST = 0.5;
const GROWS = { delay: 420, ms: 620 };
const { gold, goldLight, ink, jade, paper, paperLine } = theme.color;

export class Octagon extends DisplayNode {
  private innerLengths: readonly number[] = [];
  private gains: readonly number[] = [];
  private _share = 0;

  constructor() {
    super();
    this.setSize(2 * RADIUS, 2 * RADIUS);
  }

  show(values: readonly (readonly [before: number, after: number])[]): void {
    const grown = values.map(([before, after]) => (before ? Math.max(after / before - 1, 0) : Math.sign(after)));
    const most = Math.max(...grown) || 1;
    // The inner corners mean nothing, since values of different kinds can't be compared. They are only a little uneven.
    this.innerLengths = values.map((_, corner) => 0.52 + 0.1 * Math.abs(Math.sin(corner * 2.4)));
    this.gains = grown.map((gain) => (gain / most) * MOST);
    this.share = 0;
    tween(this as Octagon, { share: 1 }, GROWS.ms, ease.backOut, { delay: GROWS.delay, replace: true });
  }

  /** Share of the gain that shows, from 0 to 1. */
  get share(): number {
    return this._share;
  }
  set share(share: number) {
    this._share = share;
    const now = this.innerLengths.map((length, corner) => length * (1 + this.gains[corner]! * share));
    const list = this.graphics.clear();
    list.drawCircle(RADIUS, RADIUS, RADIUS * 1.16, `${goldLight}77`);
    for (const ring of [1, 0.7, 0.4])
      list.drawPath(this.around(this.innerLengths.map(() => ring)), `${paper}99`, paperLine, 2);
    list.drawPath(this.around(now), mix(gold, goldLight, 0.4), ink, 5);
    list.drawPath(this.around(this.innerLengths), jade, mix(jade, ink, 0.45), 3);
  }

  /** Points with a corner for each value, clockwise from the top. */
  private around(lengths: readonly number[]): number[] {
    return lengths.flatMap((length, corner) => {
      const angle = ((corner + 0.5) / lengths.length) * 2 * Math.PI - Math.PI / 2;
      return [RADIUS * (1 + Math.cos(angle) * length), RADIUS * (1 + Math.sin(angle) * length)];
    });
  }
}
