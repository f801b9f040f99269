/*
 * Draws a search field above a scrolling radio group of languages and keeps no state of its own.
 * Typing goes out through onChangeQuery, and once the caller passes the new query back,
 * buildLanguagePickerRows works out the rows again. A press hands the row's code to onSelect, and
 * the mark moves when the caller returns that code as selected.
 */
import { useMemo } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { detectDeviceLocale } from '../core/language/device-language';
import { buildLanguagePickerRows } from '../core/language/language-rows';
import { useMeetTranslations } from '../core/language/ui-language';
import { space } from '../core/theme';
import { Button } from './Button';
import { ChoiceRow } from './ChoiceRow';
import { useLook } from './look';
import { Text } from './Text';
import { TextField } from './TextField';

/** Belongs to the caller, so that it outlives the sheet that the list is in. */
export type LanguageSearch = {
  query: string;
  onChangeQuery: (query: string) => void;
  /**
   * Measures the view around the search field alone, without the rows below it.
   */
  onSearchLayout?: ViewProps['onLayout'];
};

type LanguageListProps = LanguageSearch & {
  /** What is chosen here, for screen readers. */
  label: string;
  selected?: string | null;
  /**
   * Is also called when the row that is already chosen is pressed.
   */
  onSelect: (code: string) => void;
  /** Says how high the rows are together; more of them scroll. */
  style: StyleProp<ViewStyle>;
  /** Space after the last row. */
  endSpace?: number;
};

/** All languages to choose from, with a search above them. */
export function LanguageList(props: LanguageListProps) {
  const { label, selected, onSelect, query, onChangeQuery, onSearchLayout, style, endSpace } = props;
  const { t, locale } = useMeetTranslations('common');
  const look = useLook();
  // Worked out again when the interface language changes, not with each letter typed.
  const deviceLocale = useMemo(() => detectDeviceLocale(locale), [locale]);
  // A new argument of the builder must also join the dependencies, or the rows would stay as they
  // were when it changes.
  const rows = useMemo(
    () => buildLanguagePickerRows({ query, selected, uiLocale: locale, deviceLocale }),
    [query, selected, locale, deviceLocale],
  );
  // The field stands outside the scroll view, so it stays in place while the rows move. With no
  // rows left, the reset button sends an empty query the same way as typing does.
  return (
    <>
      <View onLayout={onSearchLayout}>
        <TextField
          kind="search"
          icon={look.isRoom ? 'search' : undefined}
          placeholder={t('searchLanguage')}
          value={query}
          onChangeText={onChangeQuery}
          autoCorrect={false}
          autoCapitalize="none"
          autoComplete="off"
          returnKeyType="search"
        />
      </View>
      <ScrollView
        role="radiogroup"
        aria-label={label}
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={[styles.list, style]}
        contentContainerStyle={{ paddingBottom: endSpace }}
      >
        {rows.map(({ item, localizedName, showSubtitle, isSelected }) => (
          <ChoiceRow
            key={item.code}
            shortLabel={item.shortLabel}
            title={item.label}
            titleLanguage={item.code}
            subtitle={showSubtitle ? localizedName : undefined}
            chosen={isSelected}
            onPress={() => onSelect(item.code)}
          />
        ))}
        {rows.length === 0 && (
          <View style={styles.empty}>
            <Text isNews color={look.mut} centred>
              {t('noLanguageFound')}
            </Text>
            <Button label={t('resetSearch')} onPress={() => onChangeQuery('')} />
          </View>
        )}
      </ScrollView>
    </>
  );
}

/**
 * The list is as high as its rows while they fit and shrinks when there is less room. The caller's
 * style comes after this one and wins.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1, marginTop: space.s3 },
  empty: { alignItems: 'center', gap: space.s4, paddingVertical: space.s6 },
});
