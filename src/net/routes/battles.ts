/** Routes for formation battles, and for the heroes in the barbarian invasion. */
import type { EnemySide, HeroRecord, InvasionRoster } from '../../state/rows';
import { act, ask } from './call';
import type { ItemCount, Settlement } from './records';

/**
 * Reply at the start of a battle. If the troop is 0 (mines, players, the arena) or -1 (trees), it contains the enemies.
 */
export interface BattleEntry extends Partial<EnemySide> {
  enemyTroopID: number;
  enemyLevel: number;
  /** Only in the arena: the opponent, and the remaining attempts. */
  enemyUID?: number;
  freeCount?: number;
  buyCount?: number;
  yuanbao?: number;
  consumeItemData?: ItemCount[];
  /** Health of the world boss, if it takes part. */
  bigBossHP?: number;
  bigBossMaxHP?: number;
}

export const battles = {
  getEnemyTroopID: ask(
    'game/getenemytroopid',
    'mapID battleType actorIDs:ids troopID enemyLevel farmType? eventID heroformationtype heroformation:grid isAuto:bool enemyUid? rankNum? pvpConsumeType? activityID? treeID?',
  ).callback<BattleEntry>(),
  battleRewards: ask(
    'game/battleendrewards',
    'actors:results isVictory:bool isZhanqi:bool enemyLevel isManZuRuQin=invasion tiantiType from:text?',
  ).promise<Settlement>(),
  battleRewardsZhanqi: ask('game/battleendrewardszhanqi', 'actors:results isVictory:bool gkId').promise<Settlement>(),
  consumeItem: act('game/consumeitem', 'itemID count enemyID').callback<{ milkActors: HeroRecord[] }>(),

  getManZuRuQinActors: ask('game/getmanzuruqinActors', 'typeName:text').callback<{ actors?: InvasionRoster[] }>(),
  addManZuRuQinActor: ask('game/addmanzuruqinActors', 'actorIds:ids typeName:text').promise(),
  clearManZuRuQinActors: ask('game/clearmanzuruqinActors', 'typeName:text').promise(),
  /** Only stories and the server know the meaning of the changes. */
  manZuRuQinStateChange: ask(
    'game/manzuruqinActorsStateChange',
    'typeName:text AddType:any HPNum:any MpNum:any canDeath:any',
  ).callback<InvasionRoster>(),
  manZuRuQinAttrChange: ask(
    'game/manzuruqinActorsAttrChange',
    'typeName:text AddType:any AttrType:any ChangeNum:any',
  ).callback<InvasionRoster>(),
};
