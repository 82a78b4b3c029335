/** A measurement for `npm run bench`. To add one, put it into the table of `page.ts` or `node.ts`. */
export interface Measure {
  /** The beginning of the printed line. */
  name: string;
  unit: 'ms' | 'times' | 'MB' | 'textures' | 'nodes' | 'pages';
  /** A higher value is reported as over its limit. */
  limit: number;
  run(): number | Promise<number>;
}

export interface Figure {
  name: string;
  unit: string;
  limit: number;
  value: number;
}

/** Runs all measurements whose names contain `wanted`. */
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

/** A low value among several. Other programs on the machine can only make a measurement slower, never faster. */
export function undisturbed(costs: readonly number[]): number {
  return costs.toSorted((a, b) => a - b)[Math.floor(costs.length / 5)]!;
}

/** Milliseconds for one call. The first calls are not measured, since the browser still compiles the code. */
export function timed(work: () => void, times = 100): number {
  const costOfCall = () => {
    const start = performance.now();
    work();
    return performance.now() - start;
  };
  for (let call = 0; call < Math.min(times, 20); call++) work();
  return undisturbed(Array.from({ length: times }, costOfCall));
}
