/** The picture of the thing that a popup is about, in the light of its quality, with its name beside it. */
import { area, Image, Layout, label, Skeleton, title } from '../../engine/index';
import { Functions } from '../../state/Functions';
import { Rays } from '../../things/Rays';
import { isHero, type Thing } from '../../things/thing';

const WIDTH = 800;
/** Height of the stage for each kind of thing, and the place of the picture on it. */
const stages = {
  // The point of a weapon may stand out over the frame.
  piece: { height: 430, picture: { left: 84, top: -30, width: 410, height: 410 } },
  // The head of a hero stands out over the frame.
  hero: { height: 446, picture: { left: 14, top: -66, width: 544, height: 508 } },
  goods: { height: 616, picture: { left: 132, top: 124, width: 360, height: 360 } },
} as const;

/**
 * Measures of the name: its largest font size, its height down to the facts, and the line height as a factor of the
 * font size.
 */
const NAME = { most: 96, height: 350, line: 1.2 };
const GLOWING = 5;

export class ThingStage extends Layout {
  readonly image_border = new Image();
  readonly image_item_2 = new Image();
  readonly image_debri = new Image();
  readonly shinestar = new Skeleton().at({ mouseEnabled: false }).scale(2.2);
  readonly borereffect = new Rays();
  readonly Text_name = title({ color: 'paper', outline: 5, leading: 0 });
  readonly level = label({ size: 44, color: 'goldLight', outline: 4 });
  readonly Text_type = label({ size: 32, color: 'paper', outline: 3 });
  readonly Text_canSell = label({ size: 38, color: 'goldLight', outline: 3 });
  readonly Text_haveNumber = label({ size: 32, color: 'paper', outline: 3 });
  private readonly facts = area(
    { width: 420, height: 150 },
    this.Text_type.at({ right: 0, top: 0 }),
    this.Text_canSell.at({ right: 0, top: 46 }),
    this.Text_haveNumber.at({ right: 0, top: 100 }),
  );

  constructor() {
    super({ width: WIDTH, height: stages.piece.height });
    this.compose(
      this.image_border.at({ left: 0, top: 0 }),
      this.image_item_2,
      this.shinestar,
      this.image_debri.at({ left: 34, top: 34, width: 64, height: 64 }),
      // Only whole pieces have a level, and only parts have a sign, so both share this corner.
      this.level.at({ left: 40, top: 30 }),
      this.facts,
      this.Text_name.at({ right: 44, top: 34 }),
    );
  }

  show({ itemID, type }: Thing, quality: number, name: string, level: string): void {
    const kind = isHero(type) ? 'hero' : type === 'item' ? 'goods' : 'piece';
    const { height, picture } = stages[kind];
    this.height = height;
    this.image_border.skin = `image/things/${kind}${quality}.jpg`;
    this.image_item_2.skin = Functions.getLargeImage(itemID, type.replace('piece', ''));
    this.image_item_2.at(picture);
    this.shinestar.place(picture.left + picture.width / 2, Math.max(0, picture.top) + 170);
    Functions.setQualitySKbyQuality(this, quality);
    this.borereffect.visible = quality >= GLOWING;
    this.level.text = level;
    this.write(name);
    // Only equipment has more than one line of facts.
    this.facts.at(kind === 'piece' ? { right: 164, bottom: 6 } : { right: 44, bottom: -98 });
  }

  /** Writes the name from top to bottom. Long names get smaller letters. */
  private write(name: string): void {
    const size = Math.min(NAME.most, Math.floor(NAME.height / Math.max(name.length, 1) / NAME.line));
    this.Text_name.set({ text: name, fontSize: size, wordWrap: true });
    this.Text_name.width = size + 2;
  }
}
