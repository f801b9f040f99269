/*
 * Lists three ways to reach the programme's dates: its calendar file in the browser, Google
 * Calendar, or the copied address. The two that open something also close the sheet, while copying
 * leaves it open so that its tick can be seen. The sheet holds no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Sheet } from '../../components/Sheet';
import { leftToRight } from '../../core/language/direction';
import { useMeetTranslations } from '../../core/language/ui-language';
import { resolveGoogleCalendarUrl, resolveHttpsCalendarUrl } from '../../core/links/outward-links';
import type { SavedProgram } from '../../core/state/types';
import { space } from '../../core/theme';
import { copyText } from '../../platform/clipboard';
import { openLink } from '../../platform/links';

type CalendarSheetProps = {
  visible: boolean;
  program: SavedProgram;
  /**
   * Owned by the parent, which resets it before each opening.
   */
  copied: boolean;
  onCopied: () => void;
  onClose: () => void;
};

/** Other ways to the programme's dates, for devices without an app that subscribes to calendars. */
export function CalendarSheet({ visible, program, copied, onCopied, onClose }: CalendarSheetProps) {
  const { t } = useMeetTranslations();
  const { slug, calendarToken } = program;
  // One address serves two buttons: the first opens it, the third copies it.
  const fileUrl = resolveHttpsCalendarUrl(slug, calendarToken);
  const open = (url: string) => {
    // While it fades, the sheet still takes presses.
    if (!visible) return;
    // The sheet closes without waiting for the link, so nothing here depends on whether it opened.
    openLink(url);
    onClose();
  };
  // The tick appears only after `copyText` has answered with success. Otherwise the button goes on
  // offering the copy.
  const copy = async () => {
    if (await copyText(fileUrl)) onCopied();
  };
  // `replace` hands the matched `.ics` to `leftToRight`, so the file ending keeps its direction
  // inside a label that may run from right to left. A translation without `.ics` stays as it is.
  return (
    <Sheet kind="dialog" visible={visible} title={t('schedule.calendarFallbackTitle')} onClose={onClose}>
      <View style={styles.options}>
        <Button
          size="large"
          icon="calendar"
          label={t('schedule.calendarOpenBrowser').replace('.ics', leftToRight)}
          style={styles.option}
          onPress={() => open(fileUrl)}
        />
        <Button
          size="large"
          icon="link"
          label={t('schedule.calendarGoogle')}
          style={styles.option}
          onPress={() => open(resolveGoogleCalendarUrl(slug, calendarToken))}
        />
        <Button
          size="large"
          icon={copied ? 'check' : 'copy'}
          label={t(copied ? 'common.copied' : 'schedule.calendarCopyUrl')}
          style={styles.option}
          onPress={copy}
        />
      </View>
      <Button kind="filled" label={t('common.close')} onPress={onClose} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  options: { gap: space.s2, paddingTop: space.s2, paddingBottom: space.s4 },
  option: { justifyContent: 'flex-start', gap: space.s3, paddingHorizontal: space.s4 },
});
