/** Commands that show text: conversations, notices, questions. */
import { codes } from '../codes';
import type { CommandClasses } from '../Script';
import { Script18_12_ShowChoice } from './Script18_12_ShowChoice';
import { Script19_13_Case } from './Script19_13_Case';
import { Script20_14_ActorTalk } from './Script20_14_ActorTalk';
import { Script21_15_ActorTalk2 } from './Script21_15_ActorTalk2';
import { Script22_16_CommonInfo } from './Script22_16_CommonInfo';
import { Script27_1b_LeaveMsgShowOrNot } from './Script27_1b_LeaveMsgShowOrNot';

const noticeCommand = (code: number) =>
  class extends Script22_16_CommonInfo {
    constructor() {
      super('', code);
    }
  };

export const talk: CommandClasses = {
  [codes.CMD_SHOW_CHOICE]: Script18_12_ShowChoice,
  [codes.CMD_CASE]: Script19_13_Case,
  [codes.CMD_ACTOR_TALK]: Script20_14_ActorTalk,
  [codes.CMD_ACTOR_TALK2]: Script21_15_ActorTalk2,
  [codes.CMD_NORMAL_INFO]: Script22_16_CommonInfo,
  [codes.CMD_SCENE_NAME]: noticeCommand(codes.CMD_SCENE_NAME),
  [codes.CMD_EVENT_NAME]: noticeCommand(codes.CMD_EVENT_NAME),
  [codes.CMD_VICTORY_CONDITION]: noticeCommand(codes.CMD_VICTORY_CONDITION),
  [codes.CMD_SHOW_VICTORY_CONDITION]: noticeCommand(codes.CMD_SHOW_VICTORY_CONDITION),
  [codes.CMD_LEAVE_MSG_SHOW_OR_NOT]: Script27_1b_LeaveMsgShowOrNot,
  [codes.CMD_69]: noticeCommand(codes.CMD_69),
  [codes.CMD_SHOW_SKILL_NAME]: noticeCommand(codes.CMD_SHOW_SKILL_NAME),
};
