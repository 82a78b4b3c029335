/** Layouts of the three popups of the magic weapons: a skill, its breakthrough, and items for energy. */
import { answerButtons, QUESTION } from '../../app/popups/layouts/shared';
import { definePackage } from '../../engine/component/packages';
import {
  area,
  button,
  Component,
  ComponentButton,
  closeButton,
  column,
  type DisplayNode,
  darkPanel,
  frame,
  type GlyphName,
  glyph,
  Image,
  iconPlate,
  label,
  list,
  note,
  primaryButton,
  progress,
  rich,
  row,
  scrollPane,
  shownOn,
  theme,
  title,
} from '../../engine/index';
import { GRAIL_SCENE } from '../../plans/grail';
import { CountField } from '../../things/CountField';
import { Fact } from '../../things/Fact';
import { NeedCell } from '../../things/NeedCell';
import { ThingCell } from '../../things/ThingCell';
import { framedPaper } from '../drill/frame/parts';
import { EffectLine } from './EffectLine';
import { LevelBar } from './LevelBar';
import { GRAIL_PACKAGE } from './MagicWeaponUI';

const ANSWER = { width: 240 };
const LINES = [0, 1, 2, 3, 4, 5];
const SHEET = { width: 1248, height: 800 };
const SIDE = 392;

/** Size of the view in which the weapon stands between the skill's present effects and the next ones. */
const VIEW = { width: 824, height: 604 };
/** Height of the weapon's middle in the view, and its size. */
const WEAPON = { y: 226, zoom: 0.43 };
const LINE = 204;
const MARGIN = 34;

/** Places a weapon's picture so that the middle of its disc lies at x, y. */
const placeDisc = (disc: Image, x: number, y: number, zoom: number) =>
  disc.at({
    left: x - GRAIL_SCENE.x * zoom,
    top: y - GRAIL_SCENE.y * zoom,
    width: GRAIL_SCENE.width * zoom,
    height: GRAIL_SCENE.height * zoom,
  });

/** A column with the effects of a level, or with the story of its stage. */
const gains = (words: DisplayNode, lines: readonly EffectLine[], ...about: DisplayNode[]) =>
  area(
    { width: LINE, height: VIEW.height },
    words.at({ centerX: 0, top: 24 }),
    column({ gap: 0 }, ...lines).at({ left: 0, top: 84 }),
    ...about.map((text) => text.at({ left: 0, top: 100 })),
  );
const storyText = () => note({ size: 30, color: 'paper', width: LINE, leading: 12, align: 'center' });

/** Sizes for a text beside an icon: the skill's condition, or its effect in fights. Two lines show at once. */
const ASIDE = { width: 370, height: 142, text: 262, seen: 78 };
const besideWeapon = (sign: GlyphName, name: DisplayNode, text: DisplayNode) => {
  const plaque = area(
    ASIDE,
    iconPlate(glyph(sign)).at({ left: 18, top: 22 }),
    name.at({ left: 94, top: 14 }),
    text.at({ left: 94, top: 58 }),
  );
  const { gold, goldLight } = theme.color;
  plaque.graphics.drawRoundRect(0, 0, ASIDE.width, ASIDE.height, 10, `${goldLight}14`, `${gold}88`, 2);
  return plaque;
};

export class MagicWeaponInfoUI extends Component {
  readonly closeBtn = closeButton();
  readonly skillItem = new Image();
  readonly skillName = title({ size: 88 });
  readonly skillLevel = label({ size: 36, color: 'goldLight' });
  readonly skillLevelPg = new LevelBar();
  readonly weapon = new Image();

  readonly unlockTitle = label({ size: 30, color: 'goldLight' });
  readonly unlockCondition = note({ size: 28, color: 'paperLine', width: ASIDE.text, height: ASIDE.seen, leading: 6 });
  readonly specialSkillTitle = label({ size: 30, color: 'goldLight' });
  readonly specialSkillName = rich('', { size: 28, color: 'paperLine', width: ASIDE.text, leading: 6 });

  readonly nowLevelTitle = title({ size: 46 });
  readonly nowLevelAttr = LINES.map((place) => new EffectLine(LINE, `nowLevelAttr${place}`, 30, 'paper'));
  readonly nowExplan = storyText();
  readonly nextLevelTitle = title({ size: 46 });
  readonly nextLevelAttr = LINES.map((place) => new EffectLine(LINE, `nextLevelAttr${place}`, 30, 'goldLight'));
  readonly breakExplan = storyText();
  readonly isZeroLevel = this.controller('isZeroLevel', 2, shownOn(1, this.nowExplan));
  readonly isBreak = this.controller('isBreak', 2, shownOn(1, this.breakExplan));

  readonly itemLoader = new Image();
  readonly itemCount = rich('', { size: 48 });
  readonly upSKillBtn = primaryButton('', { width: 364, height: 96 });

  constructor() {
    super({ width: SHEET.width + 40, height: SHEET.height + 40 });
    const special = scrollPane(this.specialSkillName, { width: ASIDE.text, height: ASIDE.seen, scroll: 'hidden' });
    const view = darkPanel(
      { ...VIEW, padding: 0 },
      placeDisc(this.weapon, VIEW.width / 2, WEAPON.y, WEAPON.zoom),
      gains(this.nowLevelTitle, this.nowLevelAttr, this.nowExplan).at({ left: MARGIN, top: 0 }),
      gains(this.nextLevelTitle, this.nextLevelAttr, this.breakExplan).at({ right: MARGIN, top: 0 }),
      row(
        { gap: 18 },
        besideWeapon('book', this.unlockTitle, this.unlockCondition),
        besideWeapon('yinYang', this.specialSkillTitle, special),
      ).at({ centerX: 0, bottom: 28 }),
    );
    const price = row({ gap: 20 }, this.itemLoader.at({ width: 96, height: 96 }), this.itemCount);
    this.compose(
      framedPaper(
        SHEET,
        new Image('image/grail/side.png'),
        column(
          { gap: 26, width: SIDE },
          this.skillItem.at({ width: 264, height: 264 }),
          this.skillName,
          this.skillLevel,
          this.skillLevelPg,
        ).at({ left: 0, top: 100 }),
      ).at({ left: 0, top: 40 }),
      column({ gap: 26, width: VIEW.width }, view, row({ gap: 80 }, price, this.upSKillBtn)).at({
        left: SIDE + 16,
        top: 60,
      }),
      this.closeBtn.at({ right: 0, top: 4 }),
    );
  }
}

