/** Tells a player his own referral code and how it is used. */
import { ExplanationPanel } from '../window/ExplanationPanel';

export class ReferralCodePanel extends ExplanationPanel {
  constructor() {
    super('推广说明');
  }
}
