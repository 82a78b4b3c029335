/** The ladder's page: the player at the foot of the terraces, four opponents above him, and his attempts of the day. */
import {
  area,
  type Button,
  button,
  Component,
  DisplayNode,
  darkPanel,
  headFrame,
  Image,
  label,
  list,
  rich,
  row,
  smallButton,
  theme,
} from '../../../engine/index';
import { GUARDS, HOME, LADDER_GROUND, OPPONENTS, terrace } from '../../../plans/drill/terraces';
import { helpButton } from '../frame/parts';
import { Trooper } from '../frame/Trooper';
import { ManoeuvreBattleDBItem } from './ManoeuvreBattleDBItem';
import { TerraceGuard } from './TerraceGuard';

function chestButton(picture: string): Button {
  const button = smallButton('', { width: 216, height: 69 });
  button.labelLook = { ...button.labelLook, fontSize: 30, shift: 34 };
  button.addChild(new Image(`image/drill/${picture}.png`).at({ left: 12, top: 5, width: 61, height: 54 }));
  return button;
}

/** An arrow that says that a tap shows more. */
function moreArrow(): DisplayNode {
  const mark = new DisplayNode().at({ width: 12, height: 22, mouseEnabled: false });
  mark.graphics.drawPath([0, 0, 11, 11, 0, 22], null, theme.color.gold, 4);
  return mark;
}

/** A number in gold, larger than the other texts. */
const number = (size: number) => label({ size, color: 'goldLight' });

export class LadderGround extends Component {
  readonly battleRank = rich('', { size: 34, color: 'goldLight' });
  readonly playerHeadIcon = new Image();
  readonly fightTitle = label({ size: 24, color: 'paperLine' });
  readonly battleFightNum = number(38);
  readonly battleBtn = button('', { width: 318, height: 78 });
  readonly challengeBtn = button('', { width: 318, height: 78 });
  readonly dbExplainBtn = helpButton();
  readonly battleChallengeCount = rich('', { size: 32, color: 'paper' });
  readonly battleAddChallengeBtn = button('增加次数', { width: 264, height: 72 });
  readonly weekRewardBtn = chestButton('chest_season');
  readonly dailyRewardBtn = chestButton('chest_daily');
  readonly dbList = list(ManoeuvreBattleDBItem, { columns: OPPONENTS, gap: 0, scroll: 'hidden', sideways: true });
  readonly guard = new TerraceGuard(0.8);
  readonly leader = new Trooper();

  constructor() {
    super(LADDER_GROUND);
    const me = darkPanel(
      { width: 378, height: 390, padding: [30, 28, 24, 28], gap: 12 },
      area(
        { width: 322, height: 136 },
        headFrame({ icon: this.playerHeadIcon, quality: 5, size: 124 }).at({ left: 0, top: 4 }),
        this.battleRank.at({ left: 140, top: 4, handCursor: true }),
        moreArrow().at({ right: 0, top: 15 }),
        this.fightTitle.at({ left: 140, top: 56 }),
        this.battleFightNum.at({ left: 140, top: 84 }),
      ),
      this.battleBtn,
      this.challengeBtn,
    );
    const attempts = darkPanel(
      { width: 794, height: 96, padding: [12, 26, 12, 42] },
      row({ width: 726, justify: 'between' }, this.battleChallengeCount, this.battleAddChallengeBtn),
    );
    this.compose(
      new Image('image/drill/ladder.jpg').at({ left: 0, top: 0 }),
      this.guard.at({ x: HOME.left + 170, y: HOME.top }),
      this.leader.at({ x: HOME.left + 210, y: HOME.top - 4 }),
      me.at({ left: 36, top: 474 }),
      attempts.at({ left: 722, top: 768 }),
      row({ gap: 12 }, this.weekRewardBtn, this.dailyRewardBtn).at({ left: 36, top: 36 }),
      this.dbExplainBtn.at({ right: 48, top: 36 }),
      this.dbList.at({ left: terrace(0).left, top: terrace(OPPONENTS - 1).top - GUARDS }),
    );
  }
}
