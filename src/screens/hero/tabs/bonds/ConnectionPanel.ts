/**
 * Layout of a hero's bonds: their members, with missing ones in grey, and their effects. A single bond fills the sheet.
 */
import {
  area,
  column,
  type DisplayNode,
  ground,
  Image,
  Layout,
  label,
  list,
  note,
  primaryButton,
  row,
  scrollPane,
  title,
} from '../../../../engine/index';
import { PAGE } from '../../page/UI_Hero_infoUI';
import { BondBand } from './BondBand';

/** The controls that every bond has. */
abstract class BondView extends Layout {
  abstract readonly band: BondBand;
  abstract readonly Text_connection_name: ReturnType<typeof title>;
  abstract readonly Text_Effect: ReturnType<typeof label>;
  abstract readonly Text_Price: ReturnType<typeof note>;
  abstract readonly Button_jihuo: ReturnType<typeof primaryButton>;
  readonly image_already = new Image('image/heroes/sworn.png');
}

export type { BondView };

const ROW = { width: PAGE.width - 26, height: 166 };
const BAND = 404;

export class BondCell extends BondView {
  readonly band = new BondBand({ width: BAND, height: ROW.height, bust: 164, letters: 25 });
  readonly Text_connection_name = title({ size: 44, color: 'seal', fit: 300 });
  /** The effect. Both its lines have to show, so its letters don't grow on small screens. */
  readonly Text_Effect = label({ width: ROW.width - BAND - 40, leading: 3 }).set({ fontSize: 25 });
  readonly Text_Price = note({ size: 24, fit: ROW.width - BAND - 40 });
  readonly Button_jihuo = primaryButton('激 活', { width: 160, height: 60 });
  private readonly light = ground('row', 1);

  constructor() {
    super(ROW);
    this.compose(
      ground('row'),
      this.light,
      this.band.at({ left: 0, top: 0 }),
      this.Text_connection_name.at({ left: BAND + 20, top: 6 }),
      scrollPane(this.Text_Effect, { width: ROW.width - BAND - 40, height: 68, scroll: 'hidden' }).at({
        left: BAND + 20,
        top: 64,
      }),
      this.Text_Price.at({ left: BAND + 20, bottom: 4 }),
      this.Button_jihuo.at({ right: 10, top: 6 }),
      this.image_already.at({ right: 8, top: -10, scaleX: 0.8, scaleY: 0.8 }),
    );
  }

  /** Puts light behind a bond that can be activated now. */
  set canWake(canWake: boolean) {
    this.light.visible = canWake;
  }
}

const SHEET = { width: PAGE.width, height: 212 };

/** Fills the sheet with a hero's only bond. */
class BondSheet extends BondView {
  readonly band = new BondBand({ width: PAGE.width, height: 464, bust: 392, letters: 36 });
  readonly Text_connection_name = title({ size: 62, color: 'goldLight' });
  readonly Text_Effect = label({ size: 36, width: SHEET.width - 64, leading: 8 });
  readonly Text_Price = note({ size: 30, fit: SHEET.width - 350 });
  readonly Button_jihuo = primaryButton('激 活', { width: 262, height: 92 });

  constructor() {
    super(PAGE);
    const board: DisplayNode = row(
      { padding: [10, 60], height: 88 },
      ground('primaryPlain'),
      this.Text_connection_name,
    );
    this.compose(
      column(
        { gap: 14 },
        this.band,
        area(
          SHEET,
          ground('row'),
          scrollPane(this.Text_Effect, { width: SHEET.width - 64, height: 100, scroll: 'hidden' }).at({
            left: 32,
            top: 18,
          }),
          this.Text_Price.at({ left: 32, bottom: 34 }),
          this.Button_jihuo.at({ right: 24, bottom: 16 }),
          this.image_already.at({ right: 40, bottom: 4 }),
        ),
      ).at({ left: 0, top: 0 }),
      board.at({ centerX: 0, top: 12 }),
    );
  }
}

export class ConnectionPanel extends Layout {
  readonly none = area(
    PAGE,
    new Image('image/heroes/alone.jpg').at({ left: 0, top: 0, ...PAGE }),
    title('此武将暂无羁绊', { size: 60, color: 'paper', outline: 6 }).at({ centerX: 0, top: 70 }),
  );
  readonly List_connection = list(BondCell, { rows: 4, width: PAGE.width, height: PAGE.height, rowGap: 8 });
  readonly only = new BondSheet();

  constructor() {
    super(PAGE);
    this.name = 'Panel_connection';
    this.compose(
      this.List_connection.at({ left: 0, top: 0 }),
      this.only.at({ left: 0, top: 0 }),
      this.none.at({ left: 0, top: 0 }),
    );
  }
}
