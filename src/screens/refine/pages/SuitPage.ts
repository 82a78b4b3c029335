/** Opens the effects that a piece adds to its suit. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { ViewController } from '../../../app/screens/ViewController';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { formulaIds } from '../../../state/formulaIds';
import { itemIds } from '../../../state/ids';
import { fillThings } from '../../../things/ThingCell';
import { looksOf } from '../../../things/thing';
import { BagDataManage } from '../../bag/BagDataManage';
import type { EquipsItemData } from '../../bag/queries/types';
import { applyEquip } from '../../rewards/replies/applyEquip';
import { applyItems } from '../../rewards/replies/applyItems';
import type { BagRefinePopupUI } from '../layouts';
import { refineText } from '../text';
import type { RefinePage } from './RefinePage';

const ROUTE = NetMessageConst.MESSAGE_GAME_OPENEQUIPSUITEFFECT;
const STONE = { itemID: itemIds.suitStone, type: 'item' } as const;
const WEAPON = 1;

export class SuitPage implements RefinePage {
  isAsking = false;
  private readonly price = Number(Functions.getFormula(formulaIds.suitStones, ''));

  constructor(
    private readonly ui: BagRefinePopupUI,
    private readonly piece: EquipsItemData,
  ) {
    const { suit: panel } = ui;
    const bag = BagDataManage.getInstance();
    const [suit] = bag.getEquipSuitEffectCfg(piece);
    panel.suitName.text = suit?.seid_name ?? '';
    panel.words.text = refineText('SuitInfo');
    panel.suitcostImg4.skin = looksOf(STONE).image;
    const members = suit ? bag.getSuitEquip(suit) : [];
    fillThings(
      panel.equipSuitList,
      members.map(({ id, etypeId }) => ({ itemID: id, type: etypeId === WEAPON ? 'weapon' : 'armor' })),
    );
    panel.questionBtn.onClick(this, this.explain);
    panel.openSuitBtn.onClick(this, this.open);
    panel.suitInfo.visible = !bag.hasSuitEffect(piece);
    MessageHelper.on(ROUTE, this, this.openHandler);
  }

  draw(): void {
    const { suit: panel } = this.ui;
    const bag = BagDataManage.getInstance();
    const isOpen = bag.hasSuitEffect(this.piece);
    const effects = bag.getSuitEffect(this.piece);
    this.ui.board.showPlainValues(this.piece);
    panel.suitcostCount4.text = `<font color='#aa1d1d'>${this.price}</font>/${bag.getItemCount(STONE.itemID)}`;
    panel.suitList.renderHandler = (cell, index) => {
      const effect = effects[index]!;
      cell.show(bag.getEffectTraitsByEffect(effect, effect.traits[0]?.valuemax ?? 0));
    };
    panel.suitList.array = effects;
    panel.opened.visible = isOpen;
    for (const part of [panel.cost, panel.openSuitBtn]) part.visible = !isOpen;
    this.showBelow(panel.suitInfo.visible);
  }

  private explain(): void {
    this.showBelow(!this.ui.suit.suitInfo.visible);
  }
  /** Shows the explanation of the suit below its pieces, or its effects. */
  private showBelow(isExplained: boolean): void {
    const { suitInfo, suitList, closed } = this.ui.suit;
    const isOpen = BagDataManage.getInstance().hasSuitEffect(this.piece);
    suitInfo.visible = isExplained;
    suitList.visible = !isExplained && isOpen;
    closed.visible = !isExplained && !isOpen;
  }

  private open(): void {
    const { image, name } = looksOf(STONE);
    ViewController.getInstance().openView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, {
      tips: refineText('SuitTips1', this.piece.name, this.price, image, name),
      callback: () => {
        if (this.isAsking) return;
        this.isAsking = true;
        services.HttpManager.requst(ROUTE, { selfID: this.piece.selfID, itemID: STONE.itemID });
      },
    });
  }

  private openHandler(reply: ReplyOf<typeof ROUTE>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    applyItems(reply.data.playerItems);
    applyEquip(reply.data.equipData);
    this.showBelow(false);
    MessageHelper.event(MessageConst.MASSAGE_BAG_REFRESH_BAGVIEW);
  }
}
