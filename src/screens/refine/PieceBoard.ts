/** The left side of the workshop: the piece in the smithy, its name and kind, and its first two values. */
import { Common } from '../../app/util/Common';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import { Component, caption, ground, label, lacquerBand, row, title } from '../../engine/index';
import type { EquipStats } from '../../state/rows';
import { BagDataManage } from '../bag/BagDataManage';
import { GainText } from './GainText';
import { Smithy } from './Smithy';
import type { ValueLine } from './strengthenGains';

const SIZE = { width: 632, height: 830 };
const VALUE = { width: 292, height: 76 };

export class PieceBoard extends Component {
  readonly itemCommpent = new Smithy();
  readonly equipName = title({ size: 58, fit: 590 });
  readonly euipgrade = label({ size: 28, color: 'paperLine' });
  readonly equipType = caption({ size: 28, color: 'paperLine' });
  private readonly values = [1, 2].map(
    (place) =>
      new GainText({
        width: VALUE.width - 16,
        size: 30,
        colors: ['paper', 'jadeLight'],
        names: [`attribute${place}`, `attributeUp${place}`, `attributeValue${place}`],
        centred: true,
      }),
  );
  private readonly plates = this.values.map((value) =>
    new Component(VALUE).addChildren(ground('plate'), value.at({ centerX: 0, centerY: 0 })),
  );

  constructor() {
    super(SIZE);
    this.compose(
      lacquerBand(SIZE.width, SIZE.height),
      this.itemCommpent.at({ left: 8, top: 10 }),
      this.equipName.at({ centerX: 0, top: 586 }),
      row({ gap: 12 }, this.euipgrade, this.equipType).at({ centerX: 0, top: 660 }),
      row({ gap: 16 }, ...this.plates).at({ centerX: 0, top: 722 }),
    );
  }

  show(piece: EquipStats): void {
    this.itemCommpent.show(piece);
    this.equipName.text = piece.name;
    this.equipType.text = UtilsFunction.getEquipType(piece);
    this.euipgrade.text = BagDataManage.getInstance().getBasiclevelAndQualityCfg(piece.basiclevel, piece.quality);
  }

  /** Shows the first two values without a gain. */
  showPlainValues(piece: EquipStats): void {
    this.showValues(
      Common.getAttributeData(piece).map(({ name, value }) => ({ text: `${name}:${value}`, gain: null })),
    );
  }
  showValues(values: readonly ValueLine[]): void {
    this.values.forEach((line, index) => {
      line.show(values[index]?.text, values[index]?.gain ?? null);
      this.plates[index]!.visible = !!values[index];
    });
  }
}
