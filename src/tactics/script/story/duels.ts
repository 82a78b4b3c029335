/** Commands for duels. Duels have no scene of their own, so these commands only wait one step. */
import type { ByteReader } from '../../../engine/base/ByteReader';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import type { CommandClasses } from '../Script';
import { Script } from '../Script';

class Duel extends Script {
  override HandleScript(): number {
    this.need_frame = 1;
    return this.wait();
  }
}

/** Length of a field that only older files contain, in bytes. */
const FURTHER_FIELD = 4;

export class Script95_5f_PKEnd extends Duel {
  constructor() {
    super(codes.CMD_PK_END);
  }
}
export class Script96_60_PKActorAppear extends Duel {
  constructor() {
    super(codes.CMD_PK_ACTOR_APPEAR);
  }
}
export class Script97_61_PKShowKO extends Duel {
  constructor() {
    super(codes.CMD_PK_SHOW_K_O);
  }
}
export class Script98_62_PKActorDie extends Duel {
  constructor() {
    super(codes.CMD_PK_ACTOR_DIE);
  }
}
export class Script99_63_PKActorTalk extends Duel {
  constructor() {
    super(codes.CMD_PK_ACTOR_TALK);
  }
}
export class Script100_64_PKActorAction extends Duel {
  constructor() {
    super(codes.CMD_PK_ACTION);
  }
}
export class Script101_65_PKActorAttack1 extends Duel {
  constructor() {
    super(codes.CMD_PK_ATTACK1);
  }
}
export class Script102_66_PKActorAttack2 extends Duel {
  constructor() {
    super(codes.CMD_PK_ATTACK2);
  }
}
export class Script104_68_PKStart extends Duel {
  constructor() {
    super(codes.CMD_PK_START);
  }
  override initPara(buffer: ByteReader, position: number): number {
    const end = super.initPara(buffer, position);
    return SRPGApp.modConst.USE_PREVIOUS_SCRIPT_READING ? end + FURTHER_FIELD : end;
  }
}

export const duels: CommandClasses = {
  [codes.CMD_PK_END]: Script95_5f_PKEnd,
  [codes.CMD_PK_ACTOR_APPEAR]: Script96_60_PKActorAppear,
  [codes.CMD_PK_SHOW_K_O]: Script97_61_PKShowKO,
  [codes.CMD_PK_ACTOR_DIE]: Script98_62_PKActorDie,
  [codes.CMD_PK_ACTOR_TALK]: Script99_63_PKActorTalk,
  [codes.CMD_PK_ACTION]: Script100_64_PKActorAction,
  [codes.CMD_PK_ATTACK1]: Script101_65_PKActorAttack1,
  [codes.CMD_PK_ATTACK2]: Script102_66_PKActorAttack2,
  [codes.CMD_PK_START]: Script104_68_PKStart,
};
