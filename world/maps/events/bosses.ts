/**
 * Bosses that all players of the server fight together. A boss stands on its map while the server says that it lives.
 */
import { MOST_ROUNDS } from '../../../src/state/sharedRules';
import { bossPlans } from '../../offers/bosses';
import { chineseNumber } from '../../tables/build';
import { shopIds } from '../../tables/features/shops';
import { bosses } from '../../tables/maps';
import type { Spot } from '../land/Land';
import { asks, completes, type Story, says, script, scriptedBattle, story, tells, vanishes } from './commands';
import {
  appears,
  type EventPlan,
  event,
  fromValue,
  gone,
  type Person,
  page,
  thing,
  unnamed,
  type When,
} from './events';

const RULES = `（限${chineseNumber(MOST_ROUNDS)}回合，每将只战一次。输了，伤害也计战功。）`;
const ranks = script('Command.seePveBossRank()');
const asksForBoss = script('$pveController.setData()');

/**
 * The boss, and an event that asks the server about it when the player arrives. After that, a panel about the boss
 * shows on the whole map. Where a story is told first, the boss `rises` only after it.
 */
export function worldBoss(map: number, who: Person, at: Spot, words: string, rises?: When): EventPlan[] {
  const boss = bosses.find((row) => row?.mapId === map)!;
  const { name } = bossPlans[boss.id - 1]!;
  const fight: Story = story(script('Command.checkBossStatus()'), scriptedBattle('$pveController.pveBattle()'));
  const speaks = asks(says({ ...who, name }, `${words}\n${RULES}`), { 合力讨伐: fight, 伤害排行: ranks, 暂且退避: [] });
  return [
    // The question runs beside the game, so that a trip through this map goes on.
    unnamed([0, 0], page({ starts: 'beside', when: rises, does: story(asksForBoss, vanishes) })),
    event(name, at, gone(), appears({ ...who, name }, {}, speaks, fromValue(boss.controlVarible, 1))),
  ];
}

const pays = (question: Story, more: Readonly<Record<string, Story>> = {}): Story =>
  asks(question, {
    // The boss may have returned while the player was waiting here for his pay.
    领取封赏: story(completes('worldBoss'), asksForBoss),
    军需换赏: script(`shopController.displayShop(${shopIds.boss})`),
    伤害排行: ranks,
    ...more,
    离开: [],
  });

/**
 * A notice board for players who have helped to bring a boss down: it pays them, and tells where the other bosses are.
 */
export const bossPay = (at: Spot): EventPlan =>
  thing(
    at,
    pays(
      tells('讨伐榜：凡与众人合力讨伐战魂者，皆可在此领取封赏。\n战魂每个时辰（两小时）现身一次，届时武将可再战。'),
      {
        各处战魂: tells(bossPlans.map(({ hero, place, level }) => `${hero}，在${place}，${level}级。`).join('\n')),
      },
    ),
  );

/** A person who pays for bosses, beside such a notice board. */
export const bossClerk = (who: Person, at: Spot, words: string, comes?: When): EventPlan =>
  event(who.name, at, ...(comes ? [gone()] : []), appears(who, {}, pays(says(who, words)), comes));
