/** The dialogs of a tactics battle: information, settings, and the selection of a skill or item. */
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
  part,
  primaryButton,
  progress,
  rich,
  row,
  title,
} from '../../../engine/index';
import { BagCell } from '../../../things/shelves/BagCell';
import { BagStage, STAGE_WIDTH } from '../../../things/shelves/BagStage';
import { Cabinet } from '../../../things/shelves/Cabinet';
import { ThingCell } from '../../../things/ThingCell';
import { Glimpse } from '../../Glimpse';
import { hudPicture } from './pictures';
import { SkillStage } from './SkillStage';

// ---------------------------------------------------------------- information about the battle

const INFO_WIDTH = 860;

const SEAL = 148;

/** A panel with a picture on the left, and a heading above its text on the right. */
const infoPanel = (name: string, height: number, sign: DisplayNode, ...shown: DisplayNode[]) =>
  row(
    { width: INFO_WIDTH, height, padding: [0, 20], gap: 24 },
    ground('row'),
    area({ width: SEAL * 0.8, height: height - 20 }, sign.at({ centerX: 0, centerY: 0 })),
    column({ gap: 8, align: 'start' }, label(name, { size: 32, color: 'seal' }), ...shown),
  );
const seal = (name: string) => new Image(`image/drill/seal_${name}.png`).at({ width: SEAL * 0.8, height: SEAL * 0.72 });
const condition = () => note({ size: 30, width: INFO_WIDTH - 200, leading: 8 });

/** A checkbox on its own panel, which is wide enough for the text. */
const switchPanel = (width: number, box: DisplayNode) =>
  row({ width, height: 104, padding: [0, 26], justify: 'start' }, ground('row'), box);
const SHORT = 352;
const LONG = 494;

/** The framed picture of the current battlefield. */
const scene = (glimpse: Glimpse, ...over: DisplayNode[]) =>
  area({ width: INFO_WIDTH, height: glimpse.layoutHeight }, glimpse, part('ring').at(FRAMED), ...over);
const FRAMED = { left: 0, right: 0, top: 0, bottom: 0 };

export class BattleInfoLayer extends Layout {
  readonly battleTitle = title();
  readonly roundText = label({ size: 36, color: 'goldLight' });
  readonly Text_successInfo = condition();
  readonly Text_failInfo = condition();
  readonly weather = label({ size: 32 });
  readonly weatherIcon = new Image().at({ width: 72, height: 72 });
  readonly Button_infoClose = closeButton();
  readonly field = new Glimpse(INFO_WIDTH, 400);
  readonly Info = frame(
    this.battleTitle,
    { gap: 14, padding: [104, 34, 50, 34] },
    scene(this.field, row({ padding: [6, 22] }, ground('plate'), this.roundText).at({ right: 8, top: 8 })),
    infoPanel('胜利条件', 130, seal('win'), this.Text_successInfo),
    infoPanel('失败条件', 130, seal('lose'), this.Text_failInfo),
    infoPanel('当前天气', 110, this.weatherIcon, this.weather),
    this.Button_infoClose,
  );

  readonly CheckBox_install_1 = checkBox('开启音乐');
  readonly CheckBox_install_2 = checkBox('开启音效');
  readonly CheckBox_install_3 = checkBox('战斗时显示血条', true);
  readonly CheckBox_install_4 = checkBox('战斗时显示战场缩略图', true);
  /** Opens the saved campaigns. */
  readonly Button_saves = primaryButton('存 档', { width: 232, height: 84 });
  readonly Button_settingClose = closeButton();
  readonly keptField = new Glimpse(INFO_WIDTH, 400);
  readonly setting = frame(
    '战场设置',
    { gap: 14, padding: [104, 34, 50, 34] },
    scene(this.keptField),
    row({ gap: 14 }, switchPanel(SHORT, this.CheckBox_install_1), switchPanel(LONG, this.CheckBox_install_3)),
    row({ gap: 14 }, switchPanel(SHORT, this.CheckBox_install_2), switchPanel(LONG, this.CheckBox_install_4)),
    row(
      { width: INFO_WIDTH, gap: 30, justify: 'end' },
      note('把这一仗记进事册，日后还可以从头打过', { size: 28 }),
      this.Button_saves,
    ),
    this.Button_settingClose,
  );

  constructor() {
    super();
    this.compose(dimmed(0.7), this.Info, this.setting);
  }
}

// ---------------------------------------------------------------- skills and things

const COLUMNS = 5;
const CHOICE = { columns: COLUMNS, gap: 0, select: true } as const;
const LIST = { width: 846, height: 592 };
const DETAIL = { width: STAGE_WIDTH, height: LIST.height };
const NOTE_WIDTH = DETAIL.width - 60;

/** Name, health and mana of the acting unit. */
class Chooser extends Layout {
  readonly Text_name = label({ size: 36 });
  readonly Progress_HP = progress('green', { width: 340, height: 36 });
  readonly Progress_MP = progress('blue', { width: 340, height: 36 });

