/** The weekly ladder on which legions fight: first the sheet on which the player signs up, then the ladder itself. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { fillList, loader, shownOn } from '../../../engine/index';
import { headOf } from '../../../login/player/facts';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { LEADER } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import type { PVPFightData } from '../data/LadderData';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { MatchcostCfg } from '../data/tables/MatchcostCfg';
import { MatchitemcostCfg } from '../data/tables/MatchitemcostCfg';
import { SoldiersundryCfg } from '../data/tables/SoldiersundryCfg';
import { HubPage, type Reply } from '../hub/HubPage';
import { LadderGround } from './LadderGround';
import { isLadderOpen, offerAttempt } from './offers';
import { SignUpSheet } from './SignUpSheet';

const {
  MESSAGE_GAME_SERVERTIME: TIME,
  MESSAGE_SOLIDERFIGHT_SOLIDERFIGHTREPORT: SIGN_UP,
  MESSAGE_SOLIDERFIGHT_SOLIDERRANK: RANKING,
  MESSAGE_SOLIDERFIGHT_GETPVPENEMYDETAIL: OPPONENTS,
  MESSAGE_SOLIDERFIGHT_BUYPVPFIGHTTIMES: ATTEMPT,
  MESSAGE_SOLIDERFIGHT_BUYPVPREFRESHTIMES: OTHER_OPPONENT,
  MESSAGE_SOLIDERFIGHT_GETSOLIDERPVPRECORDS: RECORDS,
  MESSAGE_SOLIDERFIGHT_CHECKDEFENSEDATA: DEFENCE,
  MESSAGE_SOLIDERFIGHT_SETDEFENSELEGION: NEW_DEFENCE,
  MESSAGE_SOLIDER_CREATELEGION: NEW_LEGION,
  MESSAGE_SOLIDER_UPDATELEGION: OTHER_LEGION,
  MESSAGE_TECH_GETTECHDATA: RESEARCH,
} = NetMessageConst;

const [SHEET, LADDER] = [0, 1];
/** The row of the price for signing up, and the two kinds of rewards. */
const FIRST = 1;
const [SEASON, DAY] = [1, 2];

const text = (key: string, values?: readonly unknown[]) => LanguageManager.getlocal(`ManoeuvreViewd${key}`, values);
const drill = () => ManoeuvreDataBranchManage.getInstance();
const today = () => new Date(drill().gameServerTime).getDate();
const ask = (route: string) => services.HttpManager.requst(route, {});
const open: ViewController['openView'] = (viewId, ...opening) =>
  ViewController.getInstance().openView(viewId, ...opening);

type Handler = (this: LadderPage, reply: Reply) => void;

/** Acts on a reply that went well, and tells the player of any other. */
const onSuccess = (act: Handler): Handler =>
  function (reply) {
    if (reply.state === 0) act.call(this, reply);
    else toast(reply.data);
  };

export class LadderPage extends HubPage {
  private readonly sheet = new SignUpSheet();
  private readonly ground = new LadderGround();
  readonly isEnter = this.controller('isEnter', 2, shownOn(SHEET, this.sheet), shownOn(LADDER, this.ground));
  /** True while this page waits for a reply. Other screens ask for the same data, and their replies do nothing here. */
  private _isGetServerTime = false;
  private _isOpenRankView = false;
  /** Day of the month, by the server's time. */
  private day = 0;

  override readonly hears = {
    [TIME]: this.getservertimeHandle,
    [SIGN_UP]: onSuccess(this.soliderFightReportHandle),
    [RANKING]: onSuccess(this.soliderRankHandle),
    [OPPONENTS]: onSuccess(this.getPVPEnemyDetailHandle),
    [ATTEMPT]: onSuccess(this.buyPVPFightTimesHandle),
    [OTHER_OPPONENT]: onSuccess(this.buyPVPFightTimesHandle),
    [RECORDS]: onSuccess(this.getSoliderPVPRecordsHandle),
    [DEFENCE]: onSuccess(this.checkDefenseDataHandle),
    [NEW_DEFENCE]: this.setDefenseLegionHandle,
    [NEW_LEGION]: this.setDefenseLegionHandle,
    [OTHER_LEGION]: this.setDefenseLegionHandle,
    // Research that has ended makes legions stronger.
    [RESEARCH]: this.setDefenseLegionHandle,
    [MessageConst.MASSAGE_MANOEUVRE_FIGHT_END]: this.refreshTab1,
  };

