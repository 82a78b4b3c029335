/** Terms and message templates of the system table. */
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';

const BASIC = ['level', 'levelA', 'hp', 'hpA', 'mp', 'mpA', 'tp', 'tpA', 'exp', 'expA'] as const;

/** Names of the commands, in the order of the table. Two entries have none. */
const COMMANDS = [
  'fight',
  'escape',
  'attack',
  'guard',
  'item',
  'skill',
  'equip',
  'status',
  'formation',
  'save',
  'gameEnd',
  'options',
  'weapon',
  'armor',
  'keyItem',
  'equip2',
  'optimize',
  'clear',
  'newGame',
  'continue_',
  '',
  'toTitle',
  'cancel',
  '',
  'buy',
  'sell',
] as const;

const MESSAGES = [
  'alwaysDash',
  'commandRemember',
  'bgmVolume',
  'bgsVolume',
  'meVolume',
  'seVolume',
  'possession',
  'expTotal',
  'expNext',
  'saveMessage',
  'loadMessage',
  'file',
  'partyName',
  'emerge',
  'preemptive',
  'surprise',
  'escapeStart',
  'escapeFailure',
  'victory',
  'defeat',
  'obtainExp',
  'obtainGold',
  'obtainItem',
  'levelUp',
  'obtainSkill',
  'useItem',
  'criticalToEnemy',
  'criticalToActor',
  'actorDamage',
  'actorRecovery',
  'actorGain',
  'actorLoss',
  'actorDrain',
  'actorNoDamage',
  'actorNoHit',
  'enemyDamage',
  'enemyRecovery',
  'enemyGain',
  'enemyLoss',
  'enemyDrain',
  'enemyNoDamage',
  'enemyNoHit',
  'evasion',
  'magicEvasion',
  'magicReflection',
  'counterAttack',
  'substitute',
  'buffAdd',
  'debuffAdd',
  'buffRemove',
  'actionFailure',
] as const;

type Term = (typeof BASIC)[number] | Exclude<(typeof COMMANDS)[number], ''> | (typeof MESSAGES)[number];

const terms = () => GameDataManager.$dataSystem?.terms;

class Terms {
  /** Reads all terms from the table. Before that they are empty. */
  initData(): void {
    const named = this as unknown as Record<string, string>;
    BASIC.forEach((name, index) => {
      named[name] = this.basic(index);
    });
    COMMANDS.forEach((name, index) => {
      if (name) named[name] = this.command(index);
    });
    for (const name of MESSAGES) named[name] = this.message(name);
  }

  getter(method: string, param: number | string): string {
    if (method === 'basic') return this.basic(Number(param));
    if (method === 'param') return this.param(Number(param));
    if (method === 'command') return this.command(Number(param));
    return method === 'message' ? this.message(String(param)) : '';
  }

  basic(id: number): string {
    return terms()?.basic?.[id] || '';
  }
  param(id: number): string {
    return terms()?.params?.[id] || '';
  }
  command(id: number): string {
    return terms()?.commands?.[id] || '';
  }
  message(key: string): string {
    return (terms()?.messages as Record<string, string> | undefined)?.[key] || '';
  }

  get currencyUnit(): string {
    return GameDataManager.$dataSystem?.currencyUnit ?? '';
  }
}

const empty = Object.fromEntries([...BASIC, ...COMMANDS, ...MESSAGES].filter(Boolean).map((name) => [name, '']));

export const TextManager = Object.assign(new Terms(), empty as Record<Term, string>);

declare module '../../services' {
  interface Services {
    TextManager: typeof TextManager;
  }
}
services.TextManager = TextManager;
