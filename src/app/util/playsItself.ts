/** Tells whether a battle or a war plays itself. The player may be away then, so words must not wait for a tap. */
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';

export function playsItself(): boolean {
  const { BattleManager, BattleControler } = services;
  return !!BattleControler?.tuoGuan || (!!ObjectManager.$gameParty?.inBattle() && !!BattleManager?.isAutoAttack());
}
