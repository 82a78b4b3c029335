/** One visit, from the log-in to the end. */
import { mapIds } from '../../src/state/ids';
import { itemIds } from '../../world/tables/items/ids';
import { passMinutes } from './clock';
import {
  celebrates,
  claimsActivities,
  claimsTasks,
  hearsNews,
  runsErrands,
  signsIn,
  trades,
  usesCards,
} from './doings/day';
import { buildsArmy, drills, takesLadderPay } from './doings/drill';
import { grows } from './doings/growth';
import { digs, harvests, plants, takesFarms, trains } from './doings/lands';
import { duels, seeksTrees, strikesBosses } from './doings/rivals';
import { climbsTower, goesOn, meetsGenerals, placeToFight, roams } from './doings/story';
import type { Visitor } from './Visitor';

const ROUNDS = 4;
const HUNGRY = 20_000;
/** Minutes between two looks at the trees and bosses. */
const LOOKS_AGAIN = 25;

const isManor = (map: number) => map === mapIds.manor;
const isIsland = (map: number) => map >= mapIds.goldMine && map <= mapIds.earthMine;

export async function visit(visitor: Visitor): Promise<void> {
  const { minutes } = visitor.habits;
  visitor.begins();
  await visitor.during('tasks', () => hearsNews(visitor));
  await visitor.during('idle search', () => void visitor.ask('game/guajiOver'));
  await visitor.during('drill', () => takesLadderPay(visitor));
  await visitor.during('arena', () => void visitor.ask('activity/getpvprewards'));
  await visitor.during('signing in', async () => {
    await passMinutes(ROUNDS);
    signsIn(visitor);
  });
  if (visitor.has('Activity')) await visitor.during('card', () => usesCards(visitor));
  await visitor.during('manor', () => harvests(visitor, isManor));
  await visitor.during('mines', () => harvests(visitor, isIsland));
  await visitor.during('farms', () => {
    harvests(visitor, () => true);
    visitor.ask('exercise/stopexercisenew');
  });

  // The story comes first, but half of the time is kept for the daily duties.
  await visitor.during('story', () => goesOn(visitor, visitor.has('Activity') ? minutes / 2 : 0));
  await visitor.during('tasks', () => hearsNews(visitor));
  if (visitor.has('LeiTai')) await visitor.during('arena', () => duels(visitor));
  await visitor.during('generals', () => meetsGenerals(visitor));
  if (visitor.has('ZhenNianTa')) await visitor.during('tower', () => climbsTower(visitor));
  if (visitor.has('XingXia')) await visitor.during('errands', () => runsErrands(visitor, minutes / 6));
  await visitor.during('story', () => goesOn(visitor, 0));
  while (visitor.left > 0) {
    const next = visitor.left - LOOKS_AGAIN;
    if (visitor.has('showManoeuvre')) {
      await visitor.during('spending', () => buildsArmy(visitor));
      await visitor.during('drill', () => drills(visitor));
    }
    if (visitor.has('QingLong')) await visitor.during('bosses', () => strikesBosses(visitor));
    await visitor.during('trees', () => seeksTrees(visitor));
    await visitor.during('fights', async () => {
      while (visitor.left > Math.max(0, next)) await roams(visitor);
    });
  }

  await visitor.during('tasks', () => {
    hearsNews(visitor);
    claimsTasks(visitor);
  });
  await visitor.during('activities', () => claimsActivities(visitor));
  if (visitor.has('showCarnivalView')) await visitor.during('carnival', () => celebrates(visitor));
  await visitor.during('stalls', () => trades(visitor));
  await visitor.during('spending', () => grows(visitor));
  if (visitor.has('PengLai')) await visitor.during('mines', () => digs(visitor));
  await visitor.during('spending', () => trains(visitor));
  // A visitor who is short of food sends his heroes to the farms first.
  if (visitor.count(itemIds.food) < HUNGRY) await visitor.during('farms', () => takesFarms(visitor));
  if (visitor.has('ZhuangYuan')) await visitor.during('spending', () => plants(visitor));
  await visitor.during('farms', () => takesFarms(visitor));
  if (visitor.has('Auto')) visitor.ask('game/guaji', { mapid: placeToFight(visitor).id });
}
