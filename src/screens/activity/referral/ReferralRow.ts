/** A row with the reward for what the player's friends have reached. */
import { activity_cell1UI } from '../layouts/activity_cell1UI';

export class ReferralRow extends activity_cell1UI {
  readonly List_award_5 = this.List_award_4.at({ name: 'List_award_5' });

  constructor() {
    super();
    this.Box_consumeYuanbao.name = 'Box_oldPlayerReward';
    this.back.name = 'image_box_bg_3';
  }
}
