/** Research of technologies: five trees, the chosen technology with its cost, and the progress of the running one. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { ViewController } from '../../../app/screens/ViewController';
import { DateUtil } from '../../../app/util/DateUtil';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { area, type Button, backdrop, fillList, shownOn, theme } from '../../../engine/index';
import { SECOND } from '../../../engine/time/units';
import type { TechState } from '../../../net/routes/drill';
import { SKY } from '../../../plans/drill/sky';
import { services } from '../../../services';
import { INTERIOR } from '../../../state/drill/techTrees';
import type { TechRow } from '../../../state/rows';
import { partedFact } from '../../../things/Fact';
import { ownedOf } from '../../../things/thing';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import { openingTechnologies } from '../data/openers';
import { GongshiCfg } from '../data/tables/GongshiCfg';
import { type TechCost, techTree } from '../data/tables/TechCfg';
import { NextStep } from '../frame/NextStep';
import { helpButton, roundButton } from '../frame/parts';
import { HubPage, PAGE, type Reply } from '../hub/HubPage';
import { StarChart } from './StarChart';
import { TechDetail } from './TechDetail';
import { TechTree } from './TechTree';
import { bodyOf, treeButton, treeCover } from './treeButton';

const { MESSAGE_TECH_GETTECHDATA: STATE, MESSAGE_TECH_TECHLEVELUP: STUDY } = NetMessageConst;

const RESEARCH = 1;
const ARCHERS = 1;
const ZOOM = 0.1;
const WINDOW = { left: 8, top: 8 };
const EDGE = 9;
/** Research of fewer seconds than this moves its bar by more than a pixel each second. */
const SHORT = 400;

const text = (key: string, values?: readonly unknown[]) => LanguageManager.getlocal(`ManoeuvreView${key}`, values);
const red = (words: string) => `<font color='#a9322a'>${words}</font>`;
const drill = () => ManoeuvreDataManage.getInstance();
const open: ViewController['openView'] = (viewId, ...opening) =>
  ViewController.getInstance().openView(viewId, ...opening);

export class ResearchPage extends HubPage {
  readonly archerBtn = treeButton(1);
  readonly infantryBtn = treeButton(2);
  readonly cavalryBtn = treeButton(3);
  readonly apparatusBtn = treeButton(4);
  readonly interiorBtn = treeButton(5);
  private readonly trees: readonly Button[] = [
    this.archerBtn,
    this.infantryBtn,
    this.cavalryBtn,
    this.apparatusBtn,
    this.interiorBtn,
  ];
  readonly apparatusBtnMask = treeCover();
  readonly studyPanel = new TechTree();
  readonly kyExplainBtn = helpButton();
  readonly zoomInBtn = roundButton('zoom_in').setSize(72, 72);
  readonly zoomOutBtn = roundButton('zoom_out').setSize(72, 72);
  readonly detail = new TechDetail();
  private readonly chart = new StarChart();
  /** Points at the interior's tree, which has to open the training of soldiers first. */
  private readonly firstStep = new NextStep();

  readonly studyType = this.controller('studyType', this.trees.length).switchedBy(...this.trees);
  readonly appBtnmask = this.controller(
    'appBtnmask',
    2,
    shownOn(0, this.apparatusBtnMask),
    shownOn(1, this.apparatusBtn),
  );

  selectTechType = ARCHERS;
  selectTechId = 0;
  private techCostItemList: TechCost[] = [];

  override readonly hears = {
    [STATE]: (reply: Reply) => this.techDataHandle(reply),
    [STUDY]: (reply: Reply) => this.techDataHandle(reply),
    [MessageConst.MASSAGE_MANOEURE_INTERIOR]: () => this.leadTo(openingTechnologies.training),
    [MessageConst.MASSAGE_MANOEURE_UNLOCK_LEGION]: () => this.leadTo(openingTechnologies.legions),
    [MessageConst.MASSAGE_MANOEURE_UNLOCK_HOSPITAL]: () => this.leadTo(openingTechnologies.hospital),
  };

