/** The line-ups that go to the fields of the manor at one press. */
import {
  area,
  closeButton,
  column,
  dimmed,
  frame,
  ground,
  Layout,
  label,
  list,
  note,
  primaryButton,
  row,
  smallButton,
} from '../../../engine/index';
import { LandPicture } from './LandPicture';
import { workers } from './WorkerHead';

const ROW = { width: 1480, height: 194 };
const ROWS = 3;
/** Room for the bar beside more rows than these. */
const BAR = 36;
const GAP = 12;
const heightOf = (rows: number) => rows * (ROW.height + GAP) - GAP;

export class PlantingRow extends Layout {
  readonly image_fieldBG_1 = new LandPicture('image_field_1', { width: 400, bare: 'land_open' });
  readonly text_planting = label('驻守中', { size: 28, color: 'goldLight', outline: 4 });
  readonly Text_fielldinfo = label({ size: 32 });
  readonly Text_currentzhen = note({ size: 26 });
  readonly Button_Save = smallButton('预存阵型', { width: 190 });
  readonly List_hero_zhuangyuan = workers(5, '尚未安排武将');

  constructor() {
    super(ROW);
    const words = column(
      { width: 280, gap: 8, align: 'start' },
      this.Text_fielldinfo,
      this.Text_currentzhen,
      this.Button_Save,
    );
    this.compose(
      ground('row'),
      row({ gap: 20 }, this.image_fieldBG_1, words, this.List_hero_zhuangyuan).at({ left: 24, centerY: 0 }),
      this.text_planting.at({ left: 44, top: 44 }),
    );
  }
}

export class PlantingPanel extends Layout {
  readonly List_Plant = list(PlantingRow, { rows: ROWS, rowGap: GAP, width: ROW.width + BAR });
  readonly Text_noplantTips = note('只有种植了作物的土地才能预存阵容，目前道友还没有任何土地种植了作物。', {
    size: 30,
  });
  private readonly firstSteps = column(
    { gap: 16 },
    this.Text_noplantTips,
    label('轻触一块田地：先开垦，再种下树苗，便可回到这里安排武将。', { size: 30, color: 'jade' }),
  );
  private readonly rows = area(
    { width: ROW.width + BAR, height: heightOf(ROWS) },
    this.List_Plant,
    this.firstSteps.at({ centerX: 0, centerY: 0 }),
  );
  readonly Button_get_1 = primaryButton('一键种植', { width: 340, height: 84 });
  readonly Button_close1 = closeButton();

  constructor() {
    super();
    this.compose(
      dimmed(0.7),
      frame('种植阵容', { gap: 22, padding: [112, 36, 32, 36] }, this.rows, this.Button_get_1, this.Button_close1),
    );
  }

  /** As large as its rows need; those that need no bar beside them stand in the middle. */
  show(fields: readonly unknown[]): void {
    const rows = Math.min(Math.max(fields.length, 1), ROWS);
    this.rows.height = heightOf(rows);
    this.List_Plant.repeatY = rows;
    this.List_Plant.x = fields.length > ROWS ? 0 : BAR / 2;
    this.List_Plant.array = fields;
    this.firstSteps.visible = this.Text_noplantTips.visible = !fields.length;
  }
}
