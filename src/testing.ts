/**
 * Lets the tests of many files share one loaded client. All modules are there before the first test, as in the game, and
 * whatever a file leaves behind ends with it.
 */
import { afterAll, vi } from 'vitest';
import { Input } from './app/input/Input';
import { TouchInput } from './app/input/TouchInput';
import { setRandom } from './engine/base/random';
import { root, stage } from './engine/display/stage';
import { host } from './engine/host/host';
import { keys } from './engine/input/keys';
import { loader } from './engine/loader/loader';
import { runFrame } from './engine/time/frames';
import './modules';
import { services } from './services';
import { GameDataManager } from './state/GameDataManager';
import { forgetLogin } from './state/login';
import { ObjectManager } from './state/ObjectManager';

/** Gives back what an object holds now. */
function remember(owner: object): () => void {
  const usual = { ...owner };
  return () => {
    for (const name of Object.keys(owner)) if (!(name in usual)) Reflect.deleteProperty(owner, name);
    Object.assign(owner, usual);
  };
}

const { readFile } = loader;
const restores = [host, services, GameDataManager, ObjectManager].map(remember);

function forgetFiles(): void {
  for (const address of [...loader['transfers'].keys()]) loader.cancel(address);
  for (const address of loader.addresses()) loader.clearRes(address);
  loader.readFile = readFile;
}

afterAll(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  setRandom();
  for (const restore of restores) restore();
  forgetLogin();
  forgetFiles();
  keys.reset();
  Input.clear();
  TouchInput.clear();
  for (const node of [...stage.children, ...root.children]) if (node !== root) node.destroy();
  // What was put off until the next frame belongs to no later test.
  runFrame(0);
});
