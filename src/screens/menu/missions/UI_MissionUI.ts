/** The mission book: tabs at its side, the chapter or a list on the left page, the chosen step on the right one. */
import {
  area,
  type Button,
  button,
  closeButton,
  column,
  dimmed,
  divider,
  frame,
  ground,
  Image,
  Layout,
  label,
  list,
  note,
  progress,
  rich,
  row,
  sideTab,
  title,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { things } from '../../things/ThingCell';

const PAGE = { width: 600, height: 720 };
const DETAIL = 760;

/** A story or an errand of the list. */
export class MissionRow extends Layout {
  readonly Text_name_01 = label({ size: 34 });
  readonly Text_name_02 = note();
  private readonly back = ground('row');

  constructor() {
    super({ width: PAGE.width - 40, height: 92 });
    this.compose(
      this.back,
      this.Text_name_01.at({ left: 30, centerY: 0 }),
      this.Text_name_02.at({ right: 30, centerY: 0 }),
    );
  }

  set chosen(chosen: boolean) {
    this.back.state = chosen ? 1 : 0;
  }
}

/** The words stand one below the other. */
const tab = (text: string): Button => {
  const made = sideTab(text);
  made.setSize(92, 132);
  made.scaleX = -1;
  made.labelNode.at({ scaleX: -1 });
  return made;
};

export class UI_MissionUI extends Layout {
  readonly Button_master = tab('主\n线');
  readonly Button_branch = tab('支\n线');
  readonly Button_daily = tab('日\n常');
  readonly Button_festival = tab('节\n日');

  readonly image_master = new Image().at({ width: PAGE.width, height: PAGE.height });
  readonly List_branch = list(MissionRow, { rows: 7, rowGap: 10, scroll: 'hidden', select: true, empty: '暂无任务' });

  readonly Text_name_1 = title({ size: 56, color: 'seal' });
  readonly Text_progress = label({ size: 28 });
  readonly Progress_1 = progress('gold', { width: 460 });
  readonly Text_name_2 = label({ size: 34 });
  readonly rich_Text1 = rich('', { size: 30, color: 'jade', width: DETAIL });
  readonly Text_1 = area({ width: DETAIL, height: 44 }, this.rich_Text1);
  readonly rich_Text = rich('', { size: 32, color: '#432C2C', width: DETAIL, leading: 12 });
  readonly Labei_1 = area({ width: DETAIL, height: 210 }, this.rich_Text);
  readonly Text_award = label('奖励', { size: 34, color: 'seal' });
  readonly List_award = list(things({ color: 'ink' }), { columns: 4, rows: 1, sideways: true, scroll: 'hidden' });
  readonly Button_1 = button('自动寻路', { width: 270 });
  readonly image_right = column(
    { gap: 16, align: 'start', width: DETAIL, height: PAGE.height },
    this.Text_name_1,
    row({ gap: 20 }, this.Progress_1, this.Text_progress),
    divider(),
    this.Text_name_2,
    this.Text_1,
    this.Labei_1,
    this.Text_award,
    this.List_award,
    this.Button_1.at({ right: 0, top: 0 }),
  );
  readonly Button_close = closeButton();

  constructor() {
    super();
    const left = area(PAGE, this.image_master, this.List_branch.at({ left: 20, top: 10 }));
    const tabs = column({ gap: 14 }, this.Button_master, this.Button_branch, this.Button_daily, this.Button_festival);
    const book = frame(
      '任 务',
      // As wide with an empty page: its tabs stay where they are pressed.
      { width: PAGE.width + DETAIL + 3 * 48, padding: [110, 48, 44, 48] },
      row({ gap: 48, align: 'start' }, left, this.image_right),
      this.Button_close,
      tabs.at({ left: -84, top: 130 }),
    );
    this.compose(dimmed(), book);
  }
}

REG('ui.UI_MissionUI', UI_MissionUI);
