/** The offer's window: the reward for the first recharge, then those for all that is recharged. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { Common } from '../../../app/util/Common';
import type { PressEvent } from '../../../engine/input/PressEvent';
import type { RechargeTier } from '../../../net/routes/activityPages';
import { Functions } from '../../../state/Functions';
import { CLAIMED } from '../../../state/rewardStates';
import { fillThings } from '../../../things/ThingCell';
import { UI_NewFirstPayUI } from './UI_NewFirstPayUI';

export interface FirstRecharge {
  rewards: readonly RechargeTier[];
}
export interface Recharges extends FirstRecharge {
  total: number;
}

const text = (index: number, usual: string) => Functions.getMultilingualString(21, index, usual);

export class NewFirstPayUI extends BaseLayer {
  private readonly ui = this.addChild(new UI_NewFirstPayUI());
  private first: RechargeTier | null = null;
  /** The rewards, in the order in which they are shown. */
  rows: readonly RechargeTier[] = [];
  private total = 0;

  constructor(
    close: () => void,
    private readonly receiveFirst: (state: number, id: number) => void,
    private readonly receiveTotal: (row: RechargeTier, index: number, state: number) => void,
  ) {
    super();
    const { ui } = this;
    ui.onClick(null, close);
    for (const panel of [ui.Panel_1, ui.Panel_2]) panel.onClick(null, (event: PressEvent) => event.stopPropagation());
    ui.List_more.renderHandler = (cell, index) => {
      const row = this.rows[index]!;
      const { state } = row;
      cell.show(row, this.total);
      cell.Button_get.onClick(null, () => this.receiveTotal(row, index, state));
    };
  }

  setFirstActivityData({ rewards: [first] }: FirstRecharge): void {
    if (!first) return;
    this.first = first;
    fillThings(this.ui.List_first, Functions.getRewardItems(first.reward));
    this.showImageFirst();
  }

  showImageFirst(): void {
    const { ui, first } = this;
    if (!first) return;
    const { state, reward } = first;
    ui.Image_first.visible = true;
    ui.Image_more.visible = false;
    ui.Text_get_4.text = [text(1, '充 值'), text(2, '领 取'), text(3, '已领取')][state] ?? '';
    ui.Button_firstget.disabled = state === CLAIMED;
    ui.Button_firstget.gray = state === CLAIMED;
    ui.Button_firstget.onClick(null, () => this.receiveFirst(state, reward.id));
  }

  setMoreActivityData({ rewards, total }: Recharges): void {
    this.rows = [...rewards].sort(Common.compareState());
    this.total = total;
    this.ui.List_more.array = this.rows;
    this.showImageMore();
  }

  /** Marks a row as claimed, and moves it to the end. */
  setMoreActivityDataState(index: number): void {
    const row = this.rows[index];
    if (!row) return;
    row.state = CLAIMED;
    this.setMoreActivityData({ rewards: [...this.rows], total: this.total });
  }

  showImageMore(): void {
    this.ui.Image_first.visible = false;
    this.ui.Image_more.visible = true;
  }
}
