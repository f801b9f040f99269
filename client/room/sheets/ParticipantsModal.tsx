/*
 * Lists the people in the room in a sheet, with the card for those who wait above them when the
 * reader is the host. The caller owns all data and the visibility; nothing is kept here.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scrollsByKeyboard } from '../../components/keyboard-scrolling';
import { Sheet } from '../../components/Sheet';
import { useMeetTranslations } from '../../core/language/ui-language';
import { space } from '../../core/theme';
import type { RoomParticipantEntry } from '../stage/logic/stage-view';
import { ParticipantRow } from './ParticipantRow';
import { WaitingCard, type WaitingCardProps } from './WaitingCard';

type ParticipantsModalProps = WaitingCardProps & {
  visible: boolean;
  participants: readonly RoomParticipantEntry[];
  /** Shows who waits to be let in. */
  isHost: boolean;
  onClose: () => void;
};

/**
 * What isn't named here goes to `WaitingCard` unchanged, so a prop added to `WaitingCardProps`
 * needs no change in this component.
 */
export function ParticipantsModal({ visible, participants, isHost, onClose, ...waiting }: ParticipantsModalProps) {
  const { t } = useMeetTranslations();
  // The sheet runs to the screen's edge, so the rows keep clear of it by themselves. The larger
  // value wins, not the sum: with an inset of 0 the padding is still `space.s4`.
  const insets = useSafeAreaInsets();
  return (
    <Sheet
      visible={visible}
      title={`${t('room.participantsTitle')} (${participants.length})`}
      closeLabel={t('common.close')}
      height={0.72}
      modal
      dim={0.6}
      toTheEdge
      onClose={onClose}
    >
      <ScrollView
        {...scrollsByKeyboard(t('room.participantsTitle'))}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.rows, { paddingBottom: Math.max(insets.bottom, space.s4) }]}
      >
        {isHost && <WaitingCard {...waiting} />}
        {participants.map((participant) => (
          <ParticipantRow key={participant.identity} {...participant} />
        ))}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({ rows: { gap: space.s1 } });
