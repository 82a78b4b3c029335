/** Words in the message window. The script goes on when the player has read them. */
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { LEADER } from '../../../state/ids';
import { valuesPerLogin } from '../../../state/login';
import { Script } from '../Script';

const [WINDOW, BOTTOM] = [0, 2];

/** Faces go by the numbers of their files, one above those of the tables. */
export const faceName = (face_id: number): string => String(face_id + 1);

/** What was said last, for whoever is asked about it. */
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

/** Whoever has fallen may still be speaking: words that came now would go with his, before anybody has read them. */
export function waitsForOthers(): boolean {
  const isTalking = Script.isTalking();
  if (isTalking) Script.setWaitMode('message');
  return isTalking;
}

export const isInBattle = (): boolean => !!services.BattleControler?.sBattleCtrl?.scr;

/** Who speaks, as the message names him: the leader by the player's own name. */
export const signed = (name: string, actorId?: number): string => (actorId === LEADER - 1 ? `\\N[${LEADER}]` : name);
