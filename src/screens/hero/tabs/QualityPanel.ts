/** The quality of a hero, what the next one changes, and what it costs: the tab of the tactics mode. */
import { area, column, Layout, label, list, primaryButton, row, title } from '../../../engine/index';
import { things } from '../../../things/ThingCell';
import { PAGE } from '../page/UI_Hero_infoUI';
import { arrow, GrowthLineCell } from './GradePanel';
import { medal, qualityText } from './medal';

export class QualityPanel extends Layout {
  readonly Text_level_shengPin = qualityText();
  readonly image_Arrow_shengpin = arrow();
  readonly Text_level_shengpin_1 = qualityText();
  readonly nextMedal = medal(this.Text_level_shengpin_1, true);
  readonly Text_UpTop = title('已是最高品质', { size: 64, color: 'seal' });
  readonly List_property_shengpin = list(GrowthLineCell, { rows: 7, rowGap: 7, scroll: 'hidden' });
  readonly List_award = list(things({ size: 112, name: false }), {
    columns: 4,
    gap: 12,
    sideways: true,
    scroll: 'hidden',
  });
  readonly Text_shengpin_tips = label({ size: 28, color: 'seal', fit: 390 });
  readonly Button_shengpin = primaryButton('升 品', { width: 280, height: 84 });

  constructor() {
    super(PAGE);
    this.name = 'Panel_shengpin';
    this.compose(
      column(
        { gap: 22, width: PAGE.width },
        row({ gap: 40 }, medal(this.Text_level_shengPin), this.image_Arrow_shengpin, this.nextMedal),
        this.List_property_shengpin,
        area(
          { width: PAGE.width, height: 140 },
          this.List_award.at({ left: 0, bottom: 4 }),
          column({ gap: 14, align: 'end' }, this.Text_shengpin_tips, this.Button_shengpin).at({ right: 0, bottom: 0 }),
          this.Text_UpTop.at({ centerX: 0, centerY: 0 }),
        ),
      ).at({ left: 0, top: 0 }),
    );
  }
}
