/**
 * Layout of the carnival: steps of the whole realm as sky lanterns above, the player's own steps as lotus lamps below.
 */
import { definePackage } from '../../engine/component/packages';
import {
  area,
  Component,
  ComponentButton,
  closeButton,
  Image,
  label,
  type ProgressBar,
  primaryButton,
  progress,
  rich,
  setOn,
  shownOn,
  title,
} from '../../engine/index';
import { asThing, type CustomRewardItem } from '../../things/customRewards';
import { ThingCell } from '../../things/ThingCell';
import { framedPaper, helpButton } from '../drill/frame/parts';
import { CarnivalCfg } from './CarnivalCfg';

export const CARNIVAL_PACKAGE = 'carnivalview';

const PAGE = { width: 1740, height: 972 };
/**
 * Places of the tracks: where they begin, the middles of the first and the last step, and the heights of both tracks.
 */
const TRACK = { from: 236, first: 478, last: 1552, all: 372, own: 820 };

const picture = (name: string, states = 1) => {
  const image = new Image(`image/carnival/${name}.png`);
  image.states = states;
  return image;
};

/** States of a slot: reached by the realm but not by the player himself, ready to take, taken, and only shown. */
export const [LOCKED, OPEN, TAKEN, PLAIN] = [0, 1, 2, 3];

export class CarnivalSlot extends Component {
  readonly item: ThingCell;
  private readonly ring = picture('ring');
  private readonly taken = new Image('image/pass/taken.png');
  private readonly padlock = new Image('image/pass/lockSmall.png');
  private reward: CustomRewardItem | null = null;
  readonly state = this.controller('state', 4, shownOn(OPEN, this.ring), shownOn(TAKEN, this.taken), () => this.draw());
  readonly redpoint = this.controller('redpoint', 2, () => this.draw());
  /** Page 1 when the slot is open. */
  readonly lock = this.controller('lock', 2, () => this.draw());

  constructor(name: string, size: number) {
    super({ width: size, height: size });
    this.name = name;
    this.item = new ThingCell({ size, name: false, tap: false }).at({ name: 'item' });
    this.compose(
      this.ring.at({ left: -8, right: -8, top: -8, bottom: -8 }),
      this.item,
      this.taken.at({ right: -10, top: -12 }),
      this.padlock.at({ left: 4, bottom: 4 }),
    );
  }

  show(reward: CustomRewardItem | undefined): void {
    this.reward = reward ?? null;
    this.visible = !!reward;
    this.draw();
  }
  private draw(): void {
    if (!this.reward || !this.item) return;
    const isShut = this.lock.selectedIndex === 0 && this.state.selectedIndex !== LOCKED;
    const dim = isShut || this.state.selectedIndex === TAKEN;
    this.padlock.visible = isShut;
    this.item.show(asThing(this.reward), { dot: this.redpoint.selectedIndex === 1, dim });
  }
}

/** Points that a step asks for: red, with a golden star, once they are reached. */
class Price extends Component {
  private readonly ground = picture('price', 2);
  readonly price1 = label({ size: 34, color: 'paper', align: 'center', fit: 104 });
  readonly price2 = label({ size: 34, color: 'mist', align: 'center', fit: 104 });
  readonly star = this.controller(
    'star',
    2,
    shownOn(1, this.price1),
    shownOn(0, this.price2),
    setOn(0, this.ground, { state: 0 }),
    setOn(1, this.ground, { state: 1 }),
  );

  constructor() {
    super({ width: 180, height: 58 });
    const words = { centerX: 20, centerY: 0 };
    this.compose(this.ground, this.price1.at(words), this.price2.at(words));
  }
  show(price: number, isReached: boolean): void {
    this.price1.text = this.price2.text = String(price);
    this.star.selectedIndex = Number(isReached);
  }
}

/** A lotus lamp that holds the player's own reward. */
export class OwnStep extends ComponentButton {
  private readonly back = picture('lotusBack', 2);
  private readonly front = picture('lotusFront', 2);
  readonly item = new CarnivalSlot('item', 132);
  readonly price = new Price();
  readonly state = this.controller('state', 2, (page) => {
    for (const petals of [this.back, this.front]) petals.state = page;
  });

