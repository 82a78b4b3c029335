/** Layout of a field of the manor in two tabs: its soil, and its crop with the heroes who tend it. */
import {
  area,
  closeButton,
  column,
  dimmed,
  divider,
  frame,
  type GlyphName,
  glyph,
  ground,
  Image,
  iconPlate,
  Layout,
  label,
  note,
  primaryButton,
  progress,
  row,
  setPrimary,
  smallButton,
  tab,
} from '../../../engine/index';
import type { Text } from '../../../engine/text/Text';
import { LAND, LandPicture } from './LandPicture';
import { levelBadge } from './levelBadge';
import { workerList } from './WorkerHead';

const TAB = 200;
const PAGE = { width: LAND.width, height: 560 };
const FACT = { width: 332, height: 76 };

/** Plate for a name on the lower edge of a picture. */
const plate = (words: Text) => row({ height: 64, padding: [0, 40] }, ground('buttonPlain'), words);
const fact = (sign: GlyphName, words: Text) =>
  row({ ...FACT, gap: 10, justify: 'center' }, ground('row'), iconPlate(glyph(sign)), words);

export class ManorFieldPanel extends Layout {
  readonly Button_Field = tab('土地', TAB);
  readonly Button_Tree = tab('种植物', TAB);
  readonly Text_Tree_1 = note('点击“种植物”可完成驻守产出作物');

  readonly image_fieldBG = new LandPicture('image_field', { bare: 'land_wild' });
  readonly Text_leval = label({ size: 34, color: 'paper' });
  readonly Text_1 = label({ size: 32, color: 'paper' });
  readonly Text_condition_1 = label({ size: 34, color: 'seal' });
  readonly image_yuanbao_1 = new Image().at({ width: 52, height: 52 });
  /** Condition that opens the field, beside the button that does so. */
  readonly condition = row(
    { height: 60 },
    label('开垦条件：', { size: 34 }),
    this.Text_condition_1,
    this.image_yuanbao_1,
  );
  readonly ProgressBar = progress('green', { width: 840, height: 42, max: 100 });
  readonly Text_number = this.ProgressBar.title;
  readonly fertility = row({ height: 60 }, label('土地肥力：', { size: 32 }), this.ProgressBar);
  readonly Text_3 = label({ size: 26, color: 'jade' });
  readonly Text_4 = label({ size: 26, color: 'jade' });
  readonly Text_5 = label({ size: 26, color: 'jade' });
  readonly Button_addexp = primaryButton('施 肥', { width: 300, height: 84 });
  readonly image_bg_field = area(
    PAGE,
    column(
      { gap: 22, align: 'start' },
      area({ width: LAND.width, height: LAND.height + 30 }, this.image_fieldBG, levelBadge(this.Text_leval)),
      this.fertility,
      row({ gap: 12 }, fact('wheat', this.Text_3), fact('gem', this.Text_4), fact('sack', this.Text_5)),
    ).at({ left: 0, top: 0 }),
    plate(this.Text_1).at({ centerX: 0, top: 286 }),
    this.condition.at({ left: 0, top: PAGE.height + 28 }),
  );

  readonly image_fieldBG1 = new LandPicture('image_field_1', { bare: 'land_open' });
  readonly Text_name_tree = label({ size: 32, color: 'paper' });
  readonly crop = plate(this.Text_name_tree).at({ centerX: 0, top: 286 });
  readonly List_hero_zhuangyuan = workerList(5, '作物要有武将驻守，方有收成。他们离阵而去，归来须重新布阵');
  readonly Text_time_zhuangyuan = label('00:00:00', { size: 62, color: 'seal' });
  readonly Button_addtime_1 = smallButton('增加时间', { width: 274 });
  /** Yield so far. The time and its button are inside, so that they show only with it. */
  readonly Text_tips_4 = label({ size: 30, color: 'jade' }).addChildren(
    this.Text_time_zhuangyuan.at({ left: 0, top: 38 }),
    this.Button_addtime_1.at({ left: 0, top: 116 }),
    note('提前收取，按时折算', { size: 26 }).at({ left: 0, top: 182 }),
  );
  readonly Button_plant_remove = smallButton('', { width: 200, height: 84 });
  readonly image_bg_tree = area(
    PAGE,
    this.image_fieldBG1,
    this.crop,
    label('驻守武将：', { size: 32 }).at({ left: 0, top: 350 }),
    this.List_hero_zhuangyuan.at({ top: 396 }),
    this.Text_tips_4.at({ left: 746, top: 350 }),
  );

  readonly Button_get_1 = primaryButton('', { width: 300, height: 84 });
  readonly Button_close1 = closeButton();

  constructor() {
    super();
    this.compose(
      dimmed(0.7),
      frame(
        '种 植',
        { gap: 16, padding: [104, 40, 36, 40] },
        column(
          { gap: 0 },
          row({ width: LAND.width, gap: 10 }, this.Button_Field, this.Button_Tree, this.Text_Tree_1),
          divider('seal'),
        ),
        area(PAGE, this.image_bg_field, this.image_bg_tree),
        area(
          { width: LAND.width, height: 84 },
          this.Button_plant_remove.at({ left: 0, top: 0 }),
          this.Button_get_1.at({ right: 0, top: 0 }),
          this.Button_addexp.at({ right: 0, top: 0 }),
        ),
        this.Button_close1,
      ),
    );
  }

  /** Makes the button that plants the main one on an empty field. It stands aside while it removes the crop. */
  set isPlanted(isPlanted: boolean) {
    setPrimary(this.Button_plant_remove, !isPlanted);
    this.Button_plant_remove.at(isPlanted ? { left: 0, right: null } : { left: null, right: 0 });
  }

  /** Makes room for the time when heroes work here. Free places take the whole width instead. */
  set isTended(isTended: boolean) {
    this.List_hero_zhuangyuan.at(isTended ? { left: 0, centerX: null } : { left: null, centerX: 0 });
  }
}
