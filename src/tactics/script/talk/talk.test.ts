import { beforeEach, describe, expect, it } from 'vitest';
import { newTalk } from '../../../app/windows/testing';
import { services } from '../../../services';
import type { Game_Message } from '../../../state/play/Game_Message';
import { BattleControler } from '../../control/BattleControler';
import { SRPGApp } from '../../SRPGApp';
import type { Scene_Rede } from '../../story/Scene_Rede';
import { REDE_STATE_NORMAL, REDE_STATE_WAIT_COMMAND } from '../../story/states';
import '../../story/ChoiceBoxController';
import { commandOf, newBattle, newCampaign, runCommand } from '../../testing';
import type { HistoryActor } from '../../unit/HistoryActor';
import { codes } from '../codes';
import { Script } from '../Script';
import { talk } from './index';
import { Script18_12_ShowChoice } from './Script18_12_ShowChoice';
import { Script19_13_Case } from './Script19_13_Case';
import { Script20_14_ActorTalk } from './Script20_14_ActorTalk';
import { Script21_15_ActorTalk2 } from './Script21_15_ActorTalk2';
import { Script22_16_CommonInfo } from './Script22_16_CommonInfo';

let history: typeof SRPGApp.history;
let message: Game_Message;
let own: HistoryActor;

/** Runs a command, and returns the text shown in each step with the face: "5016 刘备:...". */
function heard(command: Script, scene?: Partial<Scene_Rede>): string[] {
  const said: string[] = [];
  const listen = () => {
    if (message.hasText()) said.push(`${message.faceName()} ${message.allText()}`);
    message.clear();
  };
  if (!scene) runCommand(command, listen);
  else
    do listen();
    while (command.HandleRScript(scene as Scene_Rede) > 0);
  return said;
}

beforeEach(() => {
  history = newCampaign();
  message = newTalk();
  Script.test_index = 0;
  Script.setWaitMode('');
  own = newBattle([{ id: 0, x: 9, y: 9 }], [], [{ id: 1, x: 2, y: 2 }]).battleOwn[0]!;
  BattleControler.sBattleCtrl = { scr: { pointAtSubject: () => {}, forgetSubject: () => {} } } as never;
  services.ChoiceBoxController.getInstance().remove();
});

describe('a conversation', () => {
  const pages = (info: string) => commandOf(Script20_14_ActorTalk, { info, messageLength: info.split('&').length - 1 });

  it('in a battle is shown page by page, each with its speaker, and the view stays with the first one', () => {
    const [first, second] = SRPGApp.trData.actors.map(({ actor_name }) => actor_name);
    const { face_id } = own;
    const info = `&${first}\n走！\n&路人\n慢。\n&${second}\n好。`;
    let camera = 0;
    history.CenterActor = (unit) => {
      camera += unit === own ? 1 : 100;
    };
    const [one, two, three, ...more] = heard(pages(info));
    expect(one).toBe(`${face_id + 1} ${first}:\n走！\n\n`);
    expect([two, more]).toEqual([' 路人:\n慢。\n\n', []]);
    expect(three).toContain(`${second}:\n好。`);
    expect(camera).toBe(3);
  });

  it('without pages is passed over in a battle, and shown whole in a story', () => {
    expect(heard(pages('无人'))).toEqual([]);
    expect(heard(pages('无人'), { rede_state: REDE_STATE_NORMAL })).toEqual([' 无人']);
  });

  it.each([
    ['forward where the others turn', 0, { direction: 1 }, 2],
    ['against the way in which the leader looks', 1, { direction: 1 }, 3],
  ])('turns whom the player speaks to %s', (_, IS_PALUVE_TALK, leader, direction) => {
    Object.assign(SRPGApp.modConst, { IS_PALUVE_TALK });
    const [chief, left, right] = [4, 5, 6].map((id) => history.actors[id]) as [
      HistoryActor,
      HistoryActor,
      HistoryActor,
    ];
    Object.assign(chief, { x: 50, y: 40 }, leader);
    Object.assign(left, { x: 40, y: 50, direction: 3 });
    Object.assign(right, { x: 60, y: 50 });
    Object.assign(history, { RedeActor: [left, right, chief], RedeActorNum: 3 });
    heard(pages('在下听令'), { rede_state: REDE_STATE_WAIT_COMMAND, cur_actor: left });
    expect(left.direction).toBe(direction);
  });
});

