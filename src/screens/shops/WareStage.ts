/** The thing that is bought or sold, on a cushion before the light of its quality. */
import { Image, Layout } from '../../engine/index';
import { ThingCell } from '../../things/ThingCell';
import { looksOf, type Thing } from '../../things/thing';

const STAGE = { width: 330, height: 604 };

export class WareStage extends Layout {
  private readonly ground = new Image().at({ left: 0, top: 0 });
  readonly thing: ThingCell;

  constructor(names?: { frame: string; picture: string }) {
    super(STAGE);
    this.thing = new ThingCell({ size: 232, name: false, tap: false, glow: true, names });
    this.compose(this.ground, this.thing.at({ centerX: 0, top: 206 }));
  }

  show(thing: Thing): void {
    this.ground.skin = `image/shops/stage${looksOf(thing).quality}.jpg`;
    this.thing.show(thing);
  }
}
