/** The three popups over the magic weapons: a skill, its breakthrough, and goods for energy. */
import { answers, QUESTION } from '../../app/popups/layouts/shared';
import { definePackage } from '../../engine/component/packages';
import {
  area,
  button,
  Component,
  ComponentButton,
  closeButton,
  column,
  type DisplayNode,
  frame,
  ground,
  Image,
  label,
  list,
  note,
  primaryButton,
  rich,
  row,
  scrollPane,
  shownOn,
  title,
} from '../../engine/index';
import { GRAIL_SCENE } from '../../plans/grail';
import { CountField } from '../../things/CountField';
import { NeedCell } from '../../things/NeedCell';
import { ThingCell } from '../../things/ThingCell';
import { board } from '../drill/frame/parts';
import { EffectLine } from './EffectLine';
import { LevelBar } from './LevelBar';
import { GRAIL_PACKAGE } from './MagicWeaponUI';

const ANSWER = { width: 240 };
const LINES = [0, 1, 2, 3, 4, 5];
const SHEET = { width: 1248, height: 800 };
const SIDE = 392;
const BOX = { width: 364, height: 392 };

/** What opens the skill, and what it does besides: two lines are seen at once. */
const HEAD = { height: 160, text: 316, seen: 88 };
const head = (name: DisplayNode, text: DisplayNode) =>
  area(
    { width: BOX.width, height: HEAD.height },
    ground('row'),
    name.at({ left: 28, top: 14 }),
    text.at({ left: 28, top: 62 }),
  );

/** What a level gives, or what its stage is about. */
function effects(words: ReturnType<typeof label>, lines: readonly EffectLine[], ...about: ReturnType<typeof note>[]) {
  return area(
    BOX,
    ground('row'),
    column({ gap: 0, align: 'start' }, words, area({ width: 308, height: 6 }), ...lines).at({ left: 28, top: 16 }),
    ...about.map((text) => text.at({ left: 28, top: 78 })),
  );
}

export class MagicWeaponInfoUI extends Component {
  readonly closeBtn = closeButton();
  readonly skillItem = new Image();
  readonly skillName = title({ size: 88 });
  readonly skillLevel = label({ size: 36, color: 'goldLight' });
  readonly skillLevelPg = new LevelBar();

  readonly unlockTitle = label({ size: 34, color: 'seal' });
  readonly unlockCondition = note({ size: 28, color: 'ink', width: HEAD.text, height: HEAD.seen, leading: 6 });
  readonly specialSkillTitle = label({ size: 34, color: 'seal' });
  readonly specialSkillName = rich('', { size: 28, color: 'ink', width: HEAD.text, leading: 6 });

  readonly nowLevelTitle = label({ size: 34, color: 'seal' });
  readonly nowLevelAttr = LINES.map((place) => new EffectLine(308, `nowLevelAttr${place}`, 30));
  readonly nowExplan = note({ size: 30, color: 'ink', width: 308, leading: 10 });
  readonly nextLevelTitle = label({ size: 34, color: 'seal' });
  readonly nextLevelAttr = LINES.map((place) => new EffectLine(308, `nextLevelAttr${place}`, 30));
  readonly breakExplan = note({ size: 30, color: 'ink', width: 308, leading: 10 });
  /** Why there is nothing next. */
  readonly hint = note({ size: 30, width: 308, leading: 10 });
  readonly isZeroLevel = this.controller('isZeroLevel', 2, shownOn(1, this.nowExplan));
  readonly isBreak = this.controller('isBreak', 2, shownOn(1, this.breakExplan));

  readonly itemLoader = new Image();
  readonly itemCount = rich('', { size: 40 });
  readonly upSKillBtn = primaryButton('', { width: 364, height: 96 });

