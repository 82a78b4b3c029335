/** Changes a piece, together with other things, into a better one. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { ViewController } from '../../../app/screens/ViewController';
import { colorOf } from '../../../engine/index';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { TableReader } from '../../../state/readers/TableReader';
import type { ExchangeRow } from '../../../state/rows';
import { looksOf, ownedOf, type Thing } from '../../../things/thing';
import type { EquipsItemData } from '../../bag/queries/types';
import { applyItems } from '../../rewards/replies/applyItems';
import type { BagRefinePopupUI } from '../layouts';
import { refineText } from '../text';
import type { RefinePage } from './RefinePage';

const ROUTE = NetMessageConst.MESSAGE_GAME_EXCHANGEWEAPONNEW;

/** Table of the better pieces and their prices. */
export class ExchangeCfg extends TableReader<ExchangeRow> {
  constructor() {
    super(() => GameDataManager.$exchange);
  }
  getItemCfgByChangeType(changetype: number): ExchangeRow | undefined {
    return this.find('changetype', changetype);
  }
}

type Price = ExchangeRow['price'][number];

const isGear = ({ type }: { type: string }) => type === 'weapon' || type === 'armor';
const thingOf = ({ id, type }: Price): Thing => ({ itemID: id, type });
/** The player's amount of a part of the price. The piece itself is one of the parts. */
const ownedFor = (price: Price) => (isGear(price) ? 1 : ownedOf(thingOf(price)));

export class AdvancePage implements RefinePage {
  isAsking = false;
  private readonly result: Thing;
  private readonly isAffordable: boolean;

  constructor(
    private readonly ui: BagRefinePopupUI,
    private readonly piece: EquipsItemData,
    private readonly exchange: ExchangeRow,
    private readonly close: () => void,
  ) {
    const { advance: panel } = ui;
    const { price: prices, weapons, armors, changetype } = exchange;
    const isWeapon = String(changetype).startsWith('1');
    const [made] = isWeapon ? weapons : armors;
    this.result = { itemID: made?.id ?? 0, type: isWeapon ? 'weapon' : 'armor', count: made?.count ?? 0 };
    this.isAffordable = prices.every((price) => ownedFor(price) >= price.count);
    panel.advanceTitle.text = refineText('AdvancedTitle');
    panel.advanceBtn.label = refineText('AdvancedAdvanceBtn');
    panel.costs.forEach((cell, index) => {
      const price = prices[index];
      cell.visible = !!price;
      if (!price) return;
      const isShort = ownedFor(price) < price.count;
      cell.thing.show(thingOf(price), { count: String(ownedFor(price)), dim: isShort });
      cell.words.text = refineText('AdvancedNeedCount', price.count);
      cell.words.color = colorOf(isShort ? 'seal' : 'ink');
      cell.thing.onClick(null, () => explain(thingOf(price)));
    });
    panel.advanceItem.show(this.result);
    panel.advanceItem.onClick(null, () => explain(this.result));
    panel.advanceBtn.onClick(this, this.onAdvanceBtnClick);
    MessageHelper.on(ROUTE, this, this.advanceHandler);
  }

  draw(): void {
    this.ui.board.showPlainValues(this.piece);
  }

  private onAdvanceBtnClick(): void {
    const { piece, exchange } = this;
    if (piece.palyerid !== undefined) return toast(refineText('AdvancedNeedTips3'));
    if (piece.lv > 1) return toast(refineText('AdvancedNeedTips2'));
    if (!this.isAffordable) return toast(refineText('AdvancedNeedTips'));
    const costs = exchange.price.map((price) =>
      refineText('AdvancedConfirmTips2', price.count, looksOf(thingOf(price)).name),
    );
    ViewController.getInstance().openView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, {
      tips: refineText('AdvancedConfirmTips', costs.join(','), looksOf(this.result).name),
      callback: () => {
        if (this.isAsking) return;
        this.isAsking = true;
        services.HttpManager.requst(ROUTE, { id: exchange.id, selfID: piece.selfID });
      },
    });
  }

  private advanceHandler(reply: ReplyOf<typeof ROUTE>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    const party = ObjectManager.$gameParty;
    const { addEquips, dropItem } = reply.data;
    party.addEquipsFromServer(addEquips ?? []);
    applyItems(dropItem.item);
    for (const { actorid, count } of dropItem.soul) {
      party.gainSoul({ itemID: actorid }, count - party.soulCount(actorid));
    }
    party.loseItem(this.piece, 1, this.piece);
    this.close();
    MessageHelper.event(MessageConst.MASSAGE_BAG_EXCHANGE_EQUIP, addEquips?.at(-1) ?? null);
    const data = addEquips?.map(({ itemID, type }) => ({ itemID, type, count: 1 }));
    if (data) ViewController.getInstance().openView(ViewConst.Tips.RECEIVEREWARDVIEW, { data });
  }
}

function explain(thing: Thing): void {
  const { itemID: id, type } = thing;
  const { COMMONEQUIPDETAILVIEW, COMMONINFOVIEW } = ViewConst.Popup;
  if (isGear(thing)) ViewController.getInstance().openView(COMMONEQUIPDETAILVIEW, { id, type });
  else ViewController.getInstance().openView(COMMONINFOVIEW, { itemId: id, itemType: type });
}
