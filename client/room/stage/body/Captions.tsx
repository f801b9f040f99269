import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '../../../components/Text';
import { inOwnDirection } from '../../../core/language/direction';
import { type Observable, useObservable } from '../../../core/state/observable';
import { onMedia, radius, space, studio, typo } from '../../../core/theme';
import { type CaptionLine, SHOWN_LINES } from '../../events/caption-lines';

const TEXT_LINES = 5;

/** What was said last. Long speech runs out at the top. */
export function Captions({ captions }: { captions: Observable<readonly CaptionLine[]> }) {
  const lines = useObservable(captions);
  const { fontScale } = useWindowDimensions();
  if (lines.length === 0) return null;
  return (
    <View style={styles.card}>
      <View style={[styles.lines, { maxHeight: TEXT_LINES * typo.headerName.lineHeight * fontScale + space.s2 }]}>
        {lines.slice(-SHOWN_LINES).map(({ id, speaker, text, isTranslation }) => (
          <Text key={id} type="headerName" face="medium" style={styles.line}>
            <Text type="headerName" face="bold" color={isTranslation ? studio.accentText : onMedia}>
              {`${speaker}: `}
            </Text>
            <Text type="headerName" face="medium">
              {inOwnDirection(text)}
            </Text>
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: space.s3,
    paddingVertical: space.s3,
    paddingHorizontal: space.s4,
    borderRadius: radius.card,
    backgroundColor: studio.panel,
  },
  lines: { justifyContent: 'flex-end', gap: space.s2, overflow: 'hidden' },
  line: {
    flexShrink: 0,
    // In Arabic, Firefox pushes a line in Latin letters over the edge by the space at which it breaks.
    ...(Platform.OS === 'web' && { whiteSpace: 'pre-line' }),
  },
});
