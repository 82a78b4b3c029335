/** Contests with other players: the arena, the bosses, and old trees in the wild. */
import { opponents } from '../../../server/player/fights/arena';
import { strikeBoss } from '../../../server/player/fights/bosses';
import { heroes, leaderLevel } from '../../../server/player/heroes/heroes';
import { combatPower } from '../../../server/player/heroes/strength';
import { letTreesGrow, treesOf } from '../../../server/player/lands/trees';
import { BattleType } from '../../../src/state/battleTypes';
import { offers } from '../../../world/index';
import { placeIds } from '../../../world/tables/places';
import { chanceToWin, type Visitor } from '../Visitor';

const FREE_DUELS = 5;

export async function duels(one: Visitor): Promise<void> {
  const times = one.habits.minutes > 60 ? FREE_DUELS : 3;
  for (let time = 0; time < times && one.left > 0; time++) {
    const [best] = one.look((player) => opponents(player)).slice(-1);
    if (!best) return;
    const rival = one.look(({ realm }) => leaderLevel({ uid: best.uid, realm }));
    const fight = { mapID: placeIds.arena, rankNum: best.rankNum, pvpConsumeType: 1 };
    await one.fights(BattleType.ARENA, chanceToWin(one.level - rival), fight);
  }
}

/** Damage to a boss for each point of the team's power, as measured by `trials/fights/bosses.trial.ts`. */
const harmTo = ({ level }: (typeof offers.bossPlans)[number], own: number) => 0.5 + (own - level) / 100;

/** Fights each boss once in its life, and takes the reward for those that have fallen. */
export async function strikesBosses(one: Visitor): Promise<void> {
  for (const { id: bossID, mapId: mapID } of one.player.realm.tables.$pveBossControl.filter((row) => row !== null)) {
    const plan = offers.bossPlans[bossID - 1]!;
    if (plan.level > one.level) continue;
    const boss = one.ask('bigboss/getbigbossdetail', { bossID })!.data;
    const { activityID = 0, actors = [] } = boss as { activityID?: number; actors?: number[] };
    const team = one.team;
    if (team.some((id) => actors.includes(id))) continue;
    const power = one.look((player) => team.reduce((sum, id) => sum + combatPower(player, heroes(player)[id]!), 0));
    const reduceHP = power * harmTo(plan, one.level);
    const { store } = one.player.realm;
    await one.fights(BattleType.BOSS, 0, { mapID }, () =>
      store.attempt(() => strikeBoss(one.player, { reduceHP, bossID, activityID })),
    );
  }
  one.ask('game/completetask', { taskID: 'worldBoss', mapID: placeIds.qinglong });
}

/** Sends a hero to a free tree, or to that of a weaker player, and takes the fruit of former ones. */
export async function seeksTrees(one: Visitor): Promise<void> {
  const { realm, uid } = one.player;
  letTreesGrow(realm);
  one.ask('treeactivity/gettreeactivityrewards');
  const trees = one.look(treesOf);
  if (trees.some(({ playerData1 }) => playerData1?.uid === uid)) return;
  const [hero] = one.idle;
  if (!hero) return;
  const formation = [
    [hero, 0, 0],
    [0, 0, 0],
    [0, 0, 0],
  ];
  const free = trees.find(({ playerData1 }) => !playerData1);
  if (free) {
    one.ask('treeactivity/dominatetree', { treeID: free.treeID, formation, formationType: 3 });
    return;
  }
  const [taken] = trees;
  if (!taken) return;
  const chance = one.chanceAgainst(taken.playerData1!.uid);
  const fight = { mapID: taken.mapID, treeID: taken.treeID, heroformation: formation, heroformationtype: 3 };
  if (chance > 0.5) await one.fights(BattleType.TREE, chance, fight);
}
