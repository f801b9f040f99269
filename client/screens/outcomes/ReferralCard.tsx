/*
 * Builds the participant's referral link from the saved programme and offers it in three ways: as
 * text to select, through the share sheet and through the clipboard. Both buttons use the same
 * string that is displayed, so they can't differ from it. A copy notice that belongs to this
 * mounted card tells the copy button when to show its "copied" label.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { CopyButton } from '../../components/CopyButton';
import { useLook } from '../../components/look';
import { Row } from '../../components/Row';
import { Text } from '../../components/Text';
import { useMeetTranslations } from '../../core/language/ui-language';
import { resolveReferralShareUrl } from '../../core/links/outward-links';
import { useObservable } from '../../core/state/observable';
import type { SavedProgram } from '../../core/state/types';
import { radius, space, tabular } from '../../core/theme';
import { copyText } from '../../platform/clipboard';
import { shareLink } from '../../platform/share';
import { createCopyNotice } from '../copy-notice';

type ReferralCardProps = {
  /**
   * Supplies the slug and the referral code for the link, and the count of those invited.
   */
  program: SavedProgram;
  /** After a step is done, inviting others is the next thing to do. */
  isNextStep: boolean;
};

/** The participant's own link to the programme, for friends. */
export function ReferralCard({ program, isNextStep }: ReferralCardProps) {
  const { t } = useMeetTranslations();
  const look = useLook();
  // Made in the initializer, so that one notice lasts as long as the card. A new one at each
  // render would lose the copied state.
  const [notice] = useState(() => createCopyNotice({ copyText }));
  const copied = useObservable(notice);
  // The notice's own release is the cleanup, run when the card goes away. It is handed over as a
  // bare function and called without its object.
  useEffect(() => notice.release, [notice]);

  const { slug, referralCode, invitedCount } = program;
  const link = resolveReferralShareUrl(slug, referralCode);
  const handleShareReferral = () => shareLink(link);
  // The lookahead splits before "?ref=" without consuming it: "page?ref=AB1" becomes "page" and
  // "?ref=AB1". Joined again, the parts are the whole link. Without that parameter code is
  // undefined, and the bold part is left out.
  const [address, code] = link.split(/(?=\?ref=)/);
  // A count of 0 is shown; only an undefined one hides the line. The share button is filled when
  // inviting is the next step and soft otherwise.
  return (
    <Card>
      <Row wrap align="baseline" justify="space-between" style={styles.header}>
        <Text type="cardTitle" role="heading">
          {t('outcomes.inviteTitle')}
        </Text>
        {invitedCount !== undefined && (
          <Text type="sectionTitle" color={look.accent} style={styles.count}>
            {t('outcomes.invitedCount', { count: invitedCount })}
          </Text>
        )}
      </Row>
      <Text type="preview" color={look.mut} style={styles.body}>
        {t('outcomes.inviteBody')}
      </Text>
      <View style={[styles.link, { backgroundColor: look.well }]}>
        <Text type="preview" color={look.mut} selectable ltr style={styles.linkText}>
          <Text type="preview" color={look.mut} ltr>
            {address}
          </Text>
          {code && (
            <Text type="preview" face="bold" color={look.accent} ltr>
              {code}
            </Text>
          )}
        </Text>
      </View>
      <Row wrap gap={space.s2} align="stretch" style={styles.buttons}>
        <Button
          half
          kind={isNextStep ? 'filled' : 'soft'}
          icon="share"
          label={t('outcomes.shareButton')}
          onPress={handleShareReferral}
        />
        <CopyButton
          label={t('outcomes.copyLinkButton')}
          copiedLabel={t('common.copied')}
          copied={copied}
          onPress={() => notice.copy(link)}
        />
      </Row>
    </Card>
  );
}

/**
 * The link reads from left to right in every language, hence the fixed alignment to the left.
 */
const styles = StyleSheet.create({
  header: { columnGap: space.s3 },
  body: { marginTop: space.s1 },
  count: { fontVariant: tabular },
  link: { marginTop: space.s3, padding: space.s3, borderRadius: radius.tap },
  linkText: { textAlign: 'left' },
  buttons: { marginTop: space.s3 },
});
