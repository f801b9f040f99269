import { DataPacket, type ParticipantInfo, type TrackInfo, TrackType } from '@livekit/protocol';
import {
  PictureLossIndication,
  type RTCDataChannel,
  RTCPeerConnection,
  RTP_EXTENSION_URI,
  type RtpPacket,
  rtpHeaderExtensionsParser,
  useAudioLevelIndication,
  useSdesMid,
  useSdesRTPStreamId,
} from 'werift';
import type { DataChannelName } from './member.ts';
import { Outlet } from './outlet.ts';
import { type MediaKind, PublishedTrack } from './published-track.ts';
import { LargestLayer } from './simulcast.ts';

export interface MediaConnectionEvents {
  published(track: PublishedTrack): void;
  unpublished(trackId: string): void;
  /** How loud a packet of an audio track is, in decibels below the loudest possible. */
  heard(level: number): void;
  data(packet: DataPacket, channel: DataChannelName): void;
  /** The client has to make an offer, with so many more sections to receive on. */
  offerNeeded(more: { numAudios: number; numVideos: number }): void;
  closed(): void;
}

/** A track that comes in: its packets carry a section's name at first, and later only their source's number. */
interface Inlet {
  receive(packet: RtpPacket, layer: string): void;
}

const sectionsOf = (sdp: string) => sdp.split(/^(?=m=)/m);
const midOf = (section: string) => /^a=mid:(\S+)/m.exec(section)?.[1];

/** The name under which the client announced the track that a section brings. */
function announcedName(section: string, announced: Map<string, TrackInfo>) {
  const name = /^a=msid:\S+ (\S+)/m.exec(section)?.[1];
  if (!name || announced.has(name)) return name;
  // Firefox offers a track under another name than it tells the page, so there the kind has to do.
  const type = section.startsWith('m=audio') ? TrackType.AUDIO : TrackType.VIDEO;
  return [...announced].find(([, info]) => info.type === type)?.[0];
}

const text = (value: unknown) => (typeof value === 'string' ? value : '');

function readPacket(bytes: Uint8Array) {
  try {
    return DataPacket.fromBinary(bytes);
  } catch {
    return undefined;
  }
}

