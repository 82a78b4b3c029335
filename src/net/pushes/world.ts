/** Events about other players on the map, their houses and trees, and about the world boss. */
import { Common } from '../../app/util/Common';
import { services } from '../../services';
import { BattleType } from '../../state/battleTypes';
import { GameDataManager } from '../../state/GameDataManager';
import { mapIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { Pushes } from '../routes';

/** Id of the variable with the city whose houses are shown. */
const HOUSE_CITY = 401;

function otherEnterMap(player: Pushes['otherEnterMap']): void {
  Common.log('socket enterMap', player.uid, player.nickname);
  services.MMOEventManager.getInstance().addNewEvent(player);
}

function otherLeaveMap({ uid, nickname }: Pushes['otherLeaveMap']): void {
  services.MMOEventManager.getInstance().removeEventByUid(uid);
  Common.log('socket leaveMap', uid, nickname);
}

function buyHouseSuccess({ data }: Pushes['buyHouseSuccess']): void {
  const map = ObjectManager.$gameMap;
  const { mapID, eventID, houseOwnerName, uid } = data;
  map.refreshHouseData(mapID, eventID, houseOwnerName, uid);
  if (map.mapId() !== mapIds.houses || GameDataManager.gameVariables.value(HOUSE_CITY) !== mapID) return;
  const house = map.getOneHouse(mapID, eventID);
  if (house) map.setEventName(house.eventID, `${house.houseOwnerName}lv:${house.lv}`);
}

function bigBoss({ data }: Pushes['bigBoss']): void {
  const { bossID, currentHP, isOver } = data.hp;
  const boss = services.PveController.getInstance();
  const troop = ObjectManager.$gameTroop;
  const battles = services.BattleManager;
  // The same enemies can also be fought outside the boss battle.
  const isFought = battles.getIsInBattle() && battles.getBattleType() === BattleType.BOSS;
  if (isFought && boss.getTroopIdByBossID(bossID) === troop._troopId) {
    for (const enemy of troop._enemies) enemy.setHp(Math.ceil(currentHP / troop._enemies.length));
  }
  if (boss.getMapIdByBossID(bossID) === ObjectManager.$gameMap.mapId()) boss.setBossRealTimeHP(currentHP);
  // The end of another boss must not end this one.
  if (isOver && (bossID === boss.getBossID() || !boss.getBossDataByBossID(bossID))) boss.setBossActivityEnd();
}

function publicTree({ data }: Pushes['publicTree']): void {
  const trees = services.SaplingController.getInstance();
  for (const tree of data.data) if (tree.mapID === ObjectManager.$gameMap.mapId()) trees.addNewEvent(tree);
  trees.removeTree(data.data);
}

function publicTreeRewards(): void {
  services.SaplingController.getInstance().getTree();
}

export const world = { otherEnterMap, otherLeaveMap, buyHouseSuccess, bigBoss, publicTree, publicTreeRewards };
