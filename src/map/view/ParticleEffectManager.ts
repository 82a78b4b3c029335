/** Effects over the whole stage that stories start by name. */
import { particles } from '../../engine/effects/particles';
import { services } from '../../services';

export const ParticleEffectManager = {
  /** Shows an effect for `delay` milliseconds, or permanently if there is no `delay`. */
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
