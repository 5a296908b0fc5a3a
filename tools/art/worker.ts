import { type Job, makeJob } from './jobs.ts';

// Makes one thing after another, in a process of its own.

process.on('message', async (job: Job) => {
  try {
    process.send?.({ made: await makeJob(job) });
  } catch (error) {
    process.send?.({ error: error instanceof Error ? error.stack : String(error) });
  }
});
process.on('disconnect', () => process.exit());
