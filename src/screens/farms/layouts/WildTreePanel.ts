/** A tree in the wild: who holds it, for how long still, and the fight for it. */
import { area, closeButton, dimmed, frame, Layout, label, primaryButton, row, title } from '../../../engine/index';
import { LAND, LandPicture } from './LandPicture';
import { workers } from './WorkerHead';

export class WildTreePanel extends Layout {
  readonly Text_title = title();
  readonly image_bg1 = new LandPicture('image_tree');
  readonly Text_hero_name1 = label({ size: 32, color: 'seal' });
  readonly List_hero1 = workers();
  readonly Text_time1 = label({ size: 62, color: 'seal' });
  readonly Text_tips1 = label({ size: 28, color: 'inkSoft' });
  readonly Button_fight = primaryButton('挑 战', { width: 340, height: 84 });
  readonly Button_close2 = closeButton();

  constructor() {
    super();
    this.compose(
      dimmed(0.7),
      frame(
        this.Text_title,
        { gap: 16, padding: [112, 40, 36, 40] },
        this.image_bg1,
        row({ width: LAND.width }, this.Text_hero_name1),
        row(
          { width: LAND.width, justify: 'between' },
          this.List_hero1,
          area({ width: 290, height: 80 }, this.Text_time1.at({ right: 0, centerY: 0 })),
        ),
        this.Text_tips1,
        this.Button_fight,
        this.Button_close2,
      ),
    );
  }
}
