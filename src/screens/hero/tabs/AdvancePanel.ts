/** How a hero rises: to the next star of his class, or into one of the classes that lie open to him. */
import {
  area,
  button,
  caption,
  column,
  divider,
  Image,
  itemFrame,
  Layout,
  label,
  list,
  note,
  primaryButton,
  row,
  smallButton,
} from '../../../engine/index';
import { PAGE } from '../page/UI_Hero_infoUI';

const ICON = 84;

/** What a value grows by, now and then. */
export class GrowthRow extends Layout {
  readonly Text_power = label({ size: 26 });
  readonly Text_number_power = label({ size: 26 });
  readonly arrowImage = new Image('image/UI_Public2_PList.Dir/updates_arrow.png').at({ width: 36, height: 24 });
  readonly Text_number_power_1 = label({ size: 26, color: 'jade' });

  constructor() {
    super({ width: 430, height: 38 });
    this.compose(
      this.Text_power.at({ left: 0, centerY: 0 }),
      this.Text_number_power.at({ left: 190, centerY: 0 }),
      this.arrowImage.at({ left: 280, centerY: 0 }),
      this.Text_number_power_1.at({ left: 336, centerY: 0 }),
    );
  }
}

/** A skill of a class. */
export class ClassSkill extends Layout {
  readonly image_skill = new Image().at({ width: ICON, height: ICON });
  readonly image_skilltype = new Image().at({ width: 30, height: 30, left: -6, top: -6 });

  constructor() {
    super({ width: ICON + 16, height: ICON + 10 });
    this.compose(this.image_skill.at({ left: 8, top: 6 }), this.image_skilltype);
  }
}

/** Something that it costs: how much is there, and how much is asked. */
export class CostCell extends Layout {
  readonly frame = itemFrame({ size: 104 });
  readonly image_heroFragment = new Image().at({ width: 34, height: 34 });
  readonly Text_number_fragment = caption();

  constructor() {
    super({ width: 140, height: 140 });
    this.compose(
      this.frame.at({ centerX: 0, top: 0 }),
      this.image_heroFragment.at({ left: 22, top: 68 }),
      this.Text_number_fragment.at({ centerX: 0, top: 108 }),
    );
  }
}

/** One of the classes to choose from. */
export class ClassCell extends Layout {
  readonly Button_classbtn = button('', { width: 420 });
  readonly Button_zhuanzhi = primaryButton('转 职', { width: 200 });

  constructor() {
    super({ width: PAGE.width, height: 90 });
    this.compose(row({ gap: 40 }, this.Button_classbtn, this.Button_zhuanzhi));
  }
}

const growths = () => list(GrowthRow, { columns: 2, rows: 4, gap: 20, rowGap: 0, scroll: 'hidden' });
const skills = () => list(ClassSkill, { columns: 4, rows: 1, gap: 0, scroll: 'hidden' });
const costs = () => list(CostCell, { columns: 4, rows: 1, gap: 0, sideways: true, scroll: 'hidden' });
const heading = (text: string) => label(text, { size: 28, color: 'seal' });
const arrow = () => new Image('image/UI_Public2_PList.Dir/updates_arrow.png');

/** The next star of the same class. */
class LevelUpPage extends Layout {
  readonly text_lv = label({ size: 38 });
  readonly text_introduce = note({ size: 26, width: PAGE.width });
  readonly list_advance = growths();
  readonly text_2 = heading('升星技能成长');
  readonly List_skill = skills();
  readonly skill_arrow = arrow();
  readonly List_skill_1 = skills();
  readonly List_Upmaterial_bottom = costs();
  readonly Text_levelLimited = note({ size: 26 });
  readonly Text_already = label('已升至最高级', { size: 32 });
  readonly Button_up = primaryButton('升 星', { width: 220 });
  readonly Button_Reset = button('重 置', { width: 220 });

  constructor() {
    super(PAGE);
    this.compose(
      column(
        { gap: 10, width: PAGE.width, align: 'start' },
        row({ width: PAGE.width, justify: 'between' }, this.text_lv, this.Text_levelLimited),
        this.text_introduce,
        heading('升星八维成长'),
        this.list_advance,
        divider(),
        this.text_2,
        row({ gap: 24 }, this.List_skill, this.skill_arrow, this.List_skill_1),
        heading('升星条件'),
        row(
          { width: PAGE.width, height: 150, justify: 'between' },
          area({ width: 560, height: 146 }, this.List_Upmaterial_bottom, this.Text_already.at({ left: 0, centerY: 0 })),
          column({ gap: 10 }, this.Button_up, this.Button_Reset),
        ),
      ).at({ left: 0, top: 0 }),
    );
  }
}

/** The classes that lie open where the line branches. */
class TransferPage extends Layout {
  readonly text_currentClass = label({ size: 38 });
  readonly List_classbtn = list(ClassCell, { rows: 5, rowGap: 8, scroll: 'hidden' });
  readonly Button_Reset_zhuanzhi = button('重 置', { width: 220 });

  constructor() {
    super(PAGE);
    this.compose(
      column(
        { gap: 18, width: PAGE.width },
        this.text_currentClass,
        heading('下阶职业'),
        this.List_classbtn,
        this.Button_Reset_zhuanzhi,
      ).at({ left: 0, top: 0 }),
    );
  }
}

/** What would change with another class. */
class ComparePage extends Layout {
  readonly Text_title_tips = label({ size: 36 });
  readonly Text_title_tips1 = label({ size: 36, color: 'jade' });
  readonly text_introduce_tips = note({ size: 26, width: PAGE.width });
  readonly list_power = growths();
  readonly List_skill_tips = skills();
  readonly List_skill_tips_1 = skills();
  readonly Button_zhuanzhiclose_tips = smallButton('返 回', { width: 180 });

  constructor() {
    super(PAGE);
    this.compose(
      column(
        { gap: 14, width: PAGE.width, align: 'start' },
        row({ gap: 30 }, this.Text_title_tips, arrow(), this.Text_title_tips1),
        this.text_introduce_tips,
        heading('升星八维成长'),
        this.list_power,
        divider(),
        heading('升星技能成长'),
        row({ gap: 24 }, this.List_skill_tips, arrow(), this.List_skill_tips_1),
        this.Button_zhuanzhiclose_tips,
      ).at({ left: 0, top: 0 }),
    );
  }
}

/** What another class asks for. */
class EvolvePage extends Layout {
  readonly Text_LevelLimited = label({ size: 34 });
  readonly List_Upmaterials = costs();
  readonly Button_zhuanzhi_1 = primaryButton('转 职', { width: 220 });
  readonly Button_zhuanzhiclose_1 = button('返 回', { width: 220 });

  constructor() {
    super(PAGE);
    this.compose(
      column(
        { gap: 26, width: PAGE.width },
        label('转职条件', { size: 40 }),
        heading('等级需求'),
        this.Text_LevelLimited,
        heading('物品需求'),
        this.List_Upmaterials,
        row({ gap: 50 }, this.Button_zhuanzhiclose_1, this.Button_zhuanzhi_1),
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
    this.compose(this.image_LevelUp, this.image_transfer, this.image_tipspanel, this.image_bg_evolve);
  }

  /** One page at a time. */
  turnTo(page: Layout): void {
    for (const other of this.children) other.visible = other === page;
  }
}
