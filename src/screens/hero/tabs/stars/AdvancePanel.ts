/** The layouts for a hero's rise: to the next star of his class, or into one of the classes that are open to him. */
import {
  area,
  Box,
  Button,
  button,
  colorOf,
  column,
  DisplayNode,
  ground,
  Image,
  itemFrame,
  Layout,
  label,
  list,
  note,
  primaryButton,
  row,
  scrollPane,
  theme,
  title,
} from '../../../../engine/index';
import { SkinFigure } from '../../../../map/view/figures/SkinFigure';
import { addGlow } from '../../../../things/addGlow';
import { PAGE } from '../../page/UI_Hero_infoUI';
import { board, CONTENT_WIDTH, heading } from '../board';
import { gainCells } from '../GainCell';
import { arrow, gainText, MEDALS_AT, PODIUM, podium } from '../grades/GradePanel';
import { medal } from '../medal';

const ICON = 74;
const SCENE = { width: PAGE.width, height: 222 };
const GARDEN = 464;
const FACING_RIGHT = -1;
const LARGER = 1.22;

/** A skill of a class. A new one stands on gold. */
export class ClassSkill extends Layout {
  readonly image_skill = new Image().at({ width: ICON, height: ICON });
  readonly image_skilltype = new Image().at({ width: 28, height: 28, left: 8, top: 0 });
  private readonly words = label({ size: 24, fit: 94 });
  private readonly light = new DisplayNode();

  constructor() {
    super({ width: 98, height: 106 });
    this.light.graphics.drawRoundRect(1, 0, 96, 106, 8, theme.color.goldLight, theme.color.seal, 2);
    this.compose(
      this.light,
      this.image_skill.at({ centerX: 0, top: 4 }),
      this.image_skilltype,
      this.words.at({ centerX: 0, bottom: -1 }),
    );
  }

  call(words: string, isNew: boolean): void {
    this.words.text = words;
    this.words.color = colorOf(isNew ? 'seal' : 'ink');
    this.light.visible = isNew;
  }
}

/** A part of the price: the player's amount, and the needed one. */
export class CostCell extends Layout {
  readonly frame = itemFrame({ size: 108 });
  readonly image_heroFragment = new Image().at({ width: 36, height: 36 });
  readonly Text_number_fragment = label({ size: 30, fit: 102 });

  constructor() {
    super({ width: 232, height: 112 });
    addGlow(this.frame, 54, 54, 108 / 132);
    this.compose(
      this.frame.at({ left: 2, centerY: 0 }),
      this.image_heroFragment.at({ left: 4, top: 70 }),
      this.Text_number_fragment.at({ left: 120, centerY: 0 }),
    );
  }
}

const CHOICE = { width: 304, height: 306 };
const VIEW = { width: 292, height: 204 };

/** A class to choose. A tap on its weapon compares it with the present one. */
export class ClassCell extends Layout {
  readonly Button_classbtn = new Button('image/things/shown4.jpg', 1);
  readonly Button_zhuanzhi = primaryButton('转 职', { width: 268, height: 80 });
  private readonly weapon = new Image().at({ width: 148, height: 148, centerX: 0, top: 4, mouseEnabled: false });

  constructor() {
    super(CHOICE);
    const { title: font } = theme.font;
    this.Button_classbtn.setSize(VIEW.width, VIEW.height);
    this.Button_classbtn.labelLook = { font, fontSize: 38, colors: [theme.color.goldLight], lift: -68, margin: 12 };
    const strip = new Box().at({ left: 8, right: 8, bottom: 8, height: 52, mouseEnabled: false });
    strip.fill = theme.color.lacquer;
    strip.alpha = 0.9;
    this.Button_classbtn.addChildAt(this.weapon, 1);
    this.Button_classbtn.addChildAt(strip, 2);
    this.compose(
      ground('row'),
      this.Button_classbtn.at({ left: 6, top: 6 }),
      this.Button_zhuanzhi.at({ centerX: 0, bottom: 8 }),
    );
  }

  show(name: string, weapon: string): void {
    this.Button_classbtn.label = name;
    this.weapon.skin = weapon;
  }
}

