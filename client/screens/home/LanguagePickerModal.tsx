import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { ChoiceRow } from '../../components/ChoiceRow';
import { RoomLook, useLook } from '../../components/look';
import { Sheet } from '../../components/Sheet';
import { Text } from '../../components/Text';
import { TextField } from '../../components/TextField';
import { detectDeviceLocale } from '../../core/language/device-language';
import { buildLanguagePickerRows } from '../../core/language/language-rows';
import { useMeetTranslations } from '../../core/language/ui-language';
import { space } from '../../core/theme';

type LanguagePickerModalProps = {
  visible: boolean;
  selected?: string;
  onSelect: (code: string) => void;
  onClose: () => void;
  /** "studio" is for use over the live room. */
  variant?: 'portal' | 'studio';
};

/** Asks for one of the app's languages. What the choice changes is the caller's business. */
export function LanguagePickerModal({ variant = 'portal', ...props }: LanguagePickerModalProps) {
  const sheet = <LanguageSheet {...props} />;
  return variant === 'studio' ? <RoomLook>{sheet}</RoomLook> : sheet;
}

function LanguageSheet({ visible, selected, onSelect, onClose }: Omit<LanguagePickerModalProps, 'variant'>) {
  const { t, locale } = useMeetTranslations('common');
  const look = useLook();
  // Stays when the sheet is closed without a choice.
  const [query, setQuery] = useState('');
  const rows = useMemo(
    () => buildLanguagePickerRows({ query, selected, uiLocale: locale, deviceLocale: detectDeviceLocale(locale) }),
    [query, selected, locale],
  );

  function choose(code: string): void {
    onSelect(code);
    setQuery('');
    onClose();
  }

  return (
    <Sheet visible={visible} onClose={onClose} title={t('selectLanguage')} closeLabel={t('close')} footer={null}>
      <TextField
        kind="search"
        placeholder={t('searchLanguage')}
        value={query}
        onChangeText={setQuery}
        autoCorrect={false}
        autoCapitalize="none"
        autoComplete="off"
        returnKeyType="search"
      />
      <ScrollView
        role="radiogroup"
        aria-label={t('selectLanguage')}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.list}
      >
        {rows.map(({ item, localizedName, showSubtitle, isSelected }) => (
          <ChoiceRow
            key={item.code}
            shortLabel={item.shortLabel}
            title={item.label}
            titleLanguage={item.code}
            subtitle={showSubtitle ? localizedName : undefined}
            chosen={isSelected}
            onPress={() => choose(item.code)}
          />
        ))}
        {rows.length === 0 && (
          <View style={styles.empty}>
            <Text color={look.mut} role="status" centred>
              {t('noLanguageFound')}
            </Text>
            <Button label={t('resetSearch')} onPress={() => setQuery('')} />
          </View>
        )}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  // Always this high, so that the sheet stays where it is while one types. It ends in the middle of a row.
  list: { height: 420, flexGrow: 0, flexShrink: 1, marginTop: space.s3 },
  empty: { alignItems: 'center', gap: space.s4, paddingVertical: space.s6 },
});
