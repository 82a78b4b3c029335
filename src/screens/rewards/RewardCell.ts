/** A thing that one has won, as the lists of rewards show it. */
import { StringUtil } from '../../app/util/StringUtil';
import { type Color, caption, Image, itemFrame, Layout } from '../../engine/index';
import type { RewardEntry } from '../../state/rows';

/** A thing in its frame, with a small sign for pieces, souls and experience. */
export class RewardCell extends Layout {
  private readonly frame = itemFrame({ size: 132 });
  private readonly sign = new Image();
  private readonly words: ReturnType<typeof caption>;

  /** The names are light on lacquer, and in ink on paper. */
  constructor(color: Color = 'paper') {
    super({ width: 190, height: 178 });
    this.words = caption({ color, width: 190, align: 'center' });
    this.compose(
      this.frame.at({ centerX: 0, top: 0 }),
      this.sign.at({ left: 34, top: 88, width: 40, height: 40 }),
      this.words.at({ centerX: 0, top: 138 }),
    );
  }

  show({ image, name, quality, count, fragmentImage = '' }: Partial<RewardEntry>): void {
    this.frame.picture.skin = image ?? '';
    this.frame.quality = quality ?? 0;
    this.frame.count.text = StringUtil.getNumberFourByWan(count ?? 0);
    this.sign.skin = fragmentImage;
    this.sign.visible = !!fragmentImage;
    this.words.text = name ?? '';
  }
}

/** For lists that stand on paper. */
export const rewardOnPaper = () => new RewardCell('ink');
