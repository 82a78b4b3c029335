/** Base class of the commands that send the computer's units into battle. */
import type { ByteReader } from '../../../engine/base/ByteReader';
import { SRPGApp } from '../../SRPGApp';
import { Script } from '../Script';
import type { ScriptDispatchOneFriend } from './dispatch';

export class DispatchScript<Posting extends ScriptDispatchOneFriend> extends Script {
  units: Posting[] = [];

  /** Loads the pictures of the units before the battle shows them. */
  override initPara(buffer: ByteReader, position: number): number {
    const end = super.initPara(buffer, position);
    for (const { actor_id, oppo_actor_id } of this.units) {
      SRPGApp.history.LoadBattleActorImage(actor_id);
      SRPGApp.history.LoadBattleActorImage(oppo_actor_id);
    }
    return end;
  }
}
