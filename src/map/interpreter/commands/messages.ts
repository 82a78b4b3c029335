/** What people say, and what they ask the player. The message state holds it; its windows show it. */
import { GameDataManager } from '../../../state/GameDataManager';
import type { Game_Interpreter } from '../Game_Interpreter';
import { type Commands, isMessageBusy, yieldAfter } from './command';

const TEXT_LINE = 401;
const SCROLL_LINE = 405;
const COMMENT_LINE = 408;
/** Cancelling has a branch of its own. */
const OWN_BRANCH = -2;
const STORY_ITEMS = 2;

const message = () => GameDataManager.getGameMessage();

type ChoiceParameters = [choices: string[], cancel: number, preset?: number, position?: number, background?: number];

function setupChoices(
  run: Game_Interpreter,
  [choices, cancel, preset = 0, position = 2, background = 0]: ChoiceParameters,
) {
  message().setChoices([...choices], preset, cancel < choices.length ? cancel : OWN_BRANCH);
  message().setChoiceBackground(background);
  message().setChoicePositionType(position);
  message().setChoiceCallback((choice) => run.setBranch(choice));
}

/** Each of these may follow a text directly and is then asked together with it. */
const QUESTIONS: Commands = {
  102: (run, parameters) => setupChoices(run, parameters as ChoiceParameters),
  103: (_, [variableId, digits]) => message().setNumberInput(variableId, digits),
  104: (_, [variableId, itemType]) => message().setItemChoice(variableId, itemType || STORY_ITEMS),
};

function ask(run: Game_Interpreter, parameters: unknown[]): false {
  if (isMessageBusy()) return false;
  QUESTIONS[run.currentCommand()!.code]!(run, parameters);
  return yieldAfter(run, 'message');
}

export const messageCommands: Commands = {
  101: (run, [faceName, faceIndex, background, position]) => {
    if (isMessageBusy()) return false;
    message().setFaceImage(faceName, faceIndex);
    message().setBackground(background);
    message().setPositionType(position);
    for (const line of run.takeLines(TEXT_LINE)) message().add(line);
    const question = QUESTIONS[run.nextEventCode()];
    if (question) {
      run._index += 1;
      question(run, run.currentCommand()!.parameters);
    }
    return yieldAfter(run, 'message');
  },
  102: ask,
  103: ask,
  104: ask,
  402: (run, [choice]) => {
    if (run._branch[run._indent] !== choice) run.skipBranch();
  },
  403: (run) => {
    if (Number(run._branch[run._indent]) >= 0) run.skipBranch();
  },
  105: (run, [speed, noFast]) => {
    if (isMessageBusy()) return false;
    message().setScroll(speed, noFast);
    for (const line of run.takeLines(SCROLL_LINE)) message().add(line);
    return yieldAfter(run, 'message');
  },
  108: (run) => {
    run.takeLines(COMMENT_LINE);
  },
};
