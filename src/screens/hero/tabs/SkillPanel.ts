/** What a hero can do: the skills that he uses, and those that always work. */
import { area, column, Image, Layout, label, list } from '../../../engine/index';
import { checkBox } from '../../../engine/theme/buttons';
import { PAGE } from '../page/UI_Hero_infoUI';

const ICON = 104;

export class SkillCell extends Layout {
  readonly image_skill_1 = new Image('image/UI_Public_PList.Dir/icon_skill.png').at({ width: ICON, height: ICON });
  readonly image_skill = new Image().at({ width: ICON, height: ICON });
  readonly image_skill_type = new Image().at({ width: 34, height: 34, left: -6, top: -6 });
  readonly CheckBox_selected = checkBox().at({ right: -18, top: -14, scaleX: 0.85, scaleY: 0.85 });
  readonly Text_name = label({ size: 26, width: 168, align: 'center' });

  constructor() {
    super({ width: 168, height: 148 });
    this.compose(
      area({ width: ICON, height: ICON }, this.image_skill, this.image_skill_type, this.CheckBox_selected).at({
        centerX: 0,
        top: 8,
      }),
      this.Text_name.at({ left: 0, top: ICON + 12 }),
    );
  }
}

const skills = () => list(SkillCell, { columns: 5, rows: 2, gap: 14, rowGap: 6, scroll: 'hidden' });

export class SkillPanel extends Layout {
  readonly list_skill = skills();
  readonly list_skill_1 = skills();

  constructor() {
    super(PAGE);
    this.compose(
      column(
        { gap: 12, width: PAGE.width, align: 'start' },
        label('主动技', { size: 34, color: 'seal' }),
        this.list_skill,
        label('被动技', { size: 34, color: 'seal' }),
        this.list_skill_1,
      ).at({ left: 0, top: 0 }),
    );
  }
}
