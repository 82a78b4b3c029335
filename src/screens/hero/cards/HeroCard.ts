/** A hero as a card: his portrait in the frame of his quality, the badge of his camp, his name and his stars. */
import { Box, Image, Layout, label, readableSize } from '../../../engine/index';
import { theme } from '../../../engine/theme/theme';
import { part } from '../../../engine/widgets/pictures';
import { showStars, starRow } from './stars';

const SHAPE = 1.4;
const DESIGN = 420;
/** Size of the name's letters, and the room that the name has beside the face. */
const NAME = { size: 44, room: 320, line: 1.2 };

export class HeroCard extends Layout {
  readonly Image_head = new Image();
  readonly image_troop = new Image();
  readonly Text_name: ReturnType<typeof label>;
  readonly List_star = starRow();
  private readonly frame = part('qualityFrame');
  private readonly zoom: number;

  constructor(width: number) {
    super({ width, height: width * SHAPE });
    this.zoom = width / DESIGN;
    const at = (pixels: number) => pixels * this.zoom;
    const strip = new Box();
    strip.fill = theme.color.lacquer;
    this.Text_name = label({ size: at(NAME.size), font: theme.font.title, outline: 0 });
    this.compose(
      this.Image_head.at({ left: at(12), right: at(12), top: at(12), bottom: at(12) }),
      strip.at({ left: at(12), right: at(12), bottom: at(12), height: at(58) }),
      this.frame.at({ left: 0, right: 0, top: 0, bottom: 0 }),
      this.image_troop.at({ left: at(16), top: at(16), width: at(64), height: at(64) }),
      this.Text_name.at({ left: at(26), top: at(86) }),
      this.List_star.at({ centerX: 0, bottom: at(20) }),
    );
  }

  /** Shows a hero. The name stands upright, one character below the other. */
  show(portrait: string, name: string, quality: number, camp: string, classId: number): void {
    this.Image_head.skin = portrait;
    const room = (NAME.room * this.zoom) / Math.max(name.length, 1) / NAME.line;
    this.Text_name.set({ text: [...name].join('\n'), fontSize: Math.min(readableSize(NAME.size * this.zoom), room) });
    this.frame.state = quality;
    this.image_troop.skin = camp;
    showStars(this.List_star, classId, 40 * this.zoom);
  }
}

export const portraitOf = (face: string): string => face.replace('/faces/', '/cards/');
