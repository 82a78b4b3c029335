/** The first two attributes of a piece of equipment, side by side, each with an arrow. */
import { Component, Image, label, note } from '../../../engine/index';
import { Flow } from '../../../engine/layout/flow';
import type { EquipRow } from '../../../state/rows';
import { Common } from '../../util/Common';

/** The value is positioned beside this picture, whose width must be known. So packages that use it load it first. */
export const UP_ARROW = 'res/UI/loadimg/common/uparrows.png';

class Attribute extends Component {
  readonly words = note();
  readonly value = label({ color: 'jade' });
  readonly up = new Image(UP_ARROW);

  constructor(number: number) {
    super({ width: 240, height: 40 });
    this.words.name = `attributeName${number}`;
    this.value.name = `attributeAdd${number}`;
    this.up.name = `attributeUp${number}`;
    this.compose(this.words.at({ left: 0, centerY: 0 }), this.up.at({ centerY: 0 }), this.value.at({ centerY: 0 }));
  }

  show(name: string, value: number): void {
    this.words.text = name;
    this.value.text = String(value);
    this.up.x = this.words.x + this.words.width + 15;
    this.value.x = this.up.x + this.up.width + 5;
  }
}

export class AttributePair extends Flow {
  private readonly lines = [new Attribute(1), new Attribute(2)];

  constructor() {
    super('row', { gap: 0 }, []);
    this.addChildren(...this.lines);
  }

  show(piece: Partial<EquipRow>): void {
    const values = Common.getAttributeData(piece);
    this.lines.forEach((line, index) => {
      const value = values[index];
      line.visible = !!value;
      if (value) line.show(value.name, value.value);
    });
  }
}
