import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { capital } from '@/foundation/text';
import { type DeviceContact } from '@/platform/contacts';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { nameOf } from './ContactsList';
import { contactPersonIcon } from './icons';

interface ContactDetailsProps {
  selectedContact: DeviceContact;
  onSelectNumber: (number: string) => void;
  disabledAction: boolean;
}

/** Who was chosen, and the numbers to choose from. */
export function ContactDetails({ selectedContact, onSelectNumber, disabledAction }: ContactDetailsProps) {
  const { phoneNumbers, thumbnailPath } = selectedContact;
  const { bottom } = useCustomInsets();
  const rtl = useRtl();
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.page, { paddingBottom: bottom + down.edge }]}
    >
      <VariantView variant="lighterGrey" style={styles.picture}>
        {thumbnailPath ? (
          <Image source={{ uri: thumbnailPath }} style={StyleSheet.absoluteFill} />
        ) : (
          <AppIcon icon={contactPersonIcon} size={82} />
        )}
      </VariantView>
      <AppText look="body" strong textAlign="center" accessibilityRole="header">
        {nameOf(selectedContact)}
      </AppText>
      {phoneNumbers.length ? (
        <VariantView variant="Gray02" style={styles.card}>
          {phoneNumbers.map(({ label, number }, at) => (
            <View key={at}>
              {at ? <RowSeparator noMargin /> : null}
              <Touchable activeOpacity={0.7} disabled={disabledAction} onPress={() => onSelectNumber(number)}>
                <Row alignItems="center" style={styles.row}>
                  <View style={styles.texts}>
                    <AppText look="note" variant="GrayBase">
                      {captionOf(label)}
                    </AppText>
                    {/* Shown with the calling code, which says what country the number is from. */}
                    <AppText look="note">{`\u2066${number}\u2069`}</AppText>
                  </View>
                  <AppIcon icon={rtl ? arrowLeft : arrowRight} size={24} />
                </Row>
              </Touchable>
            </View>
          ))}
        </VariantView>
      ) : (
        <AppText look="text" variant="GrayBase" textAlign="center">
          {strings.contactWithoutNumber}
        </AppText>
      )}
    </ScrollView>
  );
}

const captionOf = (label: string) => (label ? `Mobile ( ${capital(label)} )` : 'Mobile');

const styles = StyleSheet.create({
  page: { paddingHorizontal: across.edge, paddingTop: down.edge, gap: down.near },
  picture: {
    width: width(82),
    height: width(82),
    borderRadius: corner.round,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  card: { marginTop: down.edge, borderRadius: corner.box },
  row: {
    gap: across.near,
    minHeight: tall.row,
    paddingHorizontal: across.edge,
    paddingVertical: down.close,
  },
  texts: { flex: 1 },
});