  constructor() {
    super();
    // The sheet hides light that reaches beyond the window. That costs less than clipping it.
    const right = WINDOW.left + SKY.width;
    const below = WINDOW.top + SKY.height;
    const sheet = (left: number, top: number) =>
      area({ width: PAGE.width - left, height: PAGE.height - top }, backdrop('paper')).at({ left, top });
    const edge = area({ width: right + EDGE, height: below + EDGE }).at({ left: 0, top: 0 });
    edge.graphics
      .drawRect(0, below, right + EDGE, EDGE, theme.color.lacquer)
      .drawRect(right, 0, EDGE, below, theme.color.lacquer)
      .drawRect(0, below, right + 3, 3, theme.color.gold)
      .drawRect(right, 0, 3, below, theme.color.gold);
    this.compose(
      area(
        SKY,
        this.chart,
        this.studyPanel,
        this.kyExplainBtn.at({ right: 16, top: 16 }),
        // The buttons stand one above the other, beside the last column of the tree.
        this.zoomInBtn.at({ right: 16, bottom: 100 }),
        this.zoomOutBtn.at({ right: 16, bottom: 16 }),
      ).at(WINDOW),
      sheet(right, 0),
      sheet(0, below),
      edge,
      ...this.trees.map((tree, index) => tree.at({ left: 1350, top: 40 + index * 133 })),
      this.apparatusBtnMask.at({ left: 1350, top: 40 + 3 * 133 - 14 }),
      this.detail.at({ left: 8, top: 704 }),
      this.firstStep,
    );
  }

  override opened(): void {
    const { detail, studyPanel } = this;
    const names = ['Archer', 'Infantry', 'Cavalry', 'Apparatus', 'Interior'];
    for (const [index, tree] of this.trees.entries()) {
      tree.title = text(`StudyType${names[index]}BtnTitle`);
      tree.onClick(this, this.toggleStudyType, index + 1);
    }
    this.apparatusBtnMask.title = this.apparatusBtn.title;
    this.apparatusBtnMask.onClick(this, () => toast(text('StudyApparatusBtnMaskTips')));
    this.kyExplainBtn.onClick(this, () =>
      open(ViewConst.Tips.EXPLAINVIEW, { title: text('StudyInfoTitle'), explain: text('StudyInfoDesc') }),
    );
    this.zoomInBtn.onClick(studyPanel, studyPanel.onZoomClick, ZOOM);
    this.zoomOutBtn.onClick(studyPanel, studyPanel.onZoomClick, -ZOOM);
    studyPanel.chosen = (row) => this.choose(row);
    detail.studyBtn.title = text('StudyBtn');
    detail.studyBtn.onClick(this, this.onStudyBtnClick);
    detail.quickenBtn.onClick(this, this.onQuickenBtnClick);
    this.toggleStudyType(ARCHERS);
    this.isOpenApparatus();
  }

  /** Shows the time that is left, and asks the server once when it is over. */
  override tick(seconds: number): void {
    const running = drill().getTechSoldier();
    this.chart.turning = !!running;
    if (!running) {
      this.detail.studyCountDown.text = text('StudyNotUse');
      return;
    }
    running.amountTime = Math.ceil(running.amountTime);
    running.remindTime = Math.max(0, Math.ceil(running.remindTime) - (seconds - 1));
    this.showRunning(running);
    if (running.remindTime === 0) services.HttpManager.requst(STATE, {});
    running.remindTime -= 1;
  }

  // ---------------------------------------------------------------- the tree

  toggleStudyType(techType: number): void {
    const isNew = !drill().getTrainlimit() && techType !== INTERIOR && !drill().getTechSoldier();
    this.firstStep.point(isNew ? bodyOf(this.interiorBtn) : null);
    this.studyPanel.show(techType, techTree(techType)?.getAllCfg() ?? []);
  }

  private choose({ id }: TechRow): void {
    this.selectTechType = this.studyType.selectedIndex + 1;
    this.selectTechId = id;
    this.refreshStudyView();
  }

  /** Shows a technology of the interior to a player who lacks what it opens. */
  leadTo(id: number): void {
    this.hub.showPage(RESEARCH);
    this.studyType.selectedIndex = INTERIOR - 1;
    this.toggleStudyType(INTERIOR);
    this.studyPanel.focus(id);
  }

  private isOpenApparatus(): void {
    this.appBtnmask.selectedIndex = drill().isUnlockApparatus() ? 1 : 0;
  }

  // ---------------------------------------------------------------- the chosen technology

