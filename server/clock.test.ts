import { afterEach, describe, expect, it, vi } from 'vitest';
import { DAY, HOUR, SECOND } from '../src/engine/time/units';
import { offers } from '../world/index';
import { features } from '../world/offers/stories/openings';
import { mainSteps, tasks } from '../world/offers/stories/tasks';
import { shopIds } from '../world/tables/features/shops';
import { itemIds } from '../world/tables/items/ids';
import { placeIds } from '../world/tables/places';
import { dayAfter, midnight, switchToPeriod } from './clock';
import { runsFor } from './player/activities/calendar';
import { standingsIn } from './player/activities/rankings';
import { carnivalState } from './player/carnival';
import { campOf } from './player/drill/camps';
import { ladderRank, signUp } from './player/drill/ladder/season';
import { researchLevel, startResearch } from './player/drill/research';
import { army } from './player/drill/soldiers/army';
import { enlist } from './player/drill/soldiers/training';
import { items, purse } from './player/goods/goods';
import { harvest, occupy } from './player/lands/farms';
import { openIfDue } from './player/openings';
import { addExperience, currentPass, passState } from './player/pass';
import { daysLeft } from './player/pay/cards';
import { dayOfLife } from './player/profile';
import { restedStamina } from './player/stamina';
import { complete } from './player/tasks';
import type { TestPlayer } from './testing';
import { answer, FIRST, testServer } from './testServer';

/** A Tuesday: the ladder is open, and the carnival counts purchases. */
const MORNING = new Date(2030, 4, 14, 9).getTime();
const { newPlayer, prepare } = testServer(MORNING);

/** Moment at which the clock goes wrong, and its error. */
const trips = [
  ['five seconds over midnight', new Date(2030, 4, 14, 23, 59, 58).getTime(), 5 * SECOND],
  ['five hours over midnight', new Date(2030, 4, 14, 21).getTime(), 5 * HOUR],
  ['two months', MORNING, 61 * DAY],
  ['a flat battery', MORNING, new Date(2019, 0, 1).getTime() - MORNING],
] as const;

afterEach(() => void vi.setSystemTime(MORNING));

describe('A record of each day', () => {
  interface Kept {
    day: number;
    gift?: string;
  }

  it('is found again after a clock has gone through a week, and holds nothing of another day', () => {
    const running: Kept = { day: 0 };
    const on = (days: number) => {
      const day = dayAfter(midnight(MORNING), days);
      return switchToPeriod(running, 'day', day, (): Kept => ({ day }));
    };
    for (let day = 0; day < 8; day++) {
      expect(on(day).gift).toBeUndefined();
      if (day < 2) on(day).gift = `gift ${day}`;
    }
    expect([on(0).gift, on(1).gift, on(2).gift]).toEqual(['gift 0', 'gift 1', undefined]);
  });

  it.each(['+13:00', '+12:00', '+08:00', '+05:45', '+00:00', '-04:00', '-10:00'])('is the same at %s', (zone) => {
    const running: Kept = { day: Date.parse('2030-05-14T00:00+08:00'), gift: 'taken' };
    const on = (date: string) => {
      const day = Date.parse(`${date}T00:00${zone}`);
      return switchToPeriod(running, 'day', day, (): Kept => ({ day })).gift;
    };
    expect([on('2030-05-14'), on('2030-05-15'), on('2030-05-13')]).toEqual(['taken', undefined, undefined]);
  });
});

const buy = async (player: TestPlayer, id: string) => {
  const { orderId } = (await player.ask('order/applysteamorder', { id })).data;
  await player.ask('order/checkSteamorder', { orderId });
};

