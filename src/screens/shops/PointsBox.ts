/** A box that is opened with points. It rocks as soon as the player has enough of them. */
import { Image, Layout, label, note, part, primaryButton, progress, slip, title } from '../../engine/index';
import { openDetails } from '../../things/openDetails';
import type { Thing } from '../../things/thing';

const POINTS =
  '积分宝箱必出极品及以上装备。每在当铺消费1元宝便可获得1积分，积分达到当铺掌柜的要求便可打开对应商店的宝箱，不同商店要求的积分不同。';
const SIZE = { width: 1152, height: 768 };
/** Milliseconds from one rocking to the next, then the time and the angle of a rocking. */
const ROCKING = { every: 2600, ms: 700, degrees: 3 };

export class PointsBox extends Layout {
  private readonly chest = new Image('image/shops/chest.png').at({ anchorX: 0.5, anchorY: 0.9 }).place(576, 368);
  readonly ProgressBar_ep = progress('gold', { width: 880, height: 52 });
  readonly Text_number_ep = this.ProgressBar_ep.title;
  readonly Button_opne = primaryButton('打 开', { width: 304, height: 108 });
  private canOpen = false;

  constructor() {
    super(SIZE);
    this.Text_number_ep.at({ name: 'Text_number_ep' }).set({ fontSize: 34 });
    this.Button_opne.labelLook = { ...this.Button_opne.labelLook, fontSize: 46 };
    this.chest.handCursor = true;
    this.compose(
      slip({ ...SIZE, padding: 0 }),
      new Image('image/shops/box.jpg').at({ left: 8, top: 8 }),
      title('积\n分\n宝\n箱', { size: 76, leading: 8 }).at({ left: 58, top: 44 }),
      this.chest,
      part('frameSlim').at({ left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: false }),
      label('积分进度', { size: 36 }).at({ left: 48, top: 464 }),
      this.ProgressBar_ep.at({ left: 222, top: 460 }),
      note(POINTS, { size: 30, width: 700, leading: 14 }).at({ left: 48, top: 548 }),
      this.Button_opne.at({ right: 48, bottom: 76 }),
    );
  }

  show(content: Thing, points: number, price: number): void {
    this.canOpen = points >= price;
    this.chest.onClick(null, () => openDetails(content));
    this.ProgressBar_ep.value = Math.min(points / price, 1);
    this.Text_number_ep.text = `${points}/${price}`;
    this.Button_opne.disabled = !this.canOpen;
  }

  override onUpdate(): void {
    const time = performance.now() % ROCKING.every;
    const share = time / ROCKING.ms;
    this.chest.rotation = this.canOpen && share < 1 ? ROCKING.degrees * Math.sin(share * Math.PI * 6) * (1 - share) : 0;
  }
}
