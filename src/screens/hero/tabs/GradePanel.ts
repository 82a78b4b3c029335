/** The grade of a hero, what the next one changes, and how much fruit it takes. */
import {
  button,
  column,
  divider,
  ground,
  Image,
  Layout,
  label,
  list,
  note,
  primaryButton,
  row,
} from '../../../engine/index';
import { PAGE } from '../page/UI_Hero_infoUI';

const arrow = () => new Image('image/UI_Public2_PList.Dir/updates_arrow.png');

/** A value that grows faster with the next grade or quality. */
export class GrowthLineCell extends Layout {
  readonly Text_property = label({ size: 28 });
  readonly Text_property_number = label({ size: 28 });
  readonly Image_arrow = arrow().at({ width: 40, height: 27 });
  readonly Text_property_number_1 = label({ size: 28, color: 'jade' });

  constructor() {
    super({ width: PAGE.width, height: 46 });
    this.compose(
      ground('row'),
      this.Text_property.at({ left: 24, centerY: 0 }),
      this.Text_property_number.at({ left: 260, centerY: 0 }),
      this.Image_arrow.at({ left: 530, centerY: 0 }),
      this.Text_property_number_1.at({ left: 610, centerY: 0 }),
    );
  }
}

export class GradePanel extends Layout {
  readonly Text_level_shengJie = label({ size: 48, color: 'seal' });
  readonly image_Arrow = arrow();
  readonly Text_level_shengJie_1 = label({ size: 48, color: 'jade' });
  readonly List_property = list(GrowthLineCell, { rows: 8, rowGap: 4, scroll: 'hidden' });
  readonly Text_num = label({ size: 32, color: 'seal' });
  readonly Text_describe = note('*武将最高升阶到9阶，服用果子达到所需数量即可升阶，不会消耗', { size: 24 });
  readonly Text_price = label({ size: 28 });
  readonly Button_reset = button('重 置', { width: 220 });
  readonly Button_promote = primaryButton('升 阶', { width: 240 });

  constructor() {
    super(PAGE);
    this.compose(
      column(
        { gap: 14, width: PAGE.width },
        row({ gap: 40 }, this.Text_level_shengJie, this.image_Arrow, this.Text_level_shengJie_1),
        divider(),
        this.List_property,
        row({ gap: 10 }, label('已服果子：', { size: 30 }), this.Text_num),
        this.Text_describe,
        row(
          { gap: 40 },
          row(
            { gap: 8 },
            new Image('image/UI_Public_PList.Dir/icon_gold.png').at({ width: 44, height: 44 }),
            this.Text_price,
          ),
          this.Button_reset,
          this.Button_promote,
        ),
      ).at({ left: 0, top: 0 }),
    );
  }
}