it('a speaker named by a variable shows his face only while he is on the field', () => {
  history.var2[0] = own.actor_id;
  const say = () => heard(commandOf(Script21_15_ActorTalk2, { actor_index1: -3002, info: '杀！' }));
  expect(say()).toEqual([`${own.face_id + 1} 杀！`]);
  own.hide = 1;
  expect(say()).toEqual([' 杀！']);
});

it.each([
  ['a conversation', commandOf(Script20_14_ActorTalk, { info: '&路人\n追！', messageLength: 1 }), '路人:\n追！\n'],
  ['a speaker', new Script21_15_ActorTalk2(0, '追！'), '追！'],
  ['a notice', new Script22_16_CommonInfo('追！'), '追！'],
])('%s waits for the last words of whoever has fallen', (_, command, words) => {
  message.add('撤！');
  expect([command.HandleScript(), message.allText(), Script.updateWaitMode()]).toEqual([1, '撤！', true]);
  message.clear();
  expect([Script.updateWaitMode(), command.HandleScript(), message.allText()]).toEqual([false, 1, words]);
  message.clear();
  expect(command.HandleScript()).toBe(0);
});

describe('a notice', () => {
  const notice = (code: number, info: string) => commandOf(talk[code] as new () => Script22_16_CommonInfo, { info });

  it('names places and chapters, and leaves the conditions of a battle to its panel', () => {
    expect(heard(notice(codes.CMD_SCENE_NAME, '涿郡'))).toEqual([' 涿郡']);
    expect(heard(notice(codes.CMD_EVENT_NAME, '桃园'), {})).toEqual([' 桃园']);
    expect(history).toMatchObject({ scene_name: '涿郡', event_name: '桃园', chapter_name: '桃园' });
    expect(heard(notice(codes.CMD_VICTORY_CONDITION, '全灭敌军'))).toEqual([]);
    expect(heard(notice(codes.CMD_VICTORY_CONDITION, '全灭敌军'), {})).toEqual([' 全灭敌军']);
  });

  it('of a skill closes without a tap', () => {
    expect(heard(notice(codes.CMD_SHOW_SKILL_NAME, '烈火'))[0]).toMatch(/^ 烈火.*\\\^$/);
  });

  it('keeps names to itself where the rules say so', () => {
    SRPGApp.modConst.DISABLE_SHOW_EVENTNAME_SCENENAME = 1;
    expect(heard(notice(codes.CMD_SCENE_NAME, '涿郡'), {})).toEqual([]);
    expect(heard(notice(codes.CMD_NORMAL_INFO, '涿郡'), {})).toEqual([]);
  });
});

it('a question holds the script until it is answered; then only the block of the answer runs, also without a case', () => {
  const box = services.ChoiceBoxController.getInstance();
  const STRANGER = 30_000;
  const ask = (asker = -1) => commandOf(Script18_12_ShowChoice, { actor_id: asker, info: '战\n和' }).HandleScript();
  const isCase = (id: number) => {
    Script.test_index = 1;
    return [commandOf(Script19_13_Case, { id }).HandleScript(), Script.test_index];
  };
  expect([ask(), Script.updateWaitMode()]).toEqual([1, true]);
  box.setIndex(2);
  expect([Script.updateWaitMode(), isCase(1), isCase(2)]).toEqual([false, [-1, 0], [0, 1]]);
  ask(STRANGER);
  box.setIndex(3);
  ask();
  expect(Script.getWaitMode()).toBe('choiceBox');
  box.setIndex(1);
  commandOf(Script18_12_ShowChoice, { info: '' }).HandleScript();
  expect(Script.getWaitMode()).toBe('');
});
