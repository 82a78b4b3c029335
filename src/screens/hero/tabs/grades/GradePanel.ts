/** The layout for a hero's grade: the present one, the next one with its gains, and the fruit that it takes. */
import {
  area,
  button,
  column,
  type DisplayNode,
  Image,
  Layout,
  label,
  note,
  primaryButton,
  progress,
  row,
} from '../../../../engine/index';
import { withPrice } from '../../../../things/withPrice';
import { PAGE } from '../../page/UI_Hero_infoUI';
import { gainCells, gainLines } from '../GainCell';
import { gradeLabel, medal } from '../medal';

export const arrow = () => new Image('image/UI_Public2_PList.Dir/updates_arrow.png');
/** Text of the gain, which stands over the arrow to the next grade. */
export const gainText = () => label({ size: 56, color: 'goldLight', outline: 6 });

export const PODIUM = { width: PAGE.width, height: 306 };
/** Middles of the present and the next medal on the podium. */
export const MEDALS_AT = { now: 194, next: 712 };
/** Scale of the medal for the last grade, and size of the hero beside it. */
const TOP = 1.3;
const BUST = { width: 312, height: 291 };

/** A scene with the present medal, and larger beside it the next one. The gain stands over the arrow. */
export const podium = (now: DisplayNode, between: DisplayNode, next: DisplayNode, gain?: DisplayNode): DisplayNode =>
  area(
    PODIUM,
    new Image('image/heroes/podium.jpg').at({ left: 0, top: 0, ...PODIUM }),
    now.at({ anchorX: 0.5, anchorY: 0.5, x: MEDALS_AT.now, y: 166 }),
    between.at({ width: 116, height: 72, left: 374, top: gain ? 146 : 118 }),
    next.at({ anchorX: 0.5, anchorY: 0.5, x: MEDALS_AT.next, y: 154 }),
    ...(gain ? [gain.at({ centerX: -34, top: 72 })] : []),
  );

export class GradePanel extends Layout {
  readonly Text_level_shengJie = gradeLabel();
  readonly image_Arrow = arrow();
  readonly gain = gainText();
  readonly Text_level_shengJie_1 = gradeLabel('', 'seal');
  readonly nextMedal = medal(this.Text_level_shengJie_1, true);
  /** The present medal. It takes the next one's place in the light when there is no next grade. */
  private readonly ownMedal = medal(this.Text_level_shengJie);
  /** The hero beside his last grade. */
  private readonly bust = new Image().at({ ...BUST, left: 132, bottom: 4 });
  readonly List_property = gainCells('Text_property', 'Text_property_number', 'Image_arrow', 'Text_property_number_1');
  /** Takes the place of the list after a breakthrough, when a bonus stands behind each value. */
  readonly lines = gainLines();
  readonly ProgressBar_fruit = progress('gold', { width: 724, height: 42 });
  readonly Text_num = label({ size: 30, color: 'paper', outline: 4 });
  readonly Text_describe = note('*武将最高升阶到9阶，服用果子达到所需数量即可升阶，不会消耗', { size: 25, width: 420 });
  readonly Text_price = label({ size: 26, color: 'paper' });
  readonly Button_reset = button('重 置', { width: 212, height: 96 });
  readonly Button_promote = primaryButton('升 阶', { width: 256, height: 96 });

  constructor() {
    super(PAGE);
    this.name = 'Panel_shenJie';
    const ingot = new Image('image/UI_Public_PList.Dir/icon_gold.png').at({ width: 38, height: 38 });
    withPrice(this.Button_reset, ingot, this.Text_price);
    this.compose(
      column(
        { gap: 9, width: PAGE.width },
        area(PODIUM, podium(this.ownMedal, this.image_Arrow, this.nextMedal, this.gain), this.bust),
        this.List_property,
        this.lines,
        row(
          { width: PAGE.width, height: 56, justify: 'between' },
          label('已服果子：', { size: 30 }),
          area({ width: 724, height: 42 }, this.ProgressBar_fruit, this.Text_num.at({ centerX: 0, centerY: 0 })),
        ),
        row({ width: PAGE.width, justify: 'between' }, this.Text_describe, row(this.Button_reset, this.Button_promote)),
      ).at({ left: 0, top: 0 }),
    );
  }
  /** Shows the next grade, or, beside the last one, the hero himself. */
  showNext(grade: string | undefined, hero: string): void {
    const isTop = grade === undefined;
    this.Text_level_shengJie_1.text = grade ?? '';
    this.bust.skin = isTop ? hero : '';
    this.image_Arrow.visible = this.nextMedal.visible = !isTop;
    this.ownMedal.place(isTop ? MEDALS_AT.next : MEDALS_AT.now, isTop ? 154 : 166).scale(isTop ? TOP : 1);
  }
}
