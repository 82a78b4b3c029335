/** A preview picture of a tactics battle, cropped to the size of the place where it is shown. */
import { DisplayNode } from '../engine/display/DisplayNode';
import { loader } from '../engine/loader/loader';
import { GLIMPSE } from '../plans/battle';
import { SRPGApp } from './SRPGApp';

/**
 * Share of the picture's height that may be cropped at the bottom. It is small, because people stand in the lower half.
 */
const BELOW = 0.05;

export class Glimpse extends DisplayNode {
  private war = 0;

  constructor(width: number, height: number) {
    super();
    this.setSize(width, height);
  }

  /** Shows the field of the war with this id. Nothing is shown for an unknown id. */
  show(war: number): this {
    const map = SRPGApp.trData?.GkInfo.get(war)?.map;
    this.war = war;
    this.graphics.clear();
    if (!map) return this;
    loader.withImage(`image/fields/${map}.jpg`, (picture) => {
      if (!picture || this.destroyed || war !== this.war) return;
      const { width, height } = this;
      const shownHeight = Math.min(1, (height / width) * (GLIMPSE.width / GLIMPSE.height));
      const shownWidth = Math.min(1, (width / height) * (GLIMPSE.height / GLIMPSE.width));
      const top = Math.max(0, 1 - shownHeight - BELOW) * picture.height;
      const left = ((1 - shownWidth) / 2) * picture.width;
      const part = picture.part(left, top, picture.width * shownWidth, picture.height * shownHeight);
      this.graphics.clear().drawImage(part, 0, 0, width, height);
    });
    return this;
  }
}
