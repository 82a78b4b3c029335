/** Shows the health of the world boss, the players who have hurt it most, and what they earn. */
import { toast } from '../../../app/popups/toast';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { showScreen } from '../../../app/screens/openScreens';
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import { stage } from '../../../engine/display/stage';
import { stageSize } from '../../../engine/display/stageSize';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { fillThings } from '../../../things/ThingCell';
import { tierOf } from '../arena/tiers';
import type { PveController } from './PveController';
import { TIPS_ROWS, UI_PvpebossTipsUI, UI_PvpebossUI } from './UI_PvpebossUI';

interface Harm {
  uid: number;
  username: string;
  value?: number;
}

/** Boss on the panels until the player has met one. */
const FIRST_BOSS = 1;
const text = (index: number, usual: string) => Functions.getMultilingualString(94, index, usual);

/** Sorts players by the damage that they have done, the greatest first. Equals keep the server's order. */
export const byHarm = (places: readonly Harm[]): Required<Harm>[] =>
  places.map((place) => ({ ...place, value: place.value ?? 0 })).sort((a, b) => b.value - a.value);

export class PveBossLayer extends BaseLayer {
  private readonly _pvebossLayer = new UI_PvpebossUI();
  private readonly _pvebossTipsLayer = new UI_PvpebossTipsUI();

  constructor(private readonly _controller: PveController) {
    super();
    const { image_PvEranking, image_award, Button_get, Button_close, Button_close_1 } = this._pvebossLayer;
    image_PvEranking.visible = image_award.visible = this._pvebossTipsLayer.visible = false;
    Button_get.onClick(this, this.displayRewards);
    Button_close.onClick(this, this.closePveRankLayer);
    Button_close_1.onClick(this, this.closePveAwardLayer);
    // The tips stand at the side, since the boss mostly stands in the middle.
    const { width, height } = this._pvebossTipsLayer;
    this._pvebossTipsLayer.place(stageSize.width - width, (stageSize.height - height) / 2);
    // Each boss has a list of another length, so the cells always read from the present list.
    const { LIst_rank } = this._pvebossTipsLayer;
    LIst_rank.renderHandler = (cell, index) => {
      const { username, value = 0 } = LIst_rank.array[index] as Harm;
      cell.Text_number.text = String(index + 1);
      cell.Text_name_rank.text = username;
      cell.Text_damage.text = String(value);
    };
    const { List_ranking } = this._pvebossLayer;
    List_ranking.renderHandler = (cell, index) => {
      const { uid, username, value = 0 } = List_ranking.array[index] as Harm;
      cell.show(index + 1, username, value, uid === GameDataManager.$playerInfo?.uid);
    };
  }

  isRankVisible(): boolean {
    return this._pvebossLayer.image_PvEranking.visible;
  }
  isRewardVisible(): boolean {
    return this._pvebossLayer.image_award.visible;
  }
  isTipsVisible(): boolean {
    return this._pvebossTipsLayer.visible;
  }
  /** Nodes that cover a part of the map. */
  get pieces(): DisplayNode[] {
    return this._pvebossTipsLayer.parent ? [this._pvebossTipsLayer] : [];
  }

  // ---------------------------------------------------------------- status

  displayStatusTips(): void {
    const tips = this._pvebossTipsLayer;
    tips.visible = !this._controller.getBossIsDie();
    if (!tips.visible) return;
    services.HttpManager.getbossrankdata(this._controller.getActivityID(), (reply) => {
      if (reply.state !== 0) {
        toast(reply.data);
        return;
      }
      // The player may have opened another screen while the server answered.
      if (this._controller.checkIsOtherPveScreenDisplay()) return this.hideStatusTips();
      const { bossControl, rankData, self } = reply.data;
      const health = this._controller.getBossRealTimeHP();
      stage.addChild(tips);
      tips.Text_name.text = bossControl.name;
      tips.Text_HP.text = `${health}/${bossControl.bossHpAmount}`;
      tips.Progress_1.value = health / bossControl.bossHpAmount;
      if (rankData) tips.LIst_rank.array = rankData;
      // The tips take taps only if their list can be scrolled. Otherwise the player can tap what is below
      // them on the map.
      tips.mouseEnabled = tips.LIst_rank.array.length > TIPS_ROWS;
      tips.Box_selfdata.visible = !!self;
      tips.Text_number_self.text = String(self?.rankNum ?? '');
      tips.Text_name_self.text = GameDataManager.$playerInfo?.nickname ?? '';
      tips.Text_damage_self.text = String(self?.value ?? 0);
    });
  }

