/*
 * Offers the programme's dates to the device's calendar by opening a webcal address, and falls
 * back to a sheet with other ways when that doesn't open. The card owns the sheet's whole state,
 * both whether it is open and whether the link was copied, while the sheet only reports back
 * through callbacks.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { useLook } from '../../components/look';
import { Text } from '../../components/Text';
import { inOwnDirection } from '../../core/language/direction';
import { useMeetTranslations } from '../../core/language/ui-language';
import { resolveWebcalUrl } from '../../core/links/outward-links';
import type { SavedProgram } from '../../core/state/types';
import { space } from '../../core/theme';
import { openInApp } from '../../platform/links';
import { titleOf } from '../program-texts';
import { useCloseWhenAway } from '../use-close-when-away';
import { CalendarSheet } from './CalendarSheet';

/** Brings all dates of the programme into the phone's calendar. */
export function CalendarCard({ program }: { program: SavedProgram }) {
  const { t, locale } = useMeetTranslations();
  const look = useLook();
  const [sheetOpen, setSheetOpen] = useState(false);
  // Kept here and not in the sheet, so that the tap that opens the sheet can reset it.
  const [linkCopied, setLinkCopied] = useState(false);
  const closeSheet = () => setSheetOpen(false);
  useCloseWhenAway(sheetOpen, closeSheet);

  const handleSubscribeCalendar = async () => {
    // A true answer ends the matter. The sheet is only for the other case.
    if (await openInApp(resolveWebcalUrl(program.slug, program.calendarToken))) return;
    // The tick of an earlier copy is taken back on opening, not on closing, so the button doesn't
    // change while the sheet fades out.
    setLinkCopied(false);
    setSheetOpen(true);
  };
  return (
    <Card>
      <Text type="cardTitle" role="heading">
        {inOwnDirection(titleOf(program, locale))}
      </Text>
      <Text type="preview" color={look.mut}>
        {t('schedule.subscribeHint')}
      </Text>
      <Button
        icon="calendar"
        label={t('schedule.subscribeCalendar')}
        style={styles.button}
        onPress={handleSubscribeCalendar}
      />
      <CalendarSheet
        visible={sheetOpen}
        program={program}
        copied={linkCopied}
        onCopied={() => setLinkCopied(true)}
        onClose={closeSheet}
      />
    </Card>
  );
}

const styles = StyleSheet.create({ button: { marginTop: space.s3 } });
