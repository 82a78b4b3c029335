/** Layout of the description of one thing: its picture, its most important values, and up to four texts. */
import { REG } from '../../engine/base/registry';
import {
  area,
  button,
  closeButton,
  dimmed,
  ground,
  Layout,
  label,
  primaryButton,
  row,
  theme,
} from '../../engine/index';
import { Passage } from './Passage';
import { ThingStage } from './ThingStage';
import { thingSheet } from './thingSheet';

/** Heights of the texts before they scroll. */
const ROOM = [232, 140, 130];

const VALUE = 322;

const valuePlate = () => {
  const name = label({ size: 34, color: 'inkSoft' });
  const number = label({ size: 50, color: 'jade' });
  const plate = area({ width: VALUE, height: 84 }, ground('row'), name.at({ left: 26, centerY: 0 }));
  plate.addChild(number.at({ right: 26, centerY: 0 }));
  return { plate, name, number };
};

export class UI_Equip_01UI extends Layout {
  readonly image_award_bg_1 = new ThingStage();
  private readonly first = valuePlate();
  private readonly second = valuePlate();
  readonly Text_attr = this.first.name;
  readonly Text_attr_number = this.first.number;
  readonly Text_attr_1 = this.second.name;
  readonly Text_attr_number_1 = this.second.number;
  readonly Buttton_info = button('详', { width: 86, height: 84 });
  readonly values = row({ gap: 12 }, this.first.plate, this.second.plate, this.Buttton_info);
  readonly upper = new Passage('Text_name_2', 'Text_character', ROOM[0]);
  readonly middle = new Passage('Text_name_4', 'Text_character_3', ROOM[1]);
  readonly lower = new Passage('Text_name_3', 'Text_character_2', ROOM[2]);
  readonly sections = [this.upper, this.middle, this.lower];
  readonly Button_Buy = primaryButton('购 买', { width: 228, height: 88 });
  private readonly buying = row({ width: 760, justify: 'end' }, this.Button_Buy);
  readonly Button_close = closeButton();

  constructor() {
    super();
    const sheet = thingSheet(this.image_award_bg_1, [this.values, ...this.sections, this.buying], [this.Button_close]);
    this.compose(dimmed(0.7), this.image_award_bg_1.borereffect.at({ centerX: 0, centerY: -200 }), sheet);
  }

  showValues(values: readonly (readonly [name: string, value: number])[]): void {
    [this.first, this.second].forEach(({ plate, name, number }, index) => {
      const value = values[index];
      plate.visible = name.visible = number.visible = !!value;
      name.text = value?.[0] ?? '';
      number.text = value ? `+${value[1]}` : '';
    });
    // A single value takes the room of both.
    this.first.plate.width = values.length > 1 ? VALUE : 2 * VALUE + 12;
    this.values.visible = values.length > 0 || this.Buttton_info.visible;
  }
}

/** Colours the names of effects, which stand in brackets, so that the player sees them first. */
export const withNames = (text: string) => text.replace(/【[^】]*】/g, `<font color="${theme.color.seal}">$&</font>`);

REG('ui.UI_Equip_01UI', UI_Equip_01UI);
