/** The sheet that describes one thing: its stage, the values that count most, and as much as there is to say. */
import {
  area,
  button,
  closeButton,
  column,
  dimmed,
  divider,
  ground,
  Layout,
  label,
  paper,
  primaryButton,
  rich,
  row,
  scrollPane,
  theme,
  title,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { ThingStage } from './ThingStage';

const SHEET = { width: 848, height: 960 };
const WORDS = 632;
/** Room of the texts, by their place. */
const ROOM = [232, 140, 130];

const valuePlate = () => {
  const name = label({ size: 34, color: 'inkSoft' });
  const number = label({ size: 50, color: 'jade' });
  const plate = area({ width: 322, height: 84 }, ground('row'), name.at({ left: 26, centerY: 0 }));
  plate.addChild(number.at({ right: 26, centerY: 0 }));
  return { plate, name, number };
};

/** A heading with its text beside it, which scrolls when it is longer than its room. */
class Passage extends Layout {
  private readonly heading = title({ size: 50, color: 'seal' });
  private readonly words = rich('', { size: 30, width: WORDS, leading: 8 });
  private readonly pane = scrollPane(this.words, { width: WORDS, height: 0, scroll: 'hidden' });
  private readonly line = divider();

  constructor(
    heading: string,
    words: string,
    private readonly room: number,
  ) {
    super({ width: 760, height: 60 });
    this.heading.name = heading;
    this.words.name = words;
    this.compose(
      this.line.at({ left: 0, right: 0, top: 0 }),
      this.heading.at({ left: 0, top: 14 }),
      this.pane.at({ left: 128, top: 20 }),
    );
  }

  write(heading: string, text: string, isFirst: boolean): void {
    this.heading.text = heading;
    this.words.text = text;
    this.line.visible = !isFirst;
    this.pane.height = Math.min(this.words.height, this.room);
    this.height = Math.max(56, this.pane.height) + 32;
  }
}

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
  readonly upper = new Passage('Text_name_2', 'Text_character', ROOM[0]!);
  readonly middle = new Passage('Text_name_4', 'Text_character_3', ROOM[1]!);
  readonly lower = new Passage('Text_name_3', 'Text_character_2', ROOM[2]!);
  readonly sections = [this.upper, this.middle, this.lower];
  readonly Button_Buy = primaryButton('购 买', { width: 228, height: 88 });
  readonly Button_close = closeButton(80);

  constructor() {
    super();
    const sheet = paper(
      { ...SHEET, padding: [24, 24, 30, 24], gap: 0, align: 'center' },
      this.image_award_bg_1,
      column({ gap: 10, padding: [20, 0], width: 760, align: 'start' }, this.values, ...this.sections),
      this.Button_Buy.at({ right: 44, bottom: 34 }),
      this.Button_close,
    );
    this.compose(dimmed(0.7), this.image_award_bg_1.borereffect.at({ centerX: 0, centerY: -200 }), sheet);
  }

  showValues(values: readonly (readonly [name: string, value: number])[]): void {
    [this.first, this.second].forEach(({ plate, name, number }, place) => {
      const value = values[place];
      plate.visible = name.visible = number.visible = !!value;
      name.text = value?.[0] ?? '';
      number.text = value ? `+${value[1]}` : '';
    });
    this.values.visible = values.length > 0 || this.Buttton_info.visible;
  }
}

/** Names of effects stand in brackets, and are read first. */
export const withNames = (text: string) => text.replace(/【[^】]*】/g, `<font color="${theme.color.seal}">$&</font>`);

REG('ui.UI_Equip_01UI', UI_Equip_01UI);
