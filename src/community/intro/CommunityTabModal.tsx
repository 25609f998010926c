export function CommunityTabModal() {
  return null;
}
