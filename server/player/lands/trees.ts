/**
 * Old trees in the wild. All players of a realm see the same ones: a free tree belongs to whoever sends heroes first, and
 * others may drive them away until the fruit falls.
 */
import { randomBelow } from '../../../src/engine/base/random';
import { MINUTE } from '../../../src/engine/time/units';
import type { WildTree } from '../../../src/net/routes/farms';
import { LEADER } from '../../../src/state/ids';
import type { EnemySide, IdCount } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { putRight, timeNow } from '../../clock';
import { owned, type Player, type Realm, shared } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { Ledger } from '../goods/Ledger';
import { heroes, heroOf } from '../heroes/heroes';
import { demandFormation, demandFree, isFree, sideOf, standing, withdraw } from '../heroes/lineup';
import { profile } from '../profile';

interface Garrison {
  uid: number;
  formation: number[][];
  formationType: number;
  since: number;
}

interface Tree {
  id: number;
  kind: number;
  clearing: number;
  since: number;
  holder?: Garrison | undefined;
  /** Who fights for it, and until when nobody else may. */
  attacker?: Garrison | undefined;
}

/** What has fallen from a tree, until its holder fetches it. */
interface Fall {
  tree: WildTree;
  reward: readonly IdCount[];
}

const woods = shared(
  'trees',
  () => ({ last: 0, standing: [] as Tree[] }),
  ({ standing: trees }) => {
    for (const tree of trees) for (const one of [tree, tree.holder, tree.attacker]) if (one) putRight(one);
  },
);
const falls = owned('treeFalls', () => ({ due: [] as Fall[] }));

/** All trees of a realm are one event of the server. */
const ACTIVITY = 1;
const BEARS = offers.treeTimes.bears * MINUTE;
const ATTACK_LASTS = 5 * MINUTE;
/** The sheets of holdings show ripe trees to whoever looks from below. */
const RIPE = 2;

const planOf = ({ kind }: Tree) => offers.wildTrees[kind]!;
const isAttacked = ({ attacker }: Tree) => !!attacker && timeNow() < attacker.since + ATTACK_LASTS;

function recordOf(realm: Realm, tree: Tree): WildTree {
  const { name, treetype } = planOf(tree);
  const [mapID, x, y] = offers.clearings[tree.clearing]!;
  const { holder } = tree;
  return {
    treeID: tree.id,
    activityID: ACTIVITY,
    mapID,
    x,
    y,
    treeData: { name, treetype, characterName: offers.plotSheet(`wild${treetype}`), characterPosition: RIPE },
    ...(holder && {
      playerData1: {
        uid: holder.uid,
        nickname: profile({ uid: holder.uid, realm }).nickname,
        heroformation: holder.formation,
        actorsData: standing(holder.formation).map((actorID) => ({ actorID })),
      },
      battleTime: holder.since,
    }),
    getTime: BEARS / 1000,
    beAttacked: isAttacked(tree),
  };
}

export const treesOf = ({ realm }: Pick<Player, 'realm'>): WildTree[] =>
  woods(realm).standing.map((tree) => recordOf(realm, tree));

/** Everybody hears of all trees: the client takes those away that are missing. */
function tellAll(realm: Realm): void {
  realm.push('publicTree', { data: { data: treesOf({ realm }) } });
}

const treeOf = ({ realm }: Player, id: number): Tree => {
  gather(realm);
  return woods(realm).standing.find((tree) => tree.id === id) ?? refuse('这棵树已经不在了');
};

/** Whoever was cut off in his fight for it may begin again. */
export function treeRecord(player: Player, id: number): WildTree {
  const tree = treeOf(player, id);
  const isOwnFight = tree.attacker?.uid === player.uid;
  return { ...recordOf(player.realm, tree), beAttacked: isAttacked(tree) && !isOwnFight };
}

// -------------------------------------------------------------- as time goes on

/** Also told to whoever comes onto a map: he may have been cut off when it fell. */
export function tellOfFruit(player: Player): void {
  if (falls(player).due.length) player.realm.push('publicTreeRewards', {}, player.uid);
}

/** Where heroes have waited long enough, the fruit is theirs, whether they are asked for it now or days later. */
function gather(realm: Realm): void {
  const wood = woods(realm);
  const isOver = ({ holder }: Tree) => !!holder && timeNow() >= holder.since + BEARS;
  for (const tree of wood.standing.filter(isOver)) {
    const holder = { uid: tree.holder!.uid, realm };
    falls(holder).due.push({ tree: recordOf(realm, tree), reward: planOf(tree).reward });
    tellOfFruit(holder);
  }
  wood.standing = wood.standing.filter((tree) => !isOver(tree));
}

/** Gives the new tree's id. */
export function plant(realm: Realm, clearing: number, kind: number): number {
  const wood = woods(realm);
  wood.standing = wood.standing.filter((tree) => tree.clearing !== clearing);
  wood.last += 1;
  wood.standing.push({ id: wood.last, kind, clearing, since: timeNow() });
  return wood.last;
}

