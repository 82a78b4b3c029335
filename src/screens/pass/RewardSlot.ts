/** Slot for a reward of the pass: it can be taken now, was taken, or is still ahead. */
import { Component, Image } from '../../engine/index';
import { asThing, type CustomRewardItem, isMoney } from '../../things/customRewards';
import { ThingCell } from '../../things/ThingCell';

export class RewardSlot extends Component {
  readonly item: ThingCell;
  private readonly taken = new Image('image/pass/taken.png');
  private dim = false;
  private reward: CustomRewardItem | null = null;

  readonly isReceive = this.controller('isReceive', 2, (page) => {
    this.taken.visible = page === 1;
    this.draw();
  });
  readonly redPoint = this.controller('redPoint', 2, () => this.draw());

  constructor(name = '', size = 112) {
    super({ width: size, height: size });
    this.name = name;
    this.item = new ThingCell({ size, name: false }).at({ name: 'item' });
    this.compose(this.item, this.taken.at({ centerX: 0, centerY: 0, mouseEnabled: false }));
  }

  /** Shows a reward with its state. Without a reward the slot hides. */
  show(reward: CustomRewardItem | undefined, { isReceive = false, redPoint = false, dim = false } = {}): void {
    this.reward = reward ?? null;
    this.visible = !!reward;
    this.dim = dim;
    this.item.mouseEnabled = !!reward && !isMoney(reward);
    this.isReceive.selectedIndex = Number(isReceive);
    this.redPoint.selectedIndex = Number(redPoint);
    this.draw();
  }

  private draw(): void {
    if (!this.reward || !this.item) return;
    const isTaken = this.isReceive.selectedIndex === 1;
    this.item.show(asThing(this.reward), { dot: this.redPoint.selectedIndex === 1, dim: isTaken || this.dim });
  }
}
