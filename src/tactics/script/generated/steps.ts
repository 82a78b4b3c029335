/** Small steps between the deeds of a list: a pause, a sound, words in the message window, a walk. */
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { Const } from '../../Const';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Script } from '../Script';

const BOTTOM = 2;

export class Pause extends Script {
  constructor(private readonly steps: number) {
    super(0x09);
  }
  override HandleScript(): number {
    this.need_frame = this.steps;
    return this.wait();
  }
}

export class Sound extends Script {
  constructor(private readonly id: number) {
    super(0x23);
  }
  override HandleScript(): number {
    services.Chess.getInstance().playSound(this.id);
    return 0;
  }
}

/** Somebody says it, or the battle tells it; nothing goes on before it has been read. */
export class Words extends Script {
  constructor(
    private readonly text: string,
    private readonly speaker: HistoryActor | null = null,
  ) {
    super(speaker ? 0x15 : 0x16);
  }
  override HandleScript(): number {
    this.need_frame = 1;
    if (this.frame === 0) this.show();
    return this.wait();
  }
  private show(): void {
    const message = GameDataManager.getGameMessage();
    const face = this.speaker && SRPGApp.trData.actors[this.speaker.actor_id]!.face_id + 1;
    message.setFaceImage(face ? String(face) : '', 0);
    message.setBackground(0);
    message.setPositionType(BOTTOM);
    message.add(this.text);
    Script.setWaitMode('message');
  }
}

/** Along the way that has been laid for it. */
export class Walk extends Script {
  constructor(private readonly unit: HistoryActor) {
    super(0x32);
  }
  override HandleScript(): number {
    this.need_frame = 1;
    if (this.frame === 0 && this.unit.setState(Const.ACTOR_STATE_MOVE)) Script.setWaitMode('route');
    return this.wait();
  }
}
