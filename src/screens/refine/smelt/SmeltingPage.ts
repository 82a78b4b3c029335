/** The furnace: pieces of one grade and quality go in, and with luck a better one comes out. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { StringUtil } from '../../../app/util/StringUtil';
import { tween } from '../../../engine/index';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { itemIds } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import { UserDataManager } from '../../../state/play/UserDataManager';
import { FEWEST_SMELTED, MOST_SMELTED } from '../../../state/sharedRules';
import { BagDataManage } from '../../bag/BagDataManage';
import type { EquipsItemData } from '../../bag/queries/types';
import { applyItems } from '../../rewards/replies/applyItems';
import { chanceOf, neededCoins } from './chances';
import type { SmeltUI } from './layouts';
import { SmeltCfg, SmeltShopCfg } from './readers';
import { smeltText } from './text';

const ROUTE = NetMessageConst.MESSAGE_SMELT_SMELTEQUIP;
const { MASSAGE_SMELT_CHANGE_EQUIP } = MessageConst;
const BAR_TIME = 500;

const percent = StringUtil.formatNumberToPercent;

export class SmeltingPage {
  private equipList: readonly EquipsItemData[] = [];
  private itemCount = 0;
  /** Pieces that the server has been asked to melt. The places may hold other ones when its reply comes. */
  private melting: readonly EquipsItemData[] | null = null;

  constructor(private readonly screen: SmeltUI) {
    const { ui } = this;
    ui.comboBox.items = [1, 2, 3, 4].map((place) => smeltText(`ComboTitle${place}`));
    ui.comboBox.selectHandler = () => this.empty();
    screen.currentSmelt.text = smeltText('CurrentSmeltNum');
    screen.leftProgress.max = SmeltShopCfg.getInstance().getMaxSmeltShopCfg()?.smeltcost ?? 1;
    ui.currentRed.text = smeltText('RedNum');
    ui.rightProgress.max = 1;
    const actions = [
      ...ui.furnace.equips.map((slot) => [slot, this.pick] as const),
      [ui.speedChangeBtn, this.pickWeakest] as const,
      [ui.furnace.addBtn, this.addCoin] as const,
      [ui.furnace.reduceBtn, this.removeCoin] as const,
      [ui.smeltBtn, this.ask] as const,
    ];
    for (const [button, action] of actions) {
      button.onClick(this, () => (this.row ? action.call(this) : toast(smeltText('Tips3'))));
    }
    MessageHelper.on(ROUTE, this, this.smeltHandler);
    MessageHelper.on(MASSAGE_SMELT_CHANGE_EQUIP, this, this.put);
    this.empty();
  }

  get isAsking(): boolean {
    return this.melting !== null;
  }
  private get ui() {
    return this.screen.smelting;
  }
  /** Id of the chosen target; 0 for none. */
  private get currentTypeId(): number {
    return this.ui.comboBox.selectedIndex;
  }
  private get row() {
    return SmeltCfg.getInstance().getSmeltCfgById(this.currentTypeId);
  }

  // ---------------------------------------------------------------- pieces and coins

  private empty(): void {
    this.itemCount = 0;
    this.put([]);
  }
  private put(pieces: readonly EquipsItemData[]): void {
    this.equipList = pieces;
    this.ui.furnace.show(pieces);
    this.refresh();
  }

  private pick(): void {
    const { equipList, currentTypeId } = this;
    ViewController.getInstance().openView(ViewConst.Popup.SMELTCHANGEEQUIPVIEW, { equipList, currentTypeId });
  }
  private pickWeakest(): void {
    const { basiclevellimit, qualitylimit } = this.row!;
    const pieces = BagDataManage.getInstance().getSmeltEquipData(basiclevellimit, qualitylimit);
    if (pieces.length) this.put(pieces.slice(0, MOST_SMELTED));
    else toast(smeltText('Tips5'));
  }

  private addCoin(): void {
    if (chanceOf(this.row!, this.equipList.length, this.itemCount) >= 1) return toast(smeltText('Tips6'));
    const owned = ObjectManager.$gameParty.GetItemNumberById(itemIds.dragonCoin);
    if (this.itemCount >= owned) toast(smeltText('Tips1'));
    this.itemCount = Math.min(this.itemCount + 1, owned);
    this.refresh();
  }
  private removeCoin(): void {
    this.itemCount = Math.max(this.itemCount - 1, 0);
    this.refresh();
  }

  // ---------------------------------------------------------------- chances and gains

  refresh(): void {
    const { screen, ui, row } = this;
    const count = this.equipList.length;
    const [smeltNum, redUpNum] = [
      UserDataManager.getInstance().getSmeltNum(),
      UserDataManager.getInstance().getRedUpNum(),
    ];
    screen.smeltCount.text = String(smeltNum);
    ui.currentRedCount.text = percent(redUpNum);
    tween(screen.leftProgress, { value: Math.min(smeltNum, screen.leftProgress.max) }, BAR_TIME);
    tween(ui.rightProgress, { value: redUpNum }, BAR_TIME);
    if (row) this.itemCount = neededCoins(row, count, this.itemCount);
    const chance = row ? Math.min(chanceOf(row, count, this.itemCount), 1) : 0;
    ui.upOraderProbability.text = smeltText('UpOrderProbability', percent(chance));
    ui.upRedProbability.text = smeltText(
      'UpRedProbability',
      row ? percent(count * row.everyequipreduprate) : '0',
      percent(redUpNum),
    );
    const gains = (points = 0, red = 0) => [points * count, percent(red)];
    ui.smeltSucceed.text = smeltText(
      'SmeltSucceed',
      ...gains(row?.everyequipsuccesssmeltget, row?.everysuccessreduprateget),
    );
    ui.smeltFailure.text = smeltText('SmeltFailure', ...gains(row?.everyequipfailsmeltget, row?.everyfailreduprateget));
    ui.furnace.item.show({ itemID: itemIds.dragonCoin, type: 'item' }, { count: String(this.itemCount) });
  }

  // ---------------------------------------------------------------- smelting

  private ask(): void {
    const { equipList, itemCount: itemNum } = this;
    const count = equipList.length;
    const row = this.row!;
    if (count < FEWEST_SMELTED) return toast(smeltText('Tips4', FEWEST_SMELTED));
    const red = UserDataManager.getInstance().getRedUpNum() + count * row.everyequipreduprate;
    const message = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`SmeltTipsView${key}`, values);
    const names = equipList.map(({ name }) => `${name},`).join('');
    ViewController.getInstance().openView(ViewConst.Tips.SMELTTIPSVIEW, {
      equipList,
      tips: message('Tips', names, GameDataManager.getItemData(itemIds.dragonCoin)?.name, itemNum),
      currentSmelt: message('CurrentSmelt', percent(Math.min(chanceOf(row, count, itemNum), 1))),
      currentRed: message('CurrentRed', percent(Math.min(red, 1))),
      callback: () => {
        if (this.melting) return;
        this.melting = equipList;
        services.HttpManager.requst(ROUTE, { weaponList: equipList.map(({ selfID }) => selfID), itemNum });
      },
      handle: this,
    });
  }

  private smeltHandler(reply: ReplyOf<typeof ROUTE>): void {
    const melted = this.melting ?? [];
    this.melting = null;
    if (reply.state !== 0) return toast(reply.data);
    const { isSuccess, isWeapon, weaponID, newEquipData, smeltAddNum, itemData } = reply.data;
    const party = ObjectManager.$gameParty;
    for (const piece of melted) party.loseItem(piece, 1, piece);
    applyItems(itemData);
    if (newEquipData) party.addSingleEquipsFromServer(newEquipData);
    if (isSuccess) {
      ViewController.getInstance().openView(ViewConst.Tips.RECEIVEREWARDVIEW, {
        data: { itemID: weaponID, count: 1, type: isWeapon ? 'weapon' : 'armor' },
      });
    }
    toast(smeltText(isSuccess ? 'Tips7' : 'Tips8', smeltAddNum));
    this.ui.furnace.blaze();
    this.empty();
  }
}
