/** Shows text in the message window. The script continues when the player has read it. */
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { valuesPerLogin } from '../../../state/login';
import { Script } from '../Script';

const WINDOW = 0;
const BOTTOM = 2;

/** Name of a face for the message window. The numbers of the files are higher by one than those in the tables. */
export const faceName = (face_id: number): string => String(face_id + 1);

/** The text that was shown last. A question repeats it. */
export const said = valuesPerLogin(() => ({ words: '' }));

export function speak(text: string, face = ''): void {
  said.words = text;
  const message = GameDataManager.gameMessage;
  if (face) {
    message.setFaceImage(face, 0);
    message.setBackground(WINDOW);
    message.setPositionType(BOTTOM);
  }
  message.add(text);
  Script.setWaitMode('message');
}

/**
 * True while another message is visible, for example that of a defeated unit. A new message would replace it before the
 * player has read it.
 */
export function waitsForOthers(): boolean {
  const isTalking = Script.isTalking();
  if (isTalking) Script.setWaitMode('message');
  return isTalking;
}

export const isInBattle = (): boolean => !!services.BattleControler?.sBattleCtrl?.scr;
