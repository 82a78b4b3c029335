/** The layout for strengthening a piece: its gains so far, the next ones, and their cost. */
import { area, button, Component, ground, note, primaryButton, progress, row, title } from '../../../engine/index';
import { CostBox } from '../CostBox';
import { GainText } from '../GainText';
import type { StrengthenGain } from '../strengthenGains';
import { chapter, headingLine, PANEL, sectionLabel } from './parts';

const gainTexts = (name: (place: number) => readonly [string, string, string], large: number) =>
  [1, 2].map((place) => new GainText({ width: 300, large, names: name(place) }));

/** A line of gains. `state` sets the ground, which is brighter for the next gains. */
const gainLine = (
  height: number,
  state: number,
  words: Component | ReturnType<typeof sectionLabel>,
  texts: GainText[],
) =>
  area(
    { width: PANEL.width, height },
    ground('row', state),
    words.at({ left: 26, centerY: 0 }),
    ...texts.map((text, index) => text.at({ left: 236 + index * 306, centerY: 0 })),
  );

export class StrengthenPanel extends Component {
  readonly upTitle = chapter();
  readonly upCountTitle = sectionLabel();
  readonly upProgress = progress('green', { width: 692, height: 48 });
  readonly upyield = sectionLabel();
  readonly totals = gainTexts((n) => [`addattribute${n}`, `addAttributeUp${n}`, `addattributeNum${n}`], 40);
  readonly thisUp = sectionLabel();
  readonly steps = gainTexts((n) => [`addNowattribute${n}`, `addNowAttributeUp${n}`, `addNowattributeNum${n}`], 52);
  readonly upMaterials = sectionLabel();
  readonly order = note('需要/拥有', { size: 26 });
  readonly costs = [1, 2, 3, 4].map((n) => new CostBox({ names: { picture: `costImg${n}`, words: `costCount${n}` } }));
  readonly upEquipBtn = primaryButton('', { width: 296, height: 96 });
  readonly up5EquipBtn = button('', { width: 246, height: 96 });
  readonly up10EquipBtn = button('', { width: 258, height: 96 });
  readonly fullLevelBtn = button('', { width: 296, height: 96 });
  readonly full = area(
    { width: PANEL.width, height: 194 },
    ground('row', 1),
    title('千锤百炼 大功告成', { size: 60, color: 'seal' }).at({ centerX: 0, centerY: 0 }),
  );

  constructor() {
    super(PANEL);
    this.upProgress.title.fontSize = 32;
    this.compose(
      headingLine(this.upTitle),
      this.upCountTitle.at({ left: 0, top: 86 }),
      this.upProgress.at({ left: 156, top: 82 }),
      gainLine(84, 0, this.upyield, this.totals).at({ left: 0, top: 156 }),
      gainLine(112, 1, this.thisUp, this.steps).at({ left: 0, top: 252 }),
      row({ gap: 20 }, this.upMaterials, this.order).at({ left: 0, top: 390 }),
      row({ gap: 16 }, ...this.costs).at({ left: 0, top: 444 }),
      this.full.at({ left: 0, top: 444 }),
      row({ gap: 24 }, this.up10EquipBtn, this.up5EquipBtn, this.upEquipBtn, this.fullLevelBtn).at({
        right: 0,
        top: 668,
      }),
    );
  }

  showGains(gains: readonly StrengthenGain[]): void {
    this.totals.forEach((line, index) => {
      const gain = gains[index];
      line.show(gain && `${gain.name}:`, gain ? String(gain.total) : null);
      this.steps[index]!.show(gain && `${gain.name}:`, gain ? String(gain.step) : null);
    });
  }
}
