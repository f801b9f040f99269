import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { LanguageList } from '../../components/LanguageList';
import { RoomLook } from '../../components/look';
import { Sheet } from '../../components/Sheet';
import { useMeetTranslations } from '../../core/language/ui-language';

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
  const { t } = useMeetTranslations('common');
  // Stays when the sheet is closed without a choice.
  const [query, setQuery] = useState('');

  function choose(code: string): void {
    onSelect(code);
    setQuery('');
    onClose();
  }

  return (
    <Sheet visible={visible} onClose={onClose} title={t('selectLanguage')} closeLabel={t('close')} footer={null}>
      <LanguageList
        label={t('selectLanguage')}
        selected={selected}
        onSelect={choose}
        query={query}
        onChangeQuery={setQuery}
        style={styles.list}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  // Always this high, so that the sheet stays where it is while one types. It ends in the middle of a row.
  list: { height: 420 },
});
