/** What a hero can wear for the eye: his own dresses and those of his class, and the chosen one in three views. */
import {
  area,
  backdrop,
  closeButton,
  column,
  divider,
  ground,
  header,
  Image,
  Layout,
  label,
  list,
  note,
  onPage,
  paper,
  primaryButton,
  row,
} from '../../../engine/index';
import { part } from '../../../engine/theme/pictures';
import { HeroCard } from '../cards/HeroCard';
import { SkinFigure } from './SkinFigure';

const CELL = { width: 172, height: 236 };

/** One dress. */
export class SkinCell extends Layout {
  readonly figure = new SkinFigure('front');
  readonly Text_name = label({ size: 23, width: CELL.width, align: 'center' });
  readonly Text_current_pifu = label('穿着中', { size: 22, color: 'seal' });
  readonly seleted_border = part('ring');

  constructor() {
    super(CELL);
    this.compose(
      ground('row'),
      this.figure.place(CELL.width / 2, 176),
      this.Text_name.at({ left: 0, bottom: 14 }),
      this.Text_current_pifu.at({ centerX: 0, top: 8 }),
      this.seleted_border.at({ left: -4, right: -4, top: -4, bottom: -4 }),
    );
  }
}

const dresses = () => list(SkinCell, { columns: 4, gap: 12, sideways: true, scroll: 'hidden', select: true });

export class SkinPanel extends Layout {
  readonly card = new HeroCard(430);
  readonly Text_race_pifu = note({ size: 28, color: 'paperDeep' });
  readonly Text_level_pifu = label({ size: 30, color: 'paper' });
  readonly Text_zhanli_pifu = label({ size: 34, color: 'goldLight' });
  readonly list_pifu_special = dresses();
  readonly list_pifu_career = dresses();
  readonly figures = [new SkinFigure('front'), new SkinFigure('battle'), new SkinFigure('back')];
  readonly Text_face = label({ size: 28 });
  readonly Text_effects = note({ size: 26, width: 420, leading: 6 });
  readonly currency_Icon = new Image().at({ width: 44, height: 44 });
  readonly Text_unlock = label({ size: 28, color: 'seal' });
  readonly Button_Accept = primaryButton('使 用');
  readonly Button_close = closeButton();

  constructor() {
    super();
    const stand = (figure: SkinFigure) => area({ width: 150, height: 170 }, figure.place(75, 160));
    const detail = column(
      { gap: 18, width: 450 },
      row({ gap: 0 }, ...this.figures.map(stand)),
      row({ gap: 10 }, label('专属头像：', { size: 28 }), this.Text_face),
      divider(),
      area({ width: 420, height: 190 }, this.Text_effects),
      row({ gap: 10, height: 60 }, this.currency_Icon, this.Text_unlock),
      this.Button_Accept,
    );
    const shelves = column(
      { gap: 14, align: 'start' },
      label('人物皮肤', { size: 34, color: 'seal' }),
      this.list_pifu_special,
      label('职业皮肤', { size: 34, color: 'seal' }),
      this.list_pifu_career,
    );
    this.compose(
      backdrop(),
      row(
        { gap: 40, align: 'start' },
        column(
          { gap: 12 },
          this.card,
          row({ gap: 16 }, this.Text_level_pifu, this.Text_race_pifu),
          this.Text_zhanli_pifu,
        ),
        paper({ width: 1330, height: 860, padding: [50, 50] }, row({ gap: 40, align: 'start' }, shelves, detail)),
      ).at(onPage(50, 150)),
      header('时 装', this.Button_close.at({ right: 40, top: 24 })),
    );
  }
}
