import { spawn } from 'node:child_process';

export interface StepResult {
  name: string;
  ok: boolean;
  seconds: number;
  output: string;
}

const results: StepResult[] = [];

/** Runs one command of the test run, keeps its output and says how it ended. */
export function step(
  name: string,
  command: string,
  env: Record<string, string> = {},
): Promise<boolean> {
  const started = Date.now();
  return new Promise(resolve => {
    const child = spawn(command, {
      shell: true,
      stdio: ['ignore', 'pipe', 'pipe'],
      env: { ...process.env, FORCE_COLOR: '0', ...env },
    });
    let output = '';
    child.stdout.on('data', chunk => {
      output += chunk;
    });
    child.stderr.on('data', chunk => {
      output += chunk;
    });
    child.on('close', code => {
      const result = { name, ok: code === 0, seconds: (Date.now() - started) / 1000, output };
      results.push(result);
      console.log(`${result.ok ? '✓' : '✗'} ${name} (${result.seconds.toFixed(0)} s)`);
      resolve(result.ok);
    });
  });
}

/** A step that could not run, because one that it needs has failed. */
export function skip(name: string) {
  results.push({ name, ok: false, seconds: 0, output: 'Not run: an earlier step failed.' });
  console.log(`✗ ${name} (not run)`);
}

const LAST_LINES = 120;

export function summarise(): boolean {
  const failed = results.filter(result => !result.ok);
  for (const { name, output } of failed) {
    console.log(`\n──── ${name}\n${output.trimEnd().split('\n').slice(-LAST_LINES).join('\n')}`);
  }
  console.log(`\n${results.length - failed.length} passed, ${failed.length} failed`);
  return failed.length === 0;
}
