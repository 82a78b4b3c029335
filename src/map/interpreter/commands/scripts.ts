/** Commands that call the game's operations by name: scripts, and the older command words. */
import { Common } from '../../../app/util/Common';
import { leadingNumber } from '../../../engine/base/num';
import { services } from '../../../services';
import { Code } from '../../../state/commandCodes';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { runScriptLines } from '../../script/runScript';
import type { Commands } from './command';

/** Call in old scripts that is ignored, since the guide places its spotlight itself. */
const SPOTLIGHT = 'PlotGuide.setMask';

type Word = (...values: string[]) => unknown;

/** Whole number at the beginning of a text: 12 for "12级", 0 for "级12". */
const whole = (text: string) => Math.trunc(leadingNumber(text));

const WORDS = new Map<string, Word>(
  Object.entries({
    completeTask: (taskId) => ObjectManager.$gameMap.executeTask(taskId),
    updatePlayerInfo: () => ObjectManager.$gameMap.updatePlayerInfo(),
    CircleMissionGenerate: () => ObjectManager.$gameMap.CircleMissionGenerate(),
    CompleteCircleMission: () => ObjectManager.$gameMap.CompleteCircleMission(),
    CancelCircleMission: () => ObjectManager.$gameMap.CancelCircleMission(),
    uploadGameData: () => ObjectManager.$gameMap.uploadGameData(),
    getCurrentActivityInfo: () => ObjectManager.$gameMap.getCurrentActivityInfo(),
    getCurrentActivityAward: () => ObjectManager.$gameMap.getCurrentActivityAward(),
    degrade: (amount, message) => ObjectManager.$gameMap.addnpcLevel(-Number(amount), message),
    actorqualityup: (heroId, quality) => services.Command.actorqualityup(whole(heroId), whole(quality)),
    showParticle: (name, delay, ...otherWords) => {
      if (name && !otherWords.length) services.ParticleEffectManager.showPtc(name, delay);
    },
    GainGold: (amount) => ObjectManager.$gameParty.gainGold(whole(amount)),
    LoseGold: (amount) => ObjectManager.$gameParty.loseGold(whole(amount)),
  } satisfies Record<string, Word>),
);

/** Command words that are not case-sensitive. */
const CASELESS = new Map<string, Word>(
  Object.entries({
    eventnames: (state) => {
      const system = GameDataManager.gameSystem;
      const command = state?.toUpperCase();
      if (command === 'SHOW') system.showEventNames();
      if (command === 'HIDE') system.hideEventNames();
    },
    exchangeitem: (items) => ObjectManager.$gameMap.exchangeItem(items),
  } satisfies Record<string, Word>),
);

export function pluginCommand(word: string, values: readonly string[]): void {
  (WORDS.get(word) ?? CASELESS.get(word.toLowerCase()))?.(...values);
}

export const scriptCommands: Commands = {
  command355: (interpreter, [first]) => {
    const script = [first, ...interpreter.takeLines(Code.SCRIPT_LINE), ''].join('\n');
    if (script.includes(SPOTLIGHT)) {
      Common.log(`${SPOTLIGHT}, 新手引导脚本调用.....................`, script);
      return;
    }
    Common.log('*'.repeat(31));
    Common.log(script);
    runScriptLines(script, interpreter);
  },
  command356: (_, [text]) => {
    const [word = '', ...values] = String(text).split(' ');
    pluginCommand(word, values);
  },
};
