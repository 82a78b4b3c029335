/** List entry for a flag of the player, planted in the camp, with its name in the colour of its grade. */
import { registerItem, UIExtensionConst } from '../../../app/screens/UIExtensionController';
import { area, ComponentButton, darkPanel, label, theme } from '../../../engine/index';
import { FlagCfg } from '../../../state/readers/FlagCfg';
import type { FlagItemData } from '../data/legions/FlagItemData';
import { FlagPole } from '../frame/FlagPole';
import { NextStep } from '../frame/NextStep';

const SIZE = { width: 256, height: 428 };
const PLATE = { width: 216, height: 56 };
const FOOT = { x: 72, y: 362, size: 0.65 };
/** Colours of the names, by grade. The usual ones are too dark to be read on lacquer. */
const LIGHT = ['#d9d4c8', '#8fce8a', '#8fbdf2', '#c99bf0', '#f2a860', '#f0d04c', '#f58a80'];

const plantedPole = () => new FlagPole().at({ x: FOOT.x, y: FOOT.y }).scale(FOOT.size);

/** A place for a flag, with nothing but the pole. */
export const freePole = () => area(SIZE, plantedPole());

export class ManoeuvreFlagItem extends ComponentButton {
  private readonly pole = plantedPole();
  private readonly words = label({ size: 31, align: 'center', fit: PLATE.width - 24 });
  private readonly light = new NextStep();

  constructor() {
    super(SIZE);
    this.compose(
      this.pole,
      darkPanel({ ...PLATE, padding: 0 }).at({ centerX: 0, bottom: 4, solid: false }),
      this.words.at({ centerX: 0, bottom: 14 }),
      this.light,
    );
  }

  initItem(_index: number, flag: FlagItemData): void {
    const row = FlagCfg.getInstance().getItemCfgById(flag.flagID);
    this.pole.flag = row ? String(row.imageid) : '';
    this.words.text = row?.name ?? '';
    this.words.color = LIGHT[flag.quality] ?? theme.color.paper;
  }

  protected override selectionChanged(selected: boolean): void {
    this.light.point(
      selected ? { x: (SIZE.width - PLATE.width) / 2, y: SIZE.height - PLATE.height - 4, ...PLATE } : null,
    );
  }
}

registerItem(UIExtensionConst.UI_MANOEUVREVIEW_FLAGITEM, ManoeuvreFlagItem);
