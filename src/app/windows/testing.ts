/** Runs message windows step by step in tests, with a simulated gamepad and pointer. */
import { type Gamepad, host } from '../../engine/host/host';
import { GameDataManager } from '../../state/GameDataManager';
import { Game_Message } from '../../state/play/Game_Message';
import { Game_Variables } from '../../state/play/Game_Variables';
import { Input } from '../input/Input';
import { TouchInput } from '../input/TouchInput';
import type { WindowFrame } from './base/WindowFrame';

const held = new Set<string>();

const pad: Gamepad = {
  index: 0,
  connected: true,
  get buttons() {
    return Array.from({ length: 16 }, (_, index) => ({ pressed: held.has(Input.gamepadMapper[index] ?? '') }));
  },
  axes: [0, 0],
};

/** Resets the state of messages, variables and input. */
export function newTalk(): Game_Message {
  GameDataManager.gameMessage = new Game_Message();
  GameDataManager.gameVariables = new Game_Variables();
  GameDataManager.$dataSystem = { sounds: [], variables: Array(30).fill('') } as never;
  held.clear();
  Input.clear();
  TouchInput.clear();
  host.gamepads = () => [pad];
  return GameDataManager.gameMessage;
}

export function step(windows: readonly WindowFrame[], count = 1): void {
  for (let done = 0; done < count; done++) {
    Input.update();
    TouchInput.update();
    for (const window of windows) window.update();
  }
}

/** Presses a button of the gamepad briefly. */
export function pressPad(windows: readonly WindowFrame[], ...names: string[]): void {
  for (const name of names) {
    step(windows);
    held.add(name);
    step(windows);
    held.delete(name);
  }
}

/** The characters that a window has drawn, without their shadows. */
export const written = (window: WindowFrame): string =>
  window._windowContentsSprite.graphics.commands
    .map((command) => (command.kind === 'text' && command.color === '#ffffff' ? command.text : ''))
    .join('');
