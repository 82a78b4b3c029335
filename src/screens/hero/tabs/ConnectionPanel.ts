/** The bonds of a hero: who belongs to each, who of them is missing, and what it brings. */
import {
  area,
  column,
  ground,
  headFrame,
  Image,
  Layout,
  label,
  list,
  note,
  primaryButton,
  scrollPane,
} from '../../../engine/index';
import { PAGE } from '../page/UI_Hero_infoUI';

const HEAD = 82;

/** Beside the bar that shows when there are more than four. */
const WIDTH = PAGE.width - 20;
const TEXT = 250;

/** Somebody whom a bond names. */
export class MemberCell extends Layout {
  readonly Image_hero = new Image();
  readonly image_quality_border_connection = headFrame({ icon: this.Image_hero, size: HEAD });
  readonly text_heroname = label({ size: 22 });
  readonly text_next = note({ size: 22 });

  constructor() {
    super({ width: 108, height: 120 });
    this.compose(
      this.image_quality_border_connection.at({ left: 0, top: 0 }),
      this.text_heroname.at({ left: 0, top: HEAD + 4 }),
      this.text_next.at({ left: HEAD + 2, top: 28 }),
    );
  }
}

export class BondCell extends Layout {
  readonly Text_connection_name = label({ size: 32, color: 'seal' });
  readonly Text_Effect = note({ size: 22, width: TEXT, leading: 0 });
  readonly List_herohead_connection = list(MemberCell, { columns: 4, gap: 0, sideways: true, scroll: 'hidden' });
  readonly Button_jihuo = primaryButton('激 活', { width: 140, height: 64 });
  readonly image_already = label('已激活', { size: 30, color: 'jade' });
  readonly Text_Price = note({ size: 20, width: 150, align: 'center' });

  constructor() {
    super({ width: WIDTH, height: 166 });
    this.compose(
      ground('row'),
      this.Text_connection_name.at({ left: 20, top: 12 }),
      scrollPane(this.Text_Effect, { width: TEXT, height: 108, scroll: 'hidden' }).at({ left: 20, top: 52 }),
      area({ width: 432, height: 124 }, this.List_herohead_connection).at({ left: 282, top: 24 }),
      column({ gap: 6, width: 150 }, this.Button_jihuo, this.image_already, this.Text_Price).at({
        right: 6,
        centerY: 0,
      }),
    );
  }
}

export class ConnectionPanel extends Layout {
  readonly none = note('此武将暂无羁绊', { size: 32 });
  readonly List_connection = list(BondCell, { rows: 4, width: PAGE.width, height: PAGE.height, rowGap: 8 });

  constructor() {
    super(PAGE);
    this.compose(this.List_connection.at({ left: 0, top: 0 }), this.none.at({ centerX: 0, top: 240 }));
  }
}
