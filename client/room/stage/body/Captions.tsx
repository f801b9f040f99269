import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '../../../components/Text';
import { inOwnDirection } from '../../../core/language/direction';
import { type Observable, useObservable } from '../../../core/state/observable';
import { onMedia, radius, space, studio, typo } from '../../../core/theme';
import { type CaptionLine, SHOWN_LINES } from '../../events/caption-lines';

const MOST_ROWS = 5;

/** How many rows of text the captions have in a place of this height. */
export const captionRows = (height: number, fontScale: number): number =>
  Math.min(MOST_ROWS, Math.floor((height - 3 * space.s3 - space.s2) / (typo.headerName.lineHeight * fontScale)));

type CaptionsProps = {
  captions: Observable<readonly CaptionLine[]>;
  rows?: number;
};

/** What was said last. Long speech runs out at the top. */
export function Captions({ captions, rows = MOST_ROWS }: CaptionsProps) {
  const lines = useObservable(captions);
  const { fontScale } = useWindowDimensions();
  if (lines.length === 0) return null;
  const maxHeight = rows * typo.headerName.lineHeight * fontScale;
  // From Android 14 on, the system's own enlargement of letters and rows can't be reckoned with.
  const enlarged = {
    allowFontScaling: false,
    style: { fontSize: typo.headerName.fontSize * fontScale, lineHeight: typo.headerName.lineHeight * fontScale },
  };
  return (
    <View style={styles.card}>
      <View style={[styles.lines, { maxHeight: maxHeight + space.s2 }]}>
        {lines.slice(-SHOWN_LINES).map(({ id, speaker, text, isTranslation }) => (
          // Else the space between two lines would show the lower half of a row.
          <View key={id} style={[styles.line, { maxHeight }]}>
            <Text face="medium" {...enlarged} style={[enlarged.style, styles.text]}>
              <Text face="bold" color={isTranslation ? studio.accentText : onMedia} {...enlarged}>
                {`${speaker}: `}
              </Text>
              <Text face="medium" {...enlarged}>
                {inOwnDirection(text)}
              </Text>
            </Text>
          </View>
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
    justifyContent: 'flex-end',
    // In a view that can't scroll, phones give a text no more height than it has, and draw it from its first row.
    overflow: Platform.OS === 'web' ? 'hidden' : 'scroll',
  },
  text: {
    flexShrink: 0,
    // In Arabic, Firefox pushes a line in Latin letters over the edge by the space at which it breaks.
    ...(Platform.OS === 'web' && { whiteSpace: 'pre-line' }),
  },
});
