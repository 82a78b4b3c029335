/** Layout of the line-ups that one press sends to the fields of the manor. Each row shows a field with its heroes. */
import {
  area,
  closeButton,
  column,
  dimmed,
  fillList,
  frame,
  ground,
  Image,
  Layout,
  label,
  list,
  note,
  part,
  primaryButton,
  row,
  Skeleton,
  slip,
  smallButton,
  theme,
} from '../../../engine/index';
import { FIELD_ROW, FIRST_STEPS } from '../../../plans/scenes';
import { Functions } from '../../../state/Functions';
import { ObjectManager } from '../../../state/ObjectManager';
import { FieldGuard } from './FieldGuard';

const ROWS = 3;
/** Width for the scroll bar, which shows when there are more fields than rows. */
const BAR = 36;
const GAP = 14;
const PLACES = 5;
const heightOf = (rows: number) => rows * (FIELD_ROW.height + GAP) - GAP;

export class PlantingRow extends Layout {
  readonly image_field_1 = new Image().at({ left: 6, right: 6, top: 6, bottom: 6 });
  private readonly image_fieldBG_1 = part('qualityFrame').at({ left: 0, right: 0, top: 0, bottom: 0 });
  readonly Text_fielldinfo = label({ size: 33, fit: 244 });
  readonly Text_currentzhen = note({ size: 25 });
  readonly Button_Save = smallButton('预存阵型', { width: 256, height: 70 });
  private readonly free = Array.from({ length: PLACES }, () => new Image('image/scenes/freePlace.png'));
  readonly List_hero_zhuangyuan = list(FieldGuard, { columns: PLACES, gap: 0, sideways: true, scroll: 'hidden' });
  private readonly nobody = label('尚未预存阵型', { size: 38, color: 'paper', outline: 4 });
  readonly text_planting = label('驻守中', { size: 28, color: 'goldLight' });
  private readonly state = row({ padding: [5, 18] }, ground('plate'), this.text_planting);

  constructor() {
    super(FIELD_ROW);
    const { width, height } = FieldGuard.SIZE;
    const seats = this.free.map((place) => area({ width, height }, place.at({ centerX: 0, bottom: 14 })));
    this.List_hero_zhuangyuan.placeholder = this.nobody;
    // The words stand on the bare earth, below the trees in the distance.
    this.nobody.centerY = 22;
    const shine = new Skeleton().at({ name: 'shinestar', mouseEnabled: false });
    this.image_fieldBG_1.addChild(shine.place(FIELD_ROW.width - 66, 66));
    this.compose(
      this.image_field_1,
      row({ gap: 0 }, ...seats).at({ right: 24, top: 10 }),
      this.image_fieldBG_1,
      slip(
        { width: 296, height: 204, padding: 0, justify: 'center', gap: 6 },
        this.Text_fielldinfo,
        this.Text_currentzhen,
        this.Button_Save,
      ).at({ left: 14, top: 14 }),
      this.List_hero_zhuangyuan.at({ right: 24, top: 8 }),
      this.state.at({ left: 470, top: 18 }),
    );
  }

  /** Shows the field by the icon of its crop and the quality of its soil. */
  showLand(icon: string | undefined, quality = 0): void {
    this.image_field_1.skin = icon ? `image/scenes/${icon}.jpg` : '';
    this.image_fieldBG_1.state = Math.min(quality, theme.quality.length - 1);
    Functions.setQualitySKbyQuality(this.image_fieldBG_1, quality);
  }

  /** Shows the line-up that is kept for the field. */
  showGuards(heroIds: readonly number[]): void {
    for (const [index, ring] of this.free.entries()) ring.visible = index >= heroIds.length;
    fillList(this.List_hero_zhuangyuan, heroIds, (cell, id) =>
      cell.showOwn(id, { dim: ObjectManager.$gameActors.actor(id).isFarmer() }),
    );
  }

  set isGuarded(isGuarded: boolean) {
    this.state.visible = this.text_planting.visible = isGuarded;
  }
}

export class PlantingPanel extends Layout {
  readonly List_Plant = list(PlantingRow, { rows: ROWS, rowGap: GAP, width: FIELD_ROW.width + BAR });
  private readonly rows = area({ width: FIELD_ROW.width + BAR, height: heightOf(ROWS) }, this.List_Plant);
  readonly Text_noplantTips = note('只有种植了作物的土地才能预存阵容，目前道友还没有任何土地种植了作物。', {
    size: 30,
  });
  private readonly firstSteps = column(
    { gap: 14 },
    new Image('image/scenes/firstSteps.jpg').at(FIRST_STEPS),
    this.Text_noplantTips,
  );
  readonly Button_get_1 = primaryButton('一键种植', { width: 360, height: 92 });
  readonly Button_close1 = closeButton();

  constructor() {
    super();
    this.compose(
      dimmed(0.7),
      frame(
        '种植阵容',
        { gap: 22, padding: [108, 36, 30, 36] },
        this.rows,
        this.firstSteps,
        this.Button_get_1,
        this.Button_close1,
      ),
    );
  }

  /** Lists the fields. The panel is as high as its rows need, and the rows are centred when they need no scroll bar. */
  show(fields: readonly unknown[]): void {
    const rows = Math.min(Math.max(fields.length, 1), ROWS);
    this.rows.height = heightOf(rows);
    this.List_Plant.repeatY = rows;
    this.List_Plant.x = fields.length > ROWS ? 0 : BAR / 2;
    this.List_Plant.array = fields;
    this.rows.visible = fields.length > 0;
    this.firstSteps.visible = this.Text_noplantTips.visible = !fields.length;
  }
}
