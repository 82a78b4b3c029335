/** Loads the scripts of battles and stories, and converts their bytes to lists of commands. */
import { ByteReader, EndOfData } from '../../engine/base/ByteReader';
import { loader } from '../../engine/loader/loader';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { MapGenerate } from '../campaign/MapGenerate';
import { SRPGApp } from '../SRPGApp';
import { codes } from './codes';
import { commands } from './commands';
import { Script } from './Script';
import { Script39_27_BGSet } from './story/Script39_27_BGSet';
import { secondSet } from './variables';

/** Called when the script can run, or with null if it could not be loaded. */
export type ScriptLoaded = (script: readonly Script[][] | null) => void;

type Bytes = ArrayBuffer | Uint8Array | readonly number[];

const { CMD_ACTION_END: END, CMD_CHILD_ACTION: START, CMD_CHILD_INFO_ACTION: LABEL } = codes;
/** Position of the table that contains the positions of the lists, and the number of bytes per entry. */
const TABLE = 10;
const OFFSET = 4;
/** Number of unused bytes before each section and after some commands. */
const FILLING = 2;

const nameOf = (story: number) => `R_${String(story).padStart(2, '0')}`;

export class ScriptParser {
  /** One list for each suite in the file. */
  readonly script_lists: Script[][] = [];
  /** The battlefield that the script requires. Numbers start at 1. */
  m_iBGIndex: number | null = null;
  /** Number of the last suite, section or command. They are numbered together through the whole file. */
  private number = -1;

  LoadSFile(index: number, callback: ScriptLoaded): void {
    const scenes = SRPGApp.trData.GkInfo.get(index)?.scenes ?? 'S_00';
    const address = SRPGApp.getGameAssetsPath(`Scenes/${scenes}.eex_new`);
    loader.load<ArrayBuffer>(address, (bytes) => this.onSFileComplete(index, callback, bytes), 'binary');
  }

  onSFileComplete(index: number, callback: ScriptLoaded, bytes: ArrayBuffer | null): void {
    if (!bytes) console.log('剧本文件不存在');
    if (!bytes || !this.read(bytes)) return callback(null);
    const battlefield = this.m_iBGIndex;
    const fought = SRPGApp.trData.GkInfo.get(index)?.map ?? battlefield;
    const begin = () => callback(fought && MapGenerate.getMapInfo(fought - 1) ? this.script_lists : null);
    const loadField = () => (fought && fought !== battlefield ? MapGenerate.loadMapInfo(fought - 1, begin) : begin());
    if (battlefield) MapGenerate.loadMapInfo(battlefield - 1, loadField);
    else loadField();
  }

  LoadRFile(index: number, callback: ScriptLoaded): void {
    if (GameDataManager.getIsLocalData()) {
      const address = SRPGApp.getGameAssetsPath(`Scenes/${nameOf(index)}.eex_new`);
      loader.load<ArrayBuffer>(address, (bytes) => this.onRFileComplete(index, callback, bytes), 'binary');
      return;
    }
    services.HttpManager.downloadMapData(index, 'zhanqi', ({ state, data }) => {
      const bytes = state === 0 ? data.mapData?.data : null;
      if (bytes) return this.onRFileComplete(index, callback, bytes);
      console.log('下载战旗地图失败...');
      callback(null);
    });
  }

  onRFileComplete(_index: number, callback: ScriptLoaded, bytes: Bytes | null): void {
    if (!bytes && SRPGApp.modConst.SPECIAL_CALC_GOOD_LEVEL) SRPGApp.history.SpecialCalcBaseLevel();
    callback(bytes && this.read(bytes) ? this.script_lists : null);
  }

  getBGIndex(): number | null {
    return this.m_iBGIndex;
  }

  /** Reads a file. Returns false for a damaged file, which results in no lists. */
  private read(bytes: Bytes): boolean {
    try {
      this.DecodeScenes(bytes);
      return true;
    } catch (error) {
      if (!(error instanceof EndOfData)) throw error;
      console.log('剧本文件已损坏', error.message);
      return false;
    }
  }

  /**
   * Reads all lists. The first list starts directly after the table of positions, so its position tells how many lists
   * there are.
   */
  DecodeScenes(bytes: Bytes): void {
    const buffer = new ByteReader(bytes);
    const set = secondSet();
    const placeOf = (suite: number) => {
      buffer.pos = TABLE + suite * OFFSET;
      return buffer.int32();
    };
    const count = Math.floor((placeOf(0) - TABLE) / OFFSET);
    const suites: Script[][] = [];
    for (let suite = 0; suite < count; suite++) {
      buffer.pos = placeOf(suite);
      suites.push(this.readSuite(buffer));
    }
    this.script_lists.push(...suites);
    const field = suites.flat().findLast((command) => command instanceof Script39_27_BGSet);
    if (field) this.m_iBGIndex = field.zhanchang_id + 1 + set;
  }

  private readSuite(buffer: ByteReader): Script[] {
    this.number += 1;
    const suite: Script[] = [];
    for (let sections = buffer.int16(); sections > 0; sections--) this.readSection(buffer, suite);
    return suite;
  }

  /** Reads a section up to the end of its block. */
  private readSection(buffer: ByteReader, suite: Script[]): void {
    this.number += 1;
    buffer.pos += FILLING;
    let depth = 1;
    /** True if two unused bytes follow the next command, unless that command starts a block. */
    let isPadded = false;
    /** True if the next end of a block isn't one, but only fills four bytes. */
    let isFilled = false;
    while (depth > 0) {
      const code = buffer.int16();
      this.number += 1;
      if (code === END && isFilled) {
        buffer.pos += FILLING;
        isFilled = false;
        continue;
      }
      if (code === END) depth -= 1;
      else if (code === START) {
        depth += 1;
        isPadded = true;
        isFilled = false;
      } else if (code === LABEL && !isPadded) isFilled = true;

      const command = this.getScriptByCmd(code) ?? new Script(code);
      buffer.pos = command.initPara(buffer, buffer.pos);
      if (isPadded && code !== START) {
        buffer.pos += FILLING;
        isPadded = false;
      }
      command.setSubScript(this.number);
      suite.push(command);
    }
  }

  getScriptByCmd(code: number): Script | null {
    const Kind = commands[code];
    return Kind ? new Kind() : null;
  }
}
