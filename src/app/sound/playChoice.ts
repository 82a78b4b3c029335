/** Plays the sound of a tap on a button or a row, and that of one which closes something. */
import { sound } from '../../engine/sound';
import { GameDataManager } from '../../state/GameDataManager';

export const playChoice = () => sound.playSound(GameDataManager.$SND_FILE_CHOICE);
export const playClose = () => sound.playSound(GameDataManager.$SND_FILE_CANCEL);
