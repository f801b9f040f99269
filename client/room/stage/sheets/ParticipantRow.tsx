/*
 * Draws one person of the participant list as a single element for screen readers, whose label
 * joins the name, the note and the states of hand, microphone and camera. Beside it, rowHeight
 * computes the height of such a row from the font scale, and ParticipantsModal places its rows by
 * that number without measuring them. The two must change together.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '../../../components/Avatar';
import { Icon } from '../../../components/Icon';
import { useLook } from '../../../components/look';
import { Row } from '../../../components/Row';
import { Text } from '../../../components/Text';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { onMediaA, radius, space, studio, typo } from '../../../core/theme';
import { initialsOf } from '../../participant-names';
import type { RoomParticipantEntry } from '../logic/stage-view';
import { signs } from '../signs';

const MIN_HEIGHT = 60;

/** With the space below it, and without the note under the name, which only few have. */
export const rowHeight = (fontScale: number) =>
  Math.max(MIN_HEIGHT, typo.listName.lineHeight * fontScale + 2) + space.s1;

/** Its properties are plain, so that only those are drawn anew of whom something has changed. */
export const ParticipantRow = memo(function ParticipantRow(participant: RoomParticipantEntry) {
  const { displayName, isLocal, isHost, isSpeaking, micMuted, camOn, handRaised } = participant;
  const { t } = useMeetTranslations('room');
  const look = useLook();
  const you = isLocal ? ` (${t('youBadge')})` : '';
  // One note at most: a host who speaks is shown as speaking, and as host again when he stops.
  const note = isSpeaking ? t('speakingLabel') : isHost ? t('hostBadge') : null;
  // A lowered hand leaves false here, which the filter below drops together with a missing note.
  const devices = [handRaised && t('handRaised'), t(micMuted ? 'micOff' : 'micOn'), t(camOn ? 'camOn' : 'camOff')];
  return (
    <View
      accessible
      role="group"
      aria-label={[displayName + you, note, ...devices].filter(Boolean).join(', ')}
      style={[styles.row, isSpeaking && styles.speaking]}
    >
      <Row gap={space.s3}>
        <Avatar initials={initialsOf(displayName) || '?'} speaking={isSpeaking} />
        <View style={styles.words}>
          <Row>
            <Text type="listName" ownDirection numberOfLines={1} style={styles.name}>
              {displayName}
            </Text>
            {isLocal && (
              <Text type="listName" style={styles.you}>
                {you}
              </Text>
            )}
          </Row>
          {note && (
            <Text type="preview" color={isSpeaking ? studio.accentText : look.mut} numberOfLines={1}>
              {note}
            </Text>
          )}
        </View>
        {handRaised && <Icon name="hand" color={signs.hand} />}
        <Icon name={micMuted ? 'micOff' : 'mic'} color={micMuted ? signs.muted : onMediaA(0.76)} />
        <Icon name={camOn ? 'camera' : 'cameraOff'} color={onMediaA(camOn ? 0.76 : 0.45)} />
      </Row>
    </View>
  );
});

/**
 * The border is there even when transparent, so that a row keeps its size when somebody starts to
 * speak. A long name is cut before the badge beside it, which doesn't shrink.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: MIN_HEIGHT,
    marginBottom: space.s1,
    justifyContent: 'center',
    paddingHorizontal: space.s4 - 1,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: radius.tap,
  },
  speaking: { borderColor: studio.accentText },
  words: { flex: 1 },
  name: { flexShrink: 1 },
  you: { flexShrink: 0 },
});
