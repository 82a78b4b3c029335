/** Layout of the choice of legions for a fight: the chosen ones on the field above, all others below. */
import { definePackage } from '../../../engine/component/packages';
import {
  area,
  Component,
  closeButton,
  darkPanel,
  frame,
  label,
  list,
  note,
  primaryButton,
  rim,
  title,
} from '../../../engine/index';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { LineupField, SIZE } from './LineupField';
import { ManoeuvreBattleLineupItem } from './ManoeuvreBattleLineupItem';

const POPUP = { width: SIZE.width + 16, height: 972 };
const TITLE = 88;
const TRAY = { width: SIZE.width, height: POPUP.height - TITLE - SIZE.height - 8 };
const CANDIDATES = 3;

export class ManoeuvreBattleLineupUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly count = label({ size: 30, color: 'goldLight' });
  readonly enemyName = label({ size: 30, color: 'goldLight', fit: 360 });
  readonly field = new LineupField();
  readonly list = list(ManoeuvreBattleLineupItem, {
    columns: CANDIDATES,
    gap: 16,
    sideways: true,
  });
  readonly confirmBtn = primaryButton('', { width: 360, height: 100 });

  constructor() {
    super();
    this.list.placeholder = note('没有可上阵的军团', { color: 'paperLine' });
    const tray = area(
      TRAY,
      darkPanel(TRAY).at({ left: 0, top: 0 }),
      title('可选军团', { size: 40 }).at({ left: 28, top: 10 }),
      note('点选军团可上阵或撤下，双方依次对阵', { color: 'paperLine' }).at({ left: 212, top: 18 }),
      this.list.at({ left: 24, top: 68 }),
      this.confirmBtn.at({ right: 24, top: 82 }),
    );
    this.compose(
      frame(
        this.heading,
        { ...POPUP, padding: 0 },
        area(
          POPUP,
          this.field.at({ left: 8, top: TITLE }),
          tray.at({ left: 8, top: TITLE + SIZE.height }),
          this.count.at({ left: 60, top: 24 }),
          this.enemyName.at({ right: 90, top: 24 }),
        ),
        rim(),
        this.closeBtn,
      ),
    );
  }
}

definePackage(DRILL_PACKAGE, {
  ManoeuvreBattleLineupView: ManoeuvreBattleLineupUI,
  manoeuvre_battle_lineup_legionItem: ManoeuvreBattleLineupItem,
});