/** Sizes of the view in which the weapon stands between the effects that the breakthrough adds. */
const ADDED = { width: 800, height: 264, line: 236, zoom: 0.26 };

export class MagicWeaponUpgradeSkillUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly weapon = new Image();
  readonly skillLevelMax = new Fact({ words: 'beside' });
  readonly breakAttr = LINES.map((place) => new EffectLine(ADDED.line, `breakAttr${place}`, 30, 'paper'));
  readonly list = list(NeedCell, { columns: 2, gap: 16 });
  readonly cancelBtn = button('', ANSWER);
  readonly confirmBtn = primaryButton('', ANSWER);

  constructor() {
    super();
    const { width, height, zoom } = ADDED;
    const [left, right] = [this.breakAttr.slice(0, 3), this.breakAttr.slice(3)];
    this.compose(
      frame(
        this.heading,
        { ...QUESTION, gap: 20, padding: [108, 24, 34, 24] },
        darkPanel(
          { width, height, padding: 0 },
          placeDisc(this.weapon, width / 2, height / 2, zoom),
          column({ gap: 0 }, ...left).at({ left: 26, centerY: 0 }),
          column({ gap: 0 }, ...right).at({ right: 26, centerY: 0 }),
        ),
        this.skillLevelMax,
        this.list,
        answerButtons(this.confirmBtn, this.cancelBtn),
        this.closeBtn,
      ),
    );
  }
}

/** An item that gives energy, with how many of it the player has. */
export class EnergyItem extends ComponentButton {
  readonly item = new ThingCell({ size: 132, color: 'ink', tap: false }).at({ name: 'item' });

  constructor() {
    super({ width: 200, height: 190 });
    this.compose(this.item.at({ centerX: 0, top: 6 }));
  }
}

/** Sizes of the panel with the stone and its energy. The gold end of its bar is the gain from the chosen items. */
const STORE = { width: 796, height: 218, bar: 610 };

export class MagicWeaponUseItemUI extends Component {
  readonly weapon = new Image();
  readonly weaponName = title({ size: 76 });
  readonly heading = title({ color: 'seal' }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly nowLevel = new Fact({ size: 56, isLight: true, align: 'center' });
  readonly stone = new Image();
  readonly itemCount = new Fact({ isLight: true });
  readonly nextItemCount = new Fact({ isLight: true, align: 'end' });
  private readonly filled = progress('gold', { width: STORE.bar, height: 44 });
  private readonly heldBar = progress('red', { width: STORE.bar, height: 44 });
  readonly list = list(EnergyItem, { columns: 2, gap: 60 });
  readonly addItem = new Fact({ isLight: true, words: 'beside', size: 38 });
  readonly count = new CountField('input', 0);
  readonly cancelBtn = button('', ANSWER);
  readonly confirmBtn = primaryButton('', ANSWER);

  constructor() {
    super({ width: SHEET.width + 40, height: SHEET.height + 40 });
    this.heldBar.background.visible = false;
    const { bar } = STORE;
    const store = darkPanel(
      { width: STORE.width, height: STORE.height, padding: 0 },
      this.stone.at({ left: 26, centerY: 0, width: 116, height: 116 }),
      area(
        { width: bar, height: STORE.height },
        this.itemCount.at({ left: 0, top: 16 }),
        this.nextItemCount.at({ right: 0, top: 16 }),
        this.filled.at({ left: 0, top: 104 }),
        this.heldBar.at({ left: 0, top: 104 }),
        this.addItem.at({ right: 0, top: 156 }),
      ).at({ right: 30, top: 0 }),
    );
    this.compose(
      framedPaper(
        SHEET,
        new Image('image/grail/side.png'),
        area(
          { width: SIDE, height: SHEET.height },
          placeDisc(this.weapon, SIDE / 2, 232, 0.46),
          this.weaponName.at({ centerX: 0, top: 470 }),
          this.nowLevel.at({ centerX: 0, top: 590 }),
        ).at({ clip: true }),
      ).at({ left: 0, top: 40 }),
      column(
        { gap: 24, width: SHEET.width - SIDE },
        this.heading,
        store,
        this.list,
        this.count,
        answerButtons(this.confirmBtn, this.cancelBtn),
      ).at({ left: SIDE, top: 64 }),
      this.closeBtn.at({ right: 0, top: 4 }),
    );
  }

  /** Fills the bar. Both values are shares of the energy for the next level. */
  fill(heldShare: number, added: number): void {
    this.heldBar.value = Math.min(heldShare, 1);
    this.filled.value = Math.min(heldShare + added, 1);
  }
}

definePackage(GRAIL_PACKAGE, {
  MagicWeaponInfoView: MagicWeaponInfoUI,
  MagicWeaponUpgradeSkillView: MagicWeaponUpgradeSkillUI,
  MagicWeaponUseItemView: MagicWeaponUseItemUI,
});