/** The one peer connection between a client and this server. The client makes every offer. */
export class MediaConnection {
  readonly #events: MediaConnectionEvents;
  readonly #peer = new RTCPeerConnection({
    iceLite: true, // the client does all connectivity checks, so its candidates need not be read
    iceServers: [],
    iceUseIpv6: false,
    iceInterfaceAddresses: { udp4: '127.0.0.1' },
    iceAdditionalHostAddresses: ['127.0.0.1'],
    headerExtensions: {
      audio: [useSdesMid(), useAudioLevelIndication()],
      video: [useSdesMid(), useSdesRTPStreamId()],
    },
  });
  readonly #channels = new Map<string, RTCDataChannel>();
  /** Packets for a client that is still joining. */
  #earlyData: Buffer[] = [];
  readonly #inlets = new Map<string, Inlet>();
  readonly #sources = new Map<number, { inlet: Inlet; layer: string }>();
  /** Published tracks by the section that they come in on. */
  readonly #published = new Map<string, PublishedTrack>();
  readonly #outlets = new Map<string, Outlet>();
  #waiting: { publisher: ParticipantInfo; track: PublishedTrack }[] = [];
  #offerAwaited = true;
  #isRouted = false;

  constructor(events: MediaConnectionEvents) {
    this.#events = events;
    this.#peer.onDataChannel.subscribe((channel) => this.#openChannel(channel));
    this.#peer.connectionStateChange.subscribe((state) => {
      if (state === 'closed' || state === 'failed') events.closed();
    });
  }

  /** Answers an offer; `announced` are the tracks to be published, by the names that the client gave them. */
  async answer(sdp: string, announced: Map<string, TrackInfo>) {
    this.#offerAwaited = false;
    // werift drops a section for good once it is inactive, so it is never told that one is.
    await this.#peer.setRemoteDescription({ type: 'offer', sdp: sdp.replaceAll('a=inactive', 'a=sendonly') });
    this.#route();
    const offered = new Map(sectionsOf(sdp).map((section) => [midOf(section) ?? '', section]));
    this.#readPublished(offered, announced);
    for (const transceiver of this.#peer.getTransceivers()) {
      const { mid } = transceiver;
      if (!mid || this.#outlets.has(mid) || !offered.get(mid)?.includes('a=recvonly')) continue;
      this.#outlets.set(mid, new Outlet(transceiver, transceiver.kind === 'audio' ? 'audio' : 'video'));
    }
    this.#playWaiting();
    await this.#peer.setLocalDescription(await this.#peer.createAnswer());
    // A client that comes back chooses its network path anew, which werift expects of new connections only.
    for (const { state, iceTransport } of this.#peer.dtlsTransports) {
      const hasPath = iceTransport.getSelectedCandidatePair() !== null;
      if (state === 'connected' && !hasPath) iceTransport.start().catch(() => this.#peer.close());
    }
    const answer = sectionsOf(this.#peer.localDescription?.sdp ?? '').map((section) => {
      const mid = midOf(section) ?? '';
      const isUsed = this.#published.has(mid) || this.#outlets.get(mid)?.track;
      return isUsed ? section : section.replace(/a=(send|recv)only/, 'a=inactive');
    });
    const midToTrackId: Record<string, string> = {};
    for (const [mid, outlet] of this.#outlets) {
      outlet.settled = !outlet.track;
      if (outlet.track) midToTrackId[mid] = outlet.track.info.sid;
    }
    if (this.#waiting.length) this.#needOffer();
    return { sdp: answer.join(''), midToTrackId };
  }

  subscribe(publisher: ParticipantInfo, track: PublishedTrack) {
    const isKnown = [...this.#outlets.values(), ...this.#waiting].some((place) => place.track === track);
    if (isKnown) return;
    this.#waiting.push({ publisher, track });
    this.#needOffer();
  }

  unsubscribe(trackId: string) {
    this.#waiting = this.#waiting.filter(({ track }) => track.info.sid !== trackId);
    for (const outlet of this.#outlets.values()) {
      if (outlet.track?.info.sid !== trackId) continue;
      outlet.stop();
      this.#needOffer();
    }
  }

  unsubscribeAll() {
    for (const { track } of [...this.#waiting, ...this.#outlets.values()]) if (track) this.unsubscribe(track.info.sid);
  }

  /** Leaves a track's packets out while the client has no use for them. */
  setPaused(trackId: string, isPaused: boolean) {
    for (const outlet of this.#outlets.values()) if (outlet.track?.info.sid === trackId) outlet.setPaused(isPaused);
  }

  sendData(packet: DataPacket, channel: DataChannelName) {
    const bytes = Buffer.from(packet.toBinary());
    const open = this.#channels.get(channel);
    if (open) open.send(bytes);
    else if (channel === '_reliable') this.#earlyData.push(bytes);
  }

  async close() {
    for (const outlet of this.#outlets.values()) outlet.stop();
    await this.#peer.close();
  }

  #openChannel(channel: RTCDataChannel) {
    const name = channel.label;
    if (name !== '_reliable' && name !== '_lossy' && name !== '_data_track') return;
    this.#channels.set(name, channel);
    channel.onMessage.subscribe((data) => {
      const packet = typeof data !== 'string' && name !== '_data_track' && readPacket(data);
      if (packet) this.#events.data(packet, name);
    });
    if (name !== '_reliable') return;
    for (const bytes of this.#earlyData) channel.send(bytes);
    this.#earlyData = [];
  }

  /** Finds the section of each announced track, and the tracks whose sections fell silent. */
  #readPublished(offered: Map<string, string>, announced: Map<string, TrackInfo>) {
    for (const [mid, track] of this.#published) {
      if (!offered.get(mid)?.includes('a=inactive')) continue;
      this.#published.delete(mid);
      this.#events.unpublished(track.info.sid);
    }
    for (const [mid, section] of offered) {
      // An ended track's section is still offered, and must not pass for the next one's.
      if (this.#published.has(mid) || section.includes('a=inactive')) continue;
      const name = announcedName(section, announced) ?? '';
      const info = announced.get(name);
      if (!info) continue;
      announced.delete(name);
      info.mid = mid;
      const layers = [...section.matchAll(/^a=rid:(\S+) send/gm)].map(([, layer = '']) => layer);
      const track = this.#openInlet(mid, info, layers);
      this.#published.set(mid, track);
      this.#events.published(track);
    }
  }

  #openInlet(mid: string, info: TrackInfo, layers: string[]) {
    const receiver = this.#peer.getTransceivers().find((transceiver) => transceiver.mid === mid)?.receiver;
    const requestKeyFrame = (ssrc: number) => void receiver?.sendRtcpPLI(ssrc);
    const choice = layers.length ? new LargestLayer(layers, requestKeyFrame) : undefined;
    let current = 0;
    const track = new PublishedTrack(info, () => {
      if (current && info.type === TrackType.VIDEO) requestKeyFrame(current);
    });
    this.#inlets.set(mid, {
      receive: (packet, layer) => {
        if (choice && !choice.passes(layer, packet)) return;
        current = packet.header.ssrc;
        track.forward(packet);
      },
    });
    return track;
  }

  /** Goes by media section, as werift's own routing confuses two simulcast tracks. */
  #route() {
    const [transport] = this.#peer.dtlsTransports;
    if (this.#isRouted || !transport) return;
    this.#isRouted = true;
    transport.onRtp.subscribe((packet) => this.#receive(packet));
    transport.onRtcp.subscribe((packet) => {
      if (!('feedback' in packet) || !(packet.feedback instanceof PictureLossIndication)) return;
      const { mediaSsrc } = packet.feedback;
      for (const outlet of this.#outlets.values()) if (outlet.ssrc === mediaSsrc) outlet.track?.requestKeyFrame();
    });
  }

  #receive(packet: RtpPacket) {
    const { ssrc, extensions } = packet.header;
    const values = rtpHeaderExtensionsParser(extensions, this.#peer.extIdUriMap);
    const inlet = this.#inlets.get(text(values[RTP_EXTENSION_URI.sdesMid]));
    if (inlet && this.#sources.get(ssrc)?.inlet !== inlet) {
      this.#sources.set(ssrc, { inlet, layer: text(values[RTP_EXTENSION_URI.sdesRTPStreamID]) });
    }
    const source = this.#sources.get(ssrc);
    source?.inlet.receive(packet, source.layer);
    const loudness = values[RTP_EXTENSION_URI.audioLevelIndication];
    if (loudness) this.#events.heard(loudness.level);
  }

  #playWaiting() {
    this.#waiting = this.#waiting.filter(({ publisher, track }) => {
      const free = [...this.#outlets.values()].find(
        (outlet) => outlet.kind === track.kind && !outlet.track && outlet.settled,
      );
      free?.play(track, publisher.sid);
      return !free;
    });
  }

  #needOffer() {
    if (this.#offerAwaited) return;
    this.#offerAwaited = true;
    // Later, so that several changes at once cost one offer.
    setImmediate(() =>
      this.#events.offerNeeded({ numAudios: this.#missing('audio'), numVideos: this.#missing('video') }),
    );
  }

  #missing(kind: MediaKind) {
    const wanted = this.#waiting.filter(({ track }) => track.kind === kind).length;
    const free = [...this.#outlets.values()].filter((outlet) => outlet.kind === kind && !outlet.track).length;
    return Math.max(0, wanted - free);
  }
}
