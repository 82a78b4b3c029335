/** The quality of a hero, what the next one changes, and what it costs: the tab of the tactics mode. */
import { column, divider, Image, Layout, label, list, primaryButton, row } from '../../../engine/index';
import { things } from '../../things/ThingCell';
import { PAGE } from '../page/UI_Hero_infoUI';
import { GrowthLineCell } from './GradePanel';

const title = () => label({ size: 44, outline: 4 });

export class QualityPanel extends Layout {
  readonly Text_level_shengPin = title();
  readonly image_Arrow_shengpin = new Image('image/UI_Public2_PList.Dir/updates_arrow.png');
  readonly Text_level_shengpin_1 = title();
  readonly Text_UpTop = label('已是最高品质', { size: 36, color: 'seal' });
  readonly List_property_shengpin = list(GrowthLineCell, { rows: 7, rowGap: 4, scroll: 'hidden' });
  readonly List_award = list(things({ color: 'ink' }), { columns: 4, gap: 0, sideways: true, scroll: 'hidden' });
  readonly Text_shengpin_tips = label({ size: 28, color: 'seal' });
  readonly Button_shengpin = primaryButton('升 品', { width: 240 });

  constructor() {
    super(PAGE);
    this.compose(
      column(
        { gap: 14, width: PAGE.width },
        row({ gap: 40 }, this.Text_level_shengPin, this.image_Arrow_shengpin, this.Text_level_shengpin_1),
        divider(),
        this.List_property_shengpin,
        this.List_award,
        this.Text_UpTop,
        row({ gap: 40, height: 80 }, this.Text_shengpin_tips, this.Button_shengpin),
      ).at({ left: 0, top: 0 }),
    );
  }
}
