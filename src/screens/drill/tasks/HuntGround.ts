/** The hunting ground behind the tasks: two soldiers after a few deer that never get away, and leaves that fall. */
import { Component, type DisplayNode, ease, Image, shownOn, tween } from '../../../engine/index';
import { Trooper } from '../frame/Trooper';
import { DEER, GROUND } from './hunt';

/** Left, top and size of each; whoever leaps stands a little higher in between. */
const HERD = [
  ['doe', 986, 276, 0.8],
  ['fawn', 1124, 262, 0.66],
  ['buck', 1250, 284, 0.98],
] as const;
/** On the field, as long as nothing hangs before it. */
const GRAZERS = [
  ['buck', 300, 800, 1.5],
  ['doe', 1230, 730, 1.15],
  ['buck', 1330, 850, 1.4],
] as const;
const LEAP = { height: 9, turn: 2.5, ms: 420 };

const LEAVES = [
  [120, 9000],
  [60, 12_500],
  [1420, 10_500],
  [1490, 14_000],
] as const;
const WIND = 150;

const [SHUT, OPEN] = [0, 1];

function deer([name, x, y, size]: (typeof HERD | typeof GRAZERS)[number], place: number): Image {
  const made = new Image(`image/drill/${name}.png`).at({
    x,
    y,
    pivotX: DEER.width / 2,
    pivotY: DEER.height - DEER.ground,
    scaleX: size,
    scaleY: size,
  });
  const leap = (up: boolean) => {
    const goal = up ? { y: y - LEAP.height, rotation: -LEAP.turn } : { y, rotation: LEAP.turn };
    tween(made, goal, LEAP.ms + place * 30, ease.quadOut, { onDone: () => leap(!up) });
  };
  leap(true);
  return made;
}

function leaf([x, ms]: (typeof LEAVES)[number]): DisplayNode {
  const made = new Image('image/drill/maple_leaf.png').at({ anchorX: 0.5, anchorY: 0.5 });
  const fall = () => {
    made.at({ x, y: 60, rotation: 0 });
    const away = x < GROUND.width / 2 ? WIND : -WIND;
    tween(made, { x: x + away, y: GROUND.height, rotation: 900 }, ms, ease.linear, { onDone: fall });
  };
  fall();
  return made;
}

export class HuntGround extends Component {
  private readonly field = new Image('image/drill/hunt.jpg');
  private readonly grove = new Image('image/drill/hunt_shut.jpg');
  private readonly grazers = GRAZERS.map(deer);
  readonly isOpen = this.controller('isOpen', 2, shownOn(SHUT, this.grove, ...this.grazers), shownOn(OPEN, this.field));

  constructor() {
    super(GROUND);
    const archer = new Trooper()
      .dress('ARC_2', 'shu')
      .pose('attack')
      .at({ x: 546, y: 278, scaleX: 0.74, scaleY: 0.74 });
    const rider = new Trooper().dress('CAV_4', 'shu').at({ x: 742, y: 288, scaleX: 0.86, scaleY: 0.86 });
    rider.march();
    this.compose(this.field, this.grove, archer, rider, ...HERD.map(deer), ...this.grazers, ...LEAVES.map(leaf));
  }
}
