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
import { climbsTower, goesOn, hunts, meetsGenerals, roams } from './doings/story';
import type { Visitor } from './Visitor';

const ROUNDS = 4;
const HUNGRY = 20_000;
/** Minutes between two looks at the trees and bosses. */
const LOOKS_AGAIN = 25;

const isManor = (map: number) => map === mapIds.manor;
const isIsland = (map: number) => map >= mapIds.goldMine && map <= mapIds.earthMine;

export async function visit(one: Visitor): Promise<void> {
  const { minutes } = one.habits;
  one.begins();
  await one.during('tasks', () => hearsNews(one));
  await one.during('idle search', () => void one.ask('game/guajiOver'));
  await one.during('drill', () => takesLadderPay(one));
  await one.during('arena', () => void one.ask('activity/getpvprewards'));
  await one.during('signing in', async () => {
    await passMinutes(ROUNDS);
    signsIn(one);
  });
  if (one.has('Activity')) await one.during('card', () => usesCards(one));
  await one.during('manor', () => harvests(one, isManor));
  await one.during('mines', () => harvests(one, isIsland));
  await one.during('farms', () => {
    harvests(one, () => true);
    one.ask('exercise/stopexercisenew');
  });

  // The story comes first, but half of the time is kept for the daily duties.
  await one.during('story', () => goesOn(one, one.has('Activity') ? minutes / 2 : 0));
  await one.during('tasks', () => hearsNews(one));
  if (one.has('LeiTai')) await one.during('arena', () => duels(one));
  await one.during('generals', () => meetsGenerals(one));
  if (one.has('ZhenNianTa')) await one.during('tower', () => climbsTower(one));
  if (one.has('XingXia')) await one.during('errands', () => runsErrands(one, minutes / 6));
  await one.during('story', () => goesOn(one, 0));
  while (one.left > 0) {
    const next = one.left - LOOKS_AGAIN;
    if (one.has('showManoeuvre')) {
      await one.during('spending', () => buildsArmy(one));
      await one.during('drill', () => drills(one));
    }
    if (one.has('QingLong')) await one.during('bosses', () => strikesBosses(one));
    await one.during('trees', () => seeksTrees(one));
    await one.during('fights', async () => {
      while (one.left > Math.max(0, next)) await roams(one);
    });
  }

  await one.during('tasks', () => {
    hearsNews(one);
    claimsTasks(one);
  });
  await one.during('activities', () => claimsActivities(one));
  if (one.has('showCarnivalView')) await one.during('carnival', () => celebrates(one));
  await one.during('stalls', () => trades(one));
  await one.during('spending', () => grows(one));
  if (one.has('PengLai')) await one.during('mines', () => digs(one));
  await one.during('spending', () => trains(one));
  // A visitor who is short of food sends his heroes to the farms first.
  if (one.count(itemIds.food) < HUNGRY) await one.during('farms', () => takesFarms(one));
  if (one.has('ZhuangYuan')) await one.during('spending', () => plants(one));
  await one.during('farms', () => takesFarms(one));
  if (one.has('Auto')) one.ask('game/guaji', { mapid: hunts(one).id });
}
