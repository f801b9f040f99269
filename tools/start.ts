/*
 * Builds the web app, starts the local services with it and prints how to reach them. The process
 * then runs until a signal closes the services. A failed build or start lands in the catch below,
 * where only a taken port gets a message of its own.
 */
import { samples } from '../local/meeting-service/index.ts';
import { buildWebApp } from './build-web-app.ts';
import { startLocalServices } from './start-local-services.ts';

const port = Number(process.env.TALLORA_PORT ?? 4300);

try {
  const webApp = buildWebApp();
  const services = await startLocalServices({
    webApp,
    meetingPort: port,
    onSignInCode: ({ email, code }) => console.log(`Sign-in code for ${email}: ${code}`),
  });
  const { url } = services.meetingService;

  console.log(`
Tallora runs on this machine.

  App           ${url}
  Meeting code  ${samples.openMeeting}, which a second window joins too
  Program       ${url}/p/${samples.programme}?t=${samples.programmePass}
  Host sign-in  ${samples.hostEmail}; the code appears here
  In Firefox    turn on media.peerconnection.ice.loopback in about:config, and let it remember the microphone
  On a phone    see "On a phone" in the README

Ctrl-C stops it.
`);

  const stop = async () => {
    await services.close();
    process.exit(0);
  };
  // After the first Ctrl-C this listener is gone, so a second one ends the process at once if
  // closing hangs.
  process.once('SIGINT', stop);
  process.once('SIGTERM', stop);
} catch (error) {
  const isTaken = error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';
  if (!isTaken) throw error;
  // With port 4300 taken, this suggests 4400.
  console.error(`Port ${port} is taken. Stop what uses it, or choose another: TALLORA_PORT=${port + 100} npm start`);
  process.exit(1);
}
