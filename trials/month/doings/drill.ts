/** The drill: research, soldiers and their hunts, the camp, and the ladder of legions. */
import { campOf } from '../../../server/player/drill/camps';
import { payLadder } from '../../../server/player/drill/ladder/ladderRewards';
import { researchLevel } from '../../../server/player/drill/research';
import { army, countSoldiers } from '../../../server/player/drill/soldiers/army';
import { Ledger } from '../../../server/player/goods/Ledger';
import { heroes } from '../../../server/player/heroes/heroes';
import type { Challenges, LadderFight } from '../../../src/net/routes/drill';
import { isSeasonOpen } from '../../../src/state/drill/season';
import { INTERIOR } from '../../../src/state/drill/techTrees';
import { LEADER } from '../../../src/state/ids';
import { MOST_LEGIONS } from '../../../src/state/sharedRules';
import * as drill from '../../../world/tables/features/drill/index';
import { itemIds } from '../../../world/tables/items/ids';
import { passMinutes } from '../clock';
import type { Visitor } from '../Visitor';
import { savedFor } from './goals';

const LOOKS_ROUND = 1.5;
const FIGHT = 0.7;
const CAMPS = [1, 2, 3];
const STORES = [0, 1];
const COINS_FOR_A_CAMP = 3000;
/** Coins and food that the visitor never spends on the drill. */
const RESERVE = 5000;
const keeps = (visitor: Visitor, item: number) => RESERVE + savedFor(visitor, item);

/** Research that opens the pages of the drill, in the order of their worth. */
const PAGES = [3, 18, 41, 50, 42];

/** Begins research: first what opens a page, then new kinds of soldiers, then larger pages, then anything else. */
function researches(visitor: Visitor): void {
  const { canLevelUPSolider: open } = visitor.ask('tech/getTechData')!.data as {
    canLevelUPSolider: { canLevelUpArray: number[] }[];
  };
  const techs = open.flatMap(({ canLevelUpArray }, tree) =>
    canLevelUpArray.map((techID) => ({ techTypeID: tree + 1, techID })),
  );
  const pages = PAGES.map((techID) => ({ techTypeID: INTERIOR, techID }));
  const bringsSoldiers = ({ techTypeID, techID }: (typeof techs)[number]) =>
    drill.techPlan(techTypeID, techID)!.member === 'soldier';
  const wishes = [
    ...pages.filter(({ techID }) => !visitor.look((player) => researchLevel(player, INTERIOR, techID))),
    ...techs.filter(bringsSoldiers),
    ...pages,
    ...techs,
  ];
  const begun = wishes.find((wish) => visitor.ask('tech/techLevelUp', wish));
  for (const size of [2, 1, 0]) {
    const itemID = itemIds.quickResearch + size;
    if (begun && visitor.count(itemID))
      visitor.ask('tech/techSpeedUp', { ...begun, itemID, count: visitor.count(itemID) });
  }
}

const kindsOf = (visitor: Visitor) =>
  (
    visitor.ask('solider/getSoliderTrainingData') as unknown as {
      soliderTraningData: { soliderID: number; quality: number; isTraning: boolean }[];
    }
  ).soliderTraningData.sort((a, b) => b.quality - a.quality);

/** Trains the best soldiers, as many as the visitor can afford. */
function recruits(visitor: Visitor): void {
  const { soldiers } = drill;
  for (const { soliderID, isTraning } of kindsOf(visitor)) {
    if (isTraning && !visitor.ask('solider/soliderAdd', { soliderID })) continue;
    const { all } = visitor.look((player) => countSoldiers(player, soliderID));
    const { itemid, count } = soldiers[soliderID]!.itemcost;
    const affordable = itemid.map((item, index) =>
      Math.floor((visitor.count(item) - (item === itemIds.food ? keeps(visitor, item) : 0)) / count[index]!),
    );
    const solidernumber = Math.min(drill.soldierLimits.kept - all, ...affordable);
    if (solidernumber > 0) visitor.ask('solider/soliderTraining', { soliderID, solidernumber });
  }
}

/** Sends soldiers at home to all hunts for which they are enough. */
function sendsHunters(visitor: Visitor): void {
  const { missions } = visitor.look(army);
  for (const { id } of missions) visitor.ask('solider/completeSoliderTask', { taskIndex: id });
  const data = visitor.ask('solider/getSoliderTaskData') as unknown as {
    taskPositionData: { taskTypeID: number; positionID: number; taskID: number; isWaitting: boolean }[][];
  } | null;
  for (const { taskTypeID, positionID, taskID, isWaitting } of data?.taskPositionData.flat() ?? []) {
    if (isWaitting) continue;
    const { solidernumber } = drill.hunts[taskID]!.limit;
    const isSent = kindsOf(visitor).some(({ soliderID }) => {
      const { home } = visitor.look((player) => countSoldiers(player, soliderID));
      return [solidernumber, home].some(
        (men) =>
          men > 0 &&
          men <= home &&
          visitor.ask('solider/newSoliderTaskStart', {
            taskTypeID,
            positionID,
            soliderID: [soliderID],
            soliderNum: [men],
          }),
      );
    });
    if (!isSent) return;
  }
}

function fetchesStores(visitor: Visitor): void {
  for (const campID of CAMPS) for (const itemID of STORES) visitor.ask('camp/receiveCamp', { campID, itemID });
}