describe.each(trips)('A clock that goes wrong by %s and is put right', (_, start, wrong) => {
  it('gives nothing twice, and closes nothing', async () => {
    vi.setSystemTime(start);
    const player = await newPlayer();
    await buy(player, 'yueka1');
    const shop = { shopID: shopIds.apothecary, id: 1, eventID: 1, labelIndex: 0, shopLevel: -1 };
    const claims = {
      sign: () => player.send('activity/signon', { isBuy: false }),
      card: () => player.send('yueka/getyuekarewards', { activityID: 1, type: 1 }),
      breakfast: () => player.send('game/completetask', { taskID: 'inn', eventID: 1, mapID: placeIds.inn }),
      script: () => player.send('yuanbao/addyuanbao', { count: 10, message: '' }),
    };
    const claimAll = async () => {
      const given: string[] = [];
      for (const [name, claim] of Object.entries(claims)) if ((await answer(claim())) === 0) given.push(name);
      return given;
    };
    const all = Object.keys(claims);
    expect(await claimAll()).toEqual(all);
    vi.setSystemTime(start + wrong);
    expect(await claimAll()).toContain('sign');
    vi.setSystemTime(start + 1);
    expect(await claimAll()).toEqual([]);
    vi.setSystemTime(start + wrong + 1);
    expect(await claimAll()).toEqual([]);
    // On this day the player has not claimed anything yet.
    vi.setSystemTime(start + 2 * DAY);
    expect(await claimAll()).toEqual(all);
    expect(await answer(player.send('shop/buyitem', shop))).toBe(0);
  });

  it('takes away nothing that is paid for', async () => {
    vi.setSystemTime(start);
    const player = await newPlayer();
    for (const id of ['com.quorvel.prlq.zhanling1', 'yueka1']) await buy(player, id);
    const owned = () =>
      prepare(player, (owner) => {
        const { isPaid, level } = currentPass(owner);
        const { carnivalNum } = carnivalState(owner).carnivalData;
        return {
          isPaid,
          level,
          carnivalNum,
          days: daysLeft(owner, 'yueka1'),
          rank: ladderRank(owner),
          day: dayOfLife(owner),
        };
      });
    prepare(player, (owner) => {
      addExperience(owner, 5000);
      signUp(owner);
    });
    const before = owned();
    expect(before).toMatchObject({ isPaid: true, days: 30, day: 1 });
    expect([before.level, before.carnivalNum, before.rank].every((value) => value > 0)).toBe(true);
    vi.setSystemTime(start + wrong);
    owned();
    prepare(player, (owner) => {
      expect(passState(owner).warlordName).toBeTruthy();
      for (const run of runsFor(owner)) if (run.type in offers.rankings) standingsIn(owner, run);
    });
    vi.setSystemTime(start + 1);
    expect(owned()).toEqual(before);
  });

  it('ends what was begun meanwhile, and no later than it would have', async () => {
    vi.setSystemTime(start + wrong);
    const player = await newPlayer();
    const place = { mapID: placeIds.xinye, eventID: 1 };
    const [kind] = Object.keys(prepare(player, (owner) => army(owner).soldiers)).map(Number);
    prepare(player, (owner) => {
      Object.assign(purse(owner), { gold: 1e7, food: 1e7 });
      for (const id of Object.values(itemIds)) items(owner)[id] ??= 10_000;
      occupy(owner, place, 1, [FIRST]);
      startResearch(owner, 5, 3);
      restedStamina(owner).count = 10;
      campOf(owner, 1);
      army(owner).training.push({ kind: kind!, count: 5, since: Date.now(), until: Date.now() + HOUR });
    });
    vi.setSystemTime(start);
    prepare(player, (owner) => {
      expect(restedStamina(owner).count).toBeGreaterThanOrEqual(10);
      expect(dayOfLife(owner)).toBeGreaterThanOrEqual(1);
    });
    vi.setSystemTime(start + DAY);
    prepare(player, (owner) => {
      expect(harvest(owner, place).count).toBe(1200);
      expect([researchLevel(owner, 5, 3), restedStamina(owner).count]).toEqual([1, 100]);
      expect(campOf(owner, 1).stored[0]).toBeGreaterThan(0);
      enlist(owner, kind!);
    });
  });

  it('lets the story go on', async () => {
    vi.setSystemTime(start + wrong);
    const player = await newPlayer();
    const next = (index: number) => prepare(player, (owner) => openIfDue(owner, features[index]!));
    prepare(player, (owner) => {
      for (const step of mainSteps.slice(0, 8)) complete(owner, step, tasks[step]!.map!);
    });
    expect(next(0)).toBe(true);
    vi.setSystemTime(start);
    expect(next(1)).toBe(true);
    const days = [0, 1, 2].map((day) => {
      vi.setSystemTime(start + day * DAY);
      return prepare(player, dayOfLife);
    });
    expect(days[0]).toBeGreaterThan(0);
    expect(days[2]).toBeGreaterThan(days[0]!);
  });
});