  /** Tells of the chosen technology, or of the running research when the choice can't be shown. */
  refreshStudyView(): void {
    const { detail } = this;
    const running = drill().getTechSoldier();
    const chosen = drill().getTechItemCfgByTechTypeAndId(this.selectTechType, this.selectTechId);
    const [type, id] =
      chosen || !running ? [this.selectTechType, this.selectTechId] : [running.techTypeID, running.techID];
    const row = chosen ?? (running && drill().getTechItemCfgByTechTypeAndId(type, id));
    const { level = 0, levelMax = 0 } = drill().getTechStateByTypeAndId(type, id) ?? {};
    detail.studyName.text = row?.name ?? text('StudyNotName');
    detail.studyCount.text = row ? text('StudyCount', [level, levelMax]) : '';
    detail.studyDesc.text = row ? this.explain(type, row) : '';
    this.showCosts(row ? (drill().getUpgradeTechCostItemCfgByTypeAndid(type, id) ?? []) : []);
    const canStudy = !running && !!chosen && drill().isUpgradeTech(type, id) && level < levelMax;
    detail.studyBtn.visible = canStudy;
    detail.quickenBtn.visible = detail.studyTimeProgress.visible = !!running;
    if (running) this.showRunning(running);
    else {
      detail.studyTimeProgress.value = 0;
      detail.studyCountDown.text = text('StudyNotUse');
    }
  }

  private explain(techType: number, { id, explain }: TechRow): string {
    if (!drill().isTachLock(techType, id)) return explain;
    const needs = drill().getAheadItemCfgByTechTypeAndId(techType, id) ?? [];
    return text('StudyExplain', [red(needs.map(({ name }) => `${name},`).join('')), explain]);
  }

  private showRunning({ techTypeID, techID, amountTime, remindTime }: TechState): void {
    const { studyCountDown, studyTimeProgress } = this.detail;
    const name = drill().getTechItemCfgByTechTypeAndId(techTypeID, techID)?.name ?? '';
    const share = (remaining: number) => (amountTime > 0 ? (amountTime - remaining) / amountTime : 1);
    studyCountDown.text = text('StudyCountDown', [name, red(DateUtil.getFormatBySecond(remindTime))]);
    studyTimeProgress.value = share(remindTime);
    // The bar of a short research fills smoothly, up to its value of the next second.
    if (amountTime < SHORT) studyTimeProgress.animateTo(Math.min(1, share(remindTime - 1)), SECOND);
    this.studyPanel.showShare(share(remindTime));
  }

  // ---------------------------------------------------------------- costs

  private showCosts(costs: TechCost[]): void {
    this.techCostItemList = costs;
    this.detail.costWords.text = costs.length ? partedFact(text('UpgradeCostTitle', [0]))[0] : '';
    fillList(this.detail.studyCostList, costs, (cell, cost) => {
      const { id } = cost.itemCfg;
      const needed = this.costOf(cost);
      cell.show(cost.itemCfg);
      cell.title = text('UpgradeCostTitle', [needed]);
      cell.amount.color = ownedOf({ itemID: id, type: 'item' }) < needed ? 'seal' : 'ink';
      cell.frame.onClick(this, () => open(ViewConst.Popup.COMMONINFOVIEW, { itemId: id, itemType: 'item' }));
    });
  }

  /** Cost of the next level of the chosen technology. */
  private costOf({ itemCfg, count }: TechCost): number {
    const { selectTechType, selectTechId } = this;
    const rise = drill()
      .getTechItemCfgByTechTypeAndId(selectTechType, selectTechId)
      ?.costup.find(({ id }) => id == itemCfg.id);
    const { level } = drill().getTechStateByTypeAndId(selectTechType, selectTechId) ?? {};
    const saved = drill().getInteriorAddAttr()?.['techcosrperred'];
    return GongshiCfg.getInstance().getTechItemCost(count, level, rise?.count, saved);
  }

  // ---------------------------------------------------------------- studying

  onStudyBtnClick(): void {
    const body = { techTypeID: this.selectTechType, techID: this.selectTechId };
    const name = drill().getTechItemCfgByTechTypeAndId(body.techTypeID, body.techID)?.name;
    const callback = () => {
      const canPay = this.techCostItemList.every(
        (cost) => ownedOf({ itemID: cost.itemCfg.id, type: 'item' }) >= this.costOf(cost),
      );
      if (canPay) services.HttpManager.requst(STUDY, body);
      else toast(text('StudyTips'));
    };
    open(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, { tips: text('ConfirmStudyTips', [name]), callback, handle: this });
  }

  onQuickenBtnClick(): void {
    if (drill().getTechSoldier()) open(ViewConst.Popup.MANOEUVRETECHQUICKENVIEW);
  }

  // ---------------------------------------------------------------- replies

  private techDataHandle({ state, data }: Reply): void {
    if (state !== 0) return toast(data);
    this.isOpenApparatus();
    this.refreshStudyView();
    this.studyPanel.showTechAni();
  }
}
