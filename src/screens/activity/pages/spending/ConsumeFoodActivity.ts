/** The page for spent provisions. */
import { ConsumeYuanbaoActivity } from './ConsumeYuanbaoActivity';

export class ConsumeFoodActivity extends ConsumeYuanbaoActivity {
  protected override readonly texts = 7;
}
