/** How a hero rises: to the next star of his class, or into one of the classes that lie open to him. */
import {
  button,
  column,
  type DisplayNode,
  ground,
  Image,
  itemFrame,
  Layout,
  label,
  list,
  note,
  primaryButton,
  row,
  title,
} from '../../../engine/index';
import { PAGE } from '../page/UI_Hero_infoUI';
import { BOARD, board, heading } from './board';
import { arrow } from './GradePanel';

const ICON = 76;

/** What a value grows by, now and then. */
export class GrowthRow extends Layout {
  readonly Text_power = label({ size: 28 });
  readonly Text_number_power = label({ size: 30 });
  readonly arrowImage = arrow().at({ width: 36, height: 24 });
  readonly Text_number_power_1 = label({ size: 30, color: 'jade' });

  constructor() {
    super({ width: 384, height: 44 });
    this.compose(
      this.Text_power.at({ left: 0, centerY: 0 }),
      this.Text_number_power.at({ right: 156, centerY: 0 }),
      this.arrowImage.at({ left: 242, centerY: 0 }),
      this.Text_number_power_1.at({ right: 14, centerY: 0 }),
    );
  }
}

/** A skill of a class. */
export class ClassSkill extends Layout {
  readonly image_skill = new Image().at({ width: ICON, height: ICON });
  readonly image_skilltype = new Image().at({ width: 28, height: 28, left: 0, top: 0 });

  constructor() {
    super({ width: ICON + 12, height: ICON + 8 });
    this.compose(this.image_skill.at({ left: 6, top: 4 }), this.image_skilltype);
  }
}

/** Something that it costs: how much is there, and how much is asked. */
export class CostCell extends Layout {
  readonly frame = itemFrame({ size: 116 });
  readonly image_heroFragment = new Image().at({ width: 36, height: 36 });
  readonly Text_number_fragment = label({ size: 28 });

  constructor() {
    super({ width: 140, height: 156 });
    this.compose(
      this.frame.at({ centerX: 0, top: 0 }),
      this.image_heroFragment.at({ left: 16, top: 76 }),
      this.Text_number_fragment.at({ centerX: 0, top: 120 }),
    );
  }
}

/** One of the classes to choose from. */
export class ClassCell extends Layout {
  readonly Button_classbtn = button('', { width: 600, height: 84 });
  readonly Button_zhuanzhi = primaryButton('转 职', { width: 220, height: 84 });

  constructor() {
    super({ width: PAGE.width, height: 98 });
    this.compose(
      ground('row'),
      row({ width: PAGE.width - 32, justify: 'between' }, this.Button_classbtn, this.Button_zhuanzhi),
    );
  }
}

const growths = () => list(GrowthRow, { columns: 2, rows: 4, gap: 20, rowGap: 0, scroll: 'hidden' });
const skills = () => list(ClassSkill, { columns: 4, rows: 2, gap: 0, scroll: 'hidden', fit: true });
const costs = () => list(CostCell, { columns: 4, rows: 1, gap: 0, sideways: true, scroll: 'hidden' });
const className = (color: 'seal' | 'jade' = 'seal') => title({ size: 52, color });

/** The parts of a page from above: what grows, and what a hero learns. */
const GROWTH = 192;
const LEARNED = 184;
const growthBoard = (words: ReturnType<typeof heading>, lines: ReturnType<typeof growths>) =>
  board(GROWTH, words, lines.at({ left: 18, centerY: 0 }));
const skillBoard = (
  words: ReturnType<typeof heading>,
  now: ReturnType<typeof skills>,
  between: Image,
  next: ReturnType<typeof skills>,
  ...more: readonly DisplayNode[]
) =>
  board(
    LEARNED,
    words,
    now.at({ centerX: -BOARD / 4 - 14, centerY: 0 }),
    between.at({ centerX: 0, centerY: 0 }),
    next.at({ centerX: BOARD / 4 + 14, centerY: 0 }),
    ...more,
  );

/** The next star of the same class. */
class LevelUpPage extends Layout {
  readonly text_lv = className();
  readonly text_introduce = note({ size: 27, fit: PAGE.width });
  readonly list_advance = growths();
  readonly text_2 = heading('升星技能成长');
  readonly List_skill = skills();
  readonly skill_arrow = arrow();
  readonly List_skill_1 = skills();
  /** Instead of skills, where there are none on either side. */
  readonly Text_sameSkills = note('这一次技能不变', { size: 30 });
  readonly List_Upmaterial_bottom = costs();
  readonly Text_levelLimited = label({ size: 30 });
  readonly Text_already = title('已升至最高级', { size: 52, color: 'seal' });
  readonly Button_up = primaryButton('升 星', { width: 220, height: 84 });
  readonly Button_Reset = button('重 置', { width: 220, height: 70 });

