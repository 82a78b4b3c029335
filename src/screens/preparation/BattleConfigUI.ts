/**
 * Layout of the choice before a tactics battle: the free heroes, how many of them may go, and one of them in detail.
 */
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
  Layout,
  label,
  list,
  primaryButton,
  row,
  theme,
  title,
} from '../../engine/index';
import { WAR_CAMP } from '../../plans/scenes';
import { UnitFigure } from '../../tactics/UnitFigure';
import { HeroDetails } from './HeroDetails';
import { SortiePlaces } from './SortiePlaces';
import { SortMenu } from './SortMenu';

const COLUMNS = 5;
const CELL = { width: 240, height: 152 };
const FIGURE = 132;
const GAP = 10;
const ROWS = 3;
const HEADING = 66;
const LIST = { width: WAR_CAMP.width, height: ROWS * (CELL.height + GAP) - GAP };

/** A hero who may go. A tap on the box chooses him, a tap anywhere else shows him. */
export class SortieCell extends Layout {
  readonly hero = new UnitFigure(FIGURE).at({ left: -4, bottom: 4 });
  readonly words = label({ size: 30 });
  readonly Text_lv = label({ size: 28, color: 'seal' });
  readonly CheckBox_selected = checkBox().at({ right: 10, top: 10 });
  readonly image_bg_checked = ground('row', 1);
  readonly image_bg_going = new Box().at({ left: 4, right: 4, top: 4, bottom: 4 });

  constructor() {
    super(CELL);
    this.image_bg_going.fill = `${theme.color.goldLight}b0`;
    this.compose(
      ground('row'),
      this.image_bg_checked,
      this.image_bg_going,
      this.hero,
      column({ gap: 2 }, this.words, this.Text_lv).at({ centerX: 50, bottom: 10 }),
      this.CheckBox_selected,
    );
  }
}

export class BattleConfigUI extends Layout {
  readonly places = new SortiePlaces();
  readonly showPeopleText = this.places.showPeopleText;
  readonly actorlist = list(SortieCell, { columns: COLUMNS, rows: ROWS, gap: GAP, scroll: 'hidden', select: true });
  readonly sorting = new SortMenu();
  readonly details = new HeroDetails();
  readonly fight = primaryButton('出 战', { width: 470, height: 100 });
  readonly Button_closed = closeButton();

  constructor() {
    super();
    const heading = row(
      { width: LIST.width, height: HEADING, justify: 'between' },
      title('请选择出战武将', { size: 44, color: 'seal', outline: 0 }),
      this.sorting,
    );
    const top = WAR_CAMP.height + GAP;
    // The heading comes after the list, since its menu opens over the list.
    const heroes = area(
      { width: LIST.width, height: top + HEADING + GAP + LIST.height },
      this.places.at({ left: 0, top: 0 }),
      area(LIST, this.actorlist).at({ left: 0, top: top + HEADING + GAP }),
      heading.at({ left: 0, top }),
    );
    const hero = column({ gap: 16 }, this.details, this.fight);
    this.compose(
      dimmed(0.7),
      frame(
        '战前准备',
        { padding: [100, 34, 24, 34] },
        row({ gap: 26, align: 'start' }, heroes, hero),
        this.Button_closed,
      ),
    );
  }
}

REG('ui.BattleConfigUI', BattleConfigUI);
