import { afterEach, expect, it, vi } from 'vitest';
import { AudioManager } from '../../app/sound/AudioManager';
import { sound } from '../../engine/sound';
import { openMap } from '../../map/testing';
import { ownHeroes } from '../../party/testing';
import { ObjectManager } from '../../state/ObjectManager';
import { HeroUpgradeLayer } from './HeroUpgradeLayer';
import { RewardsListLayer } from './RewardsListLayer';

afterEach(() => vi.restoreAllMocks());

it('gives the music back after the fanfare, also when the leader rises twice at once', () => {
  openMap(['.']);
  ownHeroes(1);
  const field = { name: 'field', volume: 80, pitch: 100, pan: 0 };
  AudioManager.playBgm(field);
  const plays = vi.spyOn(sound, 'playMusic');
  for (let level = 0; level < 2; level++) {
    const popup = new HeroUpgradeLayer();
    popup.setOldLeadData(1);
    popup.displayScreen();
  }
  expect(AudioManager.isCurrentBgm(field)).toBe(false);
  const [, , fanfareEnds] = plays.mock.lastCall!;
  fanfareEnds!();
  expect(AudioManager.isCurrentBgm(field)).toBe(true);
});

it('shows the new level once the list of rewards has been read, and the story goes on meanwhile', () => {
  openMap(['.']);
  ownHeroes(1);
  const rewards = RewardsListLayer.getInstance();
  rewards.setRewardsDataTaskInfo([]);
  const popup = new HeroUpgradeLayer();
  popup.setOldLeadData(1);
  popup.displayScreen();
  expect(popup.visible).toBe(false);
  rewards.closeLayer();
  expect(popup.visible).toBe(true);
  expect(ObjectManager.$gameMap.isMapTaskExecute()).toBe(false);
});