  constructor() {
    super();
    this.compose(this.sheet, this.ground);
  }

  override opened(): void {
    this.day = today();
    this.initTab1();
    this.initSheet();
    if (!drill().getRankMeData() || !drill().isEnter()) return;
    this.isEnter.selectedIndex = LADDER;
    this.refreshTab1();
  }

  /** Asks for the opponents when a new day has begun: each day has attempts and prices of its own. */
  override tick(): void {
    if (this.day === today()) return;
    this.day = today();
    if (this.isEnter.selectedIndex === LADDER) ask(OPPONENTS);
  }

  // ---------------------------------------------------------------- signing up

  private initSheet(): void {
    const { sheet } = this;
    sheet.enterTitle.text = text('BattleEnterTitle');
    sheet.duration.text = text('BattleEnterDuration', [drill().getManoeuvreSeasonTime()]);
    sheet.enterExplain.title = text('BattleEnterExplain');
    sheet.agreeTxt.text = text('BattleEnterAgreeTxt');
    sheet.cancelEnterBtn.title = text('BattleEnterCancelEnterBtn');
    sheet.enterBtn.title = text('BattleEnterEnterBtn');
    const costs = MatchcostCfg.getInstance().getItemCfgById(FIRST)?.getRewards() ?? [];
    fillList(sheet.enterCostList, costs, (cell, { quality, img, count }) => {
      cell.item.show(quality, img);
      cell.title = String(count);
    });
    sheet.cancelEnterBtn.onClick(this, () => ViewController.getInstance().closeView(ViewConst.Common.MANOEUVREVIEW));
    sheet.enterBtn.onClick(this, this.onEnterBtnCLick);
  }

  /**
   * Signs up. Time, report, ranking and opponents are asked for one after the other, each when the last reply has come.
   */
  onEnterBtnCLick(): void {
    console.log('报名');
    if (!this.sheet.agreeCheckBtn.selected) return toast(text('BattleEnterEnterTips'));
    this._isGetServerTime = true;
    ask(TIME);
  }

  private getservertimeHandle({ state, data }: Reply): void {
    if (state !== 0 || !this._isGetServerTime) return;
    this._isGetServerTime = false;
    drill().gameServerTime = data as number;
    if (drill().isEnter()) ask(SIGN_UP);
    else toast(text('BattleEnterEnterTimeTips'));
  }

  private soliderFightReportHandle(): void {
    ask(RANKING);
  }

  private soliderRankHandle(): void {
    if (!this._isOpenRankView) {
      ask(OPPONENTS);
      return;
    }
    this._isOpenRankView = false;
    open(ViewConst.Common.MANOEUVREDBRANKVIEW);
    this.refreshTab1();
  }

  private getPVPEnemyDetailHandle({ data }: Reply): void {
    this.isEnter.selectedIndex = LADDER;
    drill().formatPVPEnemyData(data as PVPFightData);
    this.refreshTab1();
  }

  // ---------------------------------------------------------------- the ladder

