/** Replaces one random effect of a piece by a new one: chance brings it, or the player picks it out of ten. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { ViewController } from '../../../app/screens/ViewController';
import { trackCoins } from '../../../net/analytics/trackCoins';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { formulaIds } from '../../../state/formulaIds';
import { GameDataManager } from '../../../state/GameDataManager';
import { itemIds } from '../../../state/ids';
import type { EffectRow } from '../../../state/rows';
import { BagDataManage } from '../../bag/BagDataManage';
import type { EquipsItemData, OwnEffect } from '../../bag/queries/types';
import { applyEquip } from '../../rewards/replies/applyEquip';
import { applyItems } from '../../rewards/replies/applyItems';
import { reportRecast } from '../../rewards/replies/reportRecast';
import type { BagRefinePopupUI } from '../layouts';
import { refineText } from '../text';
import type { RefinePage } from './RefinePage';

const RECAST = NetMessageConst.MESSAGE_GAME_RESETRANDOMEFFECTS;
const RECAST_FIXED = 'game/resetfixeffects';
const PAY = NetMessageConst.MESSAGE_GAME_RESETRANDOMEFFECTSPAY;
const TEN = 10;
const PRICE_OF_TEN = [TEN, '重铸令', 200, '元宝'];
/** Share of an effect's range from which on it is rare. */
const RARE = 0.8;
/** Kind of the effects that multiply. For these, 1 changes nothing. */
const FACTOR = 1;

const recastText = (index: number, usual: string) => Functions.getMultilingualString(46, index, usual);

/** Tells whether an effect is rare. An effect that lowers something is better the lower it is. */
export function isRare({ data, value }: Pick<OwnEffect, 'data' | 'value'>): boolean {
  const { valuemin = 0, valuemax = 0 } = data.traits[0] ?? {};
  const isLowering = valuemax < (data.effectType === FACTOR ? 1 : 0);
  const [least, most] = isLowering ? [valuemax, valuemin] : [valuemin, valuemax];
  const rare = least + RARE * (most - least);
  return isLowering ? value <= rare : value >= rare;
}

/** Tells whether a fixed effect can have several values. Others can't be recast. */
function hasRange({ traits }: EffectRow): boolean {
  const { valuemin, valuemax } = traits[0] ?? {};
  return valuemin !== valuemax;
}

export class RecastPage implements RefinePage {
  private equipSelfEffect: readonly OwnEffect[] = [];
  /** Index of the chosen effect, -1 for none. */
  private itemIndex = -1;
  isAsking = false;
  private yuanbao = 0;

  /**
   * With `withFixed`, fixed effects can be recast within their range, and the first random effect is chosen at once.
   */
  constructor(
    private readonly ui: Pick<BagRefinePopupUI, 'board' | 'recast'>,
    private readonly piece: EquipsItemData,
    private readonly withFixed = false,
  ) {
    const { recast: panel } = ui;
    panel.recastTitle.text = refineText('RecastTitle');
    panel.recast1Btn.label = refineText('Recast1Btn');
    panel.recast10Btn.label = refineText('Recast10Btn');
    panel.recast1Btn.onClick(this, this.recastOnce);
    panel.recast10Btn.onClick(this, this.recastTen);
    panel.entryInfoBtn.onClick(this, this.onEntryInfoBtnClick);
    panel.entryListComponent.visible = false;
    panel.entryList.renderHandler = (cell, index) => {
      const effect = this.equipSelfEffect[index]!;
      cell.show(effect.entry, this.canRecast(effect));
      cell.selected = index === this.itemIndex;
    };
    panel.entryList.clickHandler = (index) => {
      if (!this.canRecast(this.equipSelfEffect[index]!)) return;
      this.itemIndex = index;
      panel.entryList.refresh();
    };
    MessageHelper.on(RECAST, this, this.recastHandler);
    MessageHelper.on(RECAST_FIXED, this, this.recastHandler);
    MessageHelper.on(PAY, this, this.payHandler);
  }

