import { useState } from 'react';
import { FlatList, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scrollsByKeyboard } from '../../../components/keyboard-scrolling';
import { Sheet } from '../../../components/Sheet';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { space } from '../../../core/theme';
import type { RoomParticipantEntry } from '../logic/stage-view';
import { ParticipantRow, rowHeight } from './ParticipantRow';
import { WaitingCard, type WaitingCardProps } from './WaitingCard';

type ParticipantsModalProps = WaitingCardProps & {
  visible: boolean;
  participants: readonly RoomParticipantEntry[];
  /** Shows who waits to be let in. */
  isHost: boolean;
  onClose: () => void;
};

export function ParticipantsModal({ visible, participants, isHost, onClose, ...waiting }: ParticipantsModalProps) {
  const { t } = useMeetTranslations();
  const insets = useSafeAreaInsets();
  const row = rowHeight(useWindowDimensions().fontScale);
  const [cardHeight, setCardHeight] = useState(0);

  // Rows change places too often to be measured. The card counts as a part of the first row: where the list is scrolled
  // to what belongs to no row, it would draw them all.
  const placeOf = (_participants: unknown, index: number) =>
    index === 0
      ? { index, offset: 0, length: cardHeight + row }
      : { index, offset: cardHeight + row * index, length: row };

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
      <FlatList
        {...scrollsByKeyboard(t('room.participantsTitle'))}
        data={participants}
        keyExtractor={({ identity }) => identity}
        renderItem={({ item }) => <ParticipantRow {...item} />}
        getItemLayout={placeOf}
        // react-native 0.86: Android may end the app when people come or go while it takes rows out that can't be seen.
        removeClippedSubviews={false}
        windowSize={5}
        ListHeaderComponent={
          isHost ? (
            <View onLayout={({ nativeEvent }) => setCardHeight(nativeEvent.layout.height)}>
              <WaitingCard {...waiting} />
            </View>
          ) : null
        }
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: Math.max(insets.bottom, space.s4) - space.s1 }}
      />
    </Sheet>
  );
}
