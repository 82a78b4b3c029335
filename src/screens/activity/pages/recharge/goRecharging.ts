/** Leads the player from a reward that he has not reached to the recharge shop. */
import { playChoice } from '../../../../app/sound/playChoice';
import { services } from '../../../../services';

export function goRecharging(): void {
  playChoice();
  services.ActivityController.getInstance().remove();
  void services.RechargeController.show();
}
