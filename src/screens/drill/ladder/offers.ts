/** Sells further attempts and other opponents on the ladder. The player reads the price, and pays when he agrees. */
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { services } from '../../../services';
import { ownedOf } from '../../../things/thing';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { MatchitemcostCfg, type PurchaseCost } from '../data/tables/MatchitemcostCfg';

const text = (key: string, values?: readonly unknown[]) =>
  LanguageManager.getlocal(`ManoeuvreViewdBattle${key}`, values);
const fightData = () => ManoeuvreDataBranchManage.getInstance().getPVPFightData();

/** Tells whether the ladder is open. If it rests, the player is told so. */
export function isLadderOpen(): boolean {
  const isOpen = ManoeuvreDataBranchManage.getInstance().isEnter();
  if (!isOpen) toast(text('NotEnterTimeTips'));
  return isOpen;
}

/** Asks the player whether he pays. The money that he has now decides, not what comes in while he thinks about it. */
function ask(question: string, costs: readonly PurchaseCost[], route: string, fields: object): void {
  const price = costs.map(({ itemCfg, img, count }) => `${text('AddChallengeCost', [itemCfg.name, img, count])},`);
  const canPay = costs.every(({ itemCfg, count }) => ownedOf({ itemID: itemCfg.id, type: 'item' }) >= count);
  const callback = () => {
    if (canPay) services.HttpManager.requst(route, fields);
    else toast(text('ItemNotFullTips'));
  };
  const tips = text(question, [price.join('')]);
  ViewController.getInstance().openView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, { tips, callback });
}

export function offerAttempt(): void {
  const prices = MatchitemcostCfg.getInstance();
  if (prices.isMaxChallengeCount()) toast(text('AddChallengeMaxCountTips'));
  else {
    const costs = prices.getNextChallengeCostItem(fightData()?.buyCount ?? 0);
    ask('AddChallengeCountTips', costs, NetMessageConst.MESSAGE_SOLIDERFIGHT_BUYPVPFIGHTTIMES, {});
  }
}

/** Offers another opponent for a place, counted from 1. */
export function offerOpponent(positionID: number): void {
  const costs = MatchitemcostCfg.getInstance().getNextRefreashCostItem(fightData()?.buyRefreshCount ?? 0);
  ask('AddRefresheCountTips', costs, NetMessageConst.MESSAGE_SOLIDERFIGHT_BUYPVPREFRESHTIMES, { positionID });
}
