import { StyleSheet, View } from 'react-native';
import { useLang } from '@/foundation/language';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { type ApprovedUserType, closing, declarations } from './documents';
import { TextInputSign } from './TextInputSign';

interface UserApprovalDocumentProps {
  approvedUserType: ApprovedUserType;
  nameInput: string;
  setNameInput: (name: string) => void;
  relativeInput: string;
  setRelativeInput: (relation: string) => void;
  phoneInput: string;
  setPhoneInput: (phone: string) => void;
}

/** The declaration to read. The patient's own has room for somebody to call in an emergency. */
export function UserApprovalDocument({ approvedUserType, ...contact }: UserApprovalDocumentProps) {
  const language = useLang();
  return (
    <View>
      {[...declarations[approvedUserType], closing].map((paragraph) => (
        <View key={paragraph.en} style={styles.paragraph}>
          <AppText look="text">
            {paragraph[language]}
            {paragraph.optional ? (
              <AppText look="text" variant="GrayBase">
                {` (${strings.optional})`}
              </AppText>
            ) : null}
          </AppText>
          {paragraph.optional ? (
            <>
              <TextInputSign
                textInputTitle={`${strings.Name}:`}
                textValue={contact.nameInput}
                setTextValue={contact.setNameInput}
              />
              <TextInputSign
                textInputTitle={strings.relativeness}
                textValue={contact.relativeInput}
                setTextValue={contact.setRelativeInput}
              />
              <TextInputSign
                isPhone
                textInputTitle={`${strings.PHONE}:`}
                textValue={contact.phoneInput}
                setTextValue={contact.setPhoneInput}
              />
            </>
          ) : null}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ paragraph: { paddingBottom: down.edge } });
