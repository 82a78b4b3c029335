import { describe, expect, it } from 'vitest';
import { showScreen } from '../../app/screens/openScreens';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { advance, settle, useTestClock } from '../../engine/testing';
import { answerRequests } from '../../net/testing';
import { HttpHelper } from '../../net/transport/HttpHelper';
import { Code } from '../../state/commandCodes';
import { DataController } from '../../state/DataController';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { MapEvent } from '../online/MapEvent';
import { command, event, list, openMap, page, steps } from '../testing';

const map = () => ObjectManager.$gameMap;
const somebody = () => map().event(1)!;
const value = (id = 1) => GameDataManager.gameVariables.value(id);
const says = list(command(Code.WAIT, 5));

describe('pages', () => {
  it.each<[string, object, () => void]>([
    ['a switch', { switch1Valid: true, switch1Id: 3 }, () => DataController.setSwitchesValue(3, true)],
    ['a value', { variableValid: true, variableId: 3, variableValue: 5 }, () => DataController.setVariablesValue(3, 5)],
    [
      'its own mark',
      { selfSwitchValid: true, selfSwitchCh: 'B' },
      () => DataController.setSelfSwitchesValue('1,1,B', true),
    ],
    ['a thing', { itemValid: true, itemId: 5 }, () => ObjectManager.$gameParty.resetOneItem(5, 1)],
  ])('change with %s, the last that holds counting', (_, conditions, change) => {
    const usual = page({ image: { characterName: 'a', direction: 4 }, list: says });
    const changed = page({ conditions, image: { characterName: 'b' } });
    const never = page({ conditions: { ...conditions, switch2Valid: true, switch2Id: 9 } });
    openMap(['...'], { events: [event(1, 1, 0, usual, changed, never)] });
    expect(somebody().characterName()).toBe('a');
    change();
    map().requestRefresh();
    steps(1);
    expect([somebody().characterName(), somebody().direction()]).toEqual(['b', 2]);
  });

  it('without one that holds the place is empty', () => {
    openMap(['...'], {
      events: [event(1, 1, 0, page({ conditions: { switch1Valid: true, switch1Id: 3 }, list: says }))],
    });
    somebody().start();
    expect([ObjectManager.$gamePlayer.canPass(0, 0, 6), somebody().isStarting()]).toEqual([true, false]);
  });
});

describe('an event', () => {
  it('turns to the player while it talks, and stays where it is', () => {
    const strolls = page({ moveType: 1, moveFrequency: 5, list: says, image: { direction: 8 } });
    openMap(Array(5).fill('.....'), { events: [event(1, 2, 0, strolls)] });
    somebody().start();
    steps(5);
    expect([somebody().x, somebody().direction()]).toEqual([2, 4]);
    steps(1);
    expect(map().isEventRunning()).toBe(false);
    // The event moves at random, so wait until it has moved.
    const isThere = () => somebody().x === 2 && somebody().y === 0;
    for (let step = 0; step < 5000 && isThere(); step++) steps(1);
    expect(isThere()).toBe(false);
  });

  it('that hunts the player starts when it runs into him, unless he reads a page or waits for one', async () => {
    const hunts = page({ moveType: 2, moveFrequency: 5, moveSpeed: 6, trigger: 2, list: says });
    openMap(['......'], { events: [event(1, 5, 0, hunts)] });
    const meets = () => {
      for (let step = 0; step < 600 && !map().getCurrentEventId(); step++) steps(1);
      return map().getCurrentEventId();
    };
    const bag = showScreen(new DisplayNode(), () => {});
    expect(meets()).toBe(0);
    bag.destroy();
    const restore = useTestClock();
    const replies = [null, { state: 0 }];
    answerRequests(() => replies.shift()!);
    const opened = HttpHelper.postWithWaiting('http://game/shop/open', {});
    expect(meets()).toBe(0);
    await settle();
    // The reply was lost; the request is sent again after a while.
    expect([meets(), ObjectManager.$gamePlayer.canMove()]).toEqual([0, false]);
    advance(3000);
    await opened;
    // The notice about the lost reply needs time to disappear, too.
    advance(3000);
    restore();
    expect([meets(), somebody().x]).toEqual([1, 1]);
  });

  it('runs by itself until its page changes, or beside the game for ever', () => {
    const adds = (id: number) => command(Code.SET_VARIABLE, id, id, 1, 0, 1);
    const once = page({ trigger: 3, list: list(adds(1), command(Code.SET_OWN_SWITCH, 'A', 0)) });
    const after = page({ conditions: { selfSwitchValid: true, selfSwitchCh: 'A' } });
    const beside = page({ trigger: 4, list: list(adds(2)) });
    openMap(['...'], { events: [event(1, 1, 0, once, after), event(2, 2, 0, beside)] });
    steps(10);
    expect([value(1), value(2)]).toEqual([1, 10]);
  });
});

