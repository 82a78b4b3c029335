/** The furnace with its eight places. Each piece lights its place, and the fire below grows with their number. */
import { randomLook } from '../../../engine/base/random';
import { Button, Component, ease, Image, tween } from '../../../engine/index';
import { showPart } from '../../../engine/widgets/pictures';
import { ThingCell } from '../../../things/ThingCell';
import type { EquipsItemData } from '../../bag/queries/types';
import { smeltSlots } from './SmeltSlot';

const picture = (name: string) => new Image(`image/forge/${name}.png`);

const SIZE = { width: 944, height: 976 };
const MIDDLE = { x: 472, y: 482 };
const GROUND = MIDDLE.y + 474;
/** Distance from the furnace's middle to the middle of a place. */
const REACH = 300;
/** Size of a lit place's picture, and how far above the furnace's middle its upper edge lies. */
const PLACE = { width: 304, height: 246, top: 436 };
const COIN = 148;

const FLAMES = [
  { x: -402, height: 120 },
  { x: -316, height: 200, turned: true },
  { x: 316, height: 190 },
  { x: 402, height: 124, turned: true },
  { x: -200, height: 150 },
  { x: -70, height: 140, turned: true },
  { x: 70, height: 150 },
  { x: 200, height: 144, turned: true },
];
/** Heights of the fire: with nothing in the furnace, with all places taken, and when it melts them. */
const EMBERS = 0.6;
const FULL = 1.1;
const BLAZE = 2;
const FLICKER = 380;

/** A flame that flickers at its own pace. `heat` is its height. */
class Flame extends Image {
  heat = EMBERS;
  private readonly phase = randomLook() * FLICKER;
  private readonly side: number;

  constructor({ x, height, turned = false }: (typeof FLAMES)[number]) {
    super('image/forge/flame.png');
    this.side = turned ? -1 : 1;
    this.at({ anchorX: 0.5, anchorY: 1, x: MIDDLE.x + x, y: GROUND, width: height, height: height * 1.28 });
  }

  override onUpdate(): void {
    const turn = (performance.now() + this.phase) / FLICKER;
    this.scaleY = this.heat * (1 + 0.06 * Math.sin(turn * 4) + 0.04 * Math.sin(turn * 9));
    this.scaleX = this.side * (1 - 0.04 * Math.sin(turn * 5));
  }
}

/** The molten metal, which turns without a pause. */
class Swirl extends Image {
  override onUpdate(): void {
    this.rotation = (performance.now() / 60) % 360;
  }
}

const step = (sign: 'minus' | 'plus') => showPart(new Button(), sign).setSize(72, 72);

export class Furnace extends Component {
  readonly equips = smeltSlots(undefined, true);
  readonly item = new ThingCell({ size: COIN, name: false });
  readonly reduceBtn = step('minus');
  readonly addBtn = step('plus');
  private readonly flames = FLAMES.map((flame) => new Flame(flame));
  private readonly lights = this.equips.map((_, index) => {
    const light = picture('place').at({ ...MIDDLE, width: PLACE.width, height: PLACE.height, alpha: 0 });
    light.states = this.equips.length;
    light.state = index;
    return light.at({ anchorX: 0.5, anchorY: PLACE.top / PLACE.height, rotation: index * 45 });
  });

  constructor() {
    super(SIZE);
    const swirl = new Swirl('image/forge/swirl.png').at({
      ...MIDDLE,
      anchorX: 0.5,
      anchorY: 0.5,
      width: 360,
      height: 360,
    });
    this.equips.forEach((slot, index) => {
      const angle = (index * Math.PI) / 4;
      slot.place(
        Math.round(MIDDLE.x + REACH * Math.sin(angle) - slot.width / 2),
        Math.round(MIDDLE.y - REACH * Math.cos(angle) - slot.height / 2),
      );
    });
    this.compose(
      ...this.flames,
      picture('furnace').at({ ...SIZE }),
      ...this.lights,
      swirl,
      ...this.equips,
      this.item.at({ x: MIDDLE.x - COIN / 2, y: MIDDLE.y - COIN / 2 }),
      this.reduceBtn.at({ x: MIDDLE.x - 126 - 36, y: MIDDLE.y - 36 }),
      this.addBtn.at({ x: MIDDLE.x + 126 - 36, y: MIDDLE.y - 36 }),
    );
  }

  /** Lets the fire leap up when it melts the pieces. The next `show` calms it. */
  blaze(): void {
    for (const flame of this.flames) flame.heat = BLAZE;
  }

  show(pieces: readonly EquipsItemData[]): void {
    const heat = EMBERS + ((FULL - EMBERS) * pieces.length) / this.equips.length;
    for (const flame of this.flames) tween(flame, { heat }, 900, ease.quadOut);
    this.equips.forEach((slot, index) => {
      slot.show(pieces[index]);
      tween(this.lights[index]!, { alpha: pieces[index] ? 1 : 0 }, 220, ease.quadOut, { delay: index * 30 });
    });
  }
}
