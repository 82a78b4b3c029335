/** A wide picture of some land in the frame of its quality, with room on its lower edge for what is said of it. */
import { loadItem } from '../../../app/resources/addresses';
import { Image, Layout, part, Skeleton, theme } from '../../../engine/index';
import { Functions } from '../../../state/Functions';

/** What `world/art` draws lands in. */
export const LAND = { width: 1020, height: 320 };
const EDGE = 6;
const INSIDE = { left: EDGE, right: EDGE, top: EDGE, bottom: EDGE };
/** The stars glint around a frame of this size. */
const STARS = 132;

export class LandPicture extends Layout {
  readonly picture = new Image().at(INSIDE);
  private readonly frame = part('qualityFrame').at({ left: 0, right: 0, top: 0, bottom: 0 });
  private readonly shinestar = new Skeleton().at({ mouseEnabled: false });

  /** The name under which the picture is known, how wide it is shown, and what is seen while there is none. */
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

  /** The picture's name in the tables; without one the frame shows the bare land. */
  show(icon: string | number | undefined, quality = 0): void {
    this.picture.skin = icon ? loadItem(icon) : '';
    this.frame.state = Math.min(quality, theme.quality.length - 1);
    Functions.setQualitySKbyQuality(this, quality);
  }
}
