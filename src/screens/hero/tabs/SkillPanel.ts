/** Layout of a hero's skills: active ones above, passive ones below. */

import { checkBox } from '../../../engine/controls/buttons';
import { area, column, Image, Layout, type List, label, lacquerBand, list, title } from '../../../engine/index';
import { PAGE } from '../page/UI_Hero_infoUI';

const ICON = 112;
const HEADING = 84;
const GROUND = { width: PAGE.width - HEADING, height: 338 };
const COLUMNS = 5;
const LARGEST = 1.76;

export class SkillCell extends Layout {
  readonly image_skill = new Image().at({ width: ICON, height: ICON });
  readonly image_skill_type = new Image().at({ width: 36, height: 36, left: -8, top: -8 });
  readonly CheckBox_selected = checkBox().at({ right: -16, top: -12, scaleX: 0.85, scaleY: 0.85 });
  readonly Text_name = label({ size: 27, color: 'paper', outline: 4, fit: 154 });

  constructor() {
    super({ width: 156, height: 158 });
    this.compose(
      area({ width: ICON, height: ICON }, this.image_skill, this.image_skill_type, this.CheckBox_selected).at({
        centerX: 0,
        top: 10,
      }),
      this.Text_name.at({ centerX: 0, top: ICON + 14 }),
    );
  }
}

/** Skills before a picture, with their heading. A few skills are shown larger. */
class SkillGround extends Layout {
  readonly list = list(SkillCell, { columns: COLUMNS, rows: 2, gap: 0, scroll: 'hidden', fit: true });
  private readonly shown = area(GROUND, this.list.at({ centerX: 0, centerY: 0 }));

  constructor(heading: string, ground: string, name: string) {
    super({ width: PAGE.width, height: GROUND.height });
    this.list.name = name;
    const { width, height } = GROUND;
    this.compose(
      lacquerBand(HEADING, height, title(heading, { size: 50, width: 54, leading: 4 }).at({ centerX: 0, centerY: 0 })),
      new Image(`image/heroes/${ground}.jpg`).at({ left: HEADING, top: 0, ...GROUND }),
      this.shown.at({ anchorX: 0.5, anchorY: 0.5, x: HEADING + width / 2, y: height / 2 }),
    );
  }

  /** Sets the size for this number of skills. Call it when they are listed. */
  fitTo(count: number): void {
    this.shown.scale(Math.min(LARGEST, Math.max(1, COLUMNS / Math.max(1, count))));
  }
}

export class SkillPanel extends Layout {
  readonly active = new SkillGround('主动技', 'active', 'list_skill');
  readonly passive = new SkillGround('被动技', 'passive', 'list_skill_1');
  readonly list_skill: List<SkillCell> = this.active.list;
  readonly list_skill_1: List<SkillCell> = this.passive.list;

  constructor() {
    super(PAGE);
    this.name = 'Panel_skill';
    this.compose(column({ gap: 14 }, this.active, this.passive).at({ left: 0, top: 0 }));
  }
}
