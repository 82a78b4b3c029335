/**
 * Layout of the screen on which a legion is put together: the legion on the field, and beside it its name and soldiers.
 */
import { definePackage } from '../../../../engine/component/packages';
import {
  area,
  backdrop,
  button,
  Component,
  closeButton,
  column,
  header,
  input,
  list,
  onPage,
  paper,
  primaryButton,
  row,
  shownOn,
  title,
} from '../../../../engine/index';
import { REVIEW } from '../../../../plans/drill/muster';
import { LegionCounter } from '../../frame/LegionCounter';
import { framedPaper, helpButton } from '../../frame/parts';
import { Supplies } from '../../frame/Supplies';
import { vacant } from '../../frame/vacant';
import { DRILL_PACKAGE } from '../../hub/ManoeuvreUI';
import { LegionField } from '../LegionField';
import { LegionPost, POST } from './LegionPost';
import { CELL, LegionSoldierCell } from './LegionSoldierCell';

const PANEL = { width: 788, height: 900 };
const GAP = 20;
const COLUMNS = 3;
const WIDTH = COLUMNS * (CELL.width + GAP) - GAP;
const NEW = 0;
const ROWS = 2;
const SOLDIERS = { width: WIDTH, height: ROWS * (CELL.height + GAP) - GAP };

/** Faint places behind the list, for all soldiers whom research will let join later. */
const laterPlaces = () =>
  Array.from({ length: COLUMNS * ROWS }, (_, index) =>
    vacant(CELL, 0).at({
      left: (index % COLUMNS) * (CELL.width + GAP),
      top: Math.floor(index / COLUMNS) * (CELL.height + GAP),
      alpha: 0.5,
    }),
  );

export class CreateLegionUI extends Component {
  readonly heading = title({ size: 68 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly legions = new LegionCounter();
  readonly supplies = new Supplies();

  readonly field = new LegionField();
  readonly actorItem = new LegionPost('actor');
  readonly flagItem = new LegionPost('flag');

  readonly createTips = title({ size: 60, color: 'seal' });
  readonly explainBtn = helpButton();
  readonly input = input('', { width: WIDTH, maxChars: 5 }).at({ name: 'input', height: 78 });
  readonly list = list(LegionSoldierCell, { columns: COLUMNS, rows: ROWS, gap: GAP });
  readonly cancelBtn = button('', { width: 334, height: 92 });
  readonly confirmBtn = primaryButton('', { width: 334, height: 92 });
  /** Shows the field for the name. Only a new legion has it: the name stays as it is afterwards. */
  readonly isCreate = this.controller('isCreate', 2, shownOn(NEW, this.input));

  constructor() {
    super();
    for (const words of [this.input.textNode, this.input.promptNode]) words.set({ align: 'center', fontSize: 38 });
    const frame = { width: REVIEW.width + 8, height: REVIEW.height + 8 };
    const bottom = frame.height - 8 - POST.height - 32;
    this.compose(
      backdrop('drill'),
      framedPaper(
        frame,
        this.field,
        this.actorItem.at({ left: 24, top: bottom }),
        this.flagItem.at({ right: 24, top: bottom }),
      ).at(onPage(48, 144)),
      paper(
        { ...PANEL, padding: [28, 48, 44, 48], justify: 'between' },
        this.createTips,
        column({ gap: GAP }, this.input, area(SOLDIERS, ...laterPlaces(), this.list.at({ left: 0, top: 0 }))),
        row({ width: WIDTH, justify: 'between' }, this.cancelBtn, this.confirmBtn),
        this.explainBtn.at({ right: 28, top: 28 }),
      ).at(onPage(1084, 144)),
      header(
        this.heading,
        this.legions.at({ right: 752, top: 24 }),
        this.supplies.at({ right: 158, top: 24 }),
        this.closeBtn,
      ),
    );
  }
}

definePackage(DRILL_PACKAGE, { ManoeuvreCreateLegionView: CreateLegionUI });
