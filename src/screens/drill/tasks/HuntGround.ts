/** The hunting ground behind the tasks: two soldiers, a few deer that leap on the spot, and falling leaves. */
import { host } from '../../../engine/host/host';
import { Component, Image, shownOn } from '../../../engine/index';
import { DEER, HUNT_GROUND } from '../../../plans/drill/hunt';
import { Trooper } from '../frame/Trooper';

/** Left, top and size of each deer. */
const HERD = [
  ['doe', 986, 276, 0.8],
  ['fawn', 1124, 262, 0.66],
  ['buck', 1250, 284, 0.98],
] as const;
/** Deer on the field while the page is shut, when no tasks cover it. */
const GRAZERS = [
  ['buck', 300, 800, 1.5],
  ['doe', 1230, 730, 1.15],
  ['buck', 1330, 850, 1.4],
] as const;
const LEAP = { height: 9, turn: 2.5, ms: 950 };

/** Leaves: the place where each falls from, and the time that it takes. */
const LEAVES = [
  [120, 9000],
  [60, 12_500],
  [1420, 10_500],
  [1490, 14_000],
] as const;
const WIND = 150;

const [SHUT, OPEN] = [0, 1];

type Deer = readonly [name: string, x: number, y: number, size: number];
export const deer = ([name, x, y, size]: Deer) =>
  new Image(`image/drill/${name}.png`).at({
    x,
    y,
    pivotX: DEER.width / 2,
    pivotY: DEER.height - DEER.ground,
    scaleX: size,
    scaleY: size,
  });

/** Turns the deer into foxes for a task that names those. */
export function showQuarry(herd: readonly Image[], task: string): void {
  if (!task.includes('狐')) return;
  for (const image of herd) image.skin = 'image/drill/fox.png';
}

/** Lets deer leap on the spot, one after the other. */
export function leap(herd: readonly Image[], places: readonly Deer[]): void {
  herd.forEach((image, index) => {
    const phase = ((host.clock() / LEAP.ms + index * 0.3) % 1) * Math.PI * 2;
    image.y = places[index]![2] - LEAP.height * Math.max(0, Math.sin(phase));
    image.rotation = -LEAP.turn * Math.cos(phase);
  });
}

export class HuntGround extends Component {
  private readonly field = new Image('image/drill/hunt.jpg');
  private readonly grove = new Image('image/drill/hunt_shut.jpg');
  private readonly herd = HERD.map(deer);
  private readonly grazers = GRAZERS.map(deer);
  private readonly leaves = LEAVES.map(() =>
    new Image('image/drill/maple_leaf.png').at({ anchorX: 0.5, anchorY: 0.5 }),
  );
  readonly isOpen = this.controller('isOpen', 2, shownOn(SHUT, this.grove, ...this.grazers), shownOn(OPEN, this.field));

  constructor() {
    super(HUNT_GROUND);
    const archer = new Trooper()
      .dress('ARC_2', 'shu')
      .pose('attack')
      .at({ x: 546, y: 278, scaleX: 0.74, scaleY: 0.74 });
    const rider = new Trooper().dress('CAV_4', 'shu').at({ x: 742, y: 288, scaleX: 0.86, scaleY: 0.86 });
    rider.march();
    this.compose(this.field, this.grove, archer, rider, ...this.herd, ...this.grazers, ...this.leaves);
  }
  /** Moves deer and leaves. Nothing moves while another page shows. */
  override onUpdate(): void {
    if (!this.parent?.visible) return;
    const now = host.clock();
    leap(this.herd, HERD);
    leap(this.grazers, GRAZERS);
    LEAVES.forEach(([from, ms], index) => {
      const phase = (now / ms) % 1;
      const x = from + (from < HUNT_GROUND.width / 2 ? WIND : -WIND) * phase;
      this.leaves[index]!.place(x, 60 + phase * HUNT_GROUND.height).rotation = phase * 900;
    });
  }
}
