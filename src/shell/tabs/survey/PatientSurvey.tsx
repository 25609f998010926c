export function PatientSurvey() {
  return null;
}
