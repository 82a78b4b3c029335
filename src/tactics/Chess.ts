/**
 * Starts the tactics mode, with a separate campaign for each player of a server, and plays music and sounds by number.
 */
import { twoDigits } from '../engine/base/num';
import { sound } from '../engine/sound';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { lasting, onLoginEnd } from '../state/login';
import { ObjectManager } from '../state/ObjectManager';
import { SRPGHistory } from './campaign/SRPGHistory';
import { ChessData } from './data/ChessData';
import { GameRes } from './GameRes';
import { SRPGApp } from './SRPGApp';
import { FunctionConst } from './settings/FunctionConst';
import { ModConst } from './settings/ModConst';
import { Win32Const } from './settings/Win32Const';

/** Music numbers from this one on stand for silence. */
const SILENCE = 255;
/**
 * Sounds with this number or a higher one (magic, weather, states) have file names of their own. From `NO_SOUND` on
 * there is no sound.
 */
const MAGIC = 100;
const NO_SOUND = 200;

/** Identifies the current player, because an account may have several players on one server. */
const currentPlayer = () => `${GameDataManager.getServerID()}/${GameDataManager.$playerInfo?.uid}`;

export class Chess {
  /** Kept for the whole run, so that a player who signs in again continues his campaign. */
  static readonly getInstance = lasting(() => new Chess());

  /** 1 while a saved scene is being loaded. The code that continues the scene resets it. */
  is_load = 0;
  private fire_seted = false;
  /** The player who owns the campaign. */
  private readonly player = currentPlayer();

  constructor() {
    SRPGApp.trData = new ChessData();
    SRPGApp.modConst = new ModConst();
    SRPGApp.modConst.loadConfig();
    SRPGApp.history = new SRPGHistory();
  }

  /** Starts the tactics mode each time the player enters a tactics server. Its files are loaded only once. */
  static start(): void {
    FunctionConst.initInstance(() => {
      if (GameDataManager.getIsSRPG()) Win32Const.initInstance(Chess.newCampaign);
    });
  }
  /**
   * Creates a new campaign if another player has signed in, so that he doesn't continue the campaign of the previous
   * one.
   */
  private static newCampaign(): void {
    if (GameDataManager.getIsSRPG() && Chess.getInstance.now()?.player !== currentPlayer()) Chess.startOver();
  }
  /** Creates a new campaign. On a server in the map mode each tactics battle has its own. */
  static startOver(): void {
    Chess.getInstance.forget();
    Chess.getInstance().didFinishLaunching();
    SRPGApp.history.InitHistory();
    // Lists of heroes may have changed the units, so the values of the party's heroes are copied again.
    for (const hero of ObjectManager.$gameParty.allMember()) SRPGApp.history.loadRmHeroData(hero.actorId());
  }

  didFinishLaunching(): void {
    SRPGApp.trData.ChessInitData();
  }

  playMusic(id: number): void {
    if (id >= SILENCE) return;
    const track = twoDigits(id);
    sound.playMusic(SRPGApp.getGameAssetsPath(`audio/bgm/${track}-AudioTrack ${track}.mp3`));
  }
  stopMusic(): void {
    sound.stopMusic();
  }
  /** Plays a sound by its number. The sound of fire is not played twice in a row. */
  playSound(id: number, _repeat = 1): void {
    const isFire = id === GameRes.SOUND_SET_FIRE;
    const isHeard = !(isFire && this.fire_seted) && id < NO_SOUND;
    this.fire_seted = isFire;
    if (!isHeard) return;
    const file = id < MAGIC ? `Se${twoDigits(id)}` : `Se_m_${twoDigits(id - MAGIC)}`;
    sound.playSound(SRPGApp.getGameAssetsPath(`audio/Sounds/${file}.mp3`));
  }
}

/**
 * If the player logs out before a battle has begun, its units must not appear in the next one. Those of a running battle
 * stay until its scene ends, which lets them recover.
 */
onLoginEnd(() => {
  if (!services.BattleControler?.sBattleCtrl) SRPGApp.history?.ClearBattleUnits();
});

declare module '../services' {
  interface Services {
    Chess: typeof Chess;
  }
}
services.Chess = Chess;
