import { StyleSheet } from 'react-native';
import { LanguageList, type LanguageSearch } from '../../../components/LanguageList';
import { SwitchRow } from '../../../components/SwitchRow';
import { getLanguageAutonym, useMeetTranslations } from '../../../core/language/ui-language';
import { space } from '../../../core/theme';
import { well } from './well';

type VoiceTabProps = LanguageSearch & {
  earLang: string | null;
  onSetEarLang: (language: string | null) => void;
  endSpace: number;
};

/** In which language one listens. */
export function VoiceTab({ earLang, onSetEarLang, ...list }: VoiceTabProps) {
  const { t, locale } = useMeetTranslations('room');
  return (
    <>
      <SwitchRow
        label={t('earToggleTitle')}
        hint={t('earToggleDesc', { lang: getLanguageAutonym(earLang || locale) })}
        value={Boolean(earLang)}
        onChange={(on) => onSetEarLang(on ? locale : null)}
        style={[well, styles.switch]}
      />
      <LanguageList
        {...list}
        label={t('earToggleTitle')}
        selected={earLang}
        onSelect={onSetEarLang}
        style={styles.list}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // As high as with two lines below the title: the list then ends at the screen's edge in every language.
  switch: { minHeight: 92, marginBottom: space.s3 },
  list: { height: 260 },
});
