/** Information about a tapped tile in two parts: the unit there, and the ground. */
import { REG } from '../../engine/base/registry';
import { area, column, Image, Layout, label, row } from '../../engine/index';
import { ProgressBar } from '../../engine/widgets/ProgressBar';

const PICTURES = 'image/NewUI_WuJiang_GQ_PList.Dir';
const picture = (name: string) => new Image(`${PICTURES}/${name}.png`);
const WORDS = { color: 'paper', size: 28 } as const;

/** A picture with a bar beside it, and a number on the bar. */
function gauge(kind: string, bar: ProgressBar, number: ReturnType<typeof label>): Image {
  bar.fill.skin = `${PICTURES}/WJ_progress_hp_gq.png`;
  bar.at({ left: 50, width: 240, height: 26 }).addChild(number.at({ centerX: 0, centerY: 0 }));
  const sign = new Image(`image/UI_Public_PList.Dir/Public_icon_${kind}.png`);
  sign.addChild(bar);
  return sign;
}

export class UI_MapUser_InfoUI extends Layout {
  readonly userName = label('武将', WORDS);
  readonly herotype = label('神兵(火) lv3', WORDS);
  readonly Text_number_HP = label('888/888', WORDS);
  readonly Progress_HP = new ProgressBar();
  readonly Image_HP = gauge('hp', this.Progress_HP, this.Text_number_HP);
  readonly Text_number_MP = label('888/888', WORDS);
  readonly Progress_MP = new ProgressBar();
  readonly Image_MP = gauge('mp', this.Progress_MP, this.Text_number_MP);
  readonly targetrelation = label('Exp 12', WORDS);
  readonly mapType = label('大海', WORDS);
  readonly hpmprecover = label('90%', WORDS);
  readonly panel_user = column(
    { align: 'start' },
    row(this.userName, this.herotype),
    this.Image_HP,
    this.Image_MP,
    row(this.targetrelation, this.mapType, this.hpmprecover),
  );

  readonly panel_map = row(
    picture('WJ_goods_gq').at({ name: 'Image_mapType' }),
    column(label('大海', WORDS).at({ name: 'mapType' }), label('( 0 , 0 )', WORDS).at({ name: 'posation' })),
    ...['blue', 'golden', 'green', 'orange'].map((color, index) =>
      picture(`WJ_head_${color}_gq`).at({ name: `mapProperty_${index + 1}` }),
    ),
  );

  readonly imagebg = picture('bg').at({ left: 0, right: 0, top: 0, bottom: 0, alpha: 0.8 });
  readonly Panel_Map_User_Info = area(
    { width: 760, height: 400 },
    this.imagebg,
    this.panel_user.at({ left: 24, top: 24 }),
    this.panel_map.at({ left: 24, bottom: 24 }),
  );

  constructor() {
    super();
    this.imagebg.sizeGrid = [20, 20, 20, 20];
    this.compose(this.Panel_Map_User_Info.at({ left: 0, bottom: 0 }));
  }
}

REG('ui.UI_MapUser_InfoUI', UI_MapUser_InfoUI);
