/** Commands for texts and questions. They fill the message state, which the message windows show. */
import { Code } from '../../../state/commandCodes';
import { GameDataManager } from '../../../state/GameDataManager';
import type { Game_Interpreter } from '../Game_Interpreter';
import { type CommandHandler, type Commands, isMessageBusy, yieldAfter } from './command';

/** Result of a cancelled choice if the story has a branch for cancelling. */
const OWN_BRANCH = -2;
const STORY_ITEMS = 2;

type ChoiceParameters = [choices: string[], cancel: number, preset?: number, position?: number, background?: number];

function setupChoices(
  interpreter: Game_Interpreter,
  [choices, cancel, preset = 0, position = 2, background = 0]: ChoiceParameters,
) {
  const message = GameDataManager.gameMessage;
  message.setChoices([...choices], preset, cancel < choices.length ? cancel : OWN_BRANCH);
  message.setChoiceBackground(background);
  message.setChoicePositionType(position);
  message.setChoiceCallback((choice) => interpreter.setBranch(choice));
}

function setupNumInput(_: Game_Interpreter, [variableId, digits]: number[]) {
  GameDataManager.gameMessage.setNumberInput(variableId!, digits!);
}

function setupItemChoice(_: Game_Interpreter, [variableId, itemType]: number[]) {
  GameDataManager.gameMessage.setItemChoice(variableId!, itemType || STORY_ITEMS);
}

/** Questions that may directly follow a text. The window then shows both together. */
const QUESTIONS: Readonly<Record<number, CommandHandler>> = {
  [Code.CHOICES]: (interpreter, parameters) => setupChoices(interpreter, parameters as ChoiceParameters),
  [Code.INPUT_NUMBER]: setupNumInput,
  [Code.CHOOSE_ITEM]: setupItemChoice,
};

function askForInput(interpreter: Game_Interpreter, parameters: unknown[]): false {
  if (isMessageBusy()) return false;
  QUESTIONS[interpreter.currentCommand()!.code]!(interpreter, parameters);
  return yieldAfter(interpreter, 'message');
}

export const messageCommands: Commands = {
  command101: (interpreter, [faceName, faceIndex, background, position]) => {
    const message = GameDataManager.gameMessage;
    if (isMessageBusy()) return false;
    message.setFaceImage(faceName, faceIndex);
    message.setBackground(background);
    message.setPositionType(position);
    for (const line of interpreter.takeLines(Code.TEXT_LINE)) message.add(line);
    const question = QUESTIONS[interpreter.nextEventCode()];
    if (question) {
      interpreter._index += 1;
      question(interpreter, interpreter.currentCommand()!.parameters);
    }
    return yieldAfter(interpreter, 'message');
  },
  command102: askForInput,
  command103: askForInput,
  command104: askForInput,
  command402: (interpreter, [choice]) => {
    if (interpreter._branch[interpreter._indent] !== choice) interpreter.skipBranch();
  },
  command403: (interpreter) => {
    if (Number(interpreter._branch[interpreter._indent]) >= 0) interpreter.skipBranch();
  },
  command105: (interpreter, [speed, noFast]) => {
    if (isMessageBusy()) return false;
    GameDataManager.gameMessage.setScroll(speed, noFast);
    for (const line of interpreter.takeLines(Code.SCROLL_LINE)) GameDataManager.gameMessage.add(line);
    return yieldAfter(interpreter, 'message');
  },
  command108: (interpreter) => {
    interpreter.takeLines(Code.COMMENT_LINE);
  },
};
