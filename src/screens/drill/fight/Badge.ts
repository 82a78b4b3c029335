/** A face in the colour of its side: round for generals, square for soldiers. */
import { DisplayNode, Image, theme } from '../../../engine/index';

const RIM = 11;
const { ink, gold } = theme.color;

export class Badge extends DisplayNode {
  private readonly face = new Image();

  constructor(size: number, isRound: boolean, side: string) {
    super();
    this.setSize(size, size);
    const radius = isRound ? size / 2 : size * 0.15;
    const layer = (list: DisplayNode['graphics'], inset: number, color: string) =>
      list.drawRoundRect(inset, inset, size - 2 * inset, size - 2 * inset, Math.max(radius - inset, 4), color);
    const rims = [
      [0, ink],
      [2, gold],
      [5, side],
      [RIM - 2, ink],
    ] as const;
    for (const [inset, color] of rims) layer(this.graphics, inset, color);
    const opening = new DisplayNode();
    layer(opening.graphics, RIM, ink);
    const window = new DisplayNode();
    window.addChildren(this.face.at({ x: RIM, y: RIM, width: size - 2 * RIM, height: size - 2 * RIM }), opening);
    window.mask = opening;
    this.addChild(window);
  }

  show(address: string): void {
    this.face.skin = address;
  }
}
