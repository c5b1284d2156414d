import { startServer } from './server';

const port = Number(process.env['PORT'] ?? 8100);

try {
  const { address } = await startServer(port);
  console.log(`KeluApp runs at ${address}`);
} catch (error) {
  const taken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
  console.error(
    taken
      ? `Port ${port} is taken. Choose another one: PORT=8200 npm start`
      : `The server can't start: ${error}`,
  );
  process.exit(1);
}
