/**
 * Layout of the sign-in page: the days of the month, and beside them the number of days on which the player has signed
 * in.
 */
import { area, Box, ground, Image, Layout, label, list, primaryButton, row } from '../../../engine/index';
import { CELL, SignCell } from './SignCell';

const GAP = 25;
const COLUMNS = 7;
const ROWS = 5;
const GRID = { left: 530, top: 60 };
const STEP = CELL + GAP;
/** Width of the sheet's frame. */
const EDGE = 8;
const GARDEN = { width: 470, height: 884 };
const LIGHT = 252;
const TURN = 0.25;
const PLATE = 12;

export class SignPanel extends Layout {
  readonly Text_sign_1 = label('本月累计签到        次', {
    size: 38,
    color: 'inkSoft',
    align: 'right',
    // The moon is wide enough for six characters, so the text has two lines; the number stands between them.
    width: 232,
    leading: 118,
  });
  readonly Text_sign_2 = label({ size: 150, color: 'seal' });
  readonly Text_sign_3 = label({ size: 64, color: 'seal' });
  readonly Text_sign_4 = label('次未签', { size: 36, color: 'inkSoft' });
  readonly Button_sign_1 = primaryButton('补 签', { width: 252, height: 88 });
  readonly List_guide_sign_list_parent = list(SignCell, {
    columns: COLUMNS,
    rows: ROWS,
    width: COLUMNS * STEP - GAP,
    height: ROWS * STEP - GAP,
    gap: GAP,
    select: true,
  });
  /** Light behind today's slot while it waits. */
  private readonly today = area({ width: CELL, height: CELL });
  private readonly rays = new Image('image/activities/raysOnPaper.png');

  constructor(size: { width: number; height: number }) {
    super(size);
    const plate = new Image('image/activities/today.png').at({
      left: -PLATE,
      right: -PLATE,
      top: -PLATE,
      bottom: -PLATE,
    });
    this.rays.at({ width: LIGHT, height: LIGHT, anchorX: 0.5, anchorY: 0.5 }).place(CELL / 2, CELL / 2);
    this.today.addChildren(this.rays, plate);
    const moon = area(
      { width: 320, height: 320 },
      this.Text_sign_1.at({ centerX: 0, top: 60 }),
      this.Text_sign_2.at({ centerX: -12, top: 96 }),
    );
    const missed = area(
      { width: 4 * STEP - GAP, height: CELL },
      ground('row'),
      row({ gap: 10, align: 'end' }, this.Text_sign_3, row({ padding: [0, 0, 8, 0] }, this.Text_sign_4)).at({
        left: 44,
        centerY: -4,
      }),
      this.Button_sign_1.at({ right: 26, centerY: 0 }),
    );
    const edge = new Box().at({ left: EDGE + GARDEN.width, top: EDGE, width: 4, height: GARDEN.height });
    edge.fill = '#3a1e17';
    this.compose(
      new Image('image/activities/columns/garden.jpg').at({ left: EDGE, top: EDGE, ...GARDEN }),
      edge,
      moon.at({ left: EDGE + 75, top: EDGE + 72 }),
      this.today,
      this.List_guide_sign_list_parent.at(GRID),
      // No month is long enough to fill the last row.
      missed.at({ left: GRID.left + 3 * STEP, top: GRID.top + 4 * STEP }),
      ground('frame'),
    );
  }

  /** Puts the light behind a slot; -1 takes it away. */
  light(index: number): void {
    this.today.visible = index >= 0;
    this.today.place(GRID.left + (index % COLUMNS) * STEP, GRID.top + Math.floor(index / COLUMNS) * STEP);
  }

  override onUpdate(): void {
    if (this.visible && this.today.visible) this.rays.rotation += TURN;
  }
}
