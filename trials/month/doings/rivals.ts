/** Contests with other players: the arena, the bosses, and old trees in the wild. */
import { arenaOpponents } from '../../../server/player/fights/arena';
import { strikeBoss } from '../../../server/player/fights/bosses';
import { heroes, leaderLevel } from '../../../server/player/heroes/heroes';
import { combatPower } from '../../../server/player/heroes/strength';
import { letTreesGrow, treesOf } from '../../../server/player/lands/trees';
import { BattleType } from '../../../src/state/battleTypes';
import { offers } from '../../../world/index';
import { placeIds } from '../../../world/tables/places';
import { chanceToWin, type Visitor } from '../Visitor';

const FREE_DUELS = 5;

export async function duels(visitor: Visitor): Promise<void> {
  const times = visitor.habits.minutes > 60 ? FREE_DUELS : 3;
  for (let time = 0; time < times && visitor.left > 0; time++) {
    const [best] = visitor.look((player) => arenaOpponents(player)).slice(-1);
    if (!best) return;
    const rival = visitor.look(({ realm }) => leaderLevel({ uid: best.uid, realm }));
    const fight = { mapID: placeIds.arena, rankNum: best.rankNum, pvpConsumeType: 1 };
    await visitor.fights(BattleType.ARENA, chanceToWin(visitor.level - rival), fight);
  }
}

/** Damage to a boss for each point of the team's power, as measured by `trials/fights/bosses.trial.ts`. */
const harmTo = ({ level }: (typeof offers.bossPlans)[number], ownLevel: number) => 0.5 + (ownLevel - level) / 100;

/** Fights each boss once in its life, and takes the reward for those that have fallen. */
export async function strikesBosses(visitor: Visitor): Promise<void> {
  for (const { id: bossID, mapId: mapID } of visitor.player.realm.tables.$pveBossControl.filter(
    (row) => row !== null,
  )) {
    const plan = offers.bossPlans[bossID - 1]!;
    if (plan.level > visitor.level) continue;
    const boss = visitor.ask('bigboss/getbigbossdetail', { bossID })!.data;
    const { activityID = 0, actors = [] } = boss as { activityID?: number; actors?: number[] };
    const team = visitor.team;
    if (team.some((id) => actors.includes(id))) continue;
    const power = visitor.look((player) => team.reduce((sum, id) => sum + combatPower(player, heroes(player)[id]!), 0));
    const reduceHP = power * harmTo(plan, visitor.level);
    const { store } = visitor.player.realm;
    await visitor.fights(BattleType.BOSS, 0, { mapID }, () =>
      store.transaction(() => strikeBoss(visitor.player, { reduceHP, bossID, activityID })),
    );
  }
  visitor.ask('game/completetask', { taskID: 'worldBoss', mapID: placeIds.qinglong });
}

/** Sends a hero to a free tree, or to that of a weaker player, and takes the fruit of former ones. */
export async function seeksTrees(visitor: Visitor): Promise<void> {
  const { realm, uid } = visitor.player;
  letTreesGrow(realm);
  visitor.ask('treeactivity/gettreeactivityrewards');
  const trees = visitor.look(treesOf);
  if (trees.some(({ playerData1 }) => playerData1?.uid === uid)) return;
  const [hero] = visitor.idle;
  if (!hero) return;
  const formation = [
    [hero, 0, 0],
    [0, 0, 0],
    [0, 0, 0],
  ];
  const free = trees.find(({ playerData1 }) => !playerData1);
  if (free) {
    visitor.ask('treeactivity/dominatetree', { treeID: free.treeID, formation, formationType: 3 });
    return;
  }
  const [taken] = trees;
  if (!taken) return;
  const chance = visitor.chanceAgainst(taken.playerData1!.uid);
  const fight = { mapID: taken.mapID, treeID: taken.treeID, heroformation: formation, heroformationtype: 3 };
  if (chance > 0.5) await visitor.fights(BattleType.TREE, chance, fight);
}
