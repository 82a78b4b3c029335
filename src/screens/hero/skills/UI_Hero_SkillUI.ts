/** Layout of the popup that describes one skill. */
import { REG } from '../../../engine/base/registry';
import {
  area,
  closeButton,
  column,
  type DisplayNode,
  dimmed,
  Image,
  Layout,
  label,
  note,
  row,
  scrollPane,
  slip,
  title,
} from '../../../engine/index';

/** Size of the picture behind the skill: the ground on which it is learned. */
const GROUND = { width: 816, height: 338 };
const SEEN = 260;
const WIDTH = 740;
/**
 * Largest height of a skill's text, which scrolls if it is longer. Below the text of an active skill stand its facts.
 */
export const LONGEST = { active: 146, passive: 260 };
const AREA = 96;

const fact = (name: string, ...values: DisplayNode[]) =>
  row({ width: WIDTH, gap: 16, align: 'start' }, label(name, { size: 30, width: 150 }), ...values);
const value = () => label({ size: 30, color: 'seal', width: WIDTH - 170 });
const picture = () => new Image().at({ width: AREA, height: AREA });

export class UI_Hero_SkillUI extends Layout {
  readonly image_skill_bg = new Image().at({ ...GROUND, left: 0, top: SEEN - GROUND.height });
  readonly image_skill_bg_1 = new Image().at({ width: 160, height: 160 });
  readonly Text_name = title({ size: 88, color: 'paper', outline: 6, fit: 500 });
  readonly Text_Active = note({ size: 30, width: WIDTH, leading: 12 });
  readonly Panel_active = scrollPane(this.Text_Active, { width: WIDTH, height: LONGEST.active });
  readonly Text_effect_1 = value();
  readonly Text_power_1 = value();
  readonly Text_target_1 = value();
  readonly Text_leavel_1 = value();
  readonly hitArea1 = picture();
  readonly effectArea = picture();
  readonly areas = row({ gap: 40 }, this.hitArea1, label('效果范围:', { size: 30 }), this.effectArea);
  readonly effect = fact('属性:', this.Text_effect_1);
  readonly target = fact('攻击范围:', this.Text_target_1, this.areas);
  readonly Image_info = column(
    { gap: 18, align: 'start' },
    this.Panel_active,
    this.effect,
    fact('法力:', this.Text_power_1),
    this.target,
    fact('使用等级:', this.Text_leavel_1),
  );
  readonly Text_Passive = note({ size: 32, width: WIDTH, leading: 14 });
  readonly Panel_passive = scrollPane(this.Text_Passive, { width: WIDTH, height: LONGEST.passive, scroll: 'hidden' });
  readonly Button_close = closeButton();

  constructor() {
    super();
    this.compose(
      dimmed(0.7),
      slip(
        { gap: 26, padding: [24, 24, 40, 24] },
        area(
          { width: GROUND.width, height: SEEN },
          area({ width: GROUND.width, height: SEEN }, this.image_skill_bg).at({ left: 0, top: 0, clip: true }),
          row({ gap: 34 }, this.image_skill_bg_1, this.Text_name).at({ left: 50, centerY: 0 }),
        ),
        this.Image_info,
        this.Panel_passive,
        this.Button_close,
      ),
    );
  }
}

REG('ui.UI_Hero_SkillUI', UI_Hero_SkillUI);
