/** One figure of `npm run bench`. A new one is one more entry in the table of `page.ts` or `node.ts`. */
export interface Measure {
  /** What is measured, as the printed line says it. */
  name: string;
  unit: 'ms' | 'times' | 'MB' | 'textures' | 'nodes' | 'pages';
  /** The figure may reach this, not more. */
  limit: number;
  run(): number | Promise<number>;
}

export interface Figure {
  name: string;
  unit: string;
  limit: number;
  value: number;
}

/** Runs the measures that hold `wanted` in their names, one after the other. */
export async function measured(measures: readonly Measure[], wanted = ''): Promise<Figure[]> {
  const figures: Figure[] = [];
  for (const { name, unit, limit, run } of measures) {
    if (name.includes(wanted)) figures.push({ name, unit, limit, value: await run() });
  }
  return figures;
}

export function median(values: readonly number[]): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;
}

/** What something costs where nothing disturbs it: other work on the machine only ever makes it slower. */
export function undisturbed(costs: readonly number[]): number {
  return costs.toSorted((a, b) => a - b)[Math.floor(costs.length / 5)]!;
}

/** Milliseconds that one call takes, undisturbed, after a few calls that warm up. */
export function timed(work: () => void, times = 100): number {
  const one = () => {
    const start = performance.now();
    work();
    return performance.now() - start;
  };
  for (let call = 0; call < Math.min(times, 20); call++) work();
  return undisturbed(Array.from({ length: times }, one));
}
