/** The page for spent provisions. */
import { ConsumeYuanbaoActivity, claimTexts } from './ConsumeYuanbaoActivity';

export class ConsumeFoodActivity extends ConsumeYuanbaoActivity {
  protected override readonly button = claimTexts(7);
}
