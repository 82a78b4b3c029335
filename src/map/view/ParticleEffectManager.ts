/** Effects that a story calls over the whole stage by their names. */
import { particles } from '../../engine/effects/particles';
import { services } from '../../services';

export const ParticleEffectManager = {
  /** Shows an effect. It ends after `delay` milliseconds; without them it stays. */
  showPtc(name: string, delay?: string | number): void {
    particles.show(name, delay ? Number(delay) : undefined);
  },
};

declare module '../../services' {
  interface Services {
    ParticleEffectManager: typeof ParticleEffectManager;
  }
}
services.ParticleEffectManager = ParticleEffectManager;
