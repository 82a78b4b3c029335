/** A wide picture of some land in the frame of its quality. Its lower edge leaves room for a text. */
import { loadItem } from '../../../app/resources/addresses';
import { Image, Layout, part, Skeleton, theme } from '../../../engine/index';
import { Functions } from '../../../state/Functions';

/** Size in which `world/art` draws lands. */
export const LAND = { width: 1020, height: 320 };
const EDGE = 6;
const INSIDE = { left: EDGE, right: EDGE, top: EDGE, bottom: EDGE };
/** Size of the frame for which the glinting stars were made. */
const STARS = 132;

export class LandPicture extends Layout {
  readonly picture = new Image().at(INSIDE);
  private readonly frame = part('qualityFrame').at({ left: 0, right: 0, top: 0, bottom: 0 });
  private readonly shinestar = new Skeleton().at({ mouseEnabled: false });

  /** Takes the control's name, its width, and the picture of bare land that shows as long as there is no other. */
  constructor(picture: string, { width = LAND.width, bare = '' } = {}) {
    const height = Math.round((width * LAND.height) / LAND.width);
    super({ width, height });
    this.picture.name = picture;
    this.compose(
      bare && new Image(loadItem(bare)).at(INSIDE),
      this.picture,
      this.frame,
      this.shinestar.place(width - STARS / 2, STARS / 2),
    );
  }

  /** Shows the picture with this name in the tables, or the bare land without one. */
  show(icon: string | number | undefined, quality = 0): void {
    this.picture.skin = icon ? loadItem(icon) : '';
    this.frame.state = Math.min(quality, theme.quality.length - 1);
    Functions.setQualitySKbyQuality(this, quality);
  }
}
