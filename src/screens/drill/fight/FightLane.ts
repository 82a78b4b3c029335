/** A lane of the drill field: two legions and, once they have fought, the seal that tells who has won. */
import { Box, Component, Image, theme } from '../../../engine/index';
import { FIELD, LANE } from '../../../plans/drill/lanes';
import { BELOW_BOX, TeamPanel } from './TeamPanel';

const WIDTH = 1920;

export class FightLane extends Component {
  private readonly light = new Image('image/drill/lane.jpg');
  readonly blue = new TeamPanel(0);
  readonly red = new TeamPanel(1);
  readonly result = new Image();
  private readonly shade = new Box();

  constructor() {
    super({ width: WIDTH, height: LANE.step });
    this.shade.fill = theme.color.night;
    const left = (WIDTH - FIELD.width) / 2;
    const middle = LANE.step / 2;
    const top = middle - BELOW_BOX - this.blue.height;
    this.compose(
      this.light.at({ left, top: middle - LANE.height / 2 }),
      this.blue.at({ y: top }),
      this.red.at({ y: top }),
      this.result.at({ anchorX: 0.5, anchorY: 0.5, x: WIDTH / 2, y: middle - 4, alpha: 0 }),
      this.shade.at({ left, top: 0, width: FIELD.width, height: LANE.step, alpha: 0.18 }),
    );
    this.isFighting = false;
  }

  /** Only the lane that fights lies in the light, and over its neighbours. */
  set isFighting(isFighting: boolean) {
    this.light.visible = isFighting;
    this.shade.visible = !isFighting;
    this.zOrder = isFighting ? 1 : 0;
  }
}
