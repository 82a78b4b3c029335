/** Words in the message window. The script goes on when the player has read them. */
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { Script } from '../Script';

const [WINDOW, BOTTOM] = [0, 2];

/** Faces go by the numbers of their files, one above those of the tables. */
export const faceName = (face_id: number): string => String(face_id + 1);

export function speak(text: string, face = ''): void {
  const message = GameDataManager.getGameMessage();
  if (face) {
    message.setFaceImage(face, 0);
    message.setBackground(WINDOW);
    message.setPositionType(BOTTOM);
  }
  message.add(text);
  Script.setWaitMode('message');
}

export const isInBattle = (): boolean => !!services.BattleControler?.sBattleCtrl?.scr;
