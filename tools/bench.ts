// Measures what the client relies on being fast; each module prints its own lines.
import '../tests/setup/headless';

const modules = ['engine', 'home', 'bag', 'heroes', 'battle', 'tables', 'messages'];

for (const name of modules) {
  const { run } = (await import(`./bench/${name}.ts`)) as { run(): Promise<void> | void };
  console.log(`${name}:`);
  await run();
}
