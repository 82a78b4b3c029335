/** Sounds of the system table. The numbers are their indexes there. */
import { GameDataManager } from '../../state/GameDataManager';
import { AudioManager } from './AudioManager';

const play = (index: number) => () => SoundManager.playSystemSound(index);

export class SoundManager {
  static playSystemSound(index: number): void {
    const sound = GameDataManager.$dataSystem?.sounds[index];
    if (sound) AudioManager.playStaticSe(sound);
  }

  static preloadImportantSounds(): void {
    for (const sound of GameDataManager.$dataSystem?.sounds.slice(0, 4) ?? []) AudioManager.loadStaticSe(sound);
  }

  static playCursor = play(0);
  static playOk = play(1);
  static playCancel = play(2);
  static playBuzzer = play(3);
  static playEquip = play(4);
  static playSave = play(5);
  static playLoad = play(6);
  static playBattleStart = play(7);
  static playEscape = play(8);
  static playEnemyAttack = play(9);
  static playEnemyDamage = play(10);
  static playEnemyCollapse = play(11);
  static playBossCollapse1 = play(12);
  static playBossCollapse2 = play(13);
  static playActorDamage = play(14);
  static playActorCollapse = play(15);
  static playRecovery = play(16);
  static playMiss = play(17);
  static playEvasion = play(18);
  static playMagicEvasion = play(19);
  static playReflection = play(20);
  static playShop = play(21);
  static playUseItem = play(22);
  static playUseSkill = play(23);
}
