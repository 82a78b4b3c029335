/**
 * The ground of the fights: the player's camp at the left, the enemy's at the right, and flags that tell who attacks.
 */
import { DisplayNode, Image } from '../../../engine/index';
import { DRILL_FIELD } from '../../../plans/drill/lanes';
import { CAMP_POSTS } from '../../../plans/drill/posts';
import { Post } from '../frame/Post';

export class Camps extends DisplayNode {
  private readonly flags = new DisplayNode();

  constructor() {
    super();
    this.setSize(DRILL_FIELD.width, DRILL_FIELD.height);
    this.mouseEnabled = false;
    this.addChildren(new Image('image/drill/lanes.jpg'), this.flags);
    this.isDefence = false;
  }

  set isDefence(isDefence: boolean) {
    const { away, y, size } = CAMP_POSTS;
    const [middle, foot] = [DRILL_FIELD.width / 2, (DRILL_FIELD.height - 1080) / 2 + y];
    this.flags.destroyChildren();
    this.flags.addChildren(
      new Post(isDefence ? 'blueDefends' : 'blueAttacks').at({ x: middle - away, y: foot }).scale(size),
      new Post(isDefence ? 'redAttacks' : 'redDefends').at({ x: middle + away, y: foot }).scale(size),
    );
  }
}
