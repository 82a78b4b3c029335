/**
 * Layout of the drill's hub: three pages in one frame, tabs at the left, and buttons to the other screens at the right.
 */
import { Component } from '../../../engine/component/Component';
import { definePackage } from '../../../engine/component/packages';
import { backdrop, closeButton, column, header, label, onPage, part, shownOn, title } from '../../../engine/index';
import { Counter } from '../frame/Counter';
import { NextStep } from '../frame/NextStep';
import { framedPaper, pageTab, roundButton } from '../frame/parts';
import { LadderPage } from '../ladder/LadderPage';
import { ManoeuvreBattleDBItem } from '../ladder/ManoeuvreBattleDBItem';
import { ResearchPage } from '../research/ResearchPage';
import { TechNode } from '../research/TechNode';
import { TierMark } from '../research/TierMark';
import { TaskPage } from '../tasks/TaskPage';
import { PAGE } from './HubPage';

export const DRILL_PACKAGE = 'ManoeuvreView';

export class ManoeuvreUI extends Component {
  readonly heading = title({ size: 68 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly orders = new Counter(1);
  readonly coins = new Counter(2, { width: 318, canBuy: true });

  readonly dbBtn = pageTab('西园点兵');
  readonly kyBtn = pageTab('国监太算');
  readonly yyBtn = pageTab('围田秋猎');
  readonly bkBtn = roundButton('way_soldiers');
  readonly flagBtn = roundButton('way_flags');
  readonly jzBtn = roundButton('way_camp');
  /** Shown while soldiers can be enlisted, fetched from the hospital, or given a bed. */
  readonly soldiersDot = part('dot').at({ right: 4, top: 4, visible: false });
  private readonly campLight = new NextStep();

  readonly ladder = new LadderPage();
  readonly research = new ResearchPage();
  readonly tasks = new TaskPage();
  readonly pages = [this.ladder, this.research, this.tasks] as const;
  /** Where the pages stand: the ladder on the drill ground, research in a study, the hunt in autumn woods. */
  private readonly places = [backdrop('drill'), backdrop('study'), backdrop('woods')] as const;
  readonly page = this.controller(
    'page',
    3,
    shownOn(0, this.ladder, this.places[0]),
    shownOn(1, this.research, this.places[1]),
    shownOn(2, this.tasks, this.places[2]),
  ).switchedBy(this.dbBtn, this.kyBtn, this.yyBtn);

  constructor() {
    super();
    this.bkBtn.addChild(this.soldiersDot);
    this.jzBtn.addChild(this.campLight);
    const named = (button: typeof this.bkBtn, name: string) =>
      column({ gap: 6 }, button, label(name, { size: 30, color: 'goldLight' }));
    this.compose(
      ...this.places,
      framedPaper(PAGE, ...this.pages).at(onPage(180, 144)),
      column({ gap: 12 }, this.dbBtn, this.kyBtn, this.yyBtn).at(onPage(48 + 143, 204)),
      column({ gap: 32 }, named(this.bkBtn, '兵库'), named(this.flagBtn, '旗坊'), named(this.jzBtn, '营寨')).at(
        onPage(1770, 204),
      ),
      header(
        this.heading,
        this.orders.at({ right: 582, top: 24 }),
        this.coins.at({ right: 192, top: 24 }),
        this.closeBtn,
      ),
    );
  }

  /** Highlights the button to the camp while the player lacks the items that it makes. */
  set needsCamp(isNeeded: boolean) {
    if (isNeeded === this.campLight.visible) return;
    const { width } = this.jzBtn;
    this.campLight.point(isNeeded ? { x: 0, y: 0, width, height: width } : null, width / 2);
  }
}

definePackage(DRILL_PACKAGE, {
  ManoeuvreView: ManoeuvreUI,
  dbItem: ManoeuvreBattleDBItem,
  studyItem: TechNode,
  rankItem: TierMark,
});
