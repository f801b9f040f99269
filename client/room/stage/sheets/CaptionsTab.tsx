/*
 * Lets the user switch captions on or off and choose the spoken language from a list that unfolds
 * below its button. Everything shown is held by the caller: the switch, the language, the search
 * query and whether the list is open. Choosing a language reports it, empties the search and folds
 * the list.
 */
import { getCallLanguage } from '@tallora/contracts/base-calls/languages';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/Icon';
import { LanguageBox } from '../../../components/LanguageBox';
import { LanguageList, type LanguageSearch } from '../../../components/LanguageList';
import { useLook } from '../../../components/look';
import { PressArea } from '../../../components/PressArea';
import { Row } from '../../../components/Row';
import { SwitchRow } from '../../../components/SwitchRow';
import { Text } from '../../../components/Text';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { space, studio } from '../../../core/theme';
import { well } from './well';

/**
 * The search's own props are mixed in, so that the caller keeps the query and it can outlast the
 * folded list.
 */
type CaptionsTabProps = LanguageSearch & {
  captionsOn: boolean;
  onToggleCaptions: (captionsOn: boolean) => void;
  spokenLang: string;
  onSetSpokenLang: (language: string) => void;
  isExpanded: boolean;
  onExpand: (isExpanded: boolean) => void;
  endSpace: number;
};

/** Whether one reads along, and what one speaks. */
export function CaptionsTab(props: CaptionsTabProps) {
  // What remains in `list` goes to `LanguageList` as it is, the search props and `endSpace` among
  // them. A new prop of this tab must be taken out here, or it ends up there too.
  const { captionsOn, onToggleCaptions, spokenLang, onSetSpokenLang, isExpanded, onExpand, ...list } = props;
  const { t } = useMeetTranslations('room');
  const look = useLook();
  const language = getCallLanguage(spokenLang);

  // The query is emptied along with the folding, since it lives with the caller: otherwise the
  // next opening would still be filtered by the old search. Folding by the button leaves the query
  // alone.
  function choose(code: string) {
    onSetSpokenLang(code);
    list.onChangeQuery('');
    onExpand(false);
  }

  // The switch's visible label changes with its value, but its `name` stays the same, so the
  // wording of the off state isn't mixed with the state that the switch itself tells.
  return (
    <>
      <SwitchRow
        label={t(captionsOn ? 'captionsToggleTitle' : 'captionsOff')}
        name={t('captionsToggleTitle')}
        value={captionsOn}
        onChange={onToggleCaptions}
        style={well}
      />
      <Text type="cardTitle" role="heading" style={styles.title}>
        {t('spokenLangTitle')}
      </Text>
      <PressArea
        aria-expanded={isExpanded}
        onPress={() => onExpand(!isExpanded)}
        style={[well, styles.language, isExpanded && styles.expanded]}
      >
        <Row gap={space.s3}>
          {/* The button is named by all that it shows, and this tells first what it is for. */}
          {/* react-native 0.86: it flattens a view away that has only a role and a label, and the label with it. */}
          <View collapsable={false} role="img" aria-label={`${t('spokenLangTitle')}: ${language.shortLabel}`}>
            <LanguageBox shortLabel={language.shortLabel} chosen />
          </View>
          <View style={styles.words}>
            <Text type="listName" language={language.code}>
              {language.label}
            </Text>
            <Text type="preview" color={look.mut}>
              {t('spokenLangPickerHint')}
            </Text>
          </View>
          <Icon name={isExpanded ? 'chevronDown' : 'chevronForward'} size={24} color={look.mut} />
        </Row>
      </PressArea>
      {isExpanded && (
        <LanguageList
          {...list}
          label={t('spokenLangTitle')}
          selected={spokenLang}
          onSelect={choose}
          style={styles.list}
        />
      )}
    </>
  );
}

/**
 * The list has a fixed height of 200, so unfolding it adds the same space however many languages
 * the search finds.
 */
const styles = StyleSheet.create({
  title: { marginTop: space.s5, marginBottom: space.s3 },
  language: { minHeight: 64, justifyContent: 'center', paddingHorizontal: space.s3, paddingVertical: space.s2 },
  expanded: { marginBottom: space.s3, borderColor: studio.accentText },
  words: { flex: 1 },
  list: { height: 200 },
});