  /** Fills the parts of the ladder's page that don't depend on the rank. */
  private initTab1(): void {
    const { ground } = this;
    ground.playerHeadIcon.skin = headOf(GameDataManager.$playerInfo);
    ground.fightTitle.text = text('BattleFightTitle');
    ground.battleBtn.title = text('bBattleBtn');
    ground.challengeBtn.title = LanguageManager.getlocal('ManoeuvreViewChallengeBtnTitle');
    ground.weekRewardBtn.title = text('BattleWeekRewardBtn');
    ground.dailyRewardBtn.title = text('BattleDailyRewardBtn');
    // Placeholders until the first reply.
    ground.battleRank.text = text('BattleRank', ['1000+']);
    ground.battleFightNum.text = '10000';
    ground.battleChallengeCount.text = text('BattleChallengeCount', [10, 20]);
    const leader = ObjectManager.$gameParty.getActorById(LEADER);
    if (leader) ground.leader.lead(leader.battlerImgName());
    ground.battleRank.onClick(this, this.onRankClick);
    ground.battleBtn.onClick(this, this.onBattleBtnClick);
    ground.challengeBtn.onClick(this, () => ask(RECORDS));
    ground.weekRewardBtn.onClick(this, showRewards, SEASON);
    ground.dailyRewardBtn.onClick(this, showRewards, DAY);
    ground.dbExplainBtn.onClick(this, this.ondbExplainBtnClick);
    ground.battleAddChallengeBtn.onClick(this, this.onbattleAddChallengeBtnClick);
  }

  onRankClick(): void {
    this._isOpenRankView = true;
    ask(RANKING);
  }
  onBattleBtnClick(): void {
    console.log('防守阵容。。。。');
    ask(DEFENCE);
  }
  ondbExplainBtnClick(): void {
    open(ViewConst.Tips.EXPLAINVIEW, { title: text('BattleExplainTitle'), explain: text('BattleExplainDesc') });
  }
  onbattleAddChallengeBtnClick(): void {
    if (isLadderOpen()) offerAttempt();
  }

  refreshTab1(): void {
    const { ground } = this;
    const { rankNum = 0, strengthAll = 0 } = drill().getRankMeData() ?? {};
    const { enemyData = [], freeCount = 0, buyCount = 0, buyRefreshCount = 0 } = drill().getPVPFightData() ?? {};
    ground.battleRank.text = text('BattleRank', [rankNum]);
    ground.battleFightNum.text = String(strengthAll);
    const [legion] = drill().getLegionData();
    if (legion) ground.guard.show(legion.getSoliderIcon(), 'shu', false);
    fillList(ground.dbList, enemyData, (cell, enemy, index) => cell.initItem(index, enemy));
    const free = SoldiersundryCfg.getInstance().getInitChallengeCount();
    ground.battleChallengeCount.text = text('BattleChallengeCount', [freeCount, free]);
    this.preloadRes(buyCount, buyRefreshCount);
  }

  /** Loads the pictures of the next prices, so that the question that names them shows them at once. */
  private preloadRes(buyCount: number, buyRefreshCount: number): void {
    const prices = MatchitemcostCfg.getInstance();
    const costs = [...prices.getNextChallengeCostItem(buyCount), ...prices.getNextRefreashCostItem(buyRefreshCount)];
    loader.load(costs.map(({ img }) => img));
  }

  /** Opens the records. The rank is shown anew, since attacks may have lowered it. */
  private getSoliderPVPRecordsHandle(): void {
    open(ViewConst.Common.MANOEUVREBATTLELOGVIEW);
    this.refreshTab1();
  }
  private checkDefenseDataHandle(): void {
    open(ViewConst.Common.MANOEUVREBATTLELINEUPVIEW, { isAttack: false });
    this.refreshTab1();
  }

  /** Refreshes the page. A refusal is shown by the screen that has asked. */
  private setDefenseLegionHandle({ state }: Reply): void {
    if (state === 0) this.refreshTab1();
  }

  /** Handles the purchase of an attempt and that of another opponent. */
  private buyPVPFightTimesHandle({ data }: Reply): void {
    drill().formatPVPEnemyData(data as PVPFightData);
    this.refreshTab1();
  }
}

const showRewards = (rewardType: 1 | 2) => open(ViewConst.Popup.MANOEUVREBATTLERANKREWARDVIEW, { rewardType });
