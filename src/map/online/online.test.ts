import { beforeEach, describe, expect, it, vi } from 'vitest';
import { SceneManager } from '../../app/scene/SceneManager';
import { advance } from '../../engine/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { noneYet } from '../../state/store/GameData';
import type { Game_Event } from '../events/Game_Event';
import { enterMap, event, openMap, page, steps } from '../testing';
import { Game_Map } from '../world/Game_Map';
import { MMOEventManager } from './MMOEventManager';

class Sprite {
  visible = true;
  _eventNameLabel = { visible: true };
  constructor(readonly _character: Game_Event) {}
  destroy(): void {
    drawn.splice(drawn.indexOf(this), 1);
  }
}
const drawn: Sprite[] = [];
const players = () => MMOEventManager.getInstance();
const map = () => ObjectManager.$gameMap;
const comes = (uid: number, more: object = {}) => players().addNewEvent({ uid, nickname: '子龙', x: 1, y: 0, ...more });
const names = () =>
  map()
    .events()
    .map((shown) => shown.event()!.name);

beforeEach(() => {
  drawn.length = 0;
  openMap(['....'], { events: [event(1, 3, 0, page())] });
  players().clearMMOMembers();
  Object.assign(services, { Sprite_Character: Sprite });
  const _tilemap = { children: drawn, addChild: (sprite: Sprite) => drawn.push(sprite) };
  SceneManager._scene = { _spriteset: { _tilemap, _characterSprites: [] } } as never;
});

describe('another player', () => {
  it('comes and goes with all that belongs to him', () => {
    comes(7);
    comes(8, { nickname: '', x: 0, characterName: 'a' });
    expect(names()).toEqual(['EV001', '子龙', '无名氏']);
    expect(map().event(2)!.event()).toMatchObject({ note: 'pvp7', x: 1 });
    expect(map().event(3)!.characterName()).toBe('a');
    players().removeEventByUid(7);
    players().removeEventByUid(99);
    expect([names(), drawn.length, GameDataManager.$dataMap.events[2]]).toEqual([['EV001', '无名氏'], 1, null]);
    comes(9);
    expect(map().event(2)!.event()!.note).toBe('pvp9');
  });

  it('who comes again stands there once, and can leave', () => {
    comes(7);
    comes(7, { x: 2 });
    expect([names().length, drawn.length]).toEqual([2, 1]);
    players().removeEventByUid(7);
    expect(names()).toEqual(['EV001']);
  });

  it.each([
    ['a battle', () => vi.spyOn(services.BattleManager, 'getIsInBattle').mockReturnValue(true)],
    ['a story', () => vi.spyOn(Game_Map.prototype, 'isEventRunning').mockReturnValue(true)],
  ])('waits for the end of %s, unless he leaves before', (_, begin) => {
    const busy = begin();
    for (const uid of [7, 8]) comes(uid);
    players().removeEventByUid(8);
    advance(1000);
    expect(names()).toEqual(['EV001']);
    busy.mockRestore();
    advance(1000);
    expect(names()).toEqual(['EV001', '子龙']);
  });

  it('waits until the map is drawn', () => {
    const { _scene } = SceneManager;
    SceneManager._scene = {} as never;
    comes(7);
    expect(names()).toEqual(['EV001']);
    SceneManager._scene = _scene;
    advance(1000);
    expect(names()).toEqual(['EV001', '子龙']);
  });

  it('who leaves while the map is loaded again after a battle stays away', () => {
    for (const uid of [7, 8, 9]) comes(uid);
    const { _scene } = SceneManager;
    const { $dataMap } = GameDataManager;
    Object.assign(SceneManager, { _scene: {} });
    GameDataManager.$dataMap = noneYet();
    players().removeEventByUid(7);
    GameDataManager.$dataMap = { ...$dataMap, events: [null, event(1, 3, 0, page())] };
    players().setupOnMapChange();
    expect(names()).toEqual(['EV001', '子龙', '子龙']);
    SceneManager._scene = _scene;
    players().removeEverybody();
    expect(names()).toEqual(['EV001']);
  });

  it('does not follow to another map when the server has not been told', () => {
    comes(7);
    ObjectManager.$gamePlayer.reserveTransfer(2, 0, 0);
    GameDataManager.$dataMap = { ...GameDataManager.$dataMap, events: [null, null, event(2, 1, 0, page())] };
    players().setupOnMapChange();
    expect(GameDataManager.$dataMap.events[2]!.name).toBe('EV002');
  });

  it('steps aside while the player talks to one of them, and is there again after a battle', () => {
    comes(7);
    comes(8);
    map().event(2)!.start();
    steps(1);
    expect(
      drawn.map(({ _character, _eventNameLabel }) => [_character.isTransparent(), _eventNameLabel.visible]),
    ).toEqual([
      [true, false],
      [true, false],
    ]);
    map().getInterpreter().clear();
    expect(drawn.some(({ _character }) => _character.isTransparent())).toBe(false);
    GameDataManager.$dataMap.events = [null, event(1, 3, 0, page())];
    players().setupOnMapChange();
    expect(names()).toEqual(['EV001', '子龙', '子龙']);
    players().clearMMOMembers();
    enterMap(2, ['..']);
    expect(names()).toEqual([]);
  });
});
