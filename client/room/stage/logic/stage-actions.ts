import { RoomEvent } from 'livekit-client';
import { followRoom } from '../../media-room';
import { goOnAir, toggleCamera, toggleMicrophone } from '../../session/own-devices';
import type { StageContext } from './stage-state';

export interface StageActions {
  /** Asks for the stage of a webinar, or takes the wish back. */
  handleToggleHand(): Promise<void>;
  handleAcceptStage(): Promise<void>;
  handleDeclineStage(): void;
  handleLeaveStage(): void;
  toggleMicrophone(): void;
  toggleCamera(): void;
  /** Returns the release, after which late answers change nothing any more. */
  start(): () => void;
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

  function leaveStage() {
    app.setStageStatus('idle');
    requestStage(false).catch(() => {});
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
      try {
        settle((await requestStage(raised)) ?? shown);
      } catch {
        settle(before);
      }
    },
    async handleAcceptStage() {
      // It may still be up from an earlier turn.
      state.change({ handUp: false });
      app.setStageStatus('on_stage');
      await goOnAir(room, () => status() === 'on_stage' && state.get().stageCamera);
    },
    handleDeclineStage: leaveStage,
    handleLeaveStage: leaveStage,
    toggleMicrophone: () => toggleMicrophone(room),
    toggleCamera: () => toggleCamera(room),
    start() {
      const release = followRoom(room, {
        [RoomEvent.Connected]: () => {
          // A viewer who tries again after an error may only watch, as at first, until the service invites him anew.
          const isInvited = status() === 'invited' || status() === 'on_stage';
          const isWebinar = read().session.kind === 'webinar';
          if (isWebinar && isInvited && localParticipant.permissions?.canPublish === false) leaveStage();
        },
      });
      return () => {
        release();
        presses += 1;
      };
    },
  };
}
