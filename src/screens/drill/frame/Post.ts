/** A flag on the drill field, planted where the node is. */
import { DisplayNode, Image } from '../../../engine/index';
import { POST, type POSTS } from '../../../plans/drill/posts';

export class Post extends DisplayNode {
  private readonly flag = new Image();

  constructor(name?: (typeof POSTS)[number]) {
    super();
    this.mouseEnabled = false;
    this.addChild(this.flag.at({ x: -POST.width / 2, y: POST.ground - POST.height }));
    if (name) this.flag.skin = `image/drill/${name}.png`;
  }

  /** Shows the flag of a place, counted from 0. */
  set number(index: number) {
    this.flag.skin = `image/drill/post${index + 1}.png`;
  }
}
