/**
 * Layout of the season pass: the season's hero, a row for each level with its free and paid rewards, and the next goal.
 */
import { definePackage } from '../../engine/component/packages';
import { stageSize } from '../../engine/display/stageSize';
import {
  area,
  button,
  Component,
  ComponentButton,
  closeButton,
  column,
  DisplayNode,
  darkPanel,
  header,
  Image,
  label,
  list,
  onPage,
  primaryButton,
  progress,
  rich,
  row,
  setOn,
  shownOn,
  title,
} from '../../engine/index';
import { framedPaper } from '../drill/frame/parts';
import type { WarlordItemCfg } from './data/WarlordCfg';
import { WarlordDataManage } from './data/WarlordDataManage';
import { RewardSlot } from './RewardSlot';

export const PASS_PACKAGE = 'warlordview';

const ROW = { width: 664, height: 132 };
const GAP = 10;
/** Distance from one level to the next in the list. */
export const LEVEL_STEP = ROW.height + GAP;
const picture = (name: string) => new Image(`image/pass/${name}.png`);

/** Row of a level. It shines when a reward can be taken, and is pale while the level is still ahead. */
export class WarlordItem extends ComponentButton {
  private readonly ground = picture('row');
  private readonly pennant = picture('pennant');
  readonly words = title({ size: 42 }).at({ name: 'title' });
  private readonly closed = picture('lock');
  private readonly ahead = picture('lockSmall');
  readonly baseReward0 = new RewardSlot('baseReward0');
  readonly advReward0 = new RewardSlot('advReward0');
  readonly advReward1 = new RewardSlot('advReward1');
  readonly bgCtrl = this.controller('bgCtrl', 2, () => this.dress());
  /** State of the level: 0 still ahead, 1 reached without the paid tier, 2 reached with it. */
  readonly reach = this.controller('mask', 3, shownOn(1, this.closed), shownOn(0, this.ahead), () => this.dress());
  private isDue = false;

  constructor() {
    super(ROW);
    this.ground.states = 3;
    this.pennant.states = 3;
    this.compose(
      this.ground,
      this.pennant.at({ left: 0, top: 2 }),
      this.words.at({ left: 6, width: 140, top: 42 }),
      this.ahead.at({ left: 60, top: 75 }),
      this.baseReward0.at({ left: 220, top: 10 }),
      this.advReward0.at({ left: 396, top: 10 }),
      this.advReward1.at({ left: 528, top: 10 }),
      this.closed.at({ left: 488, top: 36, mouseEnabled: false }),
    );
    this.words.set({ align: 'center' });
  }

  initItem(index: number, level: WarlordItemCfg): void {
    const pass = WarlordDataManage.getInstance();
    const isReached = level.level <= pass.warlordlevelNow;
    const paid = pass.isUnlockSenior();
    const stateOf = (takenLevel: number, isOpen: boolean) => ({
      isReceive: isOpen && level.level <= takenLevel,
      redPoint: isOpen && isReached && level.level > takenLevel,
      dim: !isOpen || !isReached,
    });
    const [free, extra] = [stateOf(pass.levelBaseNow, true), stateOf(pass.levelAdvNow, paid)];
    this.baseReward0.show(level.getBaseRewards()[0], free);
    this.advReward0.show(level.getAdvRewards()[0], extra);
    this.advReward1.show(level.getAdvRewards()[1], extra);
    this.words.text = `第${level.level}级`;
    this.isDue = free.redPoint || extra.redPoint;
    this.bgCtrl.selectedIndex = index % 2;
    this.reach.selectedIndex = isReached ? 1 + Number(paid) : 0;
    this.dress();
  }

  private dress(): void {
    if (!this.reach) return;
    const isAhead = this.reach.selectedIndex === 0;
    this.ground.state = this.isDue ? 2 : this.bgCtrl.selectedIndex;
    this.pennant.state = this.isDue ? 1 : isAhead ? 0 : 2;
    this.words.y = isAhead ? 24 : 42;
  }
}

/** Number of strips in the picture, each ten pixels high. */
const STRIPS = 108;

/**
 * The season's picture, as wide as the stage. On a higher stage its outermost strips fill the rest as sky and floor. On
 * a wider one it is cut mostly below, so that the hero keeps his hat.
 */
