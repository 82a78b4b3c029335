import { beforeEach, describe, expect, it, vi } from 'vitest';
import { assemble, command, type Suite } from '../../../world/scripts/assemble';
import { areOn, turnOn, when } from '../../../world/scripts/steps';
import { loader } from '../../engine/loader/loader';
import { finishLoading, serveFiles } from '../../engine/testing';
import { GameDataManager } from '../../state/GameDataManager';
import { BattleControler } from '../control/BattleControler';
import { SRPGApp } from '../SRPGApp';
import type { Scene_Rede } from '../story/Scene_Rede';
import { REDE_STATE_NORMAL, REDE_STATE_WAIT_COMMAND } from '../story/states';
import { newCampaign } from '../testing';
import { Script02_02_ChildInfo } from './flow/quiet';
import { Script } from './Script';
import { ScriptHandler } from './ScriptHandler';
import { ScriptParser } from './ScriptParser';

/** Labels in the order in which the script has reached them. */
let seen: string[] = [];
const says = (info: string) => command('CMD_CHILD_INFO_ACTION', { info });

beforeEach(() => {
  newCampaign();
  seen = [];
  Script.test_index = 0;
  vi.spyOn(Script02_02_ChildInfo.prototype, 'HandleScript').mockImplementation(function (this: Script) {
    seen.push((this as Script & { info: string }).info);
    return 0;
  });
});

function runnerOf(...suites: Suite[]): ScriptHandler {
  const runner = new ScriptHandler();
  BattleControler.sBattleCtrl = { script_handler: runner } as unknown as BattleControler;
  runner.script_parser.DecodeScenes(assemble(suites));
  runner.script_lists = runner.script_parser.script_lists;
  runner.SetScriptList(0);
  return runner;
}
/** Labels reached in each step until the list ends. */
function stepsOf(runner: ScriptHandler): string[] {
  const steps: string[] = [];
  for (let goesOn = true; goesOn && steps.length < 20; ) {
    seen = [];
    goesOn = runner.RunScript();
    steps.push(seen.join(''));
  }
  return steps;
}

describe('a file', () => {
  // One suite with one section: a test whether it is the turn of the player's side, and a pause of 30 steps.
  const example = [
    ...[0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 14, 0, 0, 0, 1, 0, 0, 0],
    ...[1, 0, 0x40, 0, 9, 9, 0, 0, 0, 0, 9, 0, 9, 9, 30, 0, 0, 0, 0, 0, 0, 0],
  ];
  const parsed = (bytes: readonly number[]) => {
    const parser = new ScriptParser();
    const loaded = vi.fn();
    parser.onRFileComplete(1, loaded, bytes);
    return { loaded, list: parser.script_lists[0] };
  };

  it('becomes commands that know their numbers', () => {
    expect(parsed(example).list).toMatchObject([
      { cmd: 1, subScript: 2 },
      { cmd: 0x40, subScript: 3, actionside: 0 },
      { cmd: 9, subScript: 4, delay: 30 },
      { cmd: 0, subScript: 5 },
      { cmd: 0, subScript: 6 },
    ]);
  });

  it('that is damaged is refused as a whole', () => {
    for (let length = 0; length < example.length; length++) {
      const { loaded, list } = parsed(example.slice(0, length));
      expect(loaded.mock.calls).toEqual([[null]]);
      expect(list).toBeUndefined();
    }
  });

  describe('of a battle', () => {
    /** Loads a battle's script. The server has only this script and the ground of this battlefield. */
    async function load(script: Uint8Array | null, field: number): Promise<unknown> {
      for (const address of loader.addresses()) loader.clearRes(address);
      vi.spyOn(console, 'error').mockImplementation(() => {});
      const ground = { map_width: 1, map_height: 1, map_value: [[0]] };
      const files = {
        [`terrainJson/terrainMap_${field}.json`]: ground,
        ...(script && { 'Scenes/S_02.eex_new': script }),
      };
      serveFiles(
        Object.fromEntries(Object.entries(files).map(([name, file]) => [SRPGApp.getGameAssetsPath(name), file])),
      );
      SRPGApp.trData.GkInfo.set(2, { ...SRPGApp.trData.GkInfo.get(1)!, scenes: 'S_02', map: 7 });
      const loaded = vi.fn();
      new ScriptHandler().LoadSFile(2, loaded);
      await finishLoading();
      expect(loaded).toHaveBeenCalledTimes(1);
      return loaded.mock.calls[0]![0];
    }
    const on = (zhanchang_id: number) => assemble([[[command('CMD_BG_SET', { zhanchang_id })]]]);

    it.each<[string, Uint8Array | null, number, boolean]>([
      ['its own field', on(6), 7, true],
      ['a field that the script does not name', on(3), 7, true],
      ['no field in its script', assemble([[[]]]), 7, true],
      ['a field that is missing', on(3), 4, false],
      ['a script that is missing', null, 7, false],
    ])('with %s', async (_, script, field, begins) => {
      expect(Array.isArray(await load(script, field))).toBe(begins);
    });
  });
});