  constructor(index: number) {
    super({ width: 340, height: 280 });
    this.name = `srItem${index}`;
    this.compose(
      this.back.at({ centerX: 0, top: 20 }),
      this.item.at({ centerX: 0, top: 4 }),
      this.front.at({ centerX: 0, top: 100 }),
      this.price.at({ centerX: 0, bottom: 0 }),
    );
  }
  reach(price: number, isReached: boolean): void {
    this.price.show(price, isReached);
    this.state.selectedIndex = Number(isReached);
  }
}

/** A sky lantern that holds the three rewards on which the realm votes. */
export class SharedStep extends ComponentButton {
  private readonly lantern = picture('lantern', 2);
  readonly items = [0, 1, 2].map((choice) => new CarnivalSlot(`item${choice}`, 100));
  readonly price = new Price();
  readonly state = this.controller('state', 2, (page) => {
    this.lantern.state = page;
  });
  private readonly need = label({ size: 28, fit: 270 });

  constructor(index: number) {
    super({ width: 356, height: 300 });
    this.name = `ggItem${index}`;
    const slots = this.items.map((slot, choice) => slot.at({ left: 20 + choice * 108, top: 72 }));
    this.compose(
      this.lantern.at({ centerX: 0, top: 0 }),
      ...slots,
      this.need.at({ centerX: 0, top: 28 }),
      this.price.at({ centerX: 0, bottom: 0 }),
    );
  }
  /** `need` is the number of points that the player himself still lacks for the reward. */
  reach(price: number, isReached: boolean, need: number): void {
    this.price.show(price, isReached);
    this.state.selectedIndex = Number(isReached);
    this.need.text = isReached && need > 0 ? `个人再得${need}即可开启` : '';
  }
}

function bar(color: 'gold' | 'green', name: string): ProgressBar {
  const bar = progress(color, { height: 30 }).at({ name });
  bar.title.visible = false;
  return bar;
}

export class CarnivalUI extends Component {
  readonly closeBtn = closeButton();
  readonly activityTime = label({ size: 30, color: 'paper' });
  readonly activityDesc = rich('', { size: 30, color: 'paper' });
  readonly explainBtn = helpButton();
  readonly upBtn = primaryButton('充 值', { width: 300, height: 84 });
  readonly ggNumber = label({ size: 50, color: 'goldLight', fit: 180 });
  readonly srNumber = label({ size: 50, color: 'goldLight', fit: 180 });

  readonly own = CarnivalCfg.getInstance()
    .getAllCfg()
    .map((_, index) => ({ bar: bar('green', `srPg${index}`), cell: new OwnStep(index) }));
  readonly all = this.own.map((_, index) => ({ bar: bar('gold', `ggPg${index}`), cell: new SharedStep(index) }));

  constructor() {
    super();
    const apart = this.own.length > 1 ? (TRACK.last - TRACK.first) / (this.own.length - 1) : 0;
    const at = (index: number) => (index < 0 ? TRACK.from : TRACK.first + apart * index);
    const tracks = [
      { steps: this.all, y: TRACK.all },
      { steps: this.own, y: TRACK.own },
    ].flatMap(({ steps, y }) => [
      ...steps.map((step, index) =>
        step.bar.at({ left: at(index - 1), width: at(index) - at(index - 1), top: y - 15 }),
      ),
      ...steps.map(({ cell }, index) => cell.at({ left: at(index) - cell.width / 2, top: y + 29 - cell.height })),
    ]);
    this.compose(
      area(
        PAGE,
        framedPaper(
          PAGE,
          new Image('image/carnival/scene.jpg').at({ width: PAGE.width, height: PAGE.height }),
          ...tracks,
          this.ggNumber.at({ left: 40, top: 286, width: 200 }),
          this.srNumber.at({ left: 40, top: 756, width: 200 }),
          this.activityTime.at({ left: 52, top: 26 }),
          title('充值狂欢', { size: 60 }).at({ centerX: 0, top: 10 }),
          this.activityDesc.at({ right: 168, top: 26 }),
          this.explainBtn.at({ right: 88, top: 8 }),
          this.upBtn.at({ centerX: 0, bottom: 18 }),
        ),
        this.closeBtn,
      ).at({ centerX: 0, centerY: 0 }),
    );
    for (const number of [this.ggNumber, this.srNumber]) number.set({ align: 'center' });
  }
}

definePackage(CARNIVAL_PACKAGE, { CarnivalView: CarnivalUI });
