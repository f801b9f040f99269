/*
 * Shows a warning for as long as the store's `liveJoinFailed` is set. The close button clears that
 * flag in the store and not in the component, so the banner stays closed when the screen is drawn
 * again, until the flag is set anew.
 */
import { StyleSheet } from 'react-native';
import { Card } from '../../components/Card';
import { IconButton } from '../../components/IconButton';
import { useLook } from '../../components/look';
import { Message } from '../../components/Message';
import { Row } from '../../components/Row';
import { useMeetTranslations } from '../../core/language/ui-language';
import { setLiveJoinFailed, useMeetStore } from '../../core/state/meet-store';
import { space, withAlpha } from '../../core/theme';

/** Says that the home screen could not join the programme's live session and led here instead. */
export function JoinFailureBanner() {
  const { t } = useMeetTranslations();
  const { warning } = useLook();
  const liveJoinFailed = useMeetStore((store) => store.liveJoinFailed);
  // Comes after the hooks, which React needs to run in the same order at each drawing.
  if (!liveJoinFailed) return null;
  return (
    <Card style={[styles.card, { backgroundColor: withAlpha(warning, 0.12), borderColor: withAlpha(warning, 0.35) }]}>
      <Row gap={space.s2}>
        <Message kind="warning" style={styles.text}>
          {t('schedule.liveJoinUnavailable')}
        </Message>
        <IconButton
          icon="close"
          label={t('common.close')}
          color={warning}
          fill="transparent"
          style={styles.close}
          onPress={() => setLiveJoinFailed(false)}
        />
      </Row>
    </Card>
  );
}

/**
 * The schedule puts this card first in a block with a top margin of `s6`. Adding `s4 - s6` leaves
 * a distance of `s4`. The close button's negative margin lets it reach into the card's padding
 * without making the card taller.
 */
const styles = StyleSheet.create({
  card: { marginTop: space.s4 - space.s6, paddingVertical: space.s3 - 1 },
  text: { flex: 1 },
  close: { margin: -space.s3 },
});
