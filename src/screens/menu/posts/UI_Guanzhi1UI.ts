/** Civil and military posts: the two that the player holds, the next one with its price, and the whole ladder. */
import { answers } from '../../../app/popups/layouts/shared';
import {
  area,
  button,
  closeButton,
  column,
  dimmed,
  divider,
  frame,
  ground,
  Image,
  Layout,
  label,
  list,
  note,
  primaryButton,
  row,
  sideTab,
  slip,
  title,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { things } from '../../things/ThingCell';

class Line extends Layout {
  readonly Text_content = label({ size: 26, color: 'jade' });

  constructor() {
    super({ width: 300, height: 38 });
    this.compose(this.Text_content);
  }
}
const lines = (empty = '') => list(Line, { rows: 8, rowGap: 0, scroll: 'hidden', empty });

/** One post of the ladder. */
export class PostCell extends Layout {
  readonly Text_content = label({ size: 32 });
  readonly image_guanyin = new Image().at({ width: 56, height: 56 });
  readonly image_hook = new Image('image/UI_Public2_PList.Dir/border.png').at({ width: 44, height: 44 });

  constructor() {
    super({ width: 600, height: 72 });
    this.image_hook.states = 2;
    this.image_hook.state = 1;
    this.compose(
      ground('row'),
      this.image_guanyin.at({ left: 18, centerY: 0 }),
      this.Text_content.at({ left: 92, centerY: 0 }),
      this.image_hook.at({ right: 18, centerY: 0 }),
    );
  }
}

const costs = () =>
  list(things({ color: 'ink' }), { columns: 4, rows: 1, gap: 0, sideways: true, scroll: 'hidden', fit: true });

const BOX = { width: 340, height: 372, padding: [24, 24], gap: 10 } as const;

export class UI_Guanzhi1UI extends Layout {
  readonly Button_Wu = sideTab('武\n将');
  readonly Button_Wen = sideTab('文\n官');
  readonly Text_wen_1 = label({ size: 34, color: 'seal' });
  readonly Text_wu_1 = label({ size: 34, color: 'seal' });
  readonly List_present = lines('暂无加成');
  readonly Panel_left = slip(
    { width: 380, height: 760, gap: 16, padding: [30, 24] },
    title('当前官职', { size: 44, color: 'ink' }),
    row({ gap: 8 }, label('文官:', { size: 30 }), this.Text_wen_1),
    row({ gap: 8 }, label('武将:', { size: 30 }), this.Text_wu_1),
    divider(),
    note('属性加成总览', { size: 28 }),
    this.List_present,
  );

  readonly Text_current = label({ size: 34, color: 'seal' });
  readonly List_present1 = lines('暂无加成');
  readonly image_current = slip(BOX, this.Text_current, divider(), this.List_present1);
  readonly image_arrow = new Image('image/UI_Public2_PList.Dir/updates_arrow.png');
  readonly Text_next = label({ size: 34, color: 'seal' });
  readonly List_next = lines();
  readonly Text_top = label('已升到最高职位', { size: 32 });
  readonly image_next = slip(
    BOX,
    this.Text_next,
    divider(),
    this.List_next,
    this.Text_top.at({ centerX: 0, centerY: 0 }),
  );
  readonly List_award = costs();
  readonly Button_confirm = primaryButton('升 级', { width: 240 });
  readonly Buttton_info = button('官职一览', { width: 240 });
  readonly image_right = column(
    { gap: 14, width: 800, height: 760 },
    title('升职预览', { size: 44, color: 'ink' }),
    row({ gap: 24 }, this.image_current, this.image_arrow, this.image_next),
    row(
      { gap: 20, width: 800, height: 190 },
      label('升职\n消耗', { size: 30, color: 'seal' }),
      area({ width: 700, height: 180 }, this.List_award),
    ),
    row({ gap: 40 }, this.Buttton_info, this.Button_confirm),
  );
  readonly Button_close = closeButton();
  readonly Panel_btn = column({ gap: 14 }, this.Button_Wu, this.Button_Wen);
  readonly Panel_bg = frame(
    '官 职',
    { padding: [112, 48, 44, 48] },
    row({ gap: 40, align: 'start' }, this.Panel_left, this.image_right),
    this.Button_close,
    this.Panel_btn.at({ right: -168, top: 130 }),
  );

  readonly Text_title = title('', { size: 56 });
  readonly List_detail = list(PostCell, { rows: 8, rowGap: 8 });
  readonly Button_close_1 = closeButton();
  readonly image_detail = area(
    {},
    dimmed(),
    frame(this.Text_title, { padding: [108, 64, 36, 64] }, this.List_detail, this.Button_close_1).at({
      centerX: 0,
      centerY: 0,
    }),
  );

  /** What is about to be paid. */
  readonly List_price = costs();
  readonly Button_Sell = primaryButton('确 认');
  readonly Button_notSell = button('取 消');
  readonly Panel_AccepSell = area(
    {},
    dimmed(),
    slip(
      { width: 860, gap: 30, padding: [50, 40, 44, 40] },
      label('是否升职', { size: 40 }),
      this.List_price,
      answers(this.Button_Sell, this.Button_notSell),
    ).at({ centerX: 0, centerY: 0 }),
  );

  constructor() {
    super();
    const whole = { left: 0, right: 0, top: 0, bottom: 0 };
    this.compose(dimmed(), this.Panel_bg, this.image_detail.at(whole), this.Panel_AccepSell.at(whole));
  }
}

REG('ui.UI_Guanzhi1UI', UI_Guanzhi1UI);
