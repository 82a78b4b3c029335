/** Shows the selected item large on a table, with its name beside it. */
import { type DisplayNode, Image, Layout, Skeleton, title } from '../../engine/index';
import { Functions } from '../../state/Functions';
import { isHero, looksOf, type Thing, tableKind } from '../thing';

export const STAGE_WIDTH = 588;
/** Sizes for each kind. Equipment needs space for its values below, and its name ends where the picture begins. */
const kinds = {
  piece: { table: 'shown', height: 330, name: 260, picture: { left: 249, top: 15, width: 286, height: 286 } },
  goods: { table: 'goodsShown', height: 490, name: 380, picture: { left: 124, top: 92, width: 340, height: 340 } },
  hero: { table: 'goodsShown', height: 490, name: 380, picture: { left: 60, top: 20, width: 442, height: 412 } },
} as const;

/** Positions of a hero's picture, which is as high as the table. Beside an item's name it is farther to the right. */
const BUSTS = {
  piece: { left: 224, top: 0, width: 350, height: 326 },
  goods: { left: 130, top: 22, width: 442, height: 412 },
  hero: kinds.hero.picture,
} as const;

export class BagStage extends Layout {
  private readonly table = new Image();
  private readonly picture = new Image();
  readonly shinestar = new Skeleton().at({ mouseEnabled: false }).scale(2);
  readonly words = title({ size: 60, color: 'paper', outline: 4 });

  constructor(
    private readonly kind: keyof typeof kinds,
    ...more: readonly DisplayNode[]
  ) {
    const { height, name, picture } = kinds[kind];
    super({ width: STAGE_WIDTH, height });
    this.words.fit = name;
    this.compose(
      this.table.at({ left: 0, top: 0 }),
      this.picture.at(picture),
      this.shinestar.place(picture.left + picture.width / 2, picture.top + picture.height / 2),
      this.words.at({ left: 30, top: 20 }),
      ...more,
    );
  }

  show(thing: Thing): void {
    const { quality } = looksOf(thing);
    const kind = tableKind(thing.type);
    this.picture.at(isHero(kind) ? BUSTS[this.kind] : kinds[this.kind].picture);
    this.table.skin = `image/things/${kinds[this.kind].table}${quality}.jpg`;
    this.picture.skin = Functions.getLargeImage(thing.itemID, isHero(kind) ? 'soul' : kind);
    Functions.setQualitySKbyQuality(this, quality);
  }
}