describe('common events', () => {
  const counting = (id: number, trigger: number) => ({
    id,
    name: '',
    trigger,
    switchId: id,
    list: list(command(Code.SET_VARIABLE, id, id, 1, 0, 1), command(Code.WAIT, 1)),
  });

  it('run while their switch is on, alone or beside the game', () => {
    openMap(['...']);
    GameDataManager.$dataCommonEvents = [null, counting(1, 1), counting(2, 2), counting(3, 0)] as never;
    map().setup(1);
    steps(4);
    expect([value(1), value(2)]).toEqual([0, 0]);
    for (const id of [1, 2, 3]) DataController.setSwitchesValue(id, true);
    steps(4);
    GameDataManager.gameTemp.reserveCommonEvent(3);
    for (const id of [1, 2]) DataController.setSwitchesValue(id, false);
    const [alone, beside] = [value(1), value(2)];
    steps(9);
    expect(alone).toBeGreaterThan(1);
    expect(beside).toBeGreaterThan(1);
    expect(value(1) - alone).toBe(0);
    expect(value(2)).toEqual(beside);
    expect(value(3)).toBe(1);
  });
});

describe('the name over a head', () => {
  const named = (name: string, note = '', ...comments: string[]) => {
    const first = command(Code.TRAVEL, 0, 5);
    const commands = list(first, ...comments.map((text, index) => command(index ? 408 : 108, text)));
    return { ...event(1, 1, 0, page({ list: commands })), name, note };
  };

  it.each([
    ['a name', named('赵云'), { eventNameText: '赵云', eventNameRange: 10 }],
    ['nobody', named('EV001'), { eventNameText: null }],
    [
      'a tag',
      named('EV001', '', '<eventnametext: 老兵 >', '<EventNameRange: 3>'),
      { eventNameText: '老兵 ', eventNameRange: 3 },
    ],
    ['the first tag of a line', named('赵云', '', '<EventNameText:子龙> <EventNameRange:3>'), { eventNameRange: 10 }],
    ['everybody far and wide', named('赵云', '', '<EventNameRange:all>'), { eventNameRange: Infinity }],
    [
      'a picture',
      named('赵云', '', '<EventNamePicture: flag, 20,30>'),
      { eventNamePicture: 'flag', eventNamePictureHeight: 30 },
    ],
  ])('of %s', (_, record, shown) => {
    openMap(['...'], { events: [record] });
    expect(somebody()).toMatchObject(shown);
  });

  it('shows the level behind a city gate, and that of a ladder', () => {
    openMap(['...']);
    GameDataManager.$dataCities = [null, { id: 5, level: 30 }] as never;
    GameDataManager.$playerInfo.tiantiData = [{ mapID: 564, eventID: 1, count: 4 }] as never;
    const levelOf = (note: string) => {
      GameDataManager.$dataMap.events = [null, named('城', note)];
      map().setup(564);
      return somebody().cityLevle;
    };
    expect([levelOf(''), levelOf('auto11')]).toEqual([30, 5]);
  });
});

it('a new event takes the first free place', () => {
  openMap(['...'], { events: [event(1, 1, 0, page()), null, event(3, 2, 0, page())] });
  expect(new MapEvent().data).toMatchObject({ id: 2, name: 'EV002' });
  GameDataManager.$dataMap.events[2] = event(2, 0, 0, page());
  expect(new MapEvent().data.id).toBe(4);
});
