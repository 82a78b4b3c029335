/** Layout of the choice of a legion's general, flag or soldiers: the chosen ones above, all others below. */
import { definePackage } from '../../../../engine/component/packages';
import {
  area,
  Component,
  closeButton,
  column,
  frame,
  Image,
  label,
  lacquerBand,
  list,
  note,
  primaryButton,
  rim,
  title,
} from '../../../../engine/index';
import { BELOW_TITLE } from '../../frame/parts';
import { DRILL_PACKAGE } from '../../hub/ManoeuvreUI';
import { ManoeuvreLegionActorItem } from './ManoeuvreLegionActorItem';
import { ManoeuvreLegionFlagItem } from './ManoeuvreLegionFlagItem';
import { ManoeuvreLegionSoldierItem } from './ManoeuvreLegionSoldierItem';
import { CARD, type MemberCard } from './MemberCard';
import type { Member } from './modes';

const COLUMNS = 4;
const ROWS = 3;
const GAP = 12;
const HEIGHT = ROWS * (CARD.height + GAP) - GAP;
/** Largest number of kinds of soldiers in one legion. */
const MOST = 5;
const WIDTH = COLUMNS * (CARD.width + GAP) - GAP;
const MARGIN = 32;
/** Ground of the cards: the drill ground, with its tower and tents beside the chosen ones. */
const FIELD = { ...BELOW_TITLE, width: WIDTH + 2 * MARGIN, height: 772 };
const GROUND = { left: -636, top: -112, width: 2274, height: 1204 };
const BAR = { left: 8, top: FIELD.top + FIELD.height, width: FIELD.width, height: 108 };

export class LegionChangeUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  /** The lists show heroes, flags or soldiers. The view sets which, when it opens. */
  readonly selectList = list<MemberCard<Member>>('', { columns: MOST });
  readonly list = list<MemberCard<Member>>('', { columns: COLUMNS, rows: ROWS, gap: GAP, height: HEIGHT });
  readonly chosen = area({ width: WIDTH, height: CARD.height }, this.selectList);
  readonly hint = note({ size: 26, color: 'paper' });
  readonly confirmBtn = primaryButton('', { width: 300, height: 84 });

  constructor() {
    super();
    const field = area(FIELD, new Image('image/drill/yard.jpg').at(GROUND));
    field.clip = true;
    this.compose(
      frame(
        this.heading,
        { width: FIELD.width + 16, height: BAR.top + BAR.height + 8, padding: 0 },
        field.at({ left: FIELD.left, top: FIELD.top }),
        column(
          { gap: 12, align: 'start', width: WIDTH },
          label('已选', { size: 30 }),
          this.chosen,
          label('可选', { size: 30 }),
          this.list,
        ).at({ left: FIELD.left + MARGIN, top: FIELD.top + 14 }),
        lacquerBand(
          BAR.width,
          BAR.height,
          this.hint.at({ left: MARGIN, centerY: 0 }),
          this.confirmBtn.at({ right: MARGIN, centerY: 0 }),
        ).at(BAR),
        rim(),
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
