/** Whether a battle or a war plays itself. Nobody may be there to tap, so what has been read goes away by itself. */
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';

export function playsItself(): boolean {
  const { BattleManager, BattleControler } = services;
  return !!BattleControler?.tuoGuan || (!!ObjectManager.$gameParty?.inBattle() && !!BattleManager?.isAutoAttack());
}
