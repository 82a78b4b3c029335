/** Where legions are chosen: for an attack below those of the enemy, in the order in which they will meet. */
import { definePackage } from '../../../engine/component/packages';
import {
  area,
  Component,
  closeButton,
  column,
  frame,
  ground,
  label,
  list,
  note,
  primaryButton,
  row,
  title,
} from '../../../engine/index';
import { MOST_LEGIONS } from '../../../state/sharedRules';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { EnemyLegion } from './EnemyLegion';
import { CARD, ManoeuvreBattleLineupItem } from './ManoeuvreBattleLineupItem';

const GAP = 12;
const WIDTH = MOST_LEGIONS * (CARD.width + GAP) - GAP;

export class ManoeuvreBattleLineupUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly closeBtn = closeButton(72);
  readonly enemyName = label({ size: 30, color: 'seal' });
  readonly enemies = list(EnemyLegion, { columns: MOST_LEGIONS, gap: GAP });
  private readonly numbers = ['一', '二', '三', '四', '五'].map((number) =>
    title(number, { size: 60, color: 'paperLine' }).at({ centerX: 0, centerY: 0, alpha: 0.6 }),
  );
  /** Where the next legions will stand. */
  private readonly places = row(
    { gap: GAP },
    ...this.numbers.map((number) => area(CARD, ground('row').at({ alpha: 0.35 }), number)),
  );
  readonly selectList = list(ManoeuvreBattleLineupItem, { columns: MOST_LEGIONS, gap: GAP });
  readonly list = list(ManoeuvreBattleLineupItem, {
    columns: MOST_LEGIONS,
    rows: 2,
    gap: GAP,
    empty: '没有可上阵的军团',
  });
  readonly confirmBtn = primaryButton('', { width: 300, height: 84 });
  /** Only an attack has an enemy. */
  readonly enemy = column({ gap: 8, align: 'start' }, this.enemyName, this.enemies);

  constructor() {
    super();
    this.compose(
      frame(
        this.heading,
        { gap: 14, padding: [104, 36, 30, 36] },
        column(
          { gap: 14, align: 'start', width: WIDTH },
          this.enemy,
          label('上阵军团', { size: 30 }),
          area({ width: WIDTH, height: CARD.height }, this.places.at({ left: 0, top: 0 }), this.selectList),
          label('可选军团', { size: 30 }),
          this.list,
        ),
        row({ width: WIDTH, justify: 'between' }, note('点选军团可上阵或撤下，双方依次对阵'), this.confirmBtn),
        this.closeBtn,
      ),
    );
  }

  /** The numbers of the places would show through the cards that lie on them. */
  set taken(cards: number) {
    for (const [place, number] of this.numbers.entries()) number.visible = place >= cards;
  }
}

definePackage(DRILL_PACKAGE, {
  ManoeuvreBattleLineupView: ManoeuvreBattleLineupUI,
  manoeuvre_battle_lineup_legionItem: ManoeuvreBattleLineupItem,
});
