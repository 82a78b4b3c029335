/** Starts the tactics mode, one campaign for each player of a server, and plays its music and sounds by number. */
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

/** Music from here on is none. */
const SILENCE = 255;
/** Magic, weather and states have files of their own; beyond them there is nothing. */
const MAGIC = 100;
const NO_SOUND = 200;

const twoDigits = (number: number) => String(number).padStart(2, '0');
/** An account may have several players on one server. */
const currentPlayer = () => `${GameDataManager.getServerID()}/${GameDataManager.$playerInfo?.uid}`;

export class Chess {
  /** Whoever signs in again goes on with his campaign. */
  static readonly getInstance = lasting(() => new Chess());

  /** Set to go on with a saved scene; whoever does so clears it. */
  is_load = 0;
  private fire_seted = false;
  /** Whose campaign it is. */
  private readonly player = currentPlayer();

  constructor() {
    SRPGApp.trData = new ChessData();
    SRPGApp.modConst = new ModConst();
    SRPGApp.modConst.loadConfig();
    SRPGApp.history = new SRPGHistory();
  }

  /** At every entry into a tactics server. Its files are needed once in a run. */
  static start(): void {
    FunctionConst.initInstance(() => {
      if (GameDataManager.getIsSRPG()) Win32Const.initInstance(Chess.newCampaign);
    });
  }
  /** The next player must not go on with the campaign of the one before. */
  private static newCampaign(): void {
    if (GameDataManager.getIsSRPG() && Chess.getInstance.now()?.player !== currentPlayer()) Chess.startOver();
  }
  /** A map realm has no campaign that goes on: each of its great battles begins one. */
  static startOver(): void {
    Chess.getInstance.forget();
    Chess.getInstance().didFinishLaunching();
    SRPGApp.history.InitHistory();
    // Lists have shown other heroes as well, as the tables have them.
    for (const hero of ObjectManager.getGame_Party().allMember()) SRPGApp.history.loadRmHeroData(hero.actorId());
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
  /** Fire is not heard twice in a row. */
  playSound(id: number, _repeat = 1): void {
    const isFire = id === GameRes.SOUND_SET_FIRE;
    const isHeard = !(isFire && this.fire_seted) && id < NO_SOUND;
    this.fire_seted = isFire;
    if (!isHeard) return;
    const file = id < MAGIC ? `Se${twoDigits(id)}` : `Se_m_${twoDigits(id - MAGIC)}`;
    sound.playSound(SRPGApp.getGameAssetsPath(`audio/Sounds/${file}.mp3`));
  }
}

/** A battle that the last log-in cut off before its first round must not wait for this one. */
onLoginEnd(() => SRPGApp.history?.ClearBattleUnits());

declare module '../services' {
  interface Services {
    Chess: typeof Chess;
  }
}
services.Chess = Chess;
