/** A lane of the drill field: two legions and, once they have fought, the seal that tells who has won. */
import { Component, Image } from '../../../engine/index';
import { DRILL_FIELD } from '../../../plans/drill/lanes';
import { LaneGround } from './LaneGround';
import type { Lane } from './lanes';
import { BELOW_BOX, meetingPlace, TeamPanel } from './TeamPanel';

const WIDTH = 1920;

export class FightLane extends Component {
  private readonly earth: LaneGround;
  readonly blue: TeamPanel;
  readonly red: TeamPanel;
  readonly result = new Image();
  /** Scale of the seal and the blows, which stay large on a narrow lane. */
  readonly size: number;

  constructor(index: number, lane: Lane) {
    super({ width: WIDTH, height: lane.height });
    this.size = Math.sqrt(lane.size);
    this.earth = new LaneGround(index + 1, DRILL_FIELD.width, lane.height);
    this.blue = new TeamPanel(0, lane);
    this.red = new TeamPanel(1, lane);
    const middle = meetingPlace(lane);
    const top = middle - BELOW_BOX - this.blue.height;
    this.compose(
      this.earth.at({ x: (WIDTH - DRILL_FIELD.width) / 2, y: 0 }),
      this.blue.at({ y: top }),
      this.red.at({ y: top }),
      this.result.at({ anchorX: 0.5, anchorY: 0.5, x: WIDTH / 2, y: middle - 4, alpha: 0 }),
    );
    this.isFighting = false;
  }

  /** Highlights the lane and draws it over its neighbours, while its legions fight. */
  set isFighting(isFighting: boolean) {
    this.earth.light = isFighting ? 'bright' : 'dull';
    this.zOrder = isFighting ? 1 : 0;
  }
}
