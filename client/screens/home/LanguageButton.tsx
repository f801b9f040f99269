import { StyleSheet, useWindowDimensions } from 'react-native';
import { Icon } from '../../components/Icon';
import { useLook } from '../../components/look';
import { PressArea } from '../../components/PressArea';
import { Text } from '../../components/Text';
import { getLanguageAutonym, useMeetTranslations } from '../../core/language/ui-language';
import { hit, radius, space } from '../../core/theme';

type LanguageButtonProps = {
  language: string;
  /** A pill in the page's header, or the size and line of a field. */
  kind: 'pill' | 'field';
  onPress: () => void;
};

/** Shows a language in its own words and opens the list of languages. */
export function LanguageButton({ language, kind, onPress }: LanguageButtonProps) {
  const look = useLook();
  const { t, isRtl } = useMeetTranslations();
  const { fontScale } = useWindowDimensions();
  const isField = kind === 'field';
  const iconSize = isField ? 20 : 16;
  return (
    <PressArea
      aria-label={`${t('common.selectLanguage')}: ${getLanguageAutonym(language)}`}
      aria-haspopup="dialog"
      onPress={onPress}
      style={[
        styles.button,
        isField ? styles.field : styles.pill,
        // Half of the page's width would break large words. The button then stands below the app's name.
        !isField && { maxWidth: fontScale > 1 ? '100%' : '50%' },
        {
          flexDirection: isRtl ? 'row-reverse' : 'row',
          backgroundColor: look.surface,
          borderColor: isField ? look.fieldLine : look.line,
        },
      ]}
    >
      <Icon name="globe" size={iconSize} color={look.mut} />
      <Text
        type={isField ? 'cardTitle' : 'sectionTitle'}
        language={language}
        style={isField ? styles.name : styles.shortName}
      >
        {getLanguageAutonym(language)}
      </Text>
      <Icon name="chevronDown" size={iconSize} color={look.mut} />
    </PressArea>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', paddingVertical: space.s1, borderWidth: 1 },
  pill: {
    gap: space.s2,
    minHeight: hit.bar,
    paddingHorizontal: space.s3,
    borderRadius: radius.avatar,
  },
  field: { gap: space.s3, minHeight: hit.bar + space.s1, paddingHorizontal: space.s4, borderRadius: radius.tap },
  name: { flex: 1 },
  shortName: { flexShrink: 1 },
});
