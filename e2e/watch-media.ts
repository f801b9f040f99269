/** What a page plays of one track. */
export interface Played {
  /** From 0 to 1. */
  volume: number;
  /** The energy of all sound that came in so far. */
  sound: number;
  /** Pictures drawn on the screen so far. */
  pictures: number;
}

/** Runs in a page before the app does, and remembers what sends and plays there: audio elements stand outside the page. */
export function watchMedia() {
  const connections: RTCPeerConnection[] = [];
  const players: HTMLMediaElement[] = [];
  const receivers = new Map<string, RTCRtpReceiver>();

  window.RTCPeerConnection = class extends RTCPeerConnection {
    constructor(configuration?: RTCConfiguration) {
      super(configuration);
      connections.push(this);
      this.addEventListener('track', ({ streams, receiver }) => {
        // The media server names a stream by its participant and its track.
        const id = streams[0]?.id.split('|')[1];
        if (id) receivers.set(id, receiver);
      });
    }
  };

  const createElement = document.createElement.bind(document);
  document.createElement = (name: string, options?: ElementCreationOptions) => {
    const element = createElement(name, options);
    if (element instanceof HTMLMediaElement) players.push(element);
    return element;
  };

  window.media = {
    async played(trackId) {
      const receiver = receivers.get(trackId ?? '');
      const plays = ({ srcObject, paused }: HTMLMediaElement) =>
        !paused && srcObject instanceof MediaStream && srcObject.getTracks().some((track) => track === receiver?.track);
      const player = players.find(plays);
      if (!receiver || !player) return { volume: 0, sound: 0, pictures: 0 };
      const stats = [...(await receiver.getStats()).values()].find(({ type }) => type === 'inbound-rtp');
      const isSeen = player instanceof HTMLVideoElement && player.checkVisibility();
      return {
        volume: player.muted ? 0 : player.volume,
        sound: Number(stats?.totalAudioEnergy ?? 0),
        pictures: isSeen ? player.getVideoPlaybackQuality().totalVideoFrames : 0,
      };
    },
    async countPictures() {
      const reports = await Promise.all(connections.map((connection) => connection.getStats()));
      const stats = reports.flatMap((report) => [...report.values()]);
      const count = (field: string) => stats.reduce((sum, one) => sum + (one[field] ?? 0), 0);
      return { sent: count('framesSent'), fetched: count('framesReceived') };
    },
    async hearsSomebody() {
      const reports = await Promise.all([...receivers.values()].map((receiver) => receiver.getStats()));
      return reports.some((report) => [...report.values()].some(({ totalAudioEnergy }) => totalAudioEnergy > 0));
    },
    holdBack() {
      for (const player of players) player.pause();
    },
    sendsSound: () =>
      connections
        .flatMap((connection) => connection.getSenders())
        .some(({ track }) => track?.kind === 'audio' && track.enabled && track.readyState === 'live'),
  };
}

declare global {
  interface Window {
    media: {
      /** All zero while the page doesn't play the track. */
      played(trackId?: string): Promise<Played>;
      /** How many pictures went out and came in so far, shown or not. */
      countPictures(): Promise<{ sent: number; fetched: number }>;
      /** Whether any sound has come in. */
      hearsSomebody(): Promise<boolean>;
      /** Stops all players, as browsers do that wait for a press. */
      holdBack(): void;
      /** Whether a microphone is on the air. */
      sendsSound(): boolean;
    };
  }
}
