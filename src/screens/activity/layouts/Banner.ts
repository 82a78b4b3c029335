/**
 * The strip above a page of the activity window: its words stand at the left of a picture that tells what it is about.
 */
import { Button, column, type DisplayNode, Image, Layout, label, note, row, title } from '../../../engine/index';
import type { ActivityType } from '../../../net/routes/activities';
import { BANNER } from '../../../plans/activity';
import { titles } from '../pages/titles';

const LEFT = 40;
/** Width for the words. The picture shows at the right of them. */
const WORDS = 760;

export const bannerPicture = (activityType: string) => `image/activities/banners/${activityType}.jpg`;

export class Banner extends Layout {
  protected readonly picture = new Image();
  protected readonly heading = title({ size: 54, fit: WORDS });

  constructor(name: string, width: number = BANNER.width) {
    super({ ...BANNER, width });
    this.picture.at({ name, left: 0, right: 0, top: 0, bottom: 0 });
  }

  /** Puts the activity's own picture under the words, and its name above them. */
  dress(activityType: string): void {
    this.picture.skin = bannerPicture(activityType);
    this.heading.text = titles[activityType as ActivityType] ?? '';
  }

  /** Arranges the words: the activity's name, a line about it, and below them times or counts side by side. */
  protected words(about: DisplayNode, ...lines: readonly DisplayNode[]): DisplayNode {
    const below = row({ gap: 28 }, ...lines);
    return column({ gap: 6, align: 'start' }, this.heading, about, below).at({ left: LEFT, centerY: -2 });
  }
}

/** Line that tells what the activity is about. */
export const headline = () => note({ size: 28, color: 'paper', fit: WORDS });

/** Line for a time or a count. */
export const bannerLine = () => label({ size: 26, color: 'goldLight' });

/** The button that explains the activity. */
export const infoButton = (): Button => new Button('image/NewUI_ZhuangBei_GQ_PList.Dir/ZB_btn_tips_gq.png', 2);
