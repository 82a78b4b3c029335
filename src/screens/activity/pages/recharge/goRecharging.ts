/** From a reward that has not been reached to the recharge shop. */
import { sound } from '../../../../engine/sound';
import { services } from '../../../../services';
import { GameDataManager } from '../../../../state/GameDataManager';

export function goRecharging(): void {
  sound.playSound(GameDataManager.$SND_FILE_CHOICE);
  services.ActivityController.getInstance().remove();
  void services.RechargeController.show();
}
