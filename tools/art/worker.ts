import { type Job, makeJob } from './jobs.ts';

// A worker process of pool.ts: it does one job after another.

process.on('message', async (job: Job) => {
  try {
    process.send?.({ made: await makeJob(job) });
  } catch (error) {
    process.send?.({ error: error instanceof Error ? error.stack : String(error) });
  }
});
process.on('disconnect', () => process.exit());
