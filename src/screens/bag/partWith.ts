/**
 * Takes pieces apart or restores them to their first level: checks the choice, asks the player, and opens the preview.
 */
import { ViewConst } from '../../app/bus/ViewConst';
import { toast } from '../../app/popups/toast';
import { ViewController } from '../../app/screens/ViewController';
import { Functions } from '../../state/Functions';
import { LEAST_RESTORED, RESTORE_PRICE } from '../../state/sharedRules';
import { BagDataManage } from './BagDataManage';
import { DECOMPOSE, type Decomposing, RESTORE } from './popups/BagDecomposePopupView';
import type { EquipsItemData } from './queries/types';
import { bagText } from './text';

const ACTS = { [DECOMPOSE]: '分解', [RESTORE]: '还原' };

/** `isBatch` is true when the player has ticked the pieces. */
export function partWith(pieces: readonly EquipsItemData[], kind: Decomposing['showType'], isBatch: boolean): void {
  const isRestore = kind === RESTORE;
  if (pieces.some(({ palyerName }) => palyerName)) {
    return toast(Functions.getMultilingualString(91, 19, `已穿戴的装备不能${ACTS[kind]}`));
  }
  if (isRestore && pieces.some(({ lv }) => lv < LEAST_RESTORED)) return toast('等级不足，不能还原装备');
  if (!pieces.length) return isRestore ? undefined : toast(bagText('ResolveTips2'));
  const preview = () => {
    const data = BagDataManage.getInstance().getRewardsListForEuqips(pieces, isRestore);
    const parameters: Decomposing = { data, equipList: pieces, showType: kind, isBatch };
    ViewController.getInstance().openView(ViewConst.Popup.BAGDECOMPOSEPOPUPVIEW, parameters);
  };
  if (!isRestore) return preview();
  ViewController.getInstance().openView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, {
    tips: bagText('RestoreTips', RESTORE_PRICE * pieces.length),
    callback: preview,
  });
}
