/** Button for one of the seven days: a beacon that burns once the day has come, with the day's best reward on it. */
import { randomLook } from '../../../engine/base/random';
import { area, Button, type DisplayNode, Image, Layout, label, part, theme, title } from '../../../engine/index';
import { ThingCell } from '../../../things/ThingCell';
import type { Thing } from '../../../things/thing';

const CELL = { width: 275, height: 422 };
/** Middle of the beacon's foot. */
const FOOT = { x: 137, y: 392 };
const BEACON = { width: 268, height: 320 };
/** States of the flag. */
const [OPEN, COLD, CHOSEN] = [0, 1, 2];
const TURN = 380;

const picture = (name: string) => `image/openingDays/${name}.png`;

/** A flame. Each one flickers at another phase, so that no two look alike. */
class Flame extends Image {
  private readonly phase = randomLook() * TURN;

  constructor() {
    super(picture('flame'));
    this.at({ anchorX: 0.5, anchorY: 1, mouseEnabled: false });
  }

  override onUpdate(): void {
    const turn = (performance.now() + this.phase) / TURN;
    this.scaleY = 1 + 0.07 * Math.sin(turn * 4) + 0.04 * Math.sin(turn * 9);
    this.scaleX = 1 - 0.04 * Math.sin(turn * 5);
  }
}

export class DayBeacon extends Layout {
  readonly Button_1 = new Button(picture('beacon'), 2);
  readonly Button_day = new Image(picture('flag'));
  readonly Label_day = title({ size: 38, align: 'center', leading: -6 });
  readonly Text_equipname = label({ size: 28, fit: 200, align: 'center' });
  readonly Image_hint = part('dot').at({ visible: false });
  private readonly thing = new ThingCell({ size: 132, name: false, tap: false, names: { picture: 'image_equip' } });
  private readonly flame = new Flame();
  private readonly glow = new Image(picture('glow'));
  private readonly body: DisplayNode;

  constructor() {
    super(CELL);
    this.Button_day.states = 3;
    const name = area({ width: 216, height: 44 }, this.Text_equipname.at({ centerX: 0, centerY: 0 }));
    const flag = area({ width: 64, height: 150 }, this.Button_day, this.Label_day.at({ centerX: 0, top: 10 }));
    this.body = area(
      CELL,
      this.glow.at({ left: FOOT.x - 120, top: 0, width: 240, height: 240 }),
      this.flame.at({ x: FOOT.x, y: 114, width: 70, height: 89 }),
      this.Button_1.at({ left: FOOT.x - 134, top: FOOT.y - 292, ...BEACON }),
      flag.at({ left: FOOT.x - 108, top: FOOT.y - 174 }),
      this.thing.at({ left: FOOT.x - 36, top: FOOT.y - 166 }),
      name.at({ left: FOOT.x - 108, top: FOOT.y - 26 }),
      this.Image_hint.at({ left: FOOT.x + 84, top: FOOT.y - 184 }),
    );
    this.body.at({ x: FOOT.x, y: FOOT.y, anchorX: FOOT.x / CELL.width, anchorY: FOOT.y / CELL.height });
    this.compose(this.body);
  }

  /** Shows the day's best reward. `isOnSale`: the thing lies in the day's pack, at half its price. */
  show(
    thing: Thing | null,
    words: string,
    { isOpen, isChosen, isOnSale }: { isOpen: boolean; isChosen: boolean; isOnSale: boolean },
  ): void {
    const { paper, goldLight, mist } = theme.color;
    const color = isChosen ? paper : isOpen ? goldLight : mist;
    this.thing.show(thing, { dim: !isOpen, count: isOnSale ? '半价' : '' });
    this.thing.selected = isChosen;
    this.Text_equipname.set({ text: words, color });
    this.Label_day.color = color;
    this.Button_1.skin = picture(isOpen ? 'beacon' : 'beaconCold');
    this.Button_1.selected = isChosen;
    this.Button_day.state = isChosen ? CHOSEN : isOpen ? OPEN : COLD;
    this.flame.visible = this.glow.visible = isOpen;
    this.body.scale(isChosen ? 1.06 : 1);
  }
}
