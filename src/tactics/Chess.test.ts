import { expect, it, vi } from 'vitest';
import { sound } from '../engine/sound';
import { finishLoading, serveFiles } from '../engine/testing';
import { heroRecord, newGame, ownHeroes } from '../party/testing';
import { GameDataManager } from '../state/GameDataManager';
import { Chess } from './Chess';
import { GameRes } from './GameRes';
import { SRPGApp } from './SRPGApp';
import { Win32Const } from './settings/Win32Const';

const LIU_BEI = 2;

async function enter(uid: number, isTactics = true): Promise<typeof SRPGApp.history> {
  GameDataManager.$playerInfo.uid = uid;
  vi.spyOn(GameDataManager, 'getIsSRPG').mockReturnValue(isTactics);
  if (isTactics) SRPGApp.Main();
  await finishLoading();
  return SRPGApp.history;
}

it('asks for its files until they have come, and starts a campaign for each player', async () => {
  newGame({}, 'tactics');
  const missed = serveFiles({});
  expect([await enter(0, false), await enter(1)]).toEqual([null, null]);
  expect(missed).toEqual(['GameResource/function.txt']);
  const read = serveFiles({ 'GameResource/function.txt': {}, 'GameResource/win32.txt': { IS_YIDAOMIAO: 1 } });

  const first = await enter(1);
  expect(Win32Const.getInstance()).toMatchObject({ yiDaoMiao: 1, mpEmpty: undefined });
  first.var2[7] = 5;
  const [hero] = ownHeroes(LIU_BEI);
  expect(first.actors[LIU_BEI - 1]).toMatchObject({
    plusAttribute: hero!.plusAttribute,
    occupation_id: hero!._classId - 1,
  });
  expect(await enter(1)).toBe(first);

  const second = await enter(2);
  expect(second.var2[7]).toBe(0);
  expect(second.actors.map((unit) => unit.GetActorLv()).slice(0, 3)).toEqual([1, heroRecord(LIU_BEI).lv, 1]);
  expect(SRPGApp.trData.skill_num).toBeGreaterThan(0);
  expect(read).toEqual(['GameResource/function.txt', 'GameResource/win32.txt']);
});

it('plays sounds and music by number, fire only once in a row', () => {
  const heard: string[] = [];
  vi.spyOn(sound, 'playSound').mockImplementation((address) => heard.push(address) as never);
  vi.spyOn(sound, 'playMusic').mockImplementation((address) => heard.push(address) as never);
  const front = Chess.getInstance();
  for (const id of [7, 45, 105, 136, 200]) front.playSound(id);
  for (const id of [GameRes.SOUND_SET_FIRE, GameRes.SOUND_SET_FIRE, 230, GameRes.SOUND_SET_FIRE]) front.playSound(id);
  for (const id of [7, 12, 255]) front.playMusic(id);
  expect(heard.map((address) => address.replace('GameResource/audio/', ''))).toEqual([
    'Sounds/Se07.mp3',
    'Sounds/Se45.mp3',
    'Sounds/Se_m_05.mp3',
    'Sounds/Se_m_36.mp3',
    'Sounds/Se19.mp3',
    'Sounds/Se19.mp3',
    'bgm/07-AudioTrack 07.mp3',
    'bgm/12-AudioTrack 12.mp3',
  ]);
});
