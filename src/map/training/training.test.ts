import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { host, settle, useTestClock } from '../../engine/testing';
import '../../net/HttpManager';
import { answerRequests, type Scripted, type SentRequest } from '../../net/testing';
import { ownHeroes } from '../../party/testing';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { event, MAP, openMap, page, steps } from '../testing';
import { Game_TrainData } from './Game_TrainData';

const REFUSED = { state: 1, data: '不行' };
const places = [1, 2].map((eventID) => ({ mapID: MAP, eventID, actorID: 0, beginTime: 0 }));
const map = () => ObjectManager.$gameMap;
const sheets = () => [1, 2].map((id) => map().event(id)!.characterName());
const trainees = () => training.getAllOccupiedInfo().map(({ slotID, actorID }) => [slotID, actorID]);

let training: Game_TrainData;
let requests: SentRequest[];
let replies: Record<string, Scripted | Promise<Scripted>>;
let told: string[];
let restore: () => void;

beforeEach(async () => {
  restore = useTestClock(new Date(2026, 4, 5, 12).getTime());
  const person = page({ image: { characterName: 'mat' } });
  openMap(['...'], { events: [event(1, 1, 0, person), event(2, 2, 0, person)] });
  vi.spyOn(Functions, 'getSystemTime').mockImplementation(() => host.now());
  ownHeroes(1, 3, 4);
  Object.assign(GameDataManager.$playerInfo, { vip_lv: 0 });
  told = [];
  vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation((content = '') => void told.push(content));
  replies = {};
  requests = answerRequests(({ address }) => replies[address.replace('http://game/exercise/', '')] ?? REFUSED);
  training = new Game_TrainData();
  await load(false);
});
afterEach(() => {
  restore();
  vi.restoreAllMocks();
});

async function answers(): Promise<void> {
  for (let turn = 0; turn < 20; turn++) await settle();
}

async function load(state: boolean, time = 0): Promise<void> {
  const positionData = structuredClone(places);
  replies['getunlockpositiondata'] = { state: 0, data: { positionData, exerciseState: { time, state } } };
  training.exerciseState();
  await answers();
}

async function start(): Promise<void> {
  const exerciseData = training._allSlotsUnlock.map(({ mapID, eventID, actorID }) => {
    return { mapID, eventID, actorID, beginTime: actorID ? host.now() : 0 };
  });
  replies['startexercisenew'] = { state: 0, data: { exerciseData, exerciseState: { time: 0, state: true } } };
  training.startExcercise();
  await answers();
}

describe('a hero', () => {
  it('takes the place of another, and is away only while the training runs', async () => {
    training.slotIn(3, 1);
    training.slotIn(4, 2);
    training.slotIn(3, 2);
    // A hero doesn't leave his place for one that hasn't been opened.
    training.slotIn(3, 5);
    expect([trainees(), training.getAllOccupiedActorId()]).toEqual([[[2, 3]], []]);
    training._allSlotsUnlock[0]!.actorID = 0;
    await start();
    expect(requests.at(-1)!.body['data']).toEqual([{ mapID: MAP, eventID: 2, actorID: 3 }]);
    expect(training.getAllOccupiedActorId()).toEqual([3]);
    expect(sheets()).toEqual(['', ObjectManager.$gameActors.actor(3).characterName()]);
  });

  it('whom the server refuses goes back to where he was', async () => {
    training.slotIn(3, 1);
    await start();
    training.slotIn(4, 1);
    expect(trainees()).toEqual([[1, 4]]);
    await answers();
    expect([trainees(), told]).toEqual([[[1, 3]], ['不行']]);
  });

  it('who leads, or would pass the leader, stays', () => {
    vi.spyOn(Functions, 'getHeroCanBeyondLeader').mockReturnValue(false as never);
    vi.spyOn(ObjectManager.$gameActors, 'getActorLevel').mockImplementation((id) => (id === 3 ? 11 : 10));
    for (const id of [1, 3]) {
      training.setSelectSlotId(1);
      training.setSelectActorId(id);
    }
    expect([told, training.getSelectSlotId()]).toEqual([['明月不能修炼', '武将经验无法超过主角经验'], 0]);
  });
});

it('promises no more than the level of the leader allows', () => {
  vi.spyOn(Functions, 'getHeroCanBeyondLeader').mockReturnValue(false as never);
  const hero = ObjectManager.$gameActors.actor(3);
  // High levels need much more experience than the curve of the class says.
  hero.setLevel(40);
  hero.initExp();
  vi.spyOn(map(), 'getLeaderLevel').mockReturnValue(40);
  const room = hero.nextLevelExp() - hero.currentExp() - 1;
  const second = training.getCanAddExpInSlot(3, 1);
  expect(second).toBeGreaterThan(0);
  expect([2, 1_000_000].map((time) => training.getCanAddExpInSlot(3, 1, time))).toEqual([second * 2, room]);
  hero.setLevel(hero.maxLevel());
  expect(training.getCanAddExpInSlot(3, 1)).toBe(0);
});

describe('the end of the day’s time', () => {
  const stops = () => requests.filter(({ address }) => address.endsWith('stopexercisenew')).length;

  it('is asked for once, and after a refusal again in a minute', async () => {
    let refuse = (_: Scripted) => {};
    replies['stopexercisenew'] = new Promise((answer) => {
      refuse = answer;
    });
    await load(true, 3 * 3_600_000);
    for (let step = 0; step < 5; step++) training.update();
    await answers();
    expect(stops()).toBe(1);
    refuse(REFUSED);
    await answers();
    training.update();
    expect(stops()).toBe(1);
    const later = host.now() + 61_000;
    vi.spyOn(host, 'now').mockReturnValue(later);
    training.update();
    await answers();
    expect([stops(), told[0]]).toEqual([2, '不行']);
  });

  it('comes also to those who have not looked at midnight', async () => {
    await load(true);
    training.update();
    expect(stops()).toBe(0);
    vi.spyOn(host, 'now').mockReturnValue(new Date(2026, 4, 6, 0, 30).getTime());
    vi.spyOn(training, 'getTime').mockReturnValue(0);
    training.update();
    await answers();
    expect(stops()).toBe(1);
  });

  it('leaves the people of other maps as they are', async () => {
    training.slotIn(3, 1);
    await start();
    map()._mapId = 9;
    steps(1);
    map().event(1)!.setImage('farmer', 0);
    replies['stopexercisenew'] = { state: 0, data: { actorsData: [], exerciseState: { time: 5, state: false } } };
    training.endExcercise();
    await answers();
    expect([training.getState(), trainees(), sheets()[0]]).toEqual([false, [], 'farmer']);
  });
});
