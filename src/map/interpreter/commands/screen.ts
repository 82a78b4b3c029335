/** Commands for fades, colours, pictures, weather, music and sounds. */
import { Graphics } from '../../../app/scene/Graphics';
import { AudioManager } from '../../../app/sound/AudioManager';
import { host } from '../../../engine/host/host';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Game_Interpreter } from '../Game_Interpreter';
import { type Commands, designated, inBattle, isMessageBusy, yieldAfter } from './command';

/** Length of a fade, in steps. */
export const FADE_SPEED = 24;

const videoFileExt = () => (Graphics.canPlayVideoType('video/webm') && !host.isMobile ? '.webm' : '.mp4');

function fade(interpreter: Game_Interpreter, start: 'startFadeOut' | 'startFadeIn'): false {
  if (isMessageBusy()) return false;
  ObjectManager.$gameScreen[start](FADE_SPEED);
  interpreter.wait(FADE_SPEED);
  return yieldAfter(interpreter);
}

export const screenCommands: Commands = {
  command221: (interpreter) => fade(interpreter, 'startFadeOut'),
  command222: (interpreter) => fade(interpreter, 'startFadeIn'),
  command223: (interpreter, [tone, duration, waits]) => {
    ObjectManager.$gameScreen.startTint(tone, duration);
    if (waits) interpreter.wait(duration);
  },
  command224: (interpreter, [color, duration, waits]) => {
    ObjectManager.$gameScreen.startFlash(color, duration);
    if (waits) interpreter.wait(duration);
  },
  command225: (interpreter, [power, speed, duration, waits]) => {
    ObjectManager.$gameScreen.startShake(power, speed, duration);
    if (waits) interpreter.wait(duration);
  },
  command230: (interpreter, [duration]) => interpreter.wait(duration),
  command231: (_, [id, name, origin, byVariable, placeX, placeY, ...style]) => {
    const [x, y] = designated(byVariable, placeX, placeY) as [number, number];
    const [scaleX, scaleY, opacity, blendMode] = style;
    ObjectManager.$gameScreen.showPicture(id, name, origin, x, y, scaleX, scaleY, opacity, blendMode);
  },
  command232: (interpreter, [id, , origin, byVariable, placeX, placeY, ...style]) => {
    const [x, y] = designated(byVariable, placeX, placeY) as [number, number];
    const [scaleX, scaleY, opacity, blendMode, duration, waits] = style;
    ObjectManager.$gameScreen.movePicture(id, origin, x, y, scaleX, scaleY, opacity, blendMode, duration);
    if (waits) interpreter.wait(duration);
  },
  command233: (_, [id, speed]) => ObjectManager.$gameScreen.rotatePicture(id, speed),
  command234: (interpreter, [id, tone, duration, waits]) => {
    ObjectManager.$gameScreen.tintPicture(id, tone, duration);
    if (waits) interpreter.wait(duration);
  },
  command235: (_, [id]) => ObjectManager.$gameScreen.erasePicture(id),
  command236: (interpreter, [type, power, duration, waits]) => {
    if (inBattle()) return;
    ObjectManager.$gameScreen.changeWeather(type, power, duration);
    if (waits) interpreter.wait(duration);
  },

  // -------------------------------------------------------------- sound
  command241: (_, [bgm]) => AudioManager.playBgm(bgm),
  command242: (_, [seconds]) => AudioManager.fadeOutBgm(seconds),
  command243: () => GameDataManager.gameSystem.saveBgm(),
  command244: () => GameDataManager.gameSystem.replayBgm(),
  command245: (_, [bgs]) => AudioManager.playBgs(bgs),
  command246: (_, [seconds]) => AudioManager.fadeOutBgs(seconds),
  command249: (_, [me]) => AudioManager.playMe(me),
  command250: (_, [se]) => AudioManager.playSe(se),
  command251: () => AudioManager.stopSe(),
  command261: (interpreter, [name]) => {
    if (isMessageBusy()) return false;
    if (!name) return yieldAfter(interpreter);
    Graphics.playVideo(`movies/${name}${videoFileExt()}`);
    return yieldAfter(interpreter, 'video');
  },
};