const growths = () => gainCells('Text_power', 'Text_number_power', 'arrowImage', 'Text_number_power_1');
const MOST_SKILLS = 4;
const skills = () => list(ClassSkill, { columns: MOST_SKILLS, rows: 1, gap: 0, scroll: 'hidden', fit: true });
/** Shows the skills larger when they don't fill their half of the board. */
export const showLarge = (list: ReturnType<typeof skills>, count: number) => list.scale(count < MOST_SKILLS ? 1.26 : 1);
const costs = () => list(CostCell, { columns: 2, rows: 1, gap: 0, sideways: true, scroll: 'arrows', fit: true });
/** Heading of the values that grow, small enough for the edge above them. */
const growthWords = (color: 'goldLight' | 'seal') => label('升星八维成长', { size: 26, color });
const className = (color: 'seal' | 'jade' = 'seal') => title({ size: 52, color });

/** A board with the skills of a class, and of the next one. */
const skillBoard = (
  words: ReturnType<typeof heading>,
  now: ReturnType<typeof skills>,
  between: Image,
  next: ReturnType<typeof skills>,
  ...more: readonly DisplayNode[]
) =>
  board(
    142,
    words,
    now.at({ centerX: -CONTENT_WIDTH / 4 - 14, centerY: 0 }),
    between.at({ centerX: 0, centerY: 0 }),
    next.at({ centerX: CONTENT_WIDTH / 4 + 14, centerY: 0 }),
    ...more,
  );

/** The hero as he stands there now, and larger as he will after his rise. */
class ClassScene extends Layout {
  readonly text_lv = title({ size: 52, color: 'goldLight', fit: 328 });
  readonly text_introduce = note({ size: 26, width: 324, color: 'paper', leading: 4 });
  readonly Text_levelLimited = label({ size: 27, color: 'goldLight' });
  private readonly now = new SkinFigure('stands', FACING_RIGHT);
  private readonly next = new SkinFigure('battle', FACING_RIGHT * LARGER);
  private readonly gain = gainText();
  private readonly way = arrow();

  constructor() {
    super(SCENE);
    const words = column(
      { width: 360, height: 198, padding: [4, 18], gap: 0, align: 'start' },
      ground('plate'),
      this.text_lv,
      scrollPane(this.text_introduce, { width: 328, height: 76, scroll: 'hidden' }),
      this.Text_levelLimited,
    );
    const view = area(
      SCENE,
      new Image('image/heroes/garden.jpg').at({ width: SCENE.width, height: GARDEN, top: -206 }),
    );
    this.compose(
      view.at({ left: 0, top: 0, clip: true }),
      this.now.place(438, 204),
      this.next.place(782, 212),
      this.way.at({ width: 110, height: 68, left: 540, top: 112 }),
      this.gain.at({ centerX: 130, top: 36 }),
      ground('frameSlim').at({ mouseEnabled: false }),
      row({ height: 36, padding: [0, 18] }, ground('plate'), growthWords('goldLight')).at({ centerX: 130, bottom: 4 }),
      words.at({ left: 16, top: 12 }),
    );
  }

  show(figure: string, gain: string): void {
    this.now.wear(figure);
    this.next.wear(figure);
    this.gain.text = gain;
    this.next.visible = this.way.visible = gain !== '';
  }
}

/** The page for the next star of the same class. */
class LevelUpPage extends Layout {
  readonly scene = new ClassScene();
  readonly text_lv = this.scene.text_lv;
  readonly text_introduce = this.scene.text_introduce;
  readonly Text_levelLimited = this.scene.Text_levelLimited;
  readonly list_advance = growths();
  readonly text_2 = heading('升星技能成长');
  readonly List_skill = skills();
  readonly skill_arrow = arrow();
  readonly List_skill_1 = skills();
  /** Shown in place of the skills when neither side has any. */
  readonly Text_sameSkills = note('这一次被动技不变', { size: 30 });
  readonly List_Upmaterial_bottom = costs();
  readonly Text_already = title('已升至最高级', { size: 52, color: 'seal' });
  readonly Button_up = primaryButton('升 星', { width: 254, height: 96 });
  readonly Button_Reset = button('重 置', { width: 192, height: 96 });

