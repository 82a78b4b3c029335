/** What opens over the whole field: what the battle is about, its settings, and the choice of a skill or a thing. */
import {
  area,
  caption,
  checkBox,
  closeButton,
  column,
  type DisplayNode,
  dimmed,
  divider,
  frame,
  ground,
  Image,
  Layout,
  label,
  list,
  note,
  primaryButton,
  progress,
  row,
  title,
} from '../../../engine/index';
import { ThingCell, things } from '../../../screens/things/ThingCell';

const PICTURES = 'image/NewUI_SBattle_PList.Dir/';

// ---------------------------------------------------------------- what the battle is about

const INFO_WIDTH = 860;

/** A heading above what it is about, on a ground of their own. */
const told = (name: string, height: number, ...shown: DisplayNode[]) =>
  column(
    { width: INFO_WIDTH, height, padding: [18, 28], gap: 10, align: 'start' },
    ground('row'),
    label(name, { size: 32, color: 'seal' }),
    ...shown,
  );
const condition = () => note({ size: 30, width: INFO_WIDTH - 56, leading: 8 });

export class BattleInfoLayer extends Layout {
  readonly battleTitle = title();
  readonly roundText = label({ size: 32 });
  readonly Text_successInfo = condition();
  readonly Text_failInfo = condition();
  readonly weather = label({ size: 32 });
  readonly weatherIcon = new Image().at({ width: 52, height: 52 });
  readonly Button_infoClose = closeButton();
  readonly Info = frame(
    this.battleTitle,
    { gap: 18, padding: [110, 40, 40, 40] },
    this.roundText,
    told('胜利条件', 190, this.Text_successInfo),
    told('失败条件', 190, this.Text_failInfo),
    told('当前天气', 132, row({ gap: 14 }, this.weatherIcon, this.weather)),
    this.Button_infoClose,
  );

  readonly CheckBox_install_1 = checkBox('开启音乐');
  readonly CheckBox_install_2 = checkBox('开启音效');
  readonly CheckBox_install_3 = checkBox('战斗时显示血条', true);
  readonly CheckBox_install_4 = checkBox('战斗时显示战场缩略图', true);
  readonly Button_settingClose = closeButton();
  readonly setting = frame(
    '战场设置',
    { gap: 34, padding: [130, 90, 60, 90], align: 'start' },
    this.CheckBox_install_1,
    this.CheckBox_install_2,
    this.CheckBox_install_3,
    this.CheckBox_install_4,
    this.Button_settingClose,
  );

  constructor() {
    super();
    this.compose(dimmed(0.7), this.Info, this.setting);
  }
}

// ---------------------------------------------------------------- skills and things

const CHOICE = { columns: 4, rows: 3, gap: 20, rowGap: 10, scroll: 'hidden', select: true } as const;
const LIST = { width: 820, height: 580 };
const DETAIL = { width: 500, height: 580 };
const NOTE_WIDTH = DETAIL.width - 60;

/** Whose choice it is, with its health and mana. */
class Chooser extends Layout {
  readonly Text_name = label({ size: 36 });
  readonly Progress_HP = progress('green', { width: 340, height: 36 });
  readonly Progress_MP = progress('blue', { width: 340, height: 36 });

  constructor() {
    super({ width: LIST.width + DETAIL.width + 30, height: 48 });
    const bar = (icon: string, shown: DisplayNode) =>
      row({ gap: 8 }, new Image(`${PICTURES}${icon}.png`).at({ width: 36, height: 36 }), shown);
    this.compose(
      row({ gap: 40 }, this.Text_name, bar('ui_icon1', this.Progress_HP), bar('ui_icon2', this.Progress_MP)),
    );
  }
}

/** Cells at the left; what is known of the chosen one, and the button that uses it, at the right. */
const choice = (name: string, chooser: Chooser, cells: DisplayNode[], detail: DisplayNode, close: DisplayNode) =>
  frame(
    name,
    { gap: 22, padding: [108, 40, 36, 40] },
    chooser,
    row({ width: chooser.width, gap: 30 }, area(LIST, ...cells), detail),
    close,
  );

const detail = (...shown: DisplayNode[]) =>
  column({ ...DETAIL, padding: 28, gap: 14, align: 'start' }, ground('row'), ...shown);

const none = (words: string) => note(words, { size: 30 }).at({ left: 24, top: 24 });

const reach = (name: string, picture: DisplayNode) => column({ gap: 8 }, caption(name, { size: 26 }), picture);
const pattern = () => new Image().at({ width: 150, height: 150 });
const bottom = { centerX: 0, bottom: 26 };

export class SkillAndGoodLayer extends Layout {
  readonly skillChooser = new Chooser();
  readonly List_1 = list(things({ color: 'ink', tap: false }), CHOICE);
  readonly Text_noSkill = none('没有可用的策略');
  readonly image_skill_item = new ThingCell({ size: 112, name: false, tap: false });
  readonly Text_name_skilldetail = label({ size: 36 });
  readonly Text_name_skillkind = note({ size: 26, width: NOTE_WIDTH - 132 });
  readonly Text_value = note({ size: 26, color: 'jade' });
  readonly image_fanwei = pattern();
  readonly image_effect = pattern();
  readonly Text_skill_note = note({ size: 26, width: NOTE_WIDTH, leading: 6 });
  readonly Button_click = primaryButton('使 用');
  readonly detail_bg = detail(
    row(
      { gap: 20 },
      this.image_skill_item,
      column({ gap: 6, align: 'start' }, this.Text_name_skilldetail, this.Text_name_skillkind, this.Text_value),
    ),
    divider(),
    this.Text_skill_note,
    row({ gap: 50 }, reach('技能范围', this.image_fanwei), reach('效果范围', this.image_effect)),
    this.Button_click.at(bottom),
  );
  readonly Button_SkillClose = closeButton();
  readonly SkillLayer = choice(
    '策 略',
    this.skillChooser,
    [this.List_1, this.Text_noSkill],
    this.detail_bg,
    this.Button_SkillClose,
  );

  readonly goodChooser = new Chooser();
  readonly List_2 = list(things({ color: 'ink', tap: false }), CHOICE);
  readonly Text_noGood = none('没有可用的道具');
  readonly image_bg_equip1 = new ThingCell({ size: 112, name: false, tap: false, glow: true });
  readonly Text_name_1 = label({ size: 36 });
  readonly Text_type = note('种类：消耗品', { size: 26 });
  readonly Text_attr = note({ size: 26, color: 'jade' });
  readonly Text_type_info = note({ size: 28, width: NOTE_WIDTH, leading: 8 });
  readonly Button_click1 = primaryButton('使 用');
  readonly detail_bg1 = detail(
    row(
      { gap: 20 },
      this.image_bg_equip1,
      column(
        { gap: 6, align: 'start' },
        this.Text_name_1,
        this.Text_type,
        row({ gap: 0 }, note('数量：', { size: 26 }), this.Text_attr),
      ),
    ),
    divider(),
    this.Text_type_info,
    this.Button_click1.at(bottom),
  );
  readonly Button_GoodClose = closeButton();
  readonly GoodLayer = choice(
    '道 具',
    this.goodChooser,
    [this.List_2, this.Text_noGood],
    this.detail_bg1,
    this.Button_GoodClose,
  );

  constructor() {
    super();
    this.compose(dimmed(0.7), this.SkillLayer, this.GoodLayer);
  }
}
