/** Where a legion's general, flag or soldiers are chosen: above those who have been, below those who still can be. */
import { definePackage } from '../../../../engine/component/packages';
import {
  area,
  Component,
  closeButton,
  column,
  frame,
  label,
  list,
  note,
  primaryButton,
  row,
  title,
} from '../../../../engine/index';
import { DRILL_PACKAGE } from '../../hub/ManoeuvreUI';
import { ManoeuvreLegionActorItem } from './ManoeuvreLegionActorItem';
import { ManoeuvreLegionFlagItem } from './ManoeuvreLegionFlagItem';
import { ManoeuvreLegionSoldierItem } from './ManoeuvreLegionSoldierItem';
import { CARD, type MemberCard } from './MemberCard';
import type { Member } from './modes';

const [COLUMNS, ROWS, GAP] = [4, 3, 12];
const HEIGHT = ROWS * (CARD.height + GAP) - GAP;
/** Kinds of soldiers in one legion. */
const MOST = 5;
const WIDTH = COLUMNS * (CARD.width + GAP) - GAP;

export class LegionChangeUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  /** What they show is known when they are opened: heroes, flags or soldiers. */
  readonly selectList = list<MemberCard<Member>>('', { columns: MOST });
  readonly list = list<MemberCard<Member>>('', { columns: COLUMNS, rows: ROWS, gap: GAP, height: HEIGHT });
  readonly chosen = area({ width: WIDTH, height: CARD.height }, this.selectList);
  readonly hint = note({ size: 26 });
  readonly confirmBtn = primaryButton('', { width: 300, height: 84 });

  constructor() {
    super();
    this.compose(
      frame(
        this.heading,
        { gap: 14, padding: [104, 40, 32, 40] },
        column(
          { gap: 12, align: 'start', width: WIDTH },
          label('已选', { size: 30 }),
          this.chosen,
          label('可选', { size: 30 }),
          this.list,
        ),
        row({ width: WIDTH, justify: 'between' }, this.hint, this.confirmBtn),
        this.closeBtn,
      ),
    );
  }
}

definePackage(DRILL_PACKAGE, {
  ManoeuvreLegionChangeView: LegionChangeUI,
  legionActorItem: ManoeuvreLegionActorItem,
  legionFlagItem: ManoeuvreLegionFlagItem,
  legionSoldierItem: ManoeuvreLegionSoldierItem,
});
