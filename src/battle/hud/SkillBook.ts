/**
 * Skills in a book of bamboo strips. One or two skills are each shown in action, more appear as cards. A tap uses a
 * skill.
 */
import { loadSkillIcon } from '../../app/resources/addresses';
import { DisplayNode, fillList, Image, Layout, label, list, note, row, theme, title } from '../../engine/index';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { HitKind } from '../../state/effectCodes';
import type { SkillRow } from '../../state/rows';
import { MANA_ICON } from './PickerLayer';
import { SpellStage } from './SpellStage';

const BOOK = { width: 1458, height: 610 };
const LARGE = { width: 632, height: 522, icon: 104 };
const SMALL = { width: 464, height: 182, icon: 100 };
const COLUMNS = 3;
const ROWS = 3;
const GAP = 12;
/** Maximum number of skills that are shown in action. */
const ON_STAGE = 2;
const { ink, paper, paperLine } = theme.color;

export interface SkillEntry {
  skill: SkillRow;
  cost: string;
  /** Description of its targets and its strength. */
  effect: string;
  targets: readonly Game_Battler[];
  areFriends: boolean;
}

/** A sheet of paper on the bamboo strips. */
function sheet({ width, height }: { width: number; height: number }): DisplayNode {
  const picture = new DisplayNode().setSize(width, height).at({ left: 0, top: 0 });
  picture.graphics
    .drawRoundRect(0, 0, width, height, 12, ink)
    .drawRoundRect(3, 3, width - 6, height - 6, 9, paper)
    .drawRoundRect(8, 8, width - 16, height - 16, 6, null, paperLine, 2);
  return picture;
}

const price = (words: DisplayNode) => row({ gap: 6 }, new Image(MANA_ICON).at({ width: 36, height: 36 }), words);

class SkillStageCard extends Layout {
  constructor({ skill, cost, effect, ...met }: SkillEntry, hero: Game_Battler, onUse: () => void) {
    super(LARGE);
    const stage = new SpellStage();
    const textLeft = LARGE.icon + 44;
    const textWidth = LARGE.width - textLeft - 24;
    this.solid = this.handCursor = true;
    this.compose(
      sheet(LARGE),
      stage.at({ centerX: 0, top: 20 }),
      new Image(loadSkillIcon(skill.imgid)).at({ left: 26, top: 336, width: LARGE.icon, height: LARGE.icon }),
      label(effect, { size: 34, color: 'seal', fit: textWidth }).at({ left: textLeft, top: 336 }),
      note(skill.note, { size: 28, width: textWidth, leading: 8 }).at({ left: textLeft, top: 388 }),
      price(label(cost, { size: 36, color: theme.quality[2]!, fit: LARGE.icon - 36 })).at({ left: 32, top: 452 }),
    );
    stage.show({
      ...met,
      hero,
      name: skill.name,
      animationId: skill.animationId,
      isBlow: skill.hitType === HitKind.PHYSICAL,
    });
    this.onClick(null, onUse);
  }
}

class SkillCard extends Layout {
  private readonly Image_equip = new Image();
  private readonly Text_name_hero = title({ size: 46, color: 'ink', fit: 310 });
  private readonly Text_effect = label({ size: 26, color: 'seal', fit: 316 });
  private readonly Text_name_equip = note({ size: 25, width: 316, height: 64, leading: 3 });
  private readonly Text_value = label({ size: 30, color: theme.quality[2]! });

  constructor() {
    super(SMALL);
    this.handCursor = true;
    this.compose(
      sheet(SMALL),
      this.Image_equip.at({ left: 18, top: 18, width: SMALL.icon, height: SMALL.icon }),
      price(this.Text_value).at({ left: 20, top: 128 }),
      this.Text_name_hero.at({ left: 134, top: 12 }),
      this.Text_effect.at({ left: 134, top: 68 }),
      this.Text_name_equip.at({ left: 134, top: 104 }),
    );
  }

  show({ skill, cost, effect }: SkillEntry): void {
    this.Image_equip.skin = loadSkillIcon(skill.imgid);
    this.Text_name_hero.text = skill.name;
    this.Text_effect.text = effect;
    this.Text_name_equip.text = skill.note;
    this.Text_value.text = cost;
  }
}

export class SkillBook extends Layout {
  private readonly bamboo = new Image().at({ left: 0, top: 0, ...BOOK });
  private readonly List_1 = list(SkillCard, { columns: COLUMNS, rows: ROWS, gap: GAP, scroll: 'hidden' });
  private readonly stages = new DisplayNode().setSize(BOOK.width, BOOK.height);

  constructor() {
    super(BOOK);
    this.compose(this.bamboo, this.stages, this.List_1.at({ centerX: 0, centerY: 0 }));
  }

  show(skills: readonly SkillEntry[], hero: Game_Battler, onUse: (skill: SkillRow) => void): void {
    const isStaged = skills.length <= ON_STAGE;
    this.bamboo.skin = `image/things/${isStaged ? 'wideBook' : 'bareBook'}.jpg`;
    this.List_1.visible = !isStaged;
    fillList(this.List_1, isStaged ? [] : skills, (cell, entry) => cell.show(entry));
    this.List_1.clickHandler = (index) => onUse(skills[index]!.skill);
    this.stages.destroyChildren();
    if (!isStaged) return;
    const cards = skills.map((entry) => new SkillStageCard(entry, hero, () => onUse(entry.skill)));
    this.stages.addChild(row({ gap: 72 }, ...cards).at({ centerX: 0, centerY: 0 }));
  }
}