  hideStatusTips(): void {
    this._pvebossTipsLayer.visible = false;
    this._pvebossTipsLayer.removeSelf();
  }

  // ---------------------------------------------------------------- ranks and rewards

  /** Opens one of the two panels. Returns a function that brings back the one before, in case the server refuses. */
  private open(panel: 'image_PvEranking' | 'image_award'): () => void {
    const { image_PvEranking, image_award } = this._pvebossLayer;
    const before = [image_PvEranking.visible, image_award.visible] as const;
    this.hideStatusTips();
    this._pvebossLayer.showBoss(this._controller.getBossID() || FIRST_BOSS);
    image_PvEranking.visible = panel === 'image_PvEranking';
    image_award.visible = panel === 'image_award';
    return () => {
      [image_PvEranking.visible, image_award.visible] = before;
    };
  }

  displayRank(): void {
    const restore = this.open('image_PvEranking');
    services.HttpManager.getbossrankdata(this._controller.getActivityID(), (reply) => {
      if (reply.state !== 0) {
        restore();
        toast(reply.data);
        return;
      }
      showScreen(this._pvebossLayer, () => this.closePveRankLayer());
      if (reply.data.rankData) this.showHarm(byHarm(reply.data.rankData));
      this._pvebossLayer.Button_get.visible = !this._controller.getBossIsDie();
    });
  }

  private showHarm(places: readonly Required<Harm>[]): void {
    const { List_ranking, Text_myRanking, Text_myDamage, Text_none } = this._pvebossLayer;
    const ownIndex = places.findIndex(({ uid }) => uid === GameDataManager.$playerInfo?.uid);
    List_ranking.array = places;
    this._pvebossLayer.waiting.visible = !places.length;
    Text_myRanking.visible = Text_myDamage.visible = ownIndex >= 0;
    Text_none.visible = ownIndex < 0;
    Text_none.text = places.length ? '尚未出手' : '头功等你来取';
    Text_myRanking.text = text(2, '我的排名:') + (ownIndex + 1);
    Text_myDamage.text = text(3, '我的伤害:') + (places[ownIndex]?.value ?? 0);
  }

  displayRewards(): void {
    const restore = this.open('image_award');
    services.HttpManager.getbossrewards(this._controller.getActivityID(), (reply) => {
      if (reply.state !== 0) {
        restore();
        toast(reply.data);
        return;
      }
      const { self, rankNum = 0 } = reply.data;
      const tiers = reply.data.rewards.filter(Boolean);
      const ownTier = tierOf(tiers, rankNum);
      const { List_award, Text_none_1, Text_myRanking_1, List_item_mine } = this._pvebossLayer;
      showScreen(this._pvebossLayer, () => this.closePveAwardLayer());
      List_award.renderHandler = (cell, index) => {
        cell.show(tiers[index]!, !!self && tiers[index] === ownTier);
      };
      List_award.array = tiers;
      Text_none_1.visible = !self;
      Text_myRanking_1.visible = List_item_mine.visible = !!self;
      Text_myRanking_1.text = text(1, '我的排行:') + rankNum;
      fillThings(List_item_mine, Functions.getRewardItems(ownTier));
    });
  }

  closePveRankLayer(): void {
    this._pvebossLayer.image_PvEranking.visible = false;
    this._pvebossLayer.removeSelf();
  }
  closePveAwardLayer(): void {
    this._pvebossLayer.image_award.visible = false;
    this._pvebossLayer.removeSelf();
  }
}
