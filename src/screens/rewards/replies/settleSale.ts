/** Books the reply after pieces were taken apart or restored, and shows what they have brought. */
import { trackCoins } from '../../../net/analytics/trackCoins';
import { setMoney } from '../../../net/bookPurse';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { itemIds } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import type { EquipStats } from '../../../state/rows';
import type { Cost } from '../../bag/queries/BagRefunds';
import { applyItems } from './applyItems';

type Sold = Extract<ReplyOf<'game/sellequip'>, { state: 0 }>['data'];

export function settleSale(
  sold: Sold,
  pieces: readonly EquipStats[],
  refunds: readonly Cost[],
  isRestore: boolean,
): void {
  const party = ObjectManager.$gameParty;
  for (const piece of pieces) track(piece, isRestore);
  trackCoins('铜币', GameDataManager.$playerInfo.gold, sold.playerGold, actOf(isRestore));
  // Restoring may have cost the last yuanbao.
  setMoney({ gold: sold.playerGold, yuanbao: sold.yuanbao });
  applyItems(sold.items);
  for (const piece of pieces) party.loseItem(piece, 1, piece);
  party.addEquipsFromServer(sold.armorEquips ?? []);
  const items = refunds.filter(({ itemID }) => itemID !== itemIds.coins);
  const gains = Functions.getRewardItems({ ...sold, items }).filter(({ count }) => count > 0);
  if (gains.length) services.RewardsListLayer.getInstance().setRewardsDataTaskInfo(gains);
}

const actOf = (isRestore: boolean) => (isRestore ? '装备还原' : '装备分解');

function track({ quality, basiclevel, name, id, lv, itemtype }: EquipStats, isRestore: boolean): void {
  services.TADataManager.trackDeal('item_action', {
    actionType: actOf(isRestore),
    actionAim: `${quality}品${basiclevel}阶`,
    changeNum: isRestore ? 0 : 1,
    equipName: name,
    equipID: id,
    equipLevel: lv,
    equipType: itemtype,
  });
}
