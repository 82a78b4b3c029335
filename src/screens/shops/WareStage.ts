/** Picture of the thing that is bought or sold, on a cushion in the light of its quality. */
import { StringUtil } from '../../app/util/StringUtil';
import { ground, Image, Layout, label, row, Skeleton } from '../../engine/index';
import { Functions } from '../../state/Functions';
import { isHero, looksOf, type Thing, tableKind } from '../../things/thing';

const STAGE = { width: 330, height: 604 };
/** Lower edge of the things, which sink into the cushion a little. */
const CUSHION = 446;
const THING = { width: 284, height: 284 };
const HERO = { width: 326, height: 304 };

export class WareStage extends Layout {
  private readonly light = new Image().at({ left: 0, top: 0 });
  private readonly thing = new Image();
  private readonly shinestar = new Skeleton().at({ mouseEnabled: false }).scale(1.8);
  private readonly words = label({ size: 34, color: 'goldLight' });
  private readonly count = row({ padding: [2, 16] }, ground('plate'), this.words);

  constructor(names?: { picture: string }) {
    super(STAGE);
    if (names) this.thing.name = names.picture;
    this.compose(
      this.light,
      this.thing,
      this.shinestar.place(STAGE.width / 2, CUSHION - 150),
      this.count.at({ centerX: 0, bottom: 26 }),
    );
  }

  show(thing: Thing): void {
    const { quality } = looksOf(thing);
    const kind = tableKind(thing.type);
    const size = isHero(kind) ? HERO : THING;
    this.light.skin = `image/shops/stage${quality}.jpg`;
    // A mysterious ware has a sign instead of its picture.
    this.thing.skin = thing.image ?? Functions.getLargeImage(thing.itemID, isHero(kind) ? 'soul' : kind);
    this.thing.at({ ...size, centerX: 0, top: CUSHION - size.height });
    this.words.text = StringUtil.getNumberFourByWan(thing.count ?? 1);
    this.count.visible = (thing.count ?? 1) > 1;
    Functions.setQualitySKbyQuality(this, quality);
  }
}
