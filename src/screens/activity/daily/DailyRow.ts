/** Row for a task of the day, with a ticket that tells how many points it brings. */
import { area, Box, theme } from '../../../engine/index';
import { activity_cellUI } from '../layouts/activity_cellUI';

const TICKET = { width: 128, height: 136 };
/**
 * Width of the text on the ticket. Only one word fits into a line, so the number of points stands in the second line.
 */
const WORD = 96;

export class DailyRow extends activity_cellUI {
  constructor() {
    super();
    const ground = new Box().at({ left: 0, right: 0, top: 0, bottom: 0 });
    ground.fill = theme.color.lacquerLight;
    const hem = new Box().at({ right: 0, top: 0, bottom: 0, width: 3 });
    hem.fill = theme.color.gold;
    this.Text_9.set({ fontSize: 32, color: theme.color.goldLight, align: 'center', leading: 6, wordWrap: true });
    this.Text_9.width = WORD;
    const ticket = area(TICKET, ground, hem, this.Text_9.at({ centerX: 0, centerY: 0 }));
    this.Box_daily.addChild(ticket.at({ left: 2, top: 2 }));
    this.moveWords(TICKET.width - 4);
  }
}
