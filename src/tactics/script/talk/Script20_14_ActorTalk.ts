/**
 * A conversation. Each page starts with "&" and the speaker's name on a line of its own. Battles show one page after
 * another, stories show the text unchanged.
 */
import type { ByteReader } from '../../../engine/base/ByteReader';
import { ruleVariables } from '../../data/ruleVariables';
import { SRPGApp } from '../../SRPGApp';
import type { Scene_Rede } from '../../story/Scene_Rede';
import { REDE_STATE_WAIT_COMMAND } from '../../story/states';
import { codes } from '../codes';
import { Script } from '../Script';
import { face } from './facing';
import { faceName, speak, waitsForOthers } from './speak';

const PAGE = '&';
const FIRST_SPEAKER = /&(\S*)\n/;

const rowOf = (name: string) => SRPGApp.trData.actors.find(({ actor_name }) => actor_name === name);

export class Script20_14_ActorTalk extends Script {
  info = '';
  messageLength = 0;

  constructor() {
    super(codes.CMD_ACTOR_TALK);
  }

  override initPara(buffer: ByteReader, position: number): number {
    const end = super.initPara(buffer, position);
    this.messageLength = this.info.split(PAGE).length - 1;
    console.log(this.info, this.messageLength);
    return end;
  }

  // ---------------------------------------------------------------- battle

  override HandleScript(): number {
    if (this.frame < this.messageLength && waitsForOthers()) return 1;
    this.frame += 1;
    if (!this.info || this.frame > this.messageLength) return 0;
    this.lookAtSpeaker();
    const page = this.info.split(PAGE)[this.frame]!;
    speak(this.ScriptInfo(this.frame), this.findActorId(page.split('\n')[0]!));
    return 1;
  }

  private lookAtSpeaker(): void {
    const { actors, battleOwn, battleFriend, battleEnemy } = SRPGApp.history;
    const name = FIRST_SPEAKER.exec(this.info)?.[1];
    const speaker = name === undefined ? undefined : actors[this.findActorDataId(name) - 1];
    const isAnybodySeen = [...battleOwn, ...battleFriend, ...battleEnemy].some(({ hide }) => !hide);
    if (speaker && isAnybodySeen) SRPGApp.history.CenterActor(speaker);
  }

  /** The text of a page for the message window: the name with a colon, then the words. */
  ScriptInfo(page: number): string {
    const [name, ...lines] = this.info.split(PAGE)[page]!.split('\n');
    return [`${name}:`, ...lines].map((line) => `${line}\n`).join('');
  }
  /** Name of the speaker's face, or "" if no hero has this name. */
  findActorId(name: string): string {
    const row = rowOf(name);
    return row ? faceName(row.face_id) : '';
  }
  /** Number of the speaker's unit, starting at 1, or 0 if no hero has this name. */
  findActorDataId(name: string): number {
    return (rowOf(name)?.actor_id ?? -1) + 1;
  }

  // ---------------------------------------------------------------- story

  override HandleRScript(scene: Scene_Rede): number {
    if (this.frame === 0 && this.info) {
      this.need_frame = 1;
      const isAddressed =
        scene.rede_state === REDE_STATE_WAIT_COMMAND && !SRPGApp.history.var2[ruleVariables.staysTurned];
      if (isAddressed && scene.cur_actor) face(scene.cur_actor);
      speak(this.info);
    }
    return this.wait();
  }
}
