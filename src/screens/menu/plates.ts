/** Parts for the lists of these pages: plates of lacquer to choose from, and sheets of paper behind their rows. */
import { Button, Image, theme } from '../../engine/index';
import type { Text } from '../../engine/text/Text';
import { PLATE } from '../../plans/page';

/** Left edge of the words beside a sign. */
const BESIDE = 74;

/** A plate for one of several choices. The page sets which plate is `selected`. */
export class Plate extends Button {
  constructor(
    text = '',
    private readonly hasSign = false,
  ) {
    super('image/menu/plate.png', 2);
    const { goldLight, seal } = theme.color;
    const [fontSize, margin] = hasSign ? [32, 44] : [38, 20];
    this.labelLook = { colors: [goldLight, goldLight, seal], font: theme.font.strong, fontSize, lift: 3, margin };
    this.label = text;
    this.setSize(PLATE.width, PLATE.height);
  }

  protected override placeLabel(label: Text, down: number): void {
    if (this.hasSign) label.at({ left: BESIDE, centerY: down });
    else super.placeLabel(label, down);
  }
}

/** Sheet behind a row. Its second state marks the player's own row. */
export function rowSheet(): Image {
  const sheet = new Image('image/menu/slip.png').at({ left: 0, right: 0, top: 0, bottom: 0 });
  sheet.sizeGrid = [16, 16, 16, 16];
  sheet.states = 2;
  return sheet;
}
