/** Draws the referral page: the gift of a newcomer, or the rewards that a promoter's friends have brought him. */
import { toast } from '../../../app/popups/toast';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { StringUtil } from '../../../app/util/StringUtil';
import type { ReplyOf } from '../../../net/routes';
import { Functions } from '../../../state/Functions';
import { READY } from '../../../state/rewardStates';
import type { RewardEntry } from '../../../state/rows';
import { fillThings } from '../../../things/ThingCell';
import type { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';
import type { ReferralRow } from './ReferralRow';

type DataOf<R extends 'cpsacivity/playerstate' | 'cpsacivity/getcpscode' | 'cpsacivity/getactivitydata'> = Extract<
  ReplyOf<R>,
  { state: 0 }
>['data'];
export type PromoterReward = DataOf<'cpsacivity/getactivitydata'>['rewards'][number];

export interface ExtensionActions {
  enterCode(code: string): void;
  showType(type: number): void;
  claim(row: PromoterReward): void;
}

export const [NEWCOMER, PROMOTER] = [0, 1];
export const [LEVELS, RECHARGES] = [1, 2];

const NEWCOMER_NOTE =
  '明月达到40级后，可以在推广说明中找到自己的推广码，并分享给好友。好友在40级前使用了推广码，每当他达到一定的等级，或充值一定的金额，推广者都可以领取奖励。明月未满40级时使用推广码，可以得到一份新手大礼包。';

const text = (index: number, usual: string) => Functions.getMultilingualString(12, index, usual);

export class ExtensionActivity extends BaseLayer {
  private hasEnteredCode = false;
  private gift: RewardEntry[] = [];
  private promoter: DataOf<'cpsacivity/getcpscode'> = { count: 0, code: '', serverName: '' };
  private rows: PromoterReward[] = [];
  private type = LEVELS;

  constructor(
    private readonly node: UI_Task_Sign_ActivityUI,
    private readonly actions: ExtensionActions,
  ) {
    super();
  }

  setNewPlayerRewardsData({ uid, rewards }: DataOf<'cpsacivity/playerstate'>): void {
    this.hasEnteredCode = uid !== 0;
    this.gift = Functions.getRewardItems(rewards[0]);
  }
  setOldPlayerData(data: DataOf<'cpsacivity/getcpscode'>): void {
    this.promoter = data;
  }
  setOldPlayerRewardsData({ rewards }: DataOf<'cpsacivity/getactivitydata'>, type: number): void {
    this.rows = rewards;
    this.type = type;
  }

  displayExtension(face: number): void {
    const { Panel_extension, Panel_tips } = this.node;
    Panel_extension.visible = true;
    Panel_tips.visible = false;
    Panel_extension.show(face === NEWCOMER);
    if (face === NEWCOMER) this.drawGift();
    else this.drawRewards();
  }

  hideExtensionLayer(): void {
    this.node.Panel_extension.visible = false;
  }

  // ---------------------------------------------------------------- newcomers

  private drawGift(): void {
    const { Panel_extension, Panel_tips2 } = this.node;
    const { Button_duiHuan, Text_exchange_duiHuanMa, List_award_4, Button_get } =
      Panel_extension.Panel_newPlayerExtension;
    fillThings(List_award_4, this.gift);
    Text_exchange_duiHuanMa.text = this.hasEnteredCode ? text(1, '已领取') : text(2, '填写ID');
    Button_duiHuan.disabled = this.hasEnteredCode;
    Button_duiHuan.onClick(null, () => {
      Panel_extension.askForCode(true);
      this.setTextInputState('');
    });
    Button_get.onClick(null, () => this.clickExtensionCode());
    Panel_extension.Button_info_1.onClick(null, () => Panel_tips2.open(NEWCOMER_NOTE));
  }

  private clickExtensionCode(): void {
    const { text: code } = this.node.Panel_extension.Panel_newPlayerExtension.TextInput_duiHuanMa;
    if (code) this.actions.enterCode(code);
    else toast(text(5, '请输入推广码'));
  }

  setTextInputState(code: string): void {
    this.node.Panel_extension.Panel_newPlayerExtension.TextInput_duiHuanMa.text = code;
  }

  // ---------------------------------------------------------------- promoters

  private drawRewards(): void {
    const { Panel_extension, Panel_tips } = this.node;
    const {
      Button_normal,
      Button_special,
      Button_extension,
      Text_tips_1,
      List_oldPlayerReward: list,
    } = Panel_extension;
    const { count, code, serverName } = this.promoter;
    Text_tips_1.text = text(3, '累计推广') + count + text(4, '位小伙伴');
    for (const [button, type] of [
      [Button_normal, LEVELS],
      [Button_special, RECHARGES],
    ] as const) {
      button.selected = type === this.type;
      button.onClick(null, () => this.actions.showType(type));
    }
    Button_extension.onClick(null, () => Panel_tips.tell(code, serverName));
    list.renderHandler = (cell, index) => this.drawRow(cell, index);
    list.array = this.rows;
  }

  private drawRow(cell: ReferralRow, index: number): void {
    const row = this.rows[index];
    if (!row) return;
    const { note, state, receiveCount, count } = row;
    cell.Text_daily_title_3.text = note;
    cell.Text_Process_Count_1.text = [receiveCount, count].map(StringUtil.getNumberFourByWan).join('/');
    cell.Text_get_1.text = [text(6, '尚未达成'), text(7, '领取'), text(8, '已领取')][state] ?? '';
    cell.showWish('referral', index / Math.max(this.rows.length - 1, 1), [receiveCount, count]);
    cell.Button_get_2.disabled = state !== READY;
    cell.Button_get_2.onClick(null, () => this.actions.claim(row));
    cell.showRewards(row);
    cell.state = state;
  }
}
