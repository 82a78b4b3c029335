/** Fades, colours, pictures, weather, music and sounds of a story. */
import { Graphics } from '../../../app/scene/Graphics';
import { AudioManager } from '../../../app/sound/AudioManager';
import { host } from '../../../engine/host';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Game_Interpreter } from '../Game_Interpreter';
import { type Commands, designated, inBattle, isMessageBusy, yieldAfter } from './command';

/** Steps of a fade. */
export const FADE_SPEED = 24;

const screen = () => ObjectManager.$gameScreen;
const videoFileExt = () => (Graphics.canPlayVideoType('video/webm') && !host.isMobile ? '.webm' : '.mp4');

function fade(run: Game_Interpreter, start: 'startFadeOut' | 'startFadeIn'): false {
  if (isMessageBusy()) return false;
  screen()[start](FADE_SPEED);
  run.wait(FADE_SPEED);
  return yieldAfter(run);
}

export const screenCommands: Commands = {
  221: (run) => fade(run, 'startFadeOut'),
  222: (run) => fade(run, 'startFadeIn'),
  223: (run, [tone, duration, waits]) => {
    screen().startTint(tone, duration);
    if (waits) run.wait(duration);
  },
  224: (run, [color, duration, waits]) => {
    screen().startFlash(color, duration);
    if (waits) run.wait(duration);
  },
  225: (run, [power, speed, duration, waits]) => {
    screen().startShake(power, speed, duration);
    if (waits) run.wait(duration);
  },
  230: (run, [duration]) => run.wait(duration),
  231: (_, [id, name, origin, byVariable, placeX, placeY, ...looks]) => {
    const [x, y] = designated(byVariable, placeX, placeY) as [number, number];
    const [scaleX, scaleY, opacity, blendMode] = looks;
    screen().showPicture(id, name, origin, x, y, scaleX, scaleY, opacity, blendMode);
  },
  232: (run, [id, , origin, byVariable, placeX, placeY, ...looks]) => {
    const [x, y] = designated(byVariable, placeX, placeY) as [number, number];
    const [scaleX, scaleY, opacity, blendMode, duration, waits] = looks;
    screen().movePicture(id, origin, x, y, scaleX, scaleY, opacity, blendMode, duration);
    if (waits) run.wait(duration);
  },
  233: (_, [id, speed]) => screen().rotatePicture(id, speed),
  234: (run, [id, tone, duration, waits]) => {
    screen().tintPicture(id, tone, duration);
    if (waits) run.wait(duration);
  },
  235: (_, [id]) => screen().erasePicture(id),
  236: (run, [type, power, duration, waits]) => {
    if (inBattle()) return;
    screen().changeWeather(type, power, duration);
    if (waits) run.wait(duration);
  },

  // -------------------------------------------------------------- sound
  241: (_, [bgm]) => AudioManager.playBgm(bgm),
  242: (_, [seconds]) => AudioManager.fadeOutBgm(seconds),
  243: () => GameDataManager.getGameSystem().saveBgm(),
  244: () => GameDataManager.getGameSystem().replayBgm(),
  245: (_, [bgs]) => AudioManager.playBgs(bgs),
  246: (_, [seconds]) => AudioManager.fadeOutBgs(seconds),
  249: (_, [me]) => AudioManager.playMe(me),
  250: (_, [se]) => AudioManager.playSe(se),
  251: () => AudioManager.stopSe(),
  261: (run, [name]) => {
    if (isMessageBusy()) return false;
    if (!name) return yieldAfter(run);
    Graphics.playVideo(`movies/${name}${videoFileExt()}`);
    return yieldAfter(run, 'video');
  },
};
