/**
 * The wild trees. All players of a realm see the same ones. A free tree belongs to the first player who sends heroes.
 * Others may drive them away until the fruit is ripe.
 */
import { randomBelow } from '../../../src/engine/base/random';
import { MINUTE } from '../../../src/engine/time/units';
import type { WildTree } from '../../../src/net/routes/farms';
import { LEADER } from '../../../src/state/ids';
import type { EnemySide, IdCount } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { correctFutureStart, timeNow } from '../../clock';
import { type Player, perPlayer, perRealm, type Realm } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { Ledger } from '../goods/Ledger';
import { heroes, heroOf } from '../heroes/heroes';
import { demandFormation, demandFree, heroesInGrid, isFree, removeFromFormation, sideOf } from '../heroes/lineup';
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
  /** The player who attacks. For some minutes no other player can. */
  attacker?: Garrison | undefined;
}

/** Ripe fruit that waits for the player who held the tree. */
interface Fall {
  tree: WildTree;
  reward: readonly IdCount[];
}

const woods = perRealm(
  'trees',
  () => ({ last: 0, standing: [] as Tree[] }),
  ({ standing: trees }) => {
    for (const tree of trees)
      for (const lasting of [tree, tree.holder, tree.attacker]) if (lasting) correctFutureStart(lasting);
  },
);
const falls = perPlayer('treeFalls', () => ({ due: [] as Fall[] }));

/** The client knows the trees as an activity of this number. */
const ACTIVITY = 1;
const BEARS = offers.treeTimes.bears * MINUTE;
const ATTACK_LASTS = 5 * MINUTE;
/** Index of the ripe tree in the sheet with its pictures. */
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
        actorsData: heroesInGrid(holder.formation).map((actorID) => ({ actorID })),
      },
      battleTime: holder.since,
    }),
    getTime: BEARS / 1000,
    beAttacked: isAttacked(tree),
  };
}

export const treesOf = ({ realm }: Pick<Player, 'realm'>): WildTree[] =>
  woods(realm).standing.map((tree) => recordOf(realm, tree));

/** Sends the list of all trees. The client removes those that are missing in it. */
function tellAll(realm: Realm): void {
  realm.push('publicTree', { data: { data: treesOf({ realm }) } });
}

const treeOf = ({ realm }: Player, id: number): Tree => {
  gather(realm);
  return woods(realm).standing.find((tree) => tree.id === id) ?? refuse('这棵树已经不在了');
};

/** A player's own attack doesn't close the tree to him, so that he can begin again after his connection was lost. */
export function treeRecord(player: Player, id: number): WildTree {
  const tree = treeOf(player, id);
  const isOwnFight = tree.attacker?.uid === player.uid;
  return { ...recordOf(player.realm, tree), beAttacked: isAttacked(tree) && !isOwnFight };
}

// -------------------------------------------------------------- growth

/** Also called when a player enters a map, because he may have been offline when the fruit was ripe. */
export function tellOfFruit(player: Player): void {
  if (falls(player).due.length) player.realm.push('publicTreeRewards', {}, player.uid);
}

/** Gives ripe fruit to the holders of the trees. It is theirs also when nobody has looked for days. */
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

/** Returns the number of the new tree. */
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
    (index) => !wood.standing.some(({ clearing }) => clearing === index),
  );
  const newest = Math.max(0, ...wood.standing.map(({ since }) => since));
  const isDue =
    wood.standing.length < fewest ||
    (wood.standing.length < most && now >= newest + offers.MINUTES_TO_NEXT_TREE * MINUTE);
  if (!isDue || !free.length) return;
  plant(realm, free[randomBelow(free.length)]!, randomBelow(offers.wildTrees.length));
}

/** The list is sent again and again, since clients ignore it during a battle and between two maps. */
const TOLD_EVERY = 3000;

export function letTreesGrow(realm: Realm): void {
  if (!realm.store.isOpen || !offers.modes[realm.mode].fightsInLine) return;
  realm.store.transaction(() => {
    gather(realm);
    grow(realm);
    tellAll(realm);
  });
  setTimeout(letTreesGrow, TOLD_EVERY, realm).unref();
}

// -------------------------------------------------------------- holders and attacks

/** Refuses the leader and busy heroes: the team has to stay at the tree. */
function garrison(player: Player, formation: number[][], formationType: number): Garrison {
  const team = heroesInGrid(formation);
  demand(team.length && !team.includes(LEADER), '请选择明月以外的武将');
  demandFormation(player, { formationID: 1, formationName: '', formation, formationType });
  demandFree(player, team);
  return { uid: player.uid, formation, formationType, since: timeNow() };
}

function settle(player: Player, tree: Tree, { formation, ...comes }: Garrison): void {
  const team = heroesInGrid(formation).filter((id) => isFree(player, id));
  for (const id of team) heroOf(player, id).isFarmer = planOf(tree).treetype;
  removeFromFormation(player, team);
  const stay = formation.map((row) => row.map((id) => (team.includes(id) ? id : 0)));
  tree.holder = team.length ? { ...comes, formation: stay, since: timeNow() } : undefined;
}

export function occupyTree(player: Player, id: number, formation: number[][], formationType: number): void {
  const tree = treeOf(player, id);
  demand(!tree.holder, '已经有人抢先占下了');
  settle(player, tree, garrison(player, formation, formationType));
  tellAll(player.realm);
}

/** Only one player can attack at a time. He may begin again when his connection was lost. */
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

/**
 * Books the end of the player's attack. Returns false when it comes too late: the fruit was ripe before, or somebody else
 * has attacked meanwhile.
 */
export function endAttack(player: Player, isVictory: boolean): boolean {
  const { realm } = player;
  gather(realm);
  const tree = woods(realm).standing.find(({ attacker }) => attacker?.uid === player.uid);
  if (!tree?.attacker || !tree.holder) return false;
  const { attacker, holder } = tree;
  tree.attacker = undefined;
  const loser: Player = { uid: holder.uid, realm };
  const team = heroesInGrid(holder.formation).flatMap((id) => heroes(loser)[id] ?? []);
  if (isVictory) {
    for (const hero of team) hero.isFarmer = 0;
    settle(player, tree, attacker);
  }
  const { mapID, treeData } = recordOf(realm, tree);
  const raid = { mapID, eventID: 0, nickname: profile(player).nickname, isSuccess: isVictory, treeName: treeData.name };
  realm.push('treeActivityFailed', { data: { ...raid, actorsData: team } }, loser.uid);
  tellAll(realm);
  return true;
}

// -------------------------------------------------------------- fruit

/** Gives the player all fruit that waits for him. His heroes come home. */
export function fetchFruit(player: Player): { itemID: number; count: number; treeData: WildTree }[] {
  gather(player.realm);
  const ownFalls = falls(player);
  const ledger = new Ledger(player);
  const fetched = ownFalls.due.flatMap(({ tree, reward }) => {
    const team = heroesInGrid(tree.playerData1!.heroformation).flatMap((id) => heroes(player)[id] ?? []);
    for (const hero of team) hero.isFarmer = 0;
    return reward.map(({ id, count }) => {
      ledger.item(id, count);
      return { itemID: id, count, treeData: tree };
    });
  });
  ownFalls.due = [];
  return fetched;
}
