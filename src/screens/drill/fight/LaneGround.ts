/** The trodden earth of a lane. Its edges are a little uneven. */
import { seeded } from '../../../engine/base/random';
import { DisplayNode, mix, theme } from '../../../engine/index';

const { paper, paperLine, inkSoft, gold } = theme.color;

/** Colours of the earth: on the lane that fights, in the line-up, and on the other lanes of a fight. */
const EARTH = {
  bright: mix(paperLine, paper, 0.55),
  plain: mix(paperLine, paper, 0.42),
  dull: mix(mix(paperLine, paper, 0.12), inkSoft, 0.1),
};
type Light = keyof typeof EARTH;

const EDGE = mix(paperLine, inkSoft, 0.5);
const STEP = 40;
/** Square pixels of earth for each mark in it. */
const MARK = 26_000;
const DASH = { long: 32, gap: 15, thick: 4.5, inside: 13 };

export class LaneGround extends DisplayNode {
  constructor(
    private readonly seed: number,
    width: number,
    height: number,
  ) {
    super();
    this.setSize(width, height);
    this.mouseEnabled = false;
    this.light = 'plain';
  }

  set light(light: Light) {
    const { layoutWidth: width, layoutHeight: height } = this;
    const list = this.graphics.clear().drawPath(this.outline(), EARTH[light], EDGE, 3.4);
    const chance = seeded(this.seed);
    for (let mark = 0; mark < (width * height) / MARK; mark++) {
      const [x, y] = [chance() * width, 22 + chance() * (height - 44)];
      const long = 30 + chance() * 46;
      list.drawPath([x, y, x + long / 2, y - 3, x + long, y], null, mix(EARTH[light], inkSoft, 0.22), 3);
    }
    if (light !== 'bright') return;
    const { long, gap, thick, inside } = DASH;
    for (let x = 0; x < width; x += long + gap)
      for (const y of [inside, height - inside - thick]) list.drawRect(x, y, long, thick, gold);
  }

  private outline(): number[] {
    const { layoutWidth: width, layoutHeight: height, seed } = this;
    const sway = (x: number, turn: number) =>
      4 * Math.sin(x / 97 + seed + turn) + 2.5 * Math.sin(x / 41 + seed * 3 + turn);
    const steps = Array.from({ length: Math.ceil(width / STEP) + 1 }, (_, step) => step * STEP);
    return [...steps.flatMap((x) => [x, sway(x, 0)]), ...steps.toReversed().flatMap((x) => [x, height + sway(x, 2)])];
  }
}
