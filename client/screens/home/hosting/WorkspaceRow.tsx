import { StyleSheet, View } from 'react-native';
import { Chip } from '../../../components/Chip';
import { IconButton } from '../../../components/IconButton';
import { useLook } from '../../../components/look';
import { Row } from '../../../components/Row';
import { Text } from '../../../components/Text';
import { useMeetTranslations } from '../../../core/language/ui-language';
import type { StaffHost } from '../../../core/state/types';
import { hit, space } from '../../../core/theme';
import type { HostSignIn } from './host-sign-in';

/** In which of a host's workspaces the next meeting is created, and the way out of the account. */
export function WorkspaceRow({ host, signIn }: { host: StaffHost; signIn: HostSignIn }) {
  const { t, isRtl } = useMeetTranslations('home');
  const look = useLook();
  return (
    <View style={styles.row}>
      <Text type="fieldLabel" style={styles.caption}>{`${t('workspaceLabel')}:`}</Text>
      <Row gap={space.s2} wrap role="radiogroup" aria-label={t('workspaceLabel')}>
        {host.workspaces.map(({ tenantId, name }) => (
          <Chip
            key={tenantId}
            label={name}
            chosen={tenantId === host.selectedTenantId}
            onPress={() => signIn.chooseWorkspace(tenantId)}
          />
        ))}
      </Row>
      <IconButton
        icon="exit"
        label={t('hostSignOutButton')}
        size={hit.bar}
        color={look.mut}
        fill="transparent"
        onPress={signIn.signOut}
        style={[styles.signOut, isRtl ? styles.atLeft : styles.atRight]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.s2, marginBottom: space.s3 },
  caption: { marginBottom: space.s1 },
  // At the end of the caption's line, where there is room for it however many workspaces there are.
  signOut: { position: 'absolute', top: -13 },
  atLeft: { left: -space.s3 },
  atRight: { right: -space.s3 },
});
