/** Draws the special offers one at a time: each pack that is bought makes room for the next. */
import type { ReplyOf } from '../../../../net/routes';
import { fillRewards } from '../../layouts/RewardRow';
import type { UI_Task_Sign_ActivityUI } from '../../window/UI_Task_Sign_ActivityUI';
import { PageLayer } from '../PageLayer';
import { activity_cell_libaoUI } from './activity_cell_libaoUI';

type Reply = Extract<ReplyOf<'activity/gettehuilibao'>, { state: 0 }>;
export type SpecialRow = Reply['data']['acitvityData'][number];

const [FOR_SALE, BOUGHT] = [0, 1];

export class TehuilibaoLayer extends PageLayer {
  private rows: SpecialRow[] = [];
  private index = 0;
  private time = '';

  constructor(
    node: UI_Task_Sign_ActivityUI,
    activityType: string,
    private readonly buyItem: (row: SpecialRow) => void,
  ) {
    super(node, activityType);
  }

  setActivityData({ data }: Reply): void {
    this.rows = data.acitvityData;
    this.time = data.timeString;
    const firstForSale = this.rows.findIndex(({ state }) => state === FOR_SALE);
    this.index = firstForSale < 0 ? this.rows.length - 1 : firstForSale;
    this.showLayer();
  }

  /** Marks a pack as bought and shows the next one. If the list was loaded anew meanwhile, it shows already. */
  nextItemView(productID: string): void {
    const index = this.rows.findIndex((row) => row.productID === productID);
    if (index < 0) return;
    this.rows[index]!.state = BOUGHT;
    if (index === this.index) this.index = Math.min(index + 1, this.rows.length - 1);
    if (this.isShown) this.showLayer();
  }

  private showLayer(): void {
    const ui = this.showView(new activity_cell_libaoUI(), 'page');
    const row = this.rows[this.index];
    const { image_bg_1: scroll } = ui;
    ui.Text_tips_consumeRanking_1.text = row?.title ?? '敬请期待';
    ui.Text_time_consumeRanking_1.text = this.time;
    ui.Panel_consumeRanking_1.visible = !!row;
    if (!row) return;
    ui.Image_item.skin = `image/NewUI_Activity_GQ_PList.Dir/${row.image}.jpg`;
    scroll.Text_tips_4.text = row.note;
    scroll.Text_Price.text = `${row.RMB}元`;
    scroll.Text_get.text = '购买';
    scroll.Button_get.disabled = row.state !== FOR_SALE;
    scroll.Button_get.onClick(null, () => this.buyItem(row));
    fillRewards(scroll.List_award_4, row);
  }
}