class Scene extends DisplayNode {
  private readonly sky = new Image();
  private readonly middle = new Image();
  private readonly floor = new Image();

  constructor() {
    super();
    const { width, height } = stageSize;
    const high = (width * 1080) / 1920;
    const margin = Math.max(0, (height - high) / 2);
    this.sky.at({ left: 0, top: 0, width, height: margin + 1, visible: margin > 0 });
    this.floor.at({ left: 0, top: height - margin - 1, width, height: margin + 1, visible: margin > 0 });
    this.floor.state = STRIPS - 1;
    for (const edge of [this.sky, this.floor]) edge.states = STRIPS;
    const top = (height - high) / (high > height ? 4 : 2);
    this.addChildren(this.sky, this.floor, this.middle.at({ left: 0, top, width, height: high }));
  }

  set skin(address: string) {
    for (const part of [this.sky, this.middle, this.floor]) part.skin = address;
  }
}

export class WarlordUI extends Component {
  readonly scene = new Scene();
  readonly heading = title({ size: 68 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly warloadCD = title({ size: 52 });
  readonly warloadTime = label({ size: 26, color: 'paperLine', fit: 530 });

  readonly warloadLevel = title({ size: 42 });
  readonly warloadExp = rich('', { size: 30 });
  readonly warloadPg = progress('green', { width: 244, height: 40 });
  private readonly mark = picture('mark');
  private readonly tierLock = picture('lock');
  readonly hightBtn = new Component({ width: 288, height: 124 });
  readonly islock = this.controller(
    'islock',
    2,
    shownOn(0, this.tierLock),
    setOn(0, this.mark as DisplayNode, { gray: true }),
  );
  readonly list = list(WarlordItem, { width: 694, height: 612, gap: GAP });

  readonly levelTitle = title({ size: 72 });
  readonly baseReward0 = new RewardSlot('baseReward0', 180);
  readonly advReward0 = new RewardSlot('advReward0', 180);
  readonly advReward1 = new RewardSlot('advReward1', 180);

  readonly receiveBtn = primaryButton('一键领取', { width: 504, height: 92 });
  readonly taskBtn = button('任务进度', { width: 240, height: 92 });
  readonly upgradeBtn = button('', { width: 240, height: 92 });

  constructor() {
    super();
    this.warloadPg.title.visible = false;
    this.hightBtn.addChildren(
      picture('tier'),
      this.mark.at({ left: 92, top: 12 }),
      this.tierLock.at({ left: 166, top: 58 }),
    );
    this.compose(
      this.scene,
      darkPanel(
        { width: 556, height: 144, gap: 6, justify: 'center', padding: 12 },
        this.warloadCD,
        this.warloadTime,
      ).at(onPage(18, 900)),
      framedPaper(
        { width: 744, height: 780 },
        column({ gap: 6, align: 'start' }, this.warloadExp, this.warloadPg).at({ left: 128, top: 24 }),
        this.hightBtn.at({ left: 396, top: 16 }),
        this.list.at({ left: 20, top: 142 }),
      ).at(onPage(588, 144)),
      area({ width: 144, height: 144 }, picture('level'), this.warloadLevel.at({ centerX: 0, centerY: 2 })).at(
        onPage(558, 124),
      ),
      area(
        { width: 504, height: 660 },
        picture('goal'),
        this.levelTitle.at({ centerX: 0, top: 32 }),
        this.baseReward0.at({ left: 162, top: 150 }),
        row({ gap: 24 }, this.advReward0, this.advReward1).at({ centerX: 0, top: 408 }),
      ).at(onPage(1368, 144)),
      this.receiveBtn.at(onPage(1368, 828)),
      row({ gap: 24 }, this.taskBtn, this.upgradeBtn).at(onPage(1368, 944)),
      header(this.heading, this.closeBtn),
    );
  }

  showGoal(level: WarlordItemCfg): void {
    this.levelTitle.text = `第${level.level}级`;
    this.baseReward0.show(level.getBaseRewards()[0]);
    this.advReward0.show(level.getAdvRewards()[0]);
    this.advReward1.show(level.getAdvRewards()[1]);
  }
}

definePackage(PASS_PACKAGE, { WarlordView: WarlordUI, warlordview_item: WarlordItem });
