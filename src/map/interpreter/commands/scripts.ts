/** Commands that call the game by name: scripts, and older words for operations of the map. */
import { Common } from '../../../app/util/Common';
import { leading } from '../../../engine/base/num';
import { services } from '../../../services';
import { Code } from '../../../state/commandCodes';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { runScriptLines } from '../../script/runScript';
import type { Commands } from './command';

/** Call in old scripts that is ignored, since the guide shows its spotlight by itself. */
const SPOTLIGHT = 'PlotGuide.setMask';

const map = () => ObjectManager.$gameMap;

type Word = (...values: string[]) => unknown;

/** Whole number at the beginning of a text: 12 for "12级", 0 for "级12". */
const whole = (text: string) => Math.trunc(leading(text));

const WORDS = new Map<string, Word>(
  Object.entries({
    completeTask: (taskId) => map().executeTask(taskId),
    updatePlayerInfo: () => map().updatePlayerInfo(),
    CircleMissionGenerate: () => map().CircleMissionGenerate(),
    CompleteCircleMission: () => map().CompleteCircleMission(),
    CancelCircleMission: () => map().CancelCircleMission(),
    uploadGameData: () => map().uploadGameData(),
    getCurrentActivityInfo: () => map().getCurrentActivityInfo(),
    getCurrentActivityAward: () => map().getCurrentActivityAward(),
    degrade: (amount, message) => map().addnpcLevel(-Number(amount), message),
    actorqualityup: (heroId, quality) => services.Command.actorqualityup(whole(heroId), whole(quality)),
    showParticle: (name, delay, ...more) => {
      if (name && !more.length) services.ParticleEffectManager.showPtc(name, delay);
    },
    GainGold: (amount) => ObjectManager.$gameParty.gainGold(whole(amount)),
    LoseGold: (amount) => ObjectManager.$gameParty.loseGold(whole(amount)),
  } satisfies Record<string, Word>),
);

/** Words that may be written in any case. */
const CASELESS = new Map<string, Word>(
  Object.entries({
    eventnames: (shown) => {
      const system = GameDataManager.getGameSystem();
      const word = shown?.toUpperCase();
      if (word === 'SHOW') system.showEventNames();
      if (word === 'HIDE') system.hideEventNames();
    },
    exchangeitem: (items) => map().exchangeItem(items),
  } satisfies Record<string, Word>),
);

export function pluginCommand(word: string, values: readonly string[]): void {
  (WORDS.get(word) ?? CASELESS.get(word.toLowerCase()))?.(...values);
}

export const scriptCommands: Commands = {
  command355: (run, [first]) => {
    const script = [first, ...run.takeLines(Code.SCRIPT_LINE), ''].join('\n');
    if (script.includes(SPOTLIGHT)) {
      Common.log(`${SPOTLIGHT}, 新手引导脚本调用.....................`, script);
      return;
    }
    Common.log('*'.repeat(31));
    Common.log(script);
    runScriptLines(script, run);
  },
  command356: (_, [text]) => {
    const [word = '', ...values] = String(text).split(' ');
    pluginCommand(word, values);
  },
};
