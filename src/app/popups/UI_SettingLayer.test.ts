import { afterEach, expect, it, vi } from 'vitest';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { stage } from '../../engine/display/stage';
import { replaceHost } from '../../engine/host/host';
import { getItem, removeItem, setItem } from '../../engine/host/storage';
import { sound } from '../../engine/sound';
import { AudioManager } from '../sound/AudioManager';
import { switchMusic } from '../sound/switches';
import { UI_SettingLayer } from './UI_SettingLayer';

const layer = UI_SettingLayer.getInstance();
afterEach(() => layer.closeScreen());

// The stored value, then the values of the slider, the engine and the storage after the window has opened.
it.each([
  [null, 1, false, '1'],
  ['0.35', 0.35, false, '0.35'],
  ['0', 0, true, '0'],
  ['100', 1, false, '1'],
  ['loud', 1, false, '1'],
])('opens with the music volume %s', (stored, volume, muted, kept) => {
  if (stored === null) removeItem('bgmVolume');
  else setItem('bgmVolume', stored);
  layer.open();
  expect([layer.HScrollBar_shenyin.value, sound.musicVolume, sound.musicMuted]).toEqual([volume, volume, muted]);
  expect(getItem('bgmVolume')).toBe(kept);
});

it('restores music that another screen has muted', () => {
  switchMusic(false);
  layer.open();
  layer.SetShengYin(0.5);
  expect(AudioManager.bgmVolume).toBe(100);
  expect(sound.musicVolume).toBe(0.5);
  expect(sound.musicMuted).toBe(false);
});

it('moves in front of everything, including popups, when it is opened again', () => {
  layer.open();
  const others = [new UI_SettingLayer(), new DisplayNode().at({ zOrder: 200 })];
  for (const other of others) stage.addChild(other);
  layer.open();
  expect(stage.children.at(-1)).toBe(layer);
  for (const other of others) other.destroy();
});

it('sends the size to the desktop window, and remembers it during full screen', () => {
  const send = vi.fn();
  const restore = replaceHost({ shell: { send, on: vi.fn(), once: vi.fn() } });
  layer.open();
  const visible = [
    () => layer.IsFullScreen(),
    () => layer.SelectFenBianLv(2),
    () => layer.IsFullScreen(),
    () => layer.IsFullScreen(),
  ].map((act) => {
    act();
    return layer.ComboBox_fenbianlv.visible;
  });
  expect(send.mock.calls.map(([, size]) => size)).toEqual([0, 2, 1000, 2]);
  expect(visible).toEqual([true, true, false, true]);
  restore();
});
