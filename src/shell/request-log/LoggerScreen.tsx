export default function LoggerScreen() {
  return null;
}
