/** The framed face of a traveller on the map of the country. */
import { GameSprite } from '../../app/scene/GameSprite';
import { theme } from '../../engine/theme/theme';
import { Image } from '../../engine/widgets/Image';

/** Width and height, in units of the story's view. */
const SIZE = 46;
const EDGE = 2;
const { paper, lacquer, gold } = theme.color;

export class MapFace extends GameSprite {
  private readonly picture = new Image().setSize(SIZE - 2 * EDGE, SIZE - 2 * EDGE).place(EDGE, EDGE);

  constructor() {
    super();
    const frame = new GameSprite();
    frame.graphics
      .drawRoundRect(EDGE / 2, EDGE / 2, SIZE - EDGE, SIZE - EDGE, 3, null, lacquer, EDGE)
      .drawRoundRect(EDGE, EDGE, SIZE - 2 * EDGE, SIZE - 2 * EDGE, 2, null, gold, 0.7);
    this.graphics.drawRoundRect(EDGE, EDGE, SIZE - 2 * EDGE, SIZE - 2 * EDGE, 2, paper);
    this.addChildren(this.picture, frame);
  }

  show(skin: string, x: number, y: number, alpha: number): void {
    this.picture.skin = skin;
    this.place(x, y).alpha = alpha;
    this.visible = true;
  }
}
