/**
 * Sells more time for heroes who work on a holding. All screens of the farms offer it in the same way: for a tilling
 * token if the player has one, otherwise for a price that rises each time.
 */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { number } from '../../engine/expr';
import { trackCoins } from '../../net/analytics/trackCoins';
import { setMoney } from '../../net/bookPurse';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { formulaIds } from '../../state/formulaIds';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';

/** Texts for the question: their group, and the indexes of the refusal, the question, the token and the price. */
export type MoreTimeTexts = readonly [group: number, vip: number, question: number, token: number, price: number];

/** Tells whether a holding can get more time once more. */
export const takesMoreTime = (extended: number): boolean =>
  extended < Number(Functions.getFormula(formulaIds.mostExtensions));

/** Asks before the purchase. `extended` is the number of times that this holding has got more time. */
export function askForMoreTime(texts: MoreTimeTexts, extended: number, confirmed: () => void): void {
  const [group, vip, question, token, price] = texts;
  const words = (index: number, usual: string) => Functions.getMultilingualString(group, index, usual);
  if (GameDataManager.$playerInfo.vip_lv <= 0) return toast(words(vip, 'vip等级不足'));
  const tokenId = Number.parseInt(String(Functions.getFormula(formulaIds.tillingToken, itemIds.tillingToken)), 10);
  const payment = ObjectManager.$gameParty.GetItemNumberById(tokenId)
    ? words(token, '1耕作令增加时间')
    : number(Functions.getFormula(formulaIds.extensionPrice), { count: extended + 1 }) + words(price, ' 元宝增加时间');
  TipsLayer.getInstance().showConfirmDialog(words(question, '是否花费 ') + payment, confirmed);
}

/** Buys more time, and runs `bought` after the holding, the price and the token have been booked. */
export function buyMoreTime(mapId: number, eventId: number, bought: () => void): void {
  const before = GameDataManager.$playerInfo.yuanbao;
  services.HttpManager.addfarmtime(mapId, eventId, (reply) => {
    if (reply.state !== 0) return toast(reply.data);
    const { yuanbao, farmeData, localDateStamp, itemData } = reply.data;
    if (yuanbao < before) trackCoins('元宝', before, yuanbao, '购买农田时间');
    setMoney({ yuanbao });
    GameDataManager.$gameFarms.updateFarms(farmeData, localDateStamp);
    if (itemData) ObjectManager.$gameParty.resetOneItem(itemData.itemID, itemData.count);
    bought();
  });
}
