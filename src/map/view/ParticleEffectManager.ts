/** Effects that a story calls over the whole stage by their names. */
import { Common } from '../../app/util/Common';
import { host } from '../../engine/host';
import { Skeleton } from '../../engine/skeleton/Skeleton';
import { loadSkeleton } from '../../engine/skeleton/SkeletonTemplate';
import { stage } from '../../engine/stage';
import { stageSize } from '../../engine/stageSize';
import { services } from '../../services';

export const ParticleEffectManager = {
  /** Without a time the effect stays. */
  showPtc(name: string, delay?: string | number): void {
    loadSkeleton(`GlobalRes/particles/${name}/${name}.sk`, (template) => {
      if (!template) return Common.log(`show partical err: ${name}`);
      const effect = stage.addChild(new Skeleton(template)).place(stageSize.width / 2, stageSize.height / 2);
      effect.play(0);
      if (delay) host.after(Number(delay), () => effect.destroy());
    });
  },
};

declare module '../../services' {
  interface Services {
    ParticleEffectManager: typeof ParticleEffectManager;
  }
}
services.ParticleEffectManager = ParticleEffectManager;