  draw(): void {
    const { recast: panel } = this.ui;
    const bag = BagDataManage.getInstance();
    const tokens = bag.getItemCount(itemIds.recastToken);
    const yuanbao = GameDataManager.$playerInfo.yuanbao;
    this.ui.board.showPlainValues(this.piece);
    panel.recastImg.skin = Functions.getItemImage(tokens > 0 ? itemIds.recastToken : itemIds.yuanbao, 'item');
    panel.recastCount.text =
      tokens > 0
        ? `${Functions.getFormula(formulaIds.recastTokens, '1')}/${tokens}`
        : `${Functions.getFormula(formulaIds.recastPrice, '20')}/${yuanbao}`;
    this.equipSelfEffect = bag.getEquipSelfEffect(this.piece);
    if (this.withFixed && this.itemIndex < 0) this.itemIndex = this.equipSelfEffect.findIndex(({ isFix }) => !isFix);
    panel.entryList.array = this.equipSelfEffect;
    this.showEntries(panel.entryListComponent.visible);
  }

  private canRecast({ data, isFix }: OwnEffect): boolean {
    return !isFix || (this.withFixed && hasRange(data));
  }

  private onEntryInfoBtnClick(): void {
    this.ui.recast.entries.text = BagDataManage.getInstance().getEquipRandomEffectEntry(this.piece).join('<br/>');
    this.showEntries(!this.ui.recast.entryListComponent.visible);
  }
  /** Shows the effects that the piece could have, or its own ones. */
  private showEntries(isShown: boolean): void {
    const { entryListComponent, entries, entryList, nothing } = this.ui.recast;
    entryListComponent.visible = isShown;
    entryList.visible = !isShown;
    nothing.visible = isShown ? !entries.text : !this.equipSelfEffect.length;
  }

  // ---------------------------------------------------------------- requests

  private get chosen(): OwnEffect | null {
    const chosen = this.equipSelfEffect[this.itemIndex];
    if (!chosen) toast('请选择需要重铸的属性');
    return chosen ?? null;
  }

  private recastOnce(): void {
    const { chosen } = this;
    if (!chosen) return;
    const { randomType = -1, seid } = chosen.data;
    const route = chosen.isFix ? RECAST_FIXED : RECAST;
    const send = () => this.send(route, { effect: null, randomType, seid, selfID: this.piece.selfID });
    if (isRare(chosen)) confirm(refineText('RecastTips1'), send);
    else send();
  }
  private recastTen(): void {
    const { chosen } = this;
    if (!chosen) return;
    if (chosen.isFix || !BagDataManage.getInstance().getRandomResetAttributeEffect(this.piece, TEN).length) {
      return toast('没有其他可重铸的特性');
    }
    confirm(refineText(isRare(chosen) ? 'RecastTips3' : 'RecastTips2', ...PRICE_OF_TEN), () => this.send(PAY, {}));
  }
  private send(route: typeof RECAST | typeof RECAST_FIXED | typeof PAY, fields: object): void {
    if (this.isAsking) return;
    this.isAsking = true;
    this.yuanbao = GameDataManager.$playerInfo.yuanbao;
    services.HttpManager.requst(route as string, fields);
  }

  // ---------------------------------------------------------------- replies

  private payHandler(reply: ReplyOf<typeof PAY>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(recastText(10, '消费失败！'));
    toast(recastText(9, '消费成功！'));
    applyItems([...reply.data.playerItems, { itemID: itemIds.yuanbao, count: reply.data.yuanbao }]);
    const effectData = this.equipSelfEffect[this.itemIndex]!.data;
    ViewController.getInstance().openView(ViewConst.Popup.BAGCHANGEATTRIBUTEPOPUPVIEW, {
      data: this.piece,
      effectData,
    });
    this.draw();
  }

  private recastHandler(reply: ReplyOf<typeof RECAST>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    const { equipData, yuanbao, playerItems } = reply.data;
    trackCoins('元宝', this.yuanbao, yuanbao, '装备重铸');
    reportRecast(this.piece, equipData);
    applyItems([...playerItems, { itemID: itemIds.yuanbao, count: yuanbao }]);
    applyEquip(equipData);
    MessageHelper.event(MessageConst.MASSAGE_BAG_REFRESH_BAGVIEW);
  }
}

function confirm(tips: string, callback: () => void): void {
  ViewController.getInstance().openView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, { tips, callback });
}
