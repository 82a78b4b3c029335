/** Commands for talks and questions. The message state holds the texts, and its windows show them. */
import { Code } from '../../../state/commandCodes';
import { GameDataManager } from '../../../state/GameDataManager';
import type { Game_Interpreter } from '../Game_Interpreter';
import { type Commands, type Handler, isMessageBusy, yieldAfter } from './command';

const SCROLL_LINE = 405;
/** Answer that a cancelled choice gives when cancelling has a branch of its own. */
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

function setupNumInput(_: Game_Interpreter, [variableId, digits]: number[]) {
  message().setNumberInput(variableId!, digits!);
}

function setupItemChoice(_: Game_Interpreter, [variableId, itemType]: number[]) {
  message().setItemChoice(variableId!, itemType || STORY_ITEMS);
}

/** Questions that may follow a text directly. They are then asked together with it. */
const QUESTIONS: Readonly<Record<number, Handler>> = {
  102: (run, parameters) => setupChoices(run, parameters as ChoiceParameters),
  103: setupNumInput,
  104: setupItemChoice,
};

function ask(run: Game_Interpreter, parameters: unknown[]): false {
  if (isMessageBusy()) return false;
  QUESTIONS[run.currentCommand()!.code]!(run, parameters);
  return yieldAfter(run, 'message');
}

export const messageCommands: Commands = {
  command101: (run, [faceName, faceIndex, background, position]) => {
    if (isMessageBusy()) return false;
    message().setFaceImage(faceName, faceIndex);
    message().setBackground(background);
    message().setPositionType(position);
    for (const line of run.takeLines(Code.TEXT_LINE)) message().add(line);
    const question = QUESTIONS[run.nextEventCode()];
    if (question) {
      run._index += 1;
      question(run, run.currentCommand()!.parameters);
    }
    return yieldAfter(run, 'message');
  },
  command102: ask,
  command103: ask,
  command104: ask,
  command402: (run, [choice]) => {
    if (run._branch[run._indent] !== choice) run.skipBranch();
  },
  command403: (run) => {
    if (Number(run._branch[run._indent]) >= 0) run.skipBranch();
  },
  command105: (run, [speed, noFast]) => {
    if (isMessageBusy()) return false;
    message().setScroll(speed, noFast);
    for (const line of run.takeLines(SCROLL_LINE)) message().add(line);
    return yieldAfter(run, 'message');
  },
  command108: (run) => {
    run.takeLines(Code.COMMENT_LINE);
  },
};
