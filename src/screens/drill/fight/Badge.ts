/** A face in the colour of its side: round for generals, square for soldiers. */
import { DisplayNode, loader, theme } from '../../../engine/index';

const RIM = 11;
const { ink, gold } = theme.color;

export class Badge extends DisplayNode {
  private readonly face = new DisplayNode().at({ x: RIM, y: RIM });
  private readonly roundness: number;
  private address = '';

  constructor(size: number, isRound: boolean, side: string) {
    super();
    this.setSize(size, size);
    this.roundness = isRound ? 0.5 : 0.08;
    const radius = isRound ? size / 2 : size * 0.15;
    const rims = [
      [0, ink],
      [2, gold],
      [5, side],
      [RIM - 2, ink],
    ] as const;
    for (const [inset, color] of rims) {
      const width = size - 2 * inset;
      this.graphics.drawRoundRect(inset, inset, width, width, Math.max(radius - inset, 4), color);
    }
    this.addChild(this.face);
  }

  /** Shows a picture, cut to the badge's shape as it is drawn. A mask would not follow a side that turns grey. */
  show(address: string): void {
    this.address = address;
    loader.withImage(address, (picture) => {
      if (!picture || this.destroyed || address !== this.address) return;
      // `drawPattern` measures in the picture's own pixels.
      const width = picture.width * picture.scale;
      this.face.graphics.clear().drawPattern(picture, 0, 0, width, width, width * this.roundness);
      this.face.scale((this.width - 2 * RIM) / width);
    });
  }
}
