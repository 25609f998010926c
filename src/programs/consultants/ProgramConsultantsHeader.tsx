import { StyleSheet } from 'react-native';
import { ConsultantSearchField } from '@/consultants/name-search/ConsultantSearchField';
import { across, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { Row } from '@/ui-kit/view/Row';

interface ProgramConsultantsHeaderProps {
  name: string;
  search: (name: string) => void;
}

/** Finds somebody by name. It stays in sight while the list below scrolls. */
export const ProgramConsultantsHeader = ({ name, search }: ProgramConsultantsHeaderProps) => (
  <Row style={styles.bar}>
    <ConsultantSearchField
      text={name}
      onChangeText={(text) => {
        // A search for blanks alone would find nobody.
        if (!text || text.trim()) search(text);
      }}
    />
  </Row>
);

const styles = StyleSheet.create({
  bar: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.near },
});
