/** The strip above a page of the activity window: its words stand at the left of a picture that tells what it is about. */
import { Button, Image, Layout, label, note } from '../../../engine/index';

const SIZE = { width: 1244, height: 187 };
const LEFT = 40;
/** Right of the words is the picture's own place. */
const WORDS = 720;
/** The lines at the lower edge, the lowest first. */
const LINES = [16, 52];

export const bannerPicture = (activityType: string) => `image/activities/banners/${activityType}.jpg`;

export class Banner extends Layout {
  protected readonly picture: Image;

  constructor(name: string, picture = 'Activity_banner1_gq', width = SIZE.width) {
    super({ ...SIZE, width });
    this.picture = new Image(`image/NewUI_Activity_GQ_PList.Dir/${picture}.png`);
    this.picture.at({ name, left: 0, right: 0, top: 0, bottom: 0 });
  }

  /** Puts the activity's own picture under the words. */
  dress(activityType: string): void {
    this.picture.skin = bannerPicture(activityType);
  }
}

/** What the activity is about, in one line or two. */
export const headline = () =>
  note({ size: 30, color: 'paper', width: WORDS, height: 84, leading: 8, outline: 3 }).at({ left: LEFT, top: 20 });

/** Times and counts. */
export const bannerLine = (place: 0 | 1) =>
  label({ size: 26, color: 'goldLight', outline: 3 }).at({ left: LEFT, bottom: LINES[place]! });

/** Tells more about the activity. */
export const infoButton = (): Button => new Button('image/NewUI_ZhuangBei_GQ_PList.Dir/ZB_btn_tips_gq.png', 2);
