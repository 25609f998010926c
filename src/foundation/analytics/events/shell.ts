import { type EventTable } from '../report';

export const shellEvents = {
  tabPressed: ({ label }: { label: string }) => [
    ['engagement', 'Bottom Menu Clicked', { 'Menu Name': label }],
    ['recording', 'Bottom Menu Clicked', { Menu_Name: label }],
    ['app', 'bottomMenuClicked', { 'Menu Name': label }],
    ['attribution', 'Bottom_Menu_Clicked', { 'Menu Name': label }],
  ],
  communityPressed: () => [
    ['attribution', 'halvio_community_clicked'],
    ['engagement', 'Community Clicked'],
    ['recording', 'Community Clicked'],
    ['app', 'communityClicked'],
  ],
} satisfies EventTable;
