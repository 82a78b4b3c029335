/** A hero in the list: his face in a ring of his quality, his level and his name. */
import { area, Image, Layout, label } from '../../engine/index';
import { theme } from '../../engine/theme/theme';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { RoundFace } from '../../things/RoundFace';

const CELL = { width: 128, height: 174 };
const RING = { width: 108, height: 128 };
/** Width of the face in the ring. */
const FACE = 90;

export class FreeHero extends Layout {
  static readonly SIZE = CELL;
  readonly head_quality_border = new Image('image/formation/chosen.png').at({ left: -18, top: -13 });
  readonly Image_4 = new RoundFace(FACE).at({ left: 9, top: 9 });
  private readonly ring = new Image('image/formation/rings.png').at({ left: 0, top: 0 });
  readonly image_2 = area(RING, this.head_quality_border, this.Image_4, this.ring);
  readonly Text_lv = label({ size: 25, color: 'paper' });
  readonly Text_heroName = label({ size: 28, fit: CELL.width });
  readonly image_3 = area(
    CELL,
    this.image_2.at({ left: 10, top: 5 }),
    this.Text_lv.at({ centerX: 0, top: 101 }),
    this.Text_heroName.at({ centerX: 0, top: 135 }),
  );

  constructor(suffix = '') {
    super(CELL);
    this.ring.states = theme.quality.length;
    this.handCursor = true;
    this.compose(this.image_3.at({ left: 0, top: 0 }));
    for (const part of [this.image_3, this.image_2, this.Image_4, this.Text_lv, this.Text_heroName])
      part.name += suffix;
  }

  show(hero: Game_Actor, selected = false): void {
    this.Image_4.show(hero.FaceName());
    this.ring.state = hero.getQuality();
    this.Text_lv.text = `LV${hero.level}`;
    this.Text_heroName.text = hero.name;
    this.head_quality_border.visible = selected;
  }
}