  constructor() {
    super({ width: LIST.width + DETAIL.width + 30, height: 48 });
    const bar = (icon: string, shown: DisplayNode) =>
      row({ gap: 8 }, new Image(hudPicture(icon)).at({ width: 36, height: 36 }), shown);
    this.compose(
      row({ gap: 40 }, this.Text_name, bar('ui_icon1', this.Progress_HP), bar('ui_icon2', this.Progress_MP)),
    );
  }
}

/**
 * A dialog for a selection. The entries are on the left; the details of the selected entry and the button for using it
 * are on the right.
 */
const choice = (
  name: string,
  chooser: Chooser,
  cabinet: Cabinet,
  emptyHint: DisplayNode,
  detail: DisplayNode,
  close: DisplayNode,
) =>
  frame(
    name,
    { gap: 22, padding: [108, 40, 36, 40] },
    chooser,
    row(
      { width: chooser.width, gap: 30 },
      area(LIST, cabinet.stand(0, LIST.height).at({ left: 0 }), emptyHint),
      detail,
    ),
    close,
  );

const emptyNote = (words: string) =>
  note(words, { size: 32, color: 'paper', outline: 6 }).at({ centerX: 0, centerY: 0 });

const reachPicture = (name: string, picture: DisplayNode) => column({ gap: 8 }, caption(name, { size: 26 }), picture);
const pattern = () => new Image().at({ width: 112, height: 112 });

export class SkillAndGoodLayer extends Layout {
  readonly skillChooser = new Chooser();
  readonly List_1 = list(BagCell, CHOICE);
  readonly Text_noSkill = emptyNote('没有可用的策略');
  readonly stage = new SkillStage();
  readonly Text_name_skilldetail = this.stage.Text_name_skilldetail;
  readonly image_skill_item = new ThingCell({ size: 96, name: false, tap: false });
  readonly Text_name_skillkind = label({ size: 22 });
  readonly Text_value = label({ size: 22, color: 'jade' });
  readonly Text_skill_note = rich('', { size: 22, color: 'inkSoft', width: DETAIL.width - 308, leading: 3 });
  /** Predicted result of the selected skill: the target and the amount. */
  readonly forecast = label({ size: 26, color: 'seal' });
  readonly image_fanwei = pattern();
  readonly image_effect = pattern();
  readonly Button_click = primaryButton('使 用', { width: 232, height: 88 });
  readonly detail_bg = column(
    { ...DETAIL, gap: 12, align: 'start' },
    this.stage,
    row(
      { gap: 18, align: 'start' },
      this.image_skill_item,
      column({ gap: 4, align: 'start', width: 176 }, this.Text_name_skillkind, this.Text_value),
      this.Text_skill_note,
    ),
    divider(),
    row(
      { gap: 22, width: DETAIL.width },
      reachPicture('技能范围', this.image_fanwei),
      reachPicture('效果范围', this.image_effect),
      column({ gap: 10 }, this.forecast, this.Button_click),
    ),
  );
  readonly Button_SkillClose = closeButton();
  readonly SkillLayer = choice(
    '策 略',
    this.skillChooser,
    new Cabinet(this.List_1, COLUMNS, 'image/things/book.jpg'),
    this.Text_noSkill,
    this.detail_bg,
    this.Button_SkillClose,
  );

  readonly goodChooser = new Chooser();
  readonly List_2 = list(BagCell, CHOICE);
  readonly Text_noGood = emptyNote('没有可用的道具');
  readonly Text_type = label('种类：消耗品', { size: 28, color: 'paper', outline: 3 });
  readonly Text_attr = label({ size: 28, color: 'goldLight', outline: 3 });
  readonly image_bg_equip1 = new BagStage(
    'piece',
    column(
      { gap: 6, align: 'start' },
      this.Text_type,
      row({ gap: 0 }, label('数量：', { size: 28, color: 'paper', outline: 3 }), this.Text_attr),
    ).at({ left: 30, top: 98 }),
  );
  readonly Text_name_1 = this.image_bg_equip1.words.at({ name: 'Text_name_1' });
  readonly Text_type_info = note({ size: 28, width: NOTE_WIDTH, leading: 8 });
  readonly Button_click1 = primaryButton('使 用');
  readonly detail_bg1 = column(
    { ...DETAIL, gap: 10 },
    this.image_bg_equip1,
    label('简介', { size: 30, color: 'seal' }),
    divider(),
    this.Text_type_info,
    this.Button_click1.at({ centerX: 0, bottom: 0 }),
  );
  readonly Button_GoodClose = closeButton();
  readonly GoodLayer = choice(
    '道 具',
    this.goodChooser,
    new Cabinet(this.List_2, COLUMNS),
    this.Text_noGood,
    this.detail_bg1,
    this.Button_GoodClose,
  );

  constructor() {
    super();
    this.compose(dimmed(0.7), this.SkillLayer, this.GoodLayer);
  }
}