  constructor() {
    super(PAGE);
    this.compose(
      column(
        { gap: 8, width: PAGE.width, align: 'start' },
        this.scene,
        this.list_advance,
        skillBoard(
          this.text_2,
          this.List_skill,
          this.skill_arrow,
          this.List_skill_1,
          this.Text_sameSkills.at({ right: 96, centerY: 0 }),
        ),
        area(
          { width: PAGE.width, height: 112 },
          this.List_Upmaterial_bottom.at({ left: 0, centerY: 0 }),
          this.Text_already.at({ left: 30, centerY: 0 }),
          label('升星条件', { size: 24, color: 'seal' }).at({ left: 118, top: 2 }),
          row(this.Button_Reset, this.Button_up).at({ right: 0, centerY: 0 }),
        ),
      ).at({ left: 0, top: 0 }),
    );
  }
}

/** The page that lists the classes to choose from, where a hero can change his class. */
class TransferPage extends Layout {
  readonly text_currentClass = className();
  readonly text_grade_kind = label('下阶职业', { size: 30 });
  readonly List_classbtn = list(ClassCell, { columns: 3, rows: 2, gap: 10, scroll: 'hidden' });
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

/** The page that compares the present class with another one. */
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
        { gap: 30, width: PAGE.width },
        row({ gap: 30, height: 64 }, this.Text_title_tips, arrow(), this.Text_title_tips1),
        this.text_introduce_tips,
        column({ gap: 6 }, growthWords('seal'), this.list_power),
        skillBoard(heading('升星技能成长'), this.List_skill_tips, arrow(), this.List_skill_tips_1),
        this.Button_zhuanzhiclose_tips,
      ).at({ left: 0, top: 0 }),
    );
  }
}

const weapon = () => new Image().at({ width: 112, height: 112 });
const weaponName = () => title({ size: 38, color: 'goldLight', outline: 6, fit: 400 });

/** The page with the conditions of another class: both classes with their weapons, the level, and the price. */
class EvolvePage extends Layout {
  private readonly weapons = [weapon(), weapon()] as const;
  private readonly names = [weaponName(), weaponName()] as const;
  readonly Text_title = title('转职条件', { size: 42, outline: 5 });
  readonly Text_LevelLimited = label({ size: 40 });
  readonly List_Upmaterials = costs();
  readonly Button_zhuanzhi_1 = primaryButton('转 职', { width: 280, height: 84 });
  readonly Button_zhuanzhiclose_1 = button('返 回', { width: 220, height: 84 });

  constructor() {
    super(PAGE);
    const [now, next] = this.weapons;
    const [nowName, nextName] = this.names;
    this.compose(
      column(
        { gap: 14, width: PAGE.width },
        area(
          PODIUM,
          podium(medal(now), arrow(), medal(next, true), this.Text_title),
          nowName.at({ centerX: MEDALS_AT.now - PODIUM.width / 2, bottom: 12 }),
          nextName.at({ centerX: MEDALS_AT.next - PODIUM.width / 2, bottom: 12 }),
        ),
        board(124, heading('等级需求'), this.Text_LevelLimited.at({ centerX: 0, centerY: 0 })),
        board(130, heading('物品需求'), this.List_Upmaterials.at({ centerX: 0, centerY: 0 })),
        row({ width: PAGE.width, justify: 'between' }, this.Button_zhuanzhiclose_1, this.Button_zhuanzhi_1),
      ).at({ left: 0, top: 0 }),
    );
  }

  /** Shows the present class and the next one, each with its finest weapon. */
  show(...classes: readonly (readonly [name: string, weapon: string])[]): void {
    for (const [index, [name, picture]] of classes.entries()) {
      this.names[index]!.text = name;
      this.weapons[index]!.skin = picture;
    }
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

  /** Shows one page, and hides the others. */
  turnTo(page: Layout): void {
    for (const other of this.children) other.visible = other === page;
  }
}
