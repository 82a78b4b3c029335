/** The ten places in which a campaign can be kept. The tab says whether a tap reads one or writes into it. */

import { REG } from '../../engine/base/registry';
import {
  backdrop,
  closeButton,
  column,
  ground,
  header,
  Image,
  Layout,
  label,
  list,
  note,
  onPage,
  paper,
  row,
  sideTab,
} from '../../engine/index';
import { GLIMPSE } from '../../plans/battle';
import { SRPGApp } from '../SRPGApp';

const ROW = { width: 860, height: 78 };

/** A place with the battle and the time of its save, and a glimpse of the field. */
export class SlotRow extends Layout {
  readonly Id = label({ size: 36, color: 'seal' }).at({ centerX: -376, centerY: 0 });
  readonly Time = label({ size: 32 }).at({ left: 118, centerY: 0 });
  /** A place that is taken shines. */
  private readonly taken = ground('row', 1);
  private readonly field = new Image().at({ right: 14, centerY: 0, width: GLIMPSE.width, height: GLIMPSE.height });
  private readonly free = note('尚无记录', { size: 28 }).at({ left: 118, centerY: 0 });

  constructor() {
    super(ROW);
    this.name = 'Box_rank';
    this.compose(ground('row').at({ name: 'image_bg' }), this.taken, this.field, this.Id, this.Time, this.free);
  }

  show(place: number, time: string): void {
    this.Id.text = String(place);
    this.Time.text = time;
    this.free.visible = !time;
    this.taken.visible = !!time;
    const stage = [...SRPGApp.trData.GkInfo.values()].find(({ name }) => time.includes(name));
    this.field.skin = stage ? `image/fields/${stage.map}.jpg` : '';
  }
}

export class UI_CunDangUI extends Layout {
  readonly List_achieve = list(SlotRow, { rows: 10, rowGap: 8, scroll: 'hidden', select: true });
  readonly dudang = sideTab('读档');
  readonly cundang = sideTab('存档');
  readonly Button_close = closeButton();

  constructor() {
    super();
    const tabs = column({ gap: 12 }, this.dudang, this.cundang);
    this.compose(
      backdrop(),
      paper(
        { padding: 28 },
        row({ gap: 28 }, new Image('image/scenes/annals.jpg').at({ width: 560, height: 852 }), this.List_achieve),
        tabs.at({ right: -168, top: 60 }),
      ).at({ centerX: -84, top: onPage(0, 140).top }),
      header('存 档', this.Button_close),
    );
  }
}

REG('ui.UI_CunDangUI', UI_CunDangUI);
