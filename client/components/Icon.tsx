/*
 * Maps the app's own icon names to drawings and renders them in the colours of the current look.
 * Callers pass a name, never a drawing, so an icon can be exchanged here without touching them.
 * One name has no fixed drawing, because it depends on the reading direction.
 */
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import Award from 'lucide-react-native/icons/award';
import Bell from 'lucide-react-native/icons/bell';
import Bluetooth from 'lucide-react-native/icons/bluetooth';
import Calendar from 'lucide-react-native/icons/calendar';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Clipboard from 'lucide-react-native/icons/clipboard';
import Copy from 'lucide-react-native/icons/copy';
import Globe from 'lucide-react-native/icons/globe';
import Hand from 'lucide-react-native/icons/hand';
import Headphones from 'lucide-react-native/icons/headphones';
import Headset from 'lucide-react-native/icons/headset';
import House from 'lucide-react-native/icons/house';
import Languages from 'lucide-react-native/icons/languages';
import Link from 'lucide-react-native/icons/link';
import LogOut from 'lucide-react-native/icons/log-out';
import MessagesSquare from 'lucide-react-native/icons/messages-square';
import Mic from 'lucide-react-native/icons/mic';
import MicOff from 'lucide-react-native/icons/mic-off';
import Phone from 'lucide-react-native/icons/phone';
import Play from 'lucide-react-native/icons/play';
import QrCode from 'lucide-react-native/icons/qr-code';
import Search from 'lucide-react-native/icons/search';
import Share from 'lucide-react-native/icons/share';
import Smartphone from 'lucide-react-native/icons/smartphone';
import Smile from 'lucide-react-native/icons/smile';
import Users from 'lucide-react-native/icons/users';
import Video from 'lucide-react-native/icons/video';
import VideoOff from 'lucide-react-native/icons/video-off';
import Volume2 from 'lucide-react-native/icons/volume-2';
import X from 'lucide-react-native/icons/x';
import { useLook } from './look';
import { useReading } from './reading';

// One import for each drawing: the package's index would bring some two thousand into the app.
const drawings = {
  award: Award,
  bell: Bell,
  bluetooth: Bluetooth,
  calendar: Calendar,
  camera: Video,
  cameraOff: VideoOff,
  chat: MessagesSquare,
  check: Check,
  checkCircle: CircleCheck,
  chevronDown: ChevronDown,
  clipboard: Clipboard,
  close: X,
  copy: Copy,
  earpiece: Smartphone,
  exit: LogOut,
  globe: Globe,
  hand: Hand,
  hangUp: Phone,
  headphones: Headphones,
  headset: Headset,
  home: House,
  link: Link,
  mic: Mic,
  micOff: MicOff,
  people: Users,
  play: Play,
  qrCode: QrCode,
  search: Search,
  send: ArrowUp,
  share: Share,
  smile: Smile,
  speaker: Volume2,
  translate: Languages,
  video: Video,
};

/**
 * A new entry in `drawings` becomes a valid name by itself. "chevronForward" is added by hand,
 * since it stands for one of two drawings and has no entry to look up.
 */
export type IconName = keyof typeof drawings | 'chevronForward';

type IconProps = { name: IconName; size?: number; color?: string };

/** A drawing without a name of its own: what it stands beside or in says what it means. */
export function Icon({ name, size = 20, color }: IconProps) {
  // Both hooks run for every icon, even when `color` is given or the name has no direction,
  // because React needs the same hooks in the same order at each render.
  const look = useLook();
  const { isRtl } = useReading();
  // Forward is where reading goes on: to the right in English, to the left in Arabic. No other
  // icon is exchanged for right-to-left languages.
  const forward = isRtl ? ChevronLeft : ChevronRight;
  // "chevronForward" must be sorted out before the lookup, which would find nothing for it, and
  // React can't render an undefined component.
  const Drawing = name === 'chevronForward' ? forward : drawings[name];
  // Without a colour the icon takes the look's ink. It never shrinks, so in a narrow row the text
  // beside it has to give way.
  return (
    <Drawing
      size={size}
      color={color ?? look.ink}
      // A receiver lying face down is the sign for hanging up.
      style={{ flexShrink: 0, transform: name === 'hangUp' ? [{ rotate: '135deg' }] : undefined }}
    />
  );
}
