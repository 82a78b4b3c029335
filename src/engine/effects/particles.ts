/** Shows particle effects by name, in front of everything on the stage. */
import { stage } from '../display/stage';
import { loader } from '../loader/loader';
import { timer } from '../time/frames';
import { ParticleEffect, type ParticleFile } from './ParticleEffect';

export const particles = {
  /** Shows an effect for `ms`; without `ms` it stays. */
  show(name: string, ms?: number): void {
    const read = (file: Partial<ParticleFile> | null) => {
      if (!file) return;
      const effect = stage.addChild(new ParticleEffect(file));
      if (ms !== undefined) timer.after(ms, () => effect.destroy());
    };
    loader.load(`GlobalRes/particles/${name}/${name}.lh`, read, 'json');
  },
};
