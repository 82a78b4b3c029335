/**
 * The layout of the wardrobe: the chosen skin in three views on the carpet, all skins, and the bonus of the chosen one.
 */
import { stageSize } from '../../../engine/display/stageSize';
import {
  area,
  Box,
  closeButton,
  DisplayNode,
  darkPanel,
  ground,
  header,
  Image,
  Layout,
  label,
  list,
  note,
  onPage,
  primaryButton,
  row,
  slip,
  theme,
  title,
} from '../../../engine/index';
import { part } from '../../../engine/widgets/pictures';
import { SkinFigure } from '../../../map/view/figures/SkinFigure';
import { HeroCard } from '../cards/HeroCard';

const CELL = { width: 166, height: 250 };
const ROOM = { width: 1920, height: 972 };
/** Distance from the middle of the carpet to the lower edge of the room's picture. */
const BELOW_CARPET = 465;
const CARD = 540;

/** One skin in the list. */
export class SkinCell extends Layout {
  readonly figure = new SkinFigure('rests', 1.3);
  readonly Text_name = label({ size: 24, width: CELL.width, align: 'center' });
  readonly Text_current_pifu: Layout['children'][number];
  readonly seleted_border = part('ring');

  constructor() {
    super(CELL);
    const worn = new Box().at({ left: 0, right: 0, top: 0, bottom: 0 });
    worn.fill = theme.color.seal;
    this.Text_current_pifu = area(
      { width: 102, height: 34 },
      worn,
      label('穿着中', { size: 23, color: 'paper' }).at({ centerX: 0, centerY: 0 }),
    );
    this.compose(
      ground('row'),
      this.figure.place(CELL.width / 2, 196),
      this.Text_name.at({ left: 0, bottom: 14 }),
      this.Text_current_pifu.at({ centerX: 0, top: -14 }),
      this.seleted_border.at({ left: -6, right: -6, top: -6, bottom: -6 }),
    );
  }
}

const dresses = (columns: number) =>
  list(SkinCell, {
    columns,
    gap: 14,
    width: columns * 180 + 6,
    height: 276,
    sideways: true,
    scroll: 'hidden',
    select: true,
  });

export class SkinPanel extends Layout {
  readonly card = new HeroCard(CARD);
  readonly Text_race_pifu = label({ size: 34, color: 'paper' });
  readonly Text_level_pifu = label({ size: 34, color: 'paper' });
  readonly Text_zhanli_pifu = label({ size: 56, color: 'goldLight' });
  readonly list_pifu_special = dresses(2);
  readonly list_pifu_career = dresses(1);
  readonly figures = [new SkinFigure('front', 2.1), new SkinFigure('battle', 2.5), new SkinFigure('back', 2.1)];
  readonly Text_face = label({ size: 32, color: 'jade' });
  readonly Text_effects = note({ size: 28, width: 530, leading: 6 });
  readonly currency_Icon = new Image().at({ width: 64, height: 64 });
  readonly Text_unlock = label({ size: 32 });
  readonly Button_Accept = primaryButton('使 用', { width: 240, height: 88 });
  readonly Button_close = closeButton();

  constructor() {
    super();
    const [front, battle, back] = this.figures as [SkinFigure, SkinFigure, SkinFigure];
    const room = Math.max(stageSize.width / ROOM.width, (stageSize.height - 108) / ROOM.height);
    // The carpet lies under the figures' feet, whatever the size of the room's picture.
    const carpet = stageSize.height / 2 - 75;
    const shade = (x: number, reach: number) => {
      const spot = new DisplayNode().at({ x, y: 480, scaleY: 0.22 });
      spot.graphics.drawCircle(0, 0, reach, 'rgba(42,28,20,0.35)');
      return spot;
    };
    const rail = new Box().at({ width: 2, height: 300, left: 404, top: 34 });
    rail.fill = `${theme.color.gold}80`;
    const facts = area(
      { width: CARD, height: 150 },
      row(
        { gap: 20 },
        row({ gap: 8 }, label('等级', { size: 34, color: 'paper' }), this.Text_level_pifu),
        this.Text_race_pifu,
      ).at({ centerX: 0, top: 0 }),
      this.Text_zhanli_pifu.at({ centerX: 0, top: 56 }),
    );
    this.compose(
      new Image('image/roster/wardrobe.jpg').at({
        centerX: 0,
        bottom: Math.min(0, carpet - BELOW_CARPET * room),
        width: ROOM.width * room,
        height: ROOM.height * room,
        solid: true,
      }),
      area(
        { width: 1320, height: 540 },
        ...[shade(300, 96), shade(636, 190), shade(966, 96)],
        front.place(300, 500),
        battle.place(636, 510),
        back.place(966, 500),
      ).at(onPage(600, 132)),
      this.card.at(onPage(48, 132)),
      facts.at(onPage(48, 132 + CARD * 1.4 + 16)),
      darkPanel(
        { width: 624, height: 368, padding: 0 },
        title('人物皮肤', { size: 40 }).at({ left: 30, top: 14 }),
        this.list_pifu_special.at({ left: 24, top: 78 }),
        rail,
        title('职业皮肤', { size: 40 }).at({ left: 418, top: 14 }),
        this.list_pifu_career.at({ left: 412, top: 78 }),
      ).at(onPage(612, 676)),
      slip(
        { width: 612, height: 368, padding: 0 },
        row({ gap: 6 }, label('专属头像：', { size: 32 }), this.Text_face).at({ left: 36, top: 26 }),
        area({ width: 552, height: 146 }, ground('row'), this.Text_effects.at({ left: 14, top: 12 })).at({
          left: 30,
          top: 84,
        }),
        row({ gap: 10 }, this.currency_Icon, this.Text_unlock).at({ left: 36, top: 262 }),
        this.Button_Accept.at({ right: 30, bottom: 28 }),
      ).at(onPage(1260, 676)),
      header('时装', this.Button_close),
    );
  }
}
