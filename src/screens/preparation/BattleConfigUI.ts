/** Before a tactics battle: the free heroes, how many of them may go, and one of them in detail. */

import { REG } from '../../engine/base/registry';
import {
  area,
  Box,
  checkBox,
  closeButton,
  column,
  dimmed,
  frame,
  ground,
  Image,
  Layout,
  label,
  list,
  primaryButton,
  row,
  theme,
} from '../../engine/index';
import { UnitFigure } from '../../tactics/UnitFigure';
import { HeroDetails } from './HeroDetails';
import { SortiePlaces } from './SortiePlaces';
import { SortMenu } from './SortMenu';

export const COLUMNS = 5;
const CELL = { width: 218, height: 208 };
const FIGURE = 144;
const GAP = 14;
/** Of the picture around the list. */
const EDGE = 16;
const LIST = { width: COLUMNS * CELL.width + (COLUMNS - 1) * GAP, height: 3 * CELL.height + 2 * GAP };

/** A hero who may go. The box sends him; a tap anywhere else shows him. */
export class SortieCell extends Layout {
  readonly hero = new UnitFigure(FIGURE).at({ centerX: 0, top: 8 });
  readonly words = label({ size: 28 });
  readonly Text_lv = label({ size: 24, color: 'seal' });
  readonly CheckBox_selected = checkBox().at({ right: 8, top: 8 });
  readonly image_bg_checked = ground('row', 1);

  constructor() {
    super(CELL);
    const card = new Box().at({ left: 2, right: 2, top: 2, bottom: 2 });
    card.fill = theme.color.paper;
    this.compose(
      card,
      ground('row'),
      this.image_bg_checked,
      this.hero,
      row({ gap: 12 }, this.words, this.Text_lv).at({ centerX: 0, bottom: 10 }),
      this.CheckBox_selected,
    );
  }
}

export class BattleConfigUI extends Layout {
  readonly showPeopleText = label('0/0', { color: 'seal' });
  readonly places = new SortiePlaces();
  readonly actorlist = list(SortieCell, { columns: COLUMNS, rows: 3, gap: GAP, scroll: 'hidden', select: true });
  readonly sorting = new SortMenu();
  readonly details = new HeroDetails();
  readonly fight = primaryButton('出 战', { width: 300, height: 84 });
  readonly Button_closed = closeButton();

  constructor() {
    super();
    const top = row(
      { width: LIST.width, height: 66, justify: 'between' },
      label('请选择出战武将'),
      this.places,
      row({ gap: 0 }, '出战人数：', this.showPeopleText),
    );
    const bottom = area(
      { width: LIST.width, height: 84 },
      this.sorting.at({ left: 0, centerY: 0 }),
      this.fight.at({ right: 0, centerY: 0 }),
    );
    const camp = area(
      { width: LIST.width + 2 * EDGE, height: LIST.height + 2 * EDGE },
      new Image('image/scenes/muster.jpg'),
      this.actorlist.at({ left: EDGE, top: EDGE }),
    );
    const heroes = column({ gap: 12 }, top, camp, bottom);
    this.compose(
      dimmed(0.7),
      frame(
        '战前准备',
        { padding: [104, 40, 28, 40] },
        row({ gap: 30, align: 'start' }, heroes, this.details),
        this.Button_closed,
      ),
    );
  }
}

REG('ui.BattleConfigUI', BattleConfigUI);
