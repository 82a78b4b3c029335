/** Layout of the rewards for recharging: one picture for the first recharge, another one for larger sums. */
import { REG } from '../../../engine/base/registry';
import { ParticleEffect } from '../../../engine/effects/ParticleEffect';
import {
  area,
  closeButton,
  type DisplayNode,
  dimmed,
  Image,
  Layout,
  list,
  note,
  onPage,
  primaryButton,
  Skeleton,
} from '../../../engine/index';
import { thingCells } from '../../../things/ThingCell';
import { RechargeRow, ROW } from './RechargeRow';

const GARDEN = { left: 180, top: 118, width: 1560, height: 852 };
/** Point where the person's belt meets the frame. */
const PERSON = { x: 372, y: 842 };

const names = { picture: 'image_item', count: 'Text_number_0', sign: 'Image_debris', frame: 'image_border2' };

/** Petals that drift over the garden, behind all texts. */
const PETALS = {
  image: 'image/pay/petal.png',
  rate: 2.5,
  area: [0, -0.04, 1.1, 0],
  life: [14_000, 18_000],
  direction: [95, 120],
  speed: [50, 110],
  spin: [-70, 70],
  scale: [1, 0.8],
  alpha: [1, 1],
} as const;

/** Scene of an offer: the wall with its gate, and the person who offers the rewards. */
function scene(name: 'first' | 'more', content: DisplayNode): DisplayNode {
  const person = new Skeleton().at({ mouseEnabled: false });
  person.url = `spine/pay/${name}.sk`;
  person.play(0, true);
  const { left, top, ...size } = GARDEN;
  const petals = new ParticleEffect(PETALS).place(-left, -top);
  const wall = new Image(`image/pay/${name}.png`);
  return area(size, wall, petals, person.place(PERSON.x, PERSON.y), content).at(onPage(left, top));
}

const branch = (name: string, left: number, top: number) =>
  new Image(`image/pay/branch_${name}.png`).at({ ...onPage(left, top), mouseEnabled: false });

export class UI_NewFirstPayUI extends Layout {
  readonly List_first = list(thingCells({ size: 200, name: false, glow: true, names }), {
    columns: 3,
    rows: 2,
    gap: 33,
    rowGap: 30,
    scroll: 'hidden',
  });
  readonly Button_firstget = primaryButton('', { width: 400, height: 96 });
  readonly Text_get_4 = this.Button_firstget.labelNode;
  readonly Panel_1 = area(
    { width: 712, height: 640 },
    this.List_first.at({ left: 23, top: 25 }),
    note('首次充值，不论多少，都可领取', { size: 32, color: 'ink' }).at({ centerX: 0, top: 488 }),
    this.Button_firstget.at({ centerX: 0, top: 538 }),
  );
  readonly Image_first = scene('first', this.Panel_1.at({ left: 756, top: 190, solid: true }));

  readonly List_more = list(RechargeRow, { rows: 3, rowGap: 12, scroll: 'hidden' });
  readonly Panel_2 = area({ width: ROW.width, height: 3 * ROW.height + 24 }, this.List_more);
  readonly Image_more = scene('more', this.Panel_2.at({ left: 756, top: 194, solid: true }));

  readonly Panel_firstPay = dimmed(0.7);
  readonly followbg = branch('above', 1480, 40);
  /** Button without a handler: a tap anywhere beside the rewards closes the window. */
  readonly Button_close = closeButton();

  constructor() {
    super();
    this.Image_first.visible = false;
    this.Image_more.visible = false;
    this.compose(
      this.Panel_firstPay,
      this.Image_first,
      this.Image_more,
      this.followbg,
      branch('below', 130, 780),
      area({ width: GARDEN.width, height: GARDEN.height }, this.Button_close).at(onPage(GARDEN.left, GARDEN.top)),
    );
  }
}

REG('ui.UI_NewFirstPayUI', UI_NewFirstPayUI);