function enlargesCamp(visitor: Visitor): void {
  for (const campID of CAMPS) {
    const [coins, food] = [itemIds.coins, itemIds.food].map((item) => visitor.count(item) - keeps(visitor, item));
    const price = COINS_FOR_A_CAMP * visitor.look((player) => campOf(player, campID)).level ** 2;
    if (coins! > price * 2 && food! > price) visitor.ask('camp/campLevelUp', { campID });
  }
}

/** Rounds for a batch of flags, enough for good ones. */
const ROUNDS = 20;
const RAGS = 500;

function makesFlags(visitor: Visitor): void {
  if (visitor.count(itemIds.brokenFlag) < RAGS || !visitor.ask('solider/startFlagMake', { flagType: 1 })) return;
  for (let round = 1; round < ROUNDS; round++) visitor.ask('solider/continueFlagMake', { ignoreList: [4] });
  visitor.ask('solider/finishFlagMake');
}

function heals(visitor: Visitor): void {
  const { beds, hurt } = visitor.look(army);
  for (const { place } of beds) visitor.ask('soliderFight/completeSoliderMedical', { positionID: place });
  Object.entries(hurt).forEach(([kind, soliderNum], index) => {
    visitor.ask('soliderFight/dealSoliderMedical', { soliderID: Number(kind), soliderNum, positionID: index + 1 });
  });
}

/** Divides the soldiers at home among the legions that don't defend. */
function musters(visitor: Visitor): void {
  const heroIds = visitor.look((player) => Object.keys(heroes(player)).map(Number)).filter((id) => id !== LEADER);
  for (let attempt = 0; attempt < 4; attempt++) {
    const { legions } = visitor.look(army);
    const actorID = heroIds.find((id) => !legions.some(({ hero }) => hero === id)) ?? 0;
    const kind = kindsOf(visitor).find(
      ({ soliderID }) => visitor.look((player) => countSoldiers(player, soliderID)).home > 0,
    );
    if (
      !kind ||
      !visitor.ask('solider/createLegion', { ...men(kind.soliderID, 1), actorID, legionName: `第${legions.length}军` })
    )
      break;
  }
  const { legions, flags } = visitor.look(army);
  const spare = flags
    .filter(({ id }) => !legions.some(({ flag }) => flag === id))
    .sort((a, b) => b.quality - a.quality)
    .map(({ id }) => id);
  const fighting = legions.filter(({ defends }) => !defends);
  fighting.forEach(({ id, hero, flag }, index) => {
    const options = kindsOf(visitor).flatMap(({ soliderID }) => {
      const { home, inLegions } = visitor.look((player) =>
        countSoldiers(
          player,
          soliderID,
          army(player).legions.find((legion) => legion.id === id),
        ),
      );
      const room = Math.min(home, drill.soldierLimits.inLegions - inLegions);
      const count = Math.ceil(room / (fighting.length - index));
      return count > 0 ? [{ soliderID, count }] : [];
    });
    const chosen = options.slice(0, 2);
    const members = { soliderID: chosen.map((men) => men.soliderID), soliderNum: chosen.map((men) => men.count) };
    if (chosen.length)
      visitor.ask('solider/updateLegion', {
        legionID: id,
        actorID: hero,
        flagID: flag || spare.shift() || 0,
        ...members,
      });
  });
}

const men = (soliderID: number, count: number) => ({ soliderID: [soliderID], soliderNum: [count] });

async function climbsLadder(visitor: Visitor): Promise<void> {
  if (!isSeasonOpen(Date.now())) return;
  visitor.ask('soliderFight/soliderFightReport');
  const ids = () =>
    visitor
      .look(army)
      .legions.filter(({ soldiers, defends }) => !defends && soldiers.some(({ count }) => count > 0))
      .map(({ id }) => id);
  if (ids().length > 1) visitor.ask('soliderFight/setDefenseLegion', { LegionIDList: ids().slice(-1) });
  // Begins with the highest opponent. After a defeat a lower one is next.
  for (let boldness = -1; ; ) {
    const { enemyData } = visitor.ask('soliderFight/getPVPEnemyDetail')!.data as Challenges;
    const enemy = enemyData.at(Math.max(boldness, -enemyData.length));
    const fought =
      enemy &&
      visitor.ask('soliderFight/soliderFightFun', {
        rankNum: enemy.rankNum,
        LegionIDList: ids().slice(0, MOST_LEGIONS),
      });
    if (!fought) return;
    if (!(fought.data as LadderFight).fightWIn) boldness -= 1;
    await passMinutes(FIGHT);
  }
}

/** Takes the rewards of the ladder separately from those of other ranks, so that they count for the drill. */
export const takesLadderPay = ({ player }: Visitor): void => {
  player.realm.store.transaction(() => payLadder(new Ledger(player)));
};

/** Takes the stores of the camp, sends soldiers to hunt, and fights on the ladder. */
export async function drills(visitor: Visitor): Promise<void> {
  await passMinutes(LOOKS_ROUND);
  fetchesStores(visitor);
  sendsHunters(visitor);
  await climbsLadder(visitor);
}

export function buildsArmy(visitor: Visitor): void {
  heals(visitor);
  researches(visitor);
  recruits(visitor);
  enlargesCamp(visitor);
  makesFlags(visitor);
  musters(visitor);
}
