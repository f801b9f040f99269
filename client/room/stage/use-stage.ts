import { useEffect, useRef, useState } from 'react';
import type { MediaRoom } from '../media-room';
import { createStage, type Stage } from './logic/stage';
import { stageApp } from './logic/stage-app';
import type { StageInputs } from './logic/stage-state';

/** The logic behind one stage, for as long as it is mounted. */
export function useStage(room: MediaRoom, inputs: StageInputs): Stage {
  const newest = useRef(inputs);
  const [stage] = useState(() => createStage(room, stageApp, () => newest.current));
  useEffect(() => {
    newest.current = inputs;
    stage.update();
  });
  useEffect(() => stage.start(), [stage]);
  return stage;
}
