/** Further attempts and other opponents cost something: the player is told what, and pays when he agrees. */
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

/** Nothing can be done on the ladder while it rests. */
export function isLadderOpen(): boolean {
  const isOpen = ManoeuvreDataBranchManage.getInstance().isEnter();
  if (!isOpen) toast(text('NotEnterTimeTips'));
  return isOpen;
}

/** What the player has now decides, whatever comes in while he thinks about it. */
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

/** Places are counted from 1. */
export function offerOpponent(positionID: number): void {
  const costs = MatchitemcostCfg.getInstance().getNextRefreashCostItem(fightData()?.buyRefreshCount ?? 0);
  ask('AddRefresheCountTips', costs, NetMessageConst.MESSAGE_SOLIDERFIGHT_BUYPVPREFRESHTIMES, { positionID });
}
