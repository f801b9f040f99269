/*
 * Draws the top row of the home page: a mark, the app's name with its tagline, and a button that
 * shows the chosen language. The row wraps when its parts no longer fit, and pressing the button
 * only calls back to the parent, which owns the picker.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '../../components/Icon';
import { useLook } from '../../components/look';
import { fillsRow, Row } from '../../components/Row';
import { Text } from '../../components/Text';
import { useChosenLocale, useMeetTranslations } from '../../core/language/ui-language';
import { hit, radius, space } from '../../core/theme';
import { appDisplayName } from '../../platform/build-settings';
import { LanguageButton } from './LanguageButton';

export function HomeHeader({ onLanguagePress }: { onLanguagePress: () => void }) {
  const { t } = useMeetTranslations();
  const language = useChosenLocale();
  const look = useLook();
  // The width asked for the words grows with the system's text size: at a scale of 1.5, 92 points
  // become 138, so the row wraps sooner.
  const { fontScale } = useWindowDimensions();
  const { fill, ink } = look.buttons.filled;
  return (
    <Row gap={space.s3} wrap>
      <View style={[styles.mark, { backgroundColor: fill }]}>
        <Icon name="video" size={24} color={ink} />
      </View>
      <View style={[fillsRow, { flexBasis: LONGEST_WORD * fontScale }]}>
        <Text type="headerName">{appDisplayName() || t('app.name')}</Text>
        <Text type="caption" color={look.mut}>
          {t('app.tagline')}
        </Text>
      </View>
      <LanguageButton kind="pill" language={language} onPress={onLanguagePress} />
    </Row>
  );
}

/** In points. With large text on a narrow phone the button moves below, before the words would be broken. */
const LONGEST_WORD = 92;

/**
 * The mark takes its size from `hit.bar` alone, so it stays the same while larger text widens the
 * words beside it.
 */
const styles = StyleSheet.create({
  mark: {
    width: hit.bar,
    height: hit.bar,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.avatarSquare,
  },
});
