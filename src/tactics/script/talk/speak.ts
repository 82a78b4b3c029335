/** Shows words in the message window. The script goes on when the player has read them. */
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { valuesPerLogin } from '../../../state/login';
import { Script } from '../Script';

const WINDOW = 0;
const BOTTOM = 2;

/** Name of a face for the message window. The numbers of the files are one higher than those in the tables. */
export const faceName = (face_id: number): string => String(face_id + 1);

/** The last words that were shown. A question repeats them. */
export const said = valuesPerLogin(() => ({ words: '' }));

export function speak(text: string, face = ''): void {
  said.words = text;
  const message = GameDataManager.getGameMessage();
  if (face) {
    message.setFaceImage(face, 0);
    message.setBackground(WINDOW);
    message.setPositionType(BOTTOM);
  }
  message.add(text);
  Script.setWaitMode('message');
}

/**
 * True while other words are on screen, such as those of a fallen unit. New words would replace them before the player
 * has read them.
 */
export function waitsForOthers(): boolean {
  const isTalking = Script.isTalking();
  if (isTalking) Script.setWaitMode('message');
  return isTalking;
}

export const isInBattle = (): boolean => !!services.BattleControler?.sBattleCtrl?.scr;
