/** Layout of the manor's level: what it brings, what the next level would bring, and the price of that. */
import { REG } from '../../engine/base/registry';
import {
  area,
  closeButton,
  column,
  dimmed,
  frame,
  ground,
  Layout,
  label,
  list,
  note,
  primaryButton,
  row,
} from '../../engine/index';
import type { Text } from '../../engine/text/Text';
import { LAND, LandPicture } from '../farms/layouts/LandPicture';
import { levelBadge } from '../farms/layouts/levelBadge';
import { PriceCell } from './PriceCell';

const CARD = { width: 500, height: 206 };
const LINE = 42;
const PRICE = 142;

const INTRODUCTION =
  '庄园中左侧的农田可以植粮草，各种果树，养殖河蚌，收获粮食，六维果，经验果，珍珠等；后山矿山可以挖取铁矿用来强化装备，管家处还可以进入静室给队友传道帮助他们快速成长。庄园等级越高，功能越多越强大。';

/** Line for one thing that a level brings. */
class NoteLine extends Layout {
  readonly Text_detail = label({ size: 28, color: 'jade' });

  constructor() {
    super({ width: CARD.width - 48, height: LINE });
    this.compose(this.Text_detail.at({ left: 0, centerY: 0 }));
  }
  write(text: string): void {
    this.Text_detail.text = text;
  }
}

const noteList = () => list(NoteLine, { rows: 3, rowGap: 0, scroll: 'hidden', empty: '庄园已是最盛之时' });

const levelCard = (heading: string, level: Text, lines: ReturnType<typeof noteList>) =>
  area(
    CARD,
    ground('row'),
    label(heading, { size: 30 }).at({ left: 24, top: 14 }),
    level.at({ right: 24, top: 18 }),
    lines.at({ left: 24, top: 64 }),
  );

export class UI_ManorUI extends Layout {
  readonly image_manor = new LandPicture('image_manor');
  readonly Text_level = label({ size: 34, color: 'paper' });
  readonly badge = levelBadge(this.Text_level);
  readonly Text_presentLevel = note({ size: 26 });
  readonly List_present = noteList();
  readonly Text_LaterLevel = note({ size: 26 });
  readonly List_next = noteList();
  readonly List_consume = list(PriceCell, { columns: 4, rows: 1, gap: 0, fit: true });
  readonly Text_maxLevelTips = note('庄园已升至最高级，敬请等待新的庄园等级开放', { size: 24 });
  readonly Button_confirm = primaryButton('升 级', { width: 216, height: 84 });
  readonly Button_close = closeButton();

  constructor() {
    super();
    this.image_manor.show('land_manor', 3);
    this.compose(
      dimmed(0.7),
      frame(
        '庄 园',
        { gap: 14, padding: [104, 40, 30, 40] },
        area(LAND, this.image_manor, this.badge),
        note(INTRODUCTION, { size: 26, color: 'ink', width: LAND.width, leading: 6 }),
        row(
          { gap: LAND.width - 2 * CARD.width },
          levelCard('当前等级和功能', this.Text_presentLevel, this.List_present),
          levelCard('下个等级和功能', this.Text_LaterLevel, this.List_next),
        ),
        area(
          { width: LAND.width, height: PRICE },
          column({ gap: 8, align: 'start' }, label('升级条件', { size: 30 }), this.List_consume).at({
            left: 4,
            top: 0,
          }),
          this.Text_maxLevelTips.at({ left: 170, top: 6 }),
          this.Button_confirm.at({ right: 0, centerY: 0 }),
        ),
        this.Button_close,
      ),
    );
  }
}

REG('ui.UI_ManorUI', UI_ManorUI);
