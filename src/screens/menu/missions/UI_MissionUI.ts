/** Layout of the mission book: the chapter or a list at the left, the chosen step at the right. */
import { REG } from '../../../engine/base/registry';
import {
  area,
  Box,
  backdrop,
  button,
  closeButton,
  darkPanel,
  ground,
  header,
  Image,
  Layout,
  label,
  lacquerBand,
  leftTab,
  leftTabs,
  list,
  onPage,
  paper,
  primaryButton,
  progress,
  rich,
  row,
  theme,
  title,
} from '../../../engine/index';
import { PAGE_SHEET } from '../../../plans/page';
import { thingCells } from '../../../things/ThingCell';

const SHEET = { width: 852, height: 726 };
const WORDS = 756;
const ROW = { width: 716, height: 96 };

/** Row of the list, for a story or an errand. */
export class MissionRow extends Layout {
  readonly Button_01 = button('', { ...ROW, plain: true }).at({ mouseEnabled: false });
  readonly Text_name_01 = label({ size: 36, color: 'goldLight' });
  readonly Text_name_02 = label({ size: 28, color: 'goldLight' });
  private readonly light = new Box().at({ left: 8, right: 8, top: 8, bottom: 12, visible: false });

  constructor() {
    super(ROW);
    this.light.fill = theme.color.goldLight;
    this.compose(
      this.Button_01,
      this.light,
      this.Text_name_01.at({ left: 40, centerY: -2 }),
      this.Text_name_02.at({ right: 30, centerY: -2 }),
    );
  }

  set chosen(chosen: boolean) {
    this.light.visible = chosen;
    this.Text_name_01.color = chosen ? theme.color.seal : theme.color.goldLight;
  }
}

export class UI_MissionUI extends Layout {
  readonly Button_master = leftTab('主\n线');
  readonly Button_branch = leftTab('支\n线');
  readonly Button_daily = leftTab('日\n常');
  readonly Button_festival = leftTab('节\n日');

  readonly image_master = new Image().at({ width: 697, height: 828 });
  /** Lies behind lists. Beside a chapter's picture, only strips of it would show. */
  readonly road = new Image('image/menu/road.jpg').at({ left: 0, top: 0, solid: true });
  /** Tells where missions come from, on a page that has none. */
  readonly nothingYet = label({ size: 36, color: 'goldLight' });
  readonly List_branch = list(MissionRow, { ...ROW, height: 828, rowGap: 12, scroll: 'hidden', select: true });

  readonly Text_name_1 = title({ size: 66, color: 'seal' });
  readonly Text_progress = label({ size: 40, color: 'inkSoft' });
  /** What the progress counts. Without a word for it, the only step of a story looks done before it is. */
  private readonly counted = label({ size: 36, color: 'inkSoft' });
  readonly Progress_1 = progress('gold', { width: WORDS, height: 36 });
  readonly Text_name_2 = label({ size: 36 });
  readonly rich_Text1 = rich('', { size: 36, color: '#432C2C', width: WORDS });
  readonly Text_1 = area({ width: WORDS, height: 48 }, this.rich_Text1);
  readonly rich_Text = rich('', { size: 36, color: '#432C2C', width: WORDS, leading: 10 });
  readonly Labei_1 = area({ width: WORDS, height: 230 }, this.rich_Text);
  readonly Text_award = title('奖\n励', { size: 44, leading: 0 });
  readonly List_award = list(thingCells({ size: 120, name: false, glow: true }), {
    columns: 5,
    gap: 14,
    sideways: true,
    scroll: 'arrows',
  });
  readonly Button_1 = primaryButton('自动寻路', { width: SHEET.width, height: 88 });
  readonly Text_btn1 = this.Button_1.labelNode.at({ name: 'Text_btn1' });
  readonly image_right = area(
    { width: SHEET.width, height: 826 },
    paper(
      { ...SHEET, padding: 0 },
      new Image('image/activities/hills.png').at({ left: 8, right: 8, bottom: 172, height: 150 }),
      this.Text_name_1.at({ left: 48, top: 26 }),
      row({ gap: 12 }, this.counted, this.Text_progress).at({ right: 48, top: 48 }),
      this.Progress_1.at({ left: 48, top: 126 }),
      this.Text_name_2.at({ left: 48, top: 184 }),
      this.Text_1.at({ left: 48, top: 240 }),
      this.Labei_1.at({ left: 48, top: 300 }),
      lacquerBand(
        SHEET.width - 16,
        164,
        this.Text_award.at({ left: 40, top: 28 }),
        this.List_award.at({ left: 122, top: 22 }),
      ).at({ left: 8, bottom: 8 }),
    ).at({ left: 0, top: 0 }),
    this.Button_1.at({ left: 0, bottom: 0 }),
  );
  readonly Button_close = closeButton();

  constructor() {
    super();
    this.List_branch.placeholder = darkPanel(this.nothingYet);
    this.compose(
      backdrop('gate'),
      leftTabs(this.Button_master, this.Button_branch, this.Button_daily, this.Button_festival).at(onPage(48, 168)),
      area(
        PAGE_SHEET,
        ground('frame'),
        this.road,
        this.image_master.at({ left: 48, top: 36 }),
        this.List_branch.at({ left: 44, top: 36 }),
        this.image_right.at({ left: 804, top: 36 }),
      ).at(onPage(180, 144)),
      header('任务', this.Button_close),
    );
  }

  /** Shows which of the steps is the present one, or which of the day's errands. */
  showsSteps(counted: '步骤' | '今日', step: number, steps: number): void {
    this.counted.text = counted;
    this.Text_progress.text = `${step}/${steps}`;
    this.Progress_1.value = step / steps;
  }

  /** Shows or hides the counter. Without it, the words below move up. */
  showsCounter(isShown: boolean): void {
    this.Text_1.visible = isShown;
    this.Labei_1.top = isShown ? 300 : 248;
  }
}

REG('ui.UI_MissionUI', UI_MissionUI);
