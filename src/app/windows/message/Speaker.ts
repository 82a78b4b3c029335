/** The speaker of a message: a framed portrait and the name. */

import { title } from '../../../engine/controls/texts';
import type { Texture } from '../../../engine/display/Texture';
import { loader } from '../../../engine/loader/loader';
import { theme } from '../../../engine/theme/theme';
import { GameSprite } from '../../scene/GameSprite';

export const PORTRAIT = 240;
const { lacquer, gold, mist } = theme.color;

export class Speaker extends GameSprite {
  readonly portrait = new GameSprite();
  readonly nickname = title({ size: 45, color: '#FFFFFF', outline: 3 });
  /** Address of the current portrait. If the picture of an earlier speaker loads later, it is ignored. */
  private address = '';

  /** `gap` is the distance between portrait and name. */
  constructor(gap: number) {
    super();
    this.name = 'speaker';
    this.addChildren(this.portrait, this.nickname.at({ name: 'name', x: PORTRAIT + gap, y: -18 }));
  }

  get isShown(): boolean {
    return this.address !== '';
  }

  /** `address` is that of the portrait, "" for none. */
  show(address: string): void {
    if (address === this.address) return;
    this.address = address;
    this.drawPortrait(null);
    if (!address) return;
    loader.withImage(address, (face) => {
      if (address === this.address && !this.destroyed) this.drawPortrait(face);
    });
  }

  private drawPortrait(face: Texture | null): void {
    const drawing = this.portrait.graphics.clear();
    if (!this.address) return;
    drawing
      .drawRoundRect(0, 0, PORTRAIT, PORTRAIT, 8, mist)
      .drawImage(face, 0, 0, PORTRAIT, PORTRAIT)
      .drawRoundRect(0, 0, PORTRAIT, PORTRAIT, 6, null, lacquer, 9)
      .drawRoundRect(5, 5, PORTRAIT - 10, PORTRAIT - 10, 3, null, gold, 2);
  }
}
