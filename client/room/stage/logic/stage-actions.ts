import { CALL_REACTION_TOPIC, encodeCallReactionHand } from '@tallora/contracts/base-calls/calls/reactions';
import { isConnected, publishPacket, switchOffMedia } from '../../media-room';
import { ownDisplayName } from './participant-names';
import type { StageContext } from './stage-state';

export interface StageActions {
  /** Asks for the stage of a webinar, or takes the wish back. */
  handleToggleHand(): Promise<void>;
  handleAcceptStage(): Promise<void>;
  handleDeclineStage(): void;
  handleLeaveStage(): void;
  toggleMicrophone(): void;
  toggleCamera(): void;
  /** Late answers change nothing any more. */
  stop(): void;
}

/** How the user comes on stage and off it again. */
export function createStageActions({ room, app, state, read }: StageContext): StageActions {
  const { localParticipant } = room;
  let presses = 0;

  const status = () => app.getMeetStore().stageStatus;

  /** Gives the place on the stage that follows; null where there is no service to ask. */
  async function requestStage(raised: boolean): Promise<string | null> {
    const { isDemo, webinarId, passToken } = read().session;
    if (isDemo || !webinarId) return null;
    const { spokenLang } = app.getMeetStore();
    const answer = await app.submitStageHandRequest({ webinarId, passToken, raised, spokenLang });
    return answer.status === 'cancelled' ? 'idle' : answer.status;
  }

  const withdrawRequest = () => void requestStage(false).catch(() => {});

  // Switching off works in every state of the connection. The user must never be on the air against his wish.
  function switchDevice(turnOn: boolean, turn: (on: boolean) => Promise<unknown>) {
    if (!turnOn || isConnected(room)) turn(turnOn).catch(() => {});
  }

  return {
    async handleToggleHand() {
      const before = status();
      const raised = before === 'idle';
      const shown = raised ? 'raised' : 'idle';
      presses += 1;
      const press = presses;
      // The answer may take seconds. An invitation that came meanwhile, or another press, counts for more.
      const settle = (next: string) => {
        if (press === presses && status() === shown) app.setStageStatus(next);
      };
      app.setStageStatus(shown);
      const ownName = ownDisplayName(app.getMeetStore().displayName, localParticipant.name);
      publishPacket(room, encodeCallReactionHand(raised, ownName), CALL_REACTION_TOPIC);
      try {
        settle((await requestStage(raised)) ?? shown);
      } catch {
        settle(before);
      }
    },
    async handleAcceptStage() {
      app.setStageStatus('on_stage');
      if (!isConnected(room)) return;
      try {
        await localParticipant.setMicrophoneEnabled(true);
        if (status() === 'on_stage') await localParticipant.setCameraEnabled(state.get().stageCamera);
      } catch {
        // The control bar shows what is on.
      }
    },
    handleDeclineStage() {
      app.setStageStatus('idle');
      withdrawRequest();
    },
    handleLeaveStage() {
      app.setStageStatus('idle');
      switchOffMedia(room);
      withdrawRequest();
    },
    toggleMicrophone: () =>
      switchDevice(!localParticipant.isMicrophoneEnabled, (on) => localParticipant.setMicrophoneEnabled(on)),
    toggleCamera: () => switchDevice(!localParticipant.isCameraEnabled, (on) => localParticipant.setCameraEnabled(on)),
    stop() {
      presses += 1;
    },
  };
}
