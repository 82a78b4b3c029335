/** The quality of a hero, what the next one brings, and what it costs: the tab of the tactics mode. */
import { area, column, Layout, label, list, primaryButton, title } from '../../../../engine/index';
import { things } from '../../../../things/ThingCell';
import { PAGE } from '../../page/UI_Hero_infoUI';
import { gains } from '../GainCell';
import { medal, qualityText } from '../medal';
import { arrow, gainText, podium } from './GradePanel';

export class QualityPanel extends Layout {
  readonly Text_level_shengPin = qualityText();
  readonly image_Arrow_shengpin = arrow();
  readonly gain = gainText();
  readonly Text_level_shengpin_1 = qualityText();
  readonly nextMedal = medal(this.Text_level_shengpin_1, true);
  readonly Text_UpTop = title('已是最高品质', { size: 64, color: 'seal' });
  readonly List_property_shengpin = gains(
    'Text_property',
    'Text_property_number',
    'Image_arrow',
    'Text_property_number_1',
  );
  readonly List_award = list(things({ size: 122, name: false, glow: true }), {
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
        { gap: 16, width: PAGE.width },
        podium(medal(this.Text_level_shengPin), this.image_Arrow_shengpin, this.gain, this.nextMedal),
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
