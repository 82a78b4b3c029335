/**
 * Picture of the hero who comes with a card. He stands in a moon, with a ring in the colour of his quality and his name
 * below.
 */
import { loadFace } from '../../../../app/resources/addresses';
import { UtilsFunction } from '../../../../app/util/UtilsFunction';
import { area, Image, Layout, label, row, Skeleton, title } from '../../../../engine/index';
import { DataController } from '../../../../state/DataController';
import { GameDataManager } from '../../../../state/GameDataManager';

const RING = 580;
/** Middle of the moon in the picture of the sky. */
export const MOON = { x: 410, y: 346 };
/** From the moon's middle down to the point on which the hero stands. */
const FOOT = 292;
const BADGE = 80;
const PLATE = { width: 380, height: 84 };

export class HeroMoon extends Layout {
  readonly Image_item = new Image();
  readonly Image_head = new Skeleton();
  readonly image_troop = new Image();
  readonly Text_name = title({ size: 54 });
  readonly Text_race = label({ size: 32, color: 'paper' });
  /** Lower half of the ring once more, in front of the hero. */
  private readonly front = new Image();

  constructor() {
    super({ width: RING, height: RING + 60 });
    const half = area({ width: RING, height: RING / 2 }, this.front.at({ left: 0, top: -RING / 2 }));
    half.clip = true;
    this.compose(
      this.Image_item,
      this.Image_head.place(RING / 2, RING / 2 + FOOT),
      half.at({ left: 0, top: RING / 2 }),
      this.image_troop.at({ left: 50, top: 50, width: BADGE, height: BADGE }),
      area(
        PLATE,
        new Image('image/activities/plate.png').at({ left: 0, top: 0, ...PLATE }),
        row({ gap: 18 }, this.Text_name, this.Text_race).at({ centerX: 0, centerY: 0 }),
      ).at({ centerX: 0, bottom: 0 }),
    );
  }

  /** Shows a hero and returns his name. The moon hides when the tables don't know him. */
  show(id?: number): string {
    const hero = GameDataManager.getActorsData(id ?? 0);
    const quality = hero && DataController.getActor(hero.id)?.getQuality();
    this.visible = !!hero;
    if (!hero) return '';
    const ring = `image/activities/cards/ring${quality}.png`;
    this.Image_item.skin = ring;
    this.front.skin = ring;
    this.Image_head.url = loadFace(hero.faceName).replace(/^.*\/faces\/(.+)\.png$/, 'spine/cards/$1.sk');
    this.Image_head.play(0, true);
    this.image_troop.skin = UtilsFunction.getCompImageName(Number(hero.camp));
    this.Text_name.text = hero.name;
    this.Text_race.text = UtilsFunction.getArmType(hero.classId) ?? '';
    return hero.name;
  }
}
