/**
 * Chooses up to five legions, in order: for the defence, or for an attack on one opponent. The server fights at once,
 * and the playback shows how it went.
 */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { refillList } from '../../../engine/index';
import { services } from '../../../services';
import { MOST_LEGIONS } from '../../../state/sharedRules';
import type { PVPFightData, RankItemData } from '../data/LadderData';
import { LegionItemData } from '../data/legions/LegionItemData';
import { type SeenLegion, seenAt } from '../data/legions/seenLegions';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import type { FightParameters } from '../fight/ManoeuvreBattleView';
import type { Reply } from '../hub/HubPage';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import type { ManoeuvreBattleLineupUI } from './LineupUI';
import './LineupUI'; // registers the layout

interface Parameters {
  isAttack: boolean;
  rankData?: RankItemData | null;
}

interface Change {
  legionData: LegionItemData;
  isUp: boolean;
}

const {
  MESSAGE_SOLIDERFIGHT_SETDEFENSELEGION: DEFEND,
  MESSAGE_SOLIDERFIGHT_SOLIDERFIGHTFUN: ATTACK,
  MESSAGE_SOLIDERFIGHT_GETPVPENEMYDETAIL: OPPONENTS,
} = NetMessageConst;
const text = (key: string) => LanguageManager.getlocal(`ManoeuvreBattleLineupView${key}`);
const drill = () => ManoeuvreDataBranchManage.getInstance();

export class ManoeuvreBattleLineupView extends BaseView<Parameters> {
  private ui!: ManoeuvreBattleLineupUI;
  private chosen: LegionItemData[] = [];
  private candidates: LegionItemData[] = [];
  /** The enemy's legions. Null for a defence, since nobody knows who will attack. */
  private enemies: (SeenLegion | null)[] | null = null;
  /** Copies of the chosen legions as they went into the fight. */
  private team: LegionItemData[] = [];
  /** The player's rank before the fight. */
  private rankNum = 0;
  /** True after a refused attack: somebody else may hold the opponent's rank by now. */
  private isRefused = false;

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const { isAttack, rankData } = this.viewData;
    const ui = this.showInMiddle(
      this.createComponent<ManoeuvreBattleLineupUI>(DRILL_PACKAGE, 'ManoeuvreBattleLineupView'),
    );
    this.ui = ui;
    MessageHelper.on(MessageConst.MASSAGE_MANOEUVRE_FIGHT_LEGION_CHANGE, this, this.changeLegion);
    MessageHelper.on(DEFEND, this, this.setDefenseLegionHandle);
    MessageHelper.on(ATTACK, this, this.soliderFightFunHandle);
    this.rankNum = drill().getRankMeData()?.rankNum ?? 0;
    this.isRefused = false;
    this.chosen = isAttack ? [] : drill().getDefenseLegionDataByRankMeSort();
    this.candidates = drill().getDefenseLegionData();
    ui.heading.text = text(isAttack ? 'Title2' : 'Title1');
    ui.confirmBtn.title = text(isAttack ? 'LineupAttackBtn' : 'LineupBtn');
    ui.closeBtn.onClick(this, this.leave);
    ui.confirmBtn.onClick(this, this.onConfirmBtnClick);
    ui.field.selectList.itemClick = (item) => item.itemClick(false);
    ui.list.itemClick = (item) => item.itemClick(true);
    this.enemies = null;
    if (rankData) {
      ui.enemyName.text = `敌军 ${rankData.nickname}`;
      this.enemies = Array.from({ length: MOST_LEGIONS }, (_, index) => seenAt(rankData.defenseLegion, index));
    }
    this.refresh();
  }

  override dispose(): void {
    MessageHelper.offAllCaller(this);
    this.chosen = [];
    this.candidates = [];
    this.team = [];
    this.rankNum = 0;
    super.dispose();
  }

  /** Goes back to the hub. After a refused attack, the hub gets the opponents as they are now. */
  protected override leave(): void {
    if (this.isRefused) services.HttpManager.requst(OPPONENTS, {});
    super.leave();
  }

  private refresh(): void {
    const { ui, chosen } = this;
    ui.count.text = `上阵军团 ${chosen.length}/${MOST_LEGIONS}`;
    ui.field.show(chosen, this.enemies);
    refillList(ui.list, this.candidates, (cell, legion, index) => cell.initItem(index, legion));
  }

  private changeLegion({ legionData, isUp }: Change): void {
    if (isUp && this.chosen.length >= MOST_LEGIONS) return;
    const [from, to] = isUp ? [this.candidates, this.chosen] : [this.chosen, this.candidates];
    const index = from.findIndex(({ legionID }) => legionID == legionData.legionID);
    if (index >= 0) from.splice(index, 1);
    to.push(legionData);
    this.refresh();
  }

  onConfirmBtnClick(): void {
    if (this.isAsking) return;
    const { isAttack, rankData } = this.viewData;
    const LegionIDList = this.chosen.map(({ legionID }) => legionID);
    if (isAttack && !LegionIDList.length) return toast(text('Tips'));
    this.isAsking = true;
    if (!isAttack) return void services.HttpManager.requst(DEFEND, { LegionIDList });
    // The reply brings the losses. The playback must not show them before the blows.
    this.team = LegionIDList.flatMap((id) => drill().getLegionDataById(id) ?? []).map(
      (legion) => new LegionItemData(structuredClone({ ...legion })),
    );
    services.HttpManager.requst(ATTACK, { rankNum: rankData!.rankNum, LegionIDList });
  }

  private setDefenseLegionHandle({ state, data }: Reply): void {
    this.isAsking = false;
    if (state === 0) this.closeView();
    else toast(data);
  }

  private soliderFightFunHandle({ state, data }: Reply): void {
    this.isAsking = false;
    this.isRefused = state !== 0;
    if (this.isRefused) return toast(data);
    const result = data as PVPFightData;
    drill().formatPVPEnemyData(result);
    const parameters: FightParameters = {
      enemyRankData: result.enemyRankData!,
      blueTeamData: this.team,
      myRankNum: this.rankNum,
    };
    ViewController.getInstance().openView(ViewConst.Popup.MANOEUVREBATTLEVIEW, parameters);
    this.closeView();
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreBattleLineupView: ManoeuvreBattleLineupView;
  }
}
registerView(ViewConst.Common.MANOEUVREBATTLELINEUPVIEW, ManoeuvreBattleLineupView);