describe('a list', () => {
  const ON = 300;
  const OFF = 301;
  beforeEach(() => {
    SRPGApp.history.var1[ON] = 1;
    SRPGApp.history.var1[OFF] = 0;
  });

  it.each<[string, Suite, string[]]>([
    ['runs in one step', [[says('a')], [says('b')]], ['ab']],
    ['waits', [[says('a'), command('CMD_DELAY_SET', { delay: 2 }), says('b')]], ['a', '', 'b']],
    ['leaves out the rest of a block with its blocks', [[[areOn(OFF), [says('a')], says('b')], says('c')]], ['c']],
    ['leaves out the rest of a section', [[areOn(OFF), says('a')], [says('b')]], ['b']],
    ['takes one way', [when([areOn(ON)], [says('a')], [says('b')])], ['a']],
    ['takes the other way', [when([areOn(OFF)], [says('a')], [says('b')])], ['b']],
    [
      'jumps back and on',
      [
        [
          { ...says('a'), name: 'again' },
          [areOn(OFF), command('CMD_SKIP_UNCONDITION', { script_id: 'end' })],
          turnOn(OFF),
          command('CMD_SKIP_UNCONDITION', { script_id: 'again' }),
          says('b'),
          { ...says('c'), name: 'end' },
        ],
      ],
      ['aac'],
    ],
    ['passes over a jump to nowhere', [[command('CMD_SKIP_UNCONDITION', { script_id: 99 }), says('a')]], ['a']],
    ['is empty', [], ['']],
  ])('%s', (_, suite, steps) => {
    const runner = runnerOf(suite);
    expect(stepsOf(runner)).toEqual(steps);
    expect(Script.test_index).toBe(0);
    // The same command objects run again.
    runner.SetScriptList(0);
    SRPGApp.history.var1[OFF] = 0;
    expect(stepsOf(runner)).toEqual(steps);
  });

  it('that goes round in a circle does not hold up the page', () => {
    const runner = runnerOf([
      [{ ...turnOn(ON), name: 'again' }, command('CMD_SKIP_UNCONDITION', { script_id: 'again' })],
    ]);
    expect(runner.RunScript()).toBe(true);
  });

  it('that does not exist is over at once; while the battle ends none is', () => {
    const runner = runnerOf([[says('a')]]);
    runner.SetScriptList(1);
    expect(runner.RunScript()).toBe(false);
    runner.SetScriptList(0);
    runner.isEnd = true;
    expect(stepsOf(runner)).toHaveLength(20);
    expect(seen).toEqual([]);
  });
});

describe('a story', () => {
  const scene = () => ({ rede_state: REDE_STATE_NORMAL }) as Scene_Rede;
  const change = command('CMD_SCENE_CHANGE', { scene_id: 7 });

  it('goes on from suite to suite, and ends where it changes the stage', () => {
    const runner = runnerOf([[says('a')]], [[says('b'), change]], [[says('c')]]);
    GameDataManager.$dataDispatch = [];
    expect([runner.RunRScript(scene()), runner.RunRScript(scene())]).toEqual([true, false]);
    expect([seen, SRPGApp.history.game_scene]).toEqual([['a', 'b'], 4]);
    // The table of units for the new stage has to be loaded first.
    expect(GameDataManager.$dataDispatch).toBeNull();
  });

  it('repeats its suite while the player walks about', () => {
    const runner = runnerOf([[says('a')]], [[says('b')]]);
    SRPGApp.history.isFreeMove = 1;
    const walked = scene();
    expect([runner.RunRScript(walked), walked.rede_state]).toEqual([true, REDE_STATE_WAIT_COMMAND]);
    expect([runner.RunRScript(walked), seen]).toEqual([false, ['a', 'a']]);
  });
});
