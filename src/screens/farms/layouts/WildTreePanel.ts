/** Layout of a tree in the wild: its holder, the time for which he still has to hold it, and the fight for it. */
import { closeButton, dimmed, frame, Layout, label, note, primaryButton, row, title } from '../../../engine/index';
import { LAND, LandPicture } from './LandPicture';
import { workerList } from './WorkerHead';

const IN_A_ROW = 5;

export class WildTreePanel extends Layout {
  readonly Text_title = title();
  readonly image_bg1 = new LandPicture('image_tree');
  readonly Text_hero_name1 = label({ size: 40, color: 'seal' });
  readonly Text_tips1 = label({ size: 28, color: 'inkSoft' });
  readonly Text_time1 = label('获取倒计时:', { size: 34 });
  /** Facts about the holder, for a tree that has one. */
  readonly holder = row(
    { width: LAND.width, height: 56, justify: 'between' },
    this.Text_hero_name1,
    this.Text_tips1,
    this.Text_time1,
  );
  /** Tells how to get the fruit of a tree that nobody holds. */
  readonly Text_free = note('');
  readonly List_hero1 = workerList(IN_A_ROW, this.Text_free);
  readonly Button_fight = primaryButton('挑 战', { width: 276, height: 84 });
  readonly Button_close2 = closeButton();

  constructor() {
    super();
    this.compose(
      dimmed(0.7),
      frame(
        this.Text_title,
        { gap: 22, padding: [112, 40, 36, 40] },
        this.image_bg1,
        this.holder,
        row({ width: LAND.width, justify: 'between' }, this.List_hero1, this.Button_fight),
        this.Button_close2,
      ),
    );
  }
}
