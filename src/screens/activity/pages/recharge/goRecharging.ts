/** From a reward that has not been reached to the recharge shop. */
import { playChoice } from '../../../../app/sound/playChoice';
import { services } from '../../../../services';

export function goRecharging(): void {
  playChoice();
  services.ActivityController.getInstance().remove();
  void services.RechargeController.show();
}
