import { Platform, StyleSheet, View } from 'react-native';
import { radius, space } from '../core/theme';
import { Icon } from './Icon';
import { LanguageBox } from './LanguageBox';
import { useLook } from './look';
import { PressArea } from './PressArea';
import { pronouncedIn, useReading } from './reading';
import { Text } from './Text';

type ChoiceRowProps = {
  title: string;
  /** The title's own language, where it isn't the interface's. */
  titleLanguage?: string;
  subtitle?: string;
  /** Two or three letters in a box before the title. */
  shortLabel?: string;
  chosen: boolean;
  onPress: () => void;
};

/** A line of a list from which one is chosen: a language, an audio output. */
export function ChoiceRow({ title, titleLanguage, subtitle, shortLabel, chosen, onPress }: ChoiceRowProps) {
  const look = useLook();
  const { locale, isRtl } = useReading();
  return (
    <PressArea
      ringInside
      role="radio"
      aria-checked={chosen}
      {...pronouncedIn(titleLanguage)}
      // In browsers the parts name the row, each in its own language.
      aria-label={Platform.OS === 'web' ? undefined : subtitle ? `${title}, ${subtitle}` : title}
      onPress={onPress}
      style={[
        styles.row,
        { flexDirection: isRtl ? 'row-reverse' : 'row', minHeight: look.isRoom && shortLabel ? 60 : 56 },
        chosen && { backgroundColor: look.chosen.fill, borderColor: look.chosen.line },
      ]}
    >
      {shortLabel && <LanguageBox shortLabel={shortLabel} chosen={chosen} />}
      <View style={styles.words}>
        <Text type={look.isRoom ? 'listName' : 'cardTitle'} language={titleLanguage}>
          {title}
        </Text>
        {subtitle && (
          <Text type={look.isRoom ? 'preview' : 'caption'} color={look.mut} language={locale} numberOfLines={1}>
            {subtitle}
          </Text>
        )}
      </View>
      {chosen && <Icon name="check" size={look.isRoom ? 24 : 20} color={look.accent} />}
    </PressArea>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    gap: space.s3,
    paddingHorizontal: space.s3,
    paddingVertical: space.s1,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: radius.tap,
  },
  words: { flex: 1 },
});