function grow(realm: Realm): void {
  const wood = woods(realm);
  const now = timeNow();
  const { fewest, most } = offers.treeCounts;
  wood.standing = wood.standing.filter(
    ({ holder, since }) => holder || now < since + offers.treeTimes.withers * MINUTE,
  );
  const free = [...offers.clearings.keys()].filter(
    (place) => !wood.standing.some(({ clearing }) => clearing === place),
  );
  const newest = Math.max(0, ...wood.standing.map(({ since }) => since));
  const isDue =
    wood.standing.length < fewest ||
    (wood.standing.length < most && now >= newest + offers.MINUTES_TO_NEXT_TREE * MINUTE);
  if (!isDue || !free.length) return;
  plant(realm, free[randomBelow(free.length)]!, randomBelow(offers.wildTrees.length));
}

/** Clients hear nothing of them during a battle or on their way to another map, so that all are told again and again. */
const TOLD_EVERY = 3000;

export function letTreesGrow(realm: Realm): void {
  if (!realm.store.isOpen || !offers.modes[realm.mode].fightsInLine) return;
  realm.store.attempt(() => {
    gather(realm);
    grow(realm);
    tellAll(realm);
  });
  setTimeout(letTreesGrow, TOLD_EVERY, realm).unref();
}

// -------------------------------------------------------------- who holds a tree

/** Whoever goes to a tree stays there, so the leader and those with other work can't come along. */
function garrison(player: Player, formation: number[][], formationType: number): Garrison {
  const team = standing(formation);
  demand(team.length && !team.includes(LEADER), '请选择少侠以外的武将');
  demandFormation(player, { formationID: 1, formationName: '', formation, formationType });
  demandFree(player, team);
  return { uid: player.uid, formation, formationType, since: timeNow() };
}

function settle(player: Player, tree: Tree, { formation, ...comes }: Garrison): void {
  const team = standing(formation).filter((id) => isFree(player, id));
  for (const id of team) heroOf(player, id).isFarmer = planOf(tree).treetype;
  withdraw(player, team);
  const stay = formation.map((row) => row.map((id) => (team.includes(id) ? id : 0)));
  tree.holder = team.length ? { ...comes, formation: stay, since: timeNow() } : undefined;
}

export function occupyTree(player: Player, id: number, formation: number[][], formationType: number): void {
  const tree = treeOf(player, id);
  demand(!tree.holder, '已经有人抢先占下了');
  settle(player, tree, garrison(player, formation, formationType));
  tellAll(player.realm);
}

/** One attacker at a time; whoever was cut off may begin again. */
export function attackTree(player: Player, id: number, formation: number[][], formationType: number) {
  const tree = treeOf(player, id);
  const { holder } = tree;
  if (!holder) return refuse('守树的人已经离开，直接占下吧');
  demand(holder.uid !== player.uid, '这棵树已经是你的');
  demand(!isAttacked(tree) || tree.attacker!.uid === player.uid, '有人正在挑战，请稍后再来');
  const attacker = garrison(player, formation, formationType);
  for (const other of woods(player.realm).standing) if (other.attacker?.uid === player.uid) other.attacker = undefined;
  tree.attacker = attacker;
  tellAll(player.realm);
  const rival: Player = { uid: holder.uid, realm: player.realm };
  return { rival, side: sideOf(rival, holder) satisfies EnemySide };
}

/** Ends the player's fight for a tree. A victory comes too late when the fruit has fallen meanwhile. */
export function endAttack(player: Player, isVictory: boolean): void {
  const { realm } = player;
  gather(realm);
  const tree = woods(realm).standing.find(({ attacker }) => attacker?.uid === player.uid);
  if (!tree?.attacker || !tree.holder) return;
  const { attacker, holder } = tree;
  tree.attacker = undefined;
  const loser: Player = { uid: holder.uid, realm };
  const team = standing(holder.formation).flatMap((id) => heroes(loser)[id] ?? []);
  if (isVictory) {
    for (const hero of team) hero.isFarmer = 0;
    settle(player, tree, attacker);
  }
  const { mapID, treeData } = recordOf(realm, tree);
  const raid = { mapID, eventID: 0, nickname: profile(player).nickname, isSuccess: isVictory, treeName: treeData.name };
  realm.push('treeActivityFailed', { data: { ...raid, actorsData: team } }, loser.uid);
  tellAll(realm);
}

// -------------------------------------------------------------- what falls from it

/** Gives all that is due, once; those who have waited for it come home. */
export function fetchFruit(player: Player): { itemID: number; count: number; treeData: WildTree }[] {
  gather(player.realm);
  const own = falls(player);
  const ledger = new Ledger(player);
  const fetched = own.due.flatMap(({ tree, reward }) => {
    const team = standing(tree.playerData1!.heroformation).flatMap((id) => heroes(player)[id] ?? []);
    for (const hero of team) hero.isFarmer = 0;
    return reward.map(({ id, count }) => {
      ledger.item(id, count);
      return { itemID: id, count, treeData: tree };
    });
  });
  own.due = [];
  return fetched;
}