  constructor() {
    super({ width: SHEET.width + 40, height: SHEET.height + 40 });
    const special = scrollPane(this.specialSkillName, { width: HEAD.text, height: HEAD.seen, scroll: 'hidden' });
    const heads = row({ gap: 36 }, head(this.unlockTitle, this.unlockCondition), head(this.specialSkillTitle, special));
    const boxes = row(
      { gap: 36 },
      effects(this.nowLevelTitle, this.nowLevelAttr, this.nowExplan),
      effects(this.nextLevelTitle, this.nextLevelAttr, this.breakExplan, this.hint),
    );
    const price = row(
      { gap: 20, width: BOX.width, justify: 'start' },
      this.itemLoader.at({ width: 84, height: 84 }),
      this.itemCount,
    );
    this.compose(
      board(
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
      column({ gap: 24, align: 'start' }, heads, boxes, row({ gap: 36 }, price, this.upSKillBtn)).at({
        left: 440,
        top: 76,
      }),
      this.closeBtn.at({ right: 0, top: 4 }),
    );
  }
}

export class MagicWeaponUpgradeSkillUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly skillLevelMax = rich('', { size: 34 });
  readonly breakAttr = LINES.map((place) => new EffectLine(330, `breakAttr${place}`, 30));
  readonly list = list(NeedCell, { columns: 2, gap: 16 });
  readonly cancelBtn = button('', ANSWER);
  readonly confirmBtn = primaryButton('', ANSWER);

  constructor() {
    super();
    const [left, right] = [this.breakAttr.slice(0, 3), this.breakAttr.slice(3)];
    this.compose(
      frame(
        this.heading,
        { ...QUESTION, gap: 24 },
        this.skillLevelMax,
        row({ gap: 60, align: 'start' }, column({ gap: 0 }, ...left), column({ gap: 0 }, ...right)),
        this.list,
        answers(this.confirmBtn, this.cancelBtn),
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

/** The weapon on its disc, as far as the side of the sheet shows it. */
const DISC = { zoom: 0.46, y: 232 };

export class MagicWeaponUseItemUI extends Component {
  readonly weapon = new Image();
  readonly weaponName = title({ size: 76 });
  readonly heading = title({ color: 'seal' }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly nowLevel = rich('', { size: 32 });
  readonly itemCount = rich('', { size: 32 });
  readonly nextItemCount = rich('', { size: 32 });
  readonly list = list(EnergyItem, { columns: 2, gap: 60 });
  readonly addItem = rich('', { size: 32 });
  readonly count = new CountField('input', 0);
  readonly cancelBtn = button('', ANSWER);
  readonly confirmBtn = primaryButton('', ANSWER);

  constructor() {
    super({ width: SHEET.width + 40, height: SHEET.height + 40 });
    const { zoom, y } = DISC;
    this.compose(
      board(
        SHEET,
        new Image('image/grail/side.png'),
        area(
          { width: SIDE, height: SHEET.height },
          this.weapon.at({
            left: SIDE / 2 - GRAIL_SCENE.x * zoom,
            top: y - GRAIL_SCENE.y * zoom,
            width: GRAIL_SCENE.width * zoom,
            height: GRAIL_SCENE.height * zoom,
          }),
          this.weaponName.at({ centerX: 0, top: 500 }),
        ).at({ clip: true }),
      ).at({ left: 0, top: 40 }),
      column(
        { gap: 30, width: SHEET.width - SIDE },
        this.heading,
        column({ gap: 12, align: 'start' }, this.nowLevel, this.itemCount, this.nextItemCount),
        this.list,
        this.addItem,
        this.count,
        answers(this.confirmBtn, this.cancelBtn),
      ).at({ left: SIDE, top: 64 }),
      this.closeBtn.at({ right: 0, top: 4 }),
    );
  }
}

definePackage(GRAIL_PACKAGE, {
  MagicWeaponInfoView: MagicWeaponInfoUI,
  MagicWeaponUpgradeSkillView: MagicWeaponUpgradeSkillUI,
  MagicWeaponUseItemView: MagicWeaponUseItemUI,
});
