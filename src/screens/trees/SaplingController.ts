/**
 * Trees in the wild, which all players of a server see and fight for. The server tells which trees stand and who holds
 * them. This class puts them on the current map, opens their page at a touch, and brings in their fruit.
 */
import { toast } from '../../app/popups/toast';
import { showScreen } from '../../app/screens/openScreens';
import { FormationsData } from '../../battle/formation/FormationsData';
import { inFormation } from '../../map/battlePlan';
import { MapEvent, spriteset, takeAway } from '../../map/online/MapEvent';
import type { WildTree } from '../../net/routes/farms';
import { services } from '../../services';
import { BattleType } from '../../state/battleTypes';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { isCoinsOrFood } from '../../state/ids';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { EventRecord } from '../../state/rows';
import { SaplingLayer } from './SaplingLayer';
import { type TreeEventModel, treeEvent } from './treeEvent';

const PAGE = [63, '种植'] as const;

type TreeEvent = EventRecord & Pick<WildTree, 'treeID' | 'activityID' | 'treeData' | 'playerData1' | 'playerData2'>;

/** Facts about one tree, which the server sends when its page opens. */
export interface TreeDetails {
  treeData: WildTree;
}

export class SaplingController {
  static readonly getInstance = perLogin(() => new SaplingController());
  /** Trees of the current map, by their id. */
  private readonly trees = new Map<string, TreeEvent>();
  private layer: SaplingLayer | null = null;

  // -------------------------------------------------------------- on the map

  /**
   * Puts a tree on the map. A known tree stays as it is; if no map is drawn yet, the server's next message brings the
   * tree.
   */
  addNewEvent(tree: WildTree): void {
    const { treeID, activityID, treeData, playerData1, playerData2 } = tree;
    if (this.trees.has(String(treeID)) || !GameDataManager.$dataMap || !spriteset()?._tilemap) return;
    const { name, characterName, characterPosition } = treeData;
    const model = this.newEventModel(name, tree.x, tree.y, characterName, characterPosition);
    const event = new MapEvent();
    event.setName(model.name);
    event.setNote(model.note);
    event.setPages(model.pages);
    const record = event.spawn(model.x, model.y);
    if (!record) return;
    const treeRecord = Object.assign(record, { treeID, activityID, treeData, playerData1, playerData2 });
    this.trees.set(String(treeID), treeRecord);
    // A player who could walk through the tree would hardly ever touch it.
    ObjectManager.$gameMap.event(record.id)!.setThrough(false);
    spriteset()?._characterSprites.at(-1)?.fadeIn();
  }

  newEventModel(
    name: string | undefined,
    x: number,
    y: number,
    characterName: string | undefined,
    imageIndex: number,
  ): TreeEventModel {
    return treeEvent(name, x, y, characterName, imageIndex);
  }

  /** Removes the trees that no longer stand. `trees` are all that the server has, also on other maps. */
  removeTree(trees: readonly (WildTree | null | undefined)[]): void {
    const standing = new Set(trees.map((tree) => String(tree?.treeID)));
    for (const treeID of [...this.trees.keys()]) if (!standing.has(treeID)) this.removeEventByTreeId(treeID);
  }

  removeEventByTreeId(treeID: number | string): void {
    const record = this.trees.get(String(treeID));
    if (!record || !GameDataManager.$dataMap || !ObjectManager.$gameMap) return;
    takeAway(record);
    this.trees.delete(String(treeID));
  }

  /** Called when the player leaves the map. Events of the next map may have the same numbers, and they stay. */
  removeAllSaplingEvent(): void {
    for (const treeID of [...this.trees.keys()]) this.removeEventByTreeId(treeID);
    this.clearSapling();
  }
  clearSapling(): void {
    this.trees.clear();
  }

  /** Puts the trees back into the map's record, which was loaded again after a battle. */
  setupOnMapChange(): void {
    if (ObjectManager.$gamePlayer.isTransferring()) return;
    for (const record of this.trees.values()) GameDataManager.$dataMap.events[record.id] = record;
  }

  // -------------------------------------------------------------- the page of a tree

  /** Opens the page of the tree that the player has touched. */
  showSaplingUI(): void {
    const touched = ObjectManager.$gameMap.getCurrentEventId();
    const tree = [...this.trees.values()].find(({ id }) => id === touched);
    if (!tree) return;
    services.HttpManager.gettreedata(tree.activityID, tree.treeID, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      const layer = this.layer ?? this.openLayer();
      layer.setData(reply.data);
      layer.showUI();
    });
  }

  private openLayer(): SaplingLayer {
    const close = () => this.closeSaplingLayer();
    this.layer = new SaplingLayer(
      close,
      (data, isOccupied) => this.Challenge(data, isOccupied),
      () => this.getTree(),
    );
    services.TADataManager.trackPage(1, ...PAGE);
    return showScreen(this.layer, close);
  }

  closeSaplingLayer(): void {
    if (!this.layer) return;
    this.layer.stopTicking();
    this.layer.destroy();
    this.layer = null;
    FormationsData.forgetFarm();
    services.TADataManager.trackPage(0, ...PAGE);
  }

  // -------------------------------------------------------------- fights

  Challenge({ treeData: tree }: TreeDetails, isOccupied: boolean): void {
    const chosen = (formation: number[][], type: number) => {
      FormationsData.forgetFarm();
      this.closeSaplingLayer();
      if (isOccupied) this.slapingBattle(formation, type, tree.activityID, tree.treeID);
      else this.occupy(tree, formation, type);
    };
    services.FormationController.getInstance().showTempFormation(tree.treeData.treetype, chosen, false);
  }

  private occupy({ activityID, treeID, treeData }: WildTree, formation: number[][], type: number): void {
    services.HttpManager.dominatetree(activityID, treeID, formation, type, (reply) => {
      if (reply.state !== 0) toast(reply.data);
      else
        for (const id of inFormation(formation)) ObjectManager.$gameParty.setFarmerWithActorid(id, treeData.treetype);
      FormationsData.dropTmp();
    });
  }

  slapingBattle(formation: number[][], formationType: number, activityID: number, treeID: number): void {
    ObjectManager.$gameMap.getInterpreter().setupBattle({
      type: BattleType.TREE,
      formation,
      formationType,
      eventId: ObjectManager.$gameMap.getCurrentEventId(),
      rank: null,
      payment: null,
      activityId: activityID,
      treeId: treeID,
    });
  }

  // -------------------------------------------------------------- fruit

  /** Brings in all fruit that is due, from any tree. The heroes who have waited there come home. */
  async getTree(): Promise<void> {
    await services.HttpManager.gettreeactivityrewards((reply) => {
      if (reply.state !== 0) return toast(reply.data);
      const { data } = reply;
      this.closeSaplingLayer();
      for (const { itemID, count, treeData } of data.addItems) {
        if (!isCoinsOrFood(itemID)) ObjectManager.$gameParty.gainUserItem(GameDataManager.$dataItems[itemID], count);
        const garrison = treeData.playerData1?.heroformation ?? [];
        for (const id of inFormation(garrison)) ObjectManager.$gameParty.revokeFarmerWithActorid(id);
      }
      const gains = Functions.getRewardItems(data).filter(({ count }) => count > 0);
      if (!gains.length) return;
      const rewards = services.RewardsListLayer;
      rewards.getInstance().whenRead(() => rewards.getInstance().setRewardsDataTaskInfo(gains));
    });
  }
}

declare module '../../services' {
  interface Services {
    SaplingController: typeof SaplingController;
  }
}
services.SaplingController = SaplingController;
