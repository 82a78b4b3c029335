/** The bonds of a hero: who belongs to each, who of them is missing, and what it brings. */
import {
  area,
  ground,
  headFrame,
  Image,
  Layout,
  label,
  list,
  note,
  primaryButton,
  row,
  scrollPane,
  title,
} from '../../../engine/index';
import { PAGE } from '../page/UI_Hero_infoUI';

const HEAD = 104;

/** Beside the bar that shows when there are more than three. */
const WIDTH = PAGE.width - 20;
const TEXT = 290;

/** Somebody whom a bond names. */
export class MemberCell extends Layout {
  readonly Image_hero = new Image();
  readonly image_quality_border_connection = headFrame({ icon: this.Image_hero, size: HEAD });
  readonly text_heroname = label({ size: 26, fit: HEAD + 20 });
  readonly text_next = label({ size: 26, color: 'inkSoft' });

  constructor() {
    super({ width: 138, height: 140 });
    this.compose(
      this.image_quality_border_connection.at({ left: 0, top: 0 }),
      this.text_heroname.at({ centerX: (HEAD - 138) / 2, top: HEAD + 4 }),
      this.text_next.at({ left: HEAD + 4, top: 36 }),
    );
  }
}

export class BondCell extends Layout {
  readonly Text_connection_name = title({ size: 46, color: 'seal' });
  readonly Text_Effect = note({ size: 26, width: TEXT, leading: 4 });
  readonly List_herohead_connection = list(MemberCell, { columns: 4, gap: 0, sideways: true, scroll: 'hidden' });
  readonly Button_jihuo = primaryButton('激 活', { width: 150, height: 62 });
  readonly image_already = new Image('image/heroes/sworn.png');
  readonly Text_Price = note({ size: 24, fit: 400 });

  constructor() {
    super({ width: WIDTH, height: 224 });
    this.compose(
      ground('row'),
      this.Text_connection_name.at({ left: 22, top: 10 }),
      row({ gap: 16, height: 62 }, this.Text_Price, this.Button_jihuo).at({ right: 14, top: 8 }),
      area({ width: 552, height: 142 }, this.List_herohead_connection).at({ left: 22, top: 74 }),
      scrollPane(this.Text_Effect, { width: TEXT, height: 134, scroll: 'hidden' }).at({ left: 578, top: 80 }),
      this.image_already.at({ right: 14, top: 2, scaleX: 0.8, scaleY: 0.8 }),
    );
  }
}

export class ConnectionPanel extends Layout {
  readonly none = area(
    PAGE,
    new Image('image/heroes/alone.jpg').at({ left: 0, top: 0, ...PAGE }),
    title('此武将暂无羁绊', { size: 60, color: 'paper', outline: 6 }).at({ centerX: 0, top: 70 }),
  );
  readonly List_connection = list(BondCell, { rows: 3, width: PAGE.width, height: PAGE.height, rowGap: 8 });

  constructor() {
    super(PAGE);
    this.name = 'Panel_connection';
    this.compose(this.List_connection.at({ left: 0, top: 0 }), this.none.at({ left: 0, top: 0 }));
  }
}
