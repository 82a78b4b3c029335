/** Draws a month card: its hero, how long it lasts, and what today brings. */
import { playChoice } from '../../../../app/sound/playChoice';
import type { ReplyOf } from '../../../../net/routes';
import { Functions } from '../../../../state/Functions';
import { CARD_FOR_SALE, CLAIMED, READY } from '../../../../state/rewardStates';
import { fillRewards } from '../../layouts/RewardRow';
import type { UI_Task_Sign_ActivityUI } from '../../window/UI_Task_Sign_ActivityUI';
import { PageLayer } from '../PageLayer';
import { activity_cell_yuekaUI } from './activity_cell_yuekaUI';

type Card = Extract<ReplyOf<'yueka/getyuekaactivity'>, { state: 0 }>;

/** Index of the first card's description among the longer texts; the other cards follow. */
const FIRST_DESCRIPTION = 5;

const text = (index: number, usual: string) => Functions.getMultilingualString(31, index, usual);

export class YueKaLayer extends PageLayer {
  private _bannerView: activity_cell_yuekaUI | null = null;

  constructor(
    node: UI_Task_Sign_ActivityUI,
    activityType: string,
    private readonly changeActivityData: (type: number) => void,
    private readonly clickReceive: (state: number) => void,
  ) {
    super(node, activityType);
  }

  setActivityData(card: Card, type: number): void {
    const ui = this.showView(new activity_cell_yuekaUI(), 'page');
    this._bannerView = ui;
    playChoice();
    ui.Text_tips_consumeRanking_1.text = text(1, '月卡活动');
    ui.sky.skin = `image/activities/cards/sky${type}.jpg`;
    ui.scroll.Text_tips_4.text = Functions.getDescriptionString(FIRST_DESCRIPTION + type - 1) || '';
    ui.tabs.forEach((tab, index) => {
      tab.selected = index + 1 === type;
      tab.onClick(null, () => this.changeActivityData(index + 1));
    });
    this.seeYueKa(ui, card);
  }

  private seeYueKa(ui: activity_cell_yuekaUI, { isBuy, price, data, currentDay }: Card): void {
    const { scroll } = ui;
    // A card that the player has not bought shows its first day.
    const today = data[isBuy ? currentDay : 1];
    const state = isBuy ? (today?.state ?? CLAIMED) : CARD_FOR_SALE;
    const hero = ui.Panel_Hero_item.show(data[0]?.data.souls?.[0]?.id);
    // The hero comes only once, also when that card has run out.
    const hasCome = isBuy || data[0]?.state === CLAIMED;
    ui.Text_myRanking.text = hero && (hasCome ? text(5, '已领取') : text(6, '首次购买可直接获得')) + hero;
    ui.promise.visible = !!hero;
    // The first entry is no day, but what the purchase itself brings.
    const days = { text: String(data.length - 1 - currentDay), size: 46, color: '#a9322a' };
    scroll.Text_tips_leftdays.setRuns([
      isBuy ? [{ text: text(7, '剩余天数：') }, days] : [{ text: text(8, '未激活') }],
    ]);
    fillRewards(scroll.List_award_4, today?.data ?? {});
    const labels: Readonly<Record<number, string>> = {
      [CARD_FOR_SALE]: price + text(9, '元购买'),
      [READY]: text(10, '领取'),
      [CLAIMED]: text(11, '已领取'),
    };
    scroll.Text_get.text = labels[state] ?? '';
    scroll.Button_get.disabled = state === CLAIMED;
    scroll.Button_get.onClick(null, () => this.clickReceive(state));
  }

  /** Marks today's reward as claimed. */
  setActivityDataState(): void {
    const { _bannerView: ui } = this;
    if (!ui || !this.isShown) return;
    ui.scroll.Text_get.text = text(4, '已领取');
    ui.scroll.Button_get.disabled = true;
  }
}
