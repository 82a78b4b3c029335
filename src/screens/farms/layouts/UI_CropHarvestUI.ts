/** Layout of the harvest: a row for each holding, three of which are in view. */
import { closeHint } from '../../../app/popups/layouts/shared';
import { loadSystem } from '../../../app/resources/addresses';
import { REG } from '../../../engine/base/registry';
import {
  area,
  Box,
  column,
  dimmed,
  ground,
  Image,
  Layout,
  list,
  paper,
  part,
  theme,
  title,
} from '../../../engine/index';
import { thingCells } from '../../../things/ThingCell';

const ROW = { width: 1248, height: 200 };
const PLACE = 262;
const ROWS = 3;
/** Size of the picture, and how much of it stands above the panel. */
const SCENE = { width: 1400, height: 330, foot: 318 };
const SIGN = { width: 460, height: 140 };
const COVERS = { left: 0, right: 0, top: 0, bottom: 0 };

export class HarvestRow extends Layout {
  readonly Text_listname = title({ size: 38, width: PLACE - 20, align: 'center' });
  readonly image_listname_bg = area(
    { width: PLACE, height: ROW.height },
    plate('lacquerLight'),
    this.Text_listname.at({ centerX: 0, centerY: 0 }),
  );
  readonly List_small_CropHarvest = list(thingCells({ color: 'ink', size: 126, glow: true }), {
    columns: 5,
    rows: 1,
    gap: 4,
    sideways: true,
    scroll: 'arrows',
    empty: '时日尚短，未有收成',
  });

  constructor() {
    super(ROW);
    this.compose(
      ground('row'),
      new Image(loadSystem('harvest_ears')).at({ right: 10, bottom: 3 }),
      this.image_listname_bg.at({ left: 0, top: 0 }),
      this.List_small_CropHarvest.at({ left: PLACE + 14, top: 13 }),
    );
  }
}

/** Ground in one colour, with the usual frame of a panel. */
function plate(color: 'seal' | 'lacquerLight') {
  const back = new Box().at(color === 'seal' ? { left: 5, right: 5, top: 5, bottom: 5 } : COVERS);
  back.fill = theme.color[color];
  back.addChild(
    part(color === 'seal' ? 'frame' : 'frameSlim').at(
      color === 'seal' ? { left: -5, right: -5, top: -5, bottom: -5 } : COVERS,
    ),
  );
  return back;
}

export class UI_CropHarvestUI extends Layout {
  readonly List_big_CropHarvest = list(HarvestRow, { columns: 1, rows: ROWS, rowGap: 10, scroll: 'hidden', fit: true });
  readonly CropHarvestPanel = paper({ padding: [34, 36, 30, 36] }, this.List_big_CropHarvest);
  readonly Image_title_CropHarvest = area(
    SIGN,
    plate('seal'),
    title('收 获', { size: 100 }).at({ centerX: 0, centerY: 4 }),
  );
  readonly image_get_CropHarvest = new Image(loadSystem('harvest')).at({ width: SCENE.width, height: SCENE.height });
  readonly image_CropHarvest = column(
    { gap: 0 },
    area(
      { width: SCENE.width, height: SCENE.foot },
      this.image_get_CropHarvest.at({ left: 0, top: 0 }),
      this.Image_title_CropHarvest.at({ centerX: 0, bottom: -6 }),
    ),
    this.CropHarvestPanel,
  );
  readonly Panel_get = dimmed(0.78);

  constructor() {
    super();
    this.compose(this.Panel_get, column({ gap: 20 }, this.image_CropHarvest, closeHint()));
  }
}

REG('ui.UI_CropHarvestUI', UI_CropHarvestUI);
