/** The grade of a hero, what the next one changes, and how much fruit it takes. */
import {
  button,
  column,
  ground,
  Image,
  Layout,
  label,
  list,
  note,
  primaryButton,
  progress,
  row,
} from '../../../engine/index';
import { PAGE } from '../page/UI_Hero_infoUI';
import { gradeText, medal } from './medal';

export const arrow = () => new Image('image/UI_Public2_PList.Dir/updates_arrow.png');

/** A value that grows faster with the next grade or quality. */
export class GrowthLineCell extends Layout {
  readonly Text_property = label({ size: 28 });
  readonly Text_property_number = label({ size: 30 });
  readonly Image_arrow = arrow().at({ width: 40, height: 27 });
  readonly Text_property_number_1 = label({ size: 30, color: 'jade' });

  constructor() {
    super({ width: PAGE.width, height: 39 });
    this.compose(
      ground('row'),
      this.Text_property.at({ left: 24, centerY: 0 }),
      this.Text_property_number.at({ right: PAGE.width - 500, centerY: 0 }),
      this.Image_arrow.at({ left: 548, centerY: 0 }),
      this.Text_property_number_1.at({ right: 40, centerY: 0 }),
    );
  }
}

export class GradePanel extends Layout {
  readonly Text_level_shengJie = gradeText();
  readonly image_Arrow = arrow();
  readonly Text_level_shengJie_1 = gradeText();
  readonly nextMedal = medal(this.Text_level_shengJie_1, true);
  readonly List_property = list(GrowthLineCell, { rows: 8, rowGap: 3, scroll: 'hidden' });
  readonly ProgressBar_fruit = progress('green', { width: 520, height: 40 });
  readonly Text_num = label({ size: 34, color: 'seal' });
  readonly Text_describe = note('*武将最高升阶到9阶，服用果子达到所需数量即可升阶，不会消耗', { size: 24 });
  readonly Text_price = label({ size: 30 });
  readonly Button_reset = button('重 置', { width: 220, height: 84 });
  readonly Button_promote = primaryButton('升 阶', { width: 280, height: 84 });

  constructor() {
    super(PAGE);
    this.name = 'Panel_shenJie';
    this.compose(
      column(
        { gap: 7, width: PAGE.width },
        row({ gap: 40 }, medal(this.Text_level_shengJie), this.image_Arrow, this.nextMedal),
        this.List_property,
        row({ gap: 16, height: 44 }, label('已服果子：', { size: 30 }), this.ProgressBar_fruit, this.Text_num),
        this.Text_describe,
        row(
          { width: PAGE.width, justify: 'between' },
          row(
            { gap: 14 },
            this.Button_reset,
            new Image('image/UI_Public_PList.Dir/icon_gold.png').at({ width: 48, height: 48 }),
            this.Text_price,
          ),
          this.Button_promote,
        ),
      ).at({ left: 0, top: 0 }),
    );
  }
}
