/** A portrait in a circle. */
import { DisplayNode } from '../engine/display/DisplayNode';
import { loader } from '../engine/loader/loader';

export class RoundFace extends DisplayNode {
  private address = '';

  constructor(private readonly diameter: number) {
    super();
  }

  show(address: string): void {
    if (address === this.address) return;
    this.address = address;
    loader.withImage(address, (face) => {
      if (this.destroyed || address !== this.address) return;
      this.graphics.clear();
      if (!face) return;
      // `drawPattern` uses the pixels of the picture.
      const size = face.width * face.scale;
      this.graphics.drawPattern(face, 0, 0, size, size, size / 2);
      this.scale(this.diameter / size);
    });
  }
}
