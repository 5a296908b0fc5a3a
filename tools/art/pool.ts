import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import type { Job, Made } from './jobs.ts';

const WORKER = fileURLToPath(new URL('worker.ts', import.meta.url));

/** Worker processes that make pictures and sounds in parallel, one per core. They start when first needed. */
export class Pool {
  private readonly waiting: { job: Job; done: (made: Made[]) => void; fail: (error: Error) => void }[] = [];
  private readonly idle: ChildProcess[] = [];
  private workers = 0;
  private readonly size = availableParallelism();

  make(job: Job): Promise<Made[]> {
    return new Promise((done, fail) => {
      this.waiting.push({ job, done, fail });
      this.next();
    });
  }

  close(): void {
    for (const worker of this.idle) worker.disconnect();
  }

  private next(): void {
    if (this.waiting.length === 0) return;
    const worker = this.idle.pop() ?? (this.workers < this.size ? this.start() : undefined);
    if (!worker) return;
    const { job, done, fail } = this.waiting.shift()!;
    const gone = (code: number | null) => {
      this.workers--;
      fail(new Error(`${job.file}: the worker ended with ${code}`));
      this.next();
    };
    worker.once('exit', gone);
    worker.once('message', ({ made, error }: { made?: Made[]; error?: string }) => {
      worker.off('exit', gone);
      this.idle.push(worker);
      if (made) done(made);
      else fail(new Error(error));
      this.next();
    });
    worker.send(job);
  }

  private start(): ChildProcess {
    this.workers++;
    return fork(WORKER, { execArgv: ['--import', 'tsx'], serialization: 'advanced' });
  }
}
