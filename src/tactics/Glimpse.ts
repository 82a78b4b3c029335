/** The small picture of a great battle, cut to the size of the place where it is shown. */
import { DisplayNode } from '../engine/display/DisplayNode';
import { loader } from '../engine/loader/loader';
import { GLIMPSE } from '../plans/battle';
import { SRPGApp } from './SRPGApp';

/** Share of the picture's height that may be cut off at the bottom. People stand in the lower half, so it is small. */
const BELOW = 0.05;

export class Glimpse extends DisplayNode {
  private war = 0;

  constructor(width: number, height: number) {
    super();
    this.setSize(width, height);
  }

  /** Shows the battle with this id of a stage. An unknown id shows nothing. */
  show(war: number): this {
    const map = SRPGApp.trData?.GkInfo.get(war)?.map;
    this.war = war;
    this.graphics.clear();
    if (!map) return this;
    loader.withImage(`image/fields/${map}.jpg`, (picture) => {
      if (!picture || this.destroyed || war !== this.war) return;
      const { width, height } = this;
      const share = Math.min(1, (height / width) * (GLIMPSE.width / GLIMPSE.height));
      const wide = Math.min(1, (width / height) * (GLIMPSE.height / GLIMPSE.width));
      const top = Math.max(0, 1 - share - BELOW) * picture.height;
      const left = ((1 - wide) / 2) * picture.width;
      const seen = picture.part(left, top, picture.width * wide, picture.height * share);
      this.graphics.clear().drawImage(seen, 0, 0, width, height);
    });
    return this;
  }
}