  constructor() {
    super(PAGE);
    this.compose(
      column(
        { gap: 8, width: PAGE.width, align: 'start' },
        row({ width: PAGE.width, height: 56, justify: 'between' }, this.text_lv, this.Text_levelLimited),
        this.text_introduce,
        growthBoard(heading('升星八维成长'), this.list_advance),
        skillBoard(
          this.text_2,
          this.List_skill,
          this.skill_arrow,
          this.List_skill_1,
          this.Text_sameSkills.at({ centerX: 0, centerY: 0 }),
        ),
        board(
          186,
          heading('升星条件'),
          this.List_Upmaterial_bottom.at({ left: 10, centerY: 0 }),
          this.Text_already.at({ left: 60, centerY: 0 }),
          column({ gap: 10 }, this.Button_Reset, this.Button_up).at({ right: 14, centerY: 0 }),
        ),
      ).at({ left: 0, top: 0 }),
    );
  }
}

/** The classes that lie open where the line branches. */
class TransferPage extends Layout {
  readonly text_currentClass = className();
  readonly text_grade_kind = label('下阶职业', { size: 30 });
  readonly List_classbtn = list(ClassCell, { rows: 6, rowGap: 4, scroll: 'hidden' });
  readonly Button_Reset_zhuanzhi = button('重 置', { width: 180, height: 60 });

  constructor() {
    super(PAGE);
    this.compose(
      column(
        { gap: 8, width: PAGE.width },
        row(
          { width: PAGE.width, height: 64, justify: 'between' },
          row({ gap: 24 }, this.text_currentClass, arrow(), this.text_grade_kind),
          this.Button_Reset_zhuanzhi,
        ),
        this.List_classbtn,
      ).at({ left: 0, top: 0 }),
    );
  }
}

/** What would change with another class. */
class ComparePage extends Layout {
  readonly Text_title_tips = className();
  readonly Text_title_tips1 = className('jade');
  readonly text_introduce_tips = note({ size: 27, fit: PAGE.width });
  readonly list_power = growths();
  readonly List_skill_tips = skills();
  readonly List_skill_tips_1 = skills();
  readonly Button_zhuanzhiclose_tips = button('返 回', { width: 240, height: 84 });

  constructor() {
    super(PAGE);
    this.compose(
      column(
        { gap: 16, width: PAGE.width },
        row({ gap: 30, height: 64 }, this.Text_title_tips, arrow(), this.Text_title_tips1),
        this.text_introduce_tips,
        growthBoard(heading('升星八维成长'), this.list_power),
        skillBoard(heading('升星技能成长'), this.List_skill_tips, arrow(), this.List_skill_tips_1),
        this.Button_zhuanzhiclose_tips,
      ).at({ left: 0, top: 0 }),
    );
  }
}

/** What another class asks for. */
class EvolvePage extends Layout {
  readonly Text_title = title('转职条件', { size: 60, color: 'seal' });
  readonly Text_LevelLimited = label({ size: 48 });
  readonly List_Upmaterials = costs();
  readonly Button_zhuanzhi_1 = primaryButton('转 职', { width: 280, height: 84 });
  readonly Button_zhuanzhiclose_1 = button('返 回', { width: 220, height: 84 });

  constructor() {
    super(PAGE);
    this.compose(
      column(
        { gap: 26, width: PAGE.width },
        this.Text_title,
        board(180, heading('等级需求'), this.Text_LevelLimited.at({ centerX: 0, centerY: 0 })),
        board(220, heading('物品需求'), this.List_Upmaterials.at({ centerX: 0, centerY: 0 })),
        row({ width: PAGE.width, justify: 'between' }, this.Button_zhuanzhiclose_1, this.Button_zhuanzhi_1),
      ).at({ left: 0, top: 0 }),
    );
  }
}

export class AdvancePanel extends Layout {
  readonly image_LevelUp = new LevelUpPage();
  readonly image_transfer = new TransferPage();
  readonly image_tipspanel = new ComparePage();
  readonly image_bg_evolve = new EvolvePage();

  constructor() {
    super(PAGE);
    this.name = 'Panel_advance';
    this.compose(this.image_LevelUp, this.image_transfer, this.image_tipspanel, this.image_bg_evolve);
  }

  /** One page at a time. */
  turnTo(page: Layout): void {
    for (const other of this.children) other.visible = other === page;
  }
}
