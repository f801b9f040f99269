/** The shortest of several runs, in milliseconds: the others measure what else the machine does. */
export const fastest = (runs: number, measure: () => number) => Math.min(...Array.from({ length: runs }, measure));

export function duration(work: () => unknown): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

/** What one round of some very short work takes. */
export function nanosecondsFor(work: () => unknown): number {
  const rounds = 20_000;
  const repeat = () => {
    for (let done = 0; done < rounds; done += 1) work();
  };
  return (fastest(8, () => duration(repeat)) * 1e6) / rounds;
}

export const print = (what: string, result: string) => console.log(`${what.padEnd(34)} ${result}`);
export const ms = (time: number) => `${time.toFixed(1).padStart(7)} ms`;

/** Prints how the time of some work grows when its input becomes ten times as large. */
export function printGrowth<Input>(what: string, work: (input: Input) => unknown, inputs: Record<string, Input>) {
  const times = Object.values(inputs).map((input) => fastest(5, () => duration(() => work(input))));
  const [small = 0, large = 0] = times;
  const figures = Object.keys(inputs).map((size, at) => `${ms(times[at] ?? 0)} for ${size}`);
  print(what, `${figures.join(', ')} (${(large / small).toFixed(1)} times)`);
}
